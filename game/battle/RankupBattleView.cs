namespace MirelQuorin;

/// <summary>
/// The opening of a fight for the next rank: both leaders run onto the stage, face each other and pass. It is
/// shown in front of the closed curtain, and opens it at the end.
/// </summary>
public sealed class RankupBattleView : SingletonComponentFast<RankupBattleView>
{
    /// <summary>The next rank is named only if it lies between these two.</summary>
    const int FirstNamed = 3, LastNamed = 9;

    SceneObject _RankupBattleOpeningView;
    Rig _RankupBattleEfRig;

    /// <summary>The motion blur behind the running leaders: the user's images first, then the opponent's.</summary>
    List<Image> _MoveBulr = [];
    CommonImage _UserImage, _EnemyImage;
    Label _RankText, _NextRankText, _UserNameText, _EnemyNameText, _UserTotalScoreText, _EnemyTotalScoreText;

    public void Init()
    {
        Log.Info("RankupBattleView");
        var start = ApiCommonDto.userQuestStartInfo!;
        _RankupBattleOpeningView.MoveTo(CommonLoading.Instance.Object);
        _RankupBattleOpeningView.Position = default;

        var rank = start.rank_no.ToInt();
        var next = rank + 1 is >= FirstNamed and <= LastNamed ? rank + 1 : rank;
        (_RankText.Text, _NextRankText.Text) = ($"{rank}", $"{next}");
        _RankupBattleOpeningView.State = next == rank ? "same" : "";

        var opponent = start.battle_user_info ?? new();
        (_UserNameText.Text, _EnemyNameText.Text) = (start.user_info.user_name, opponent.user_name);
        (_UserTotalScoreText.Text, _EnemyTotalScoreText.Text) = (start.party_info.total_score.WithCommasOrDash(), opponent.total_score.WithCommasOrDash());
        _EnemyImage.SetImage((int)FileType.Unit, opponent.style_id, opponent.chara_id, FileConstants.FILE_OPTION_M, false);
        _UserImage.SetCallbackAction(OnAnimationStart);
        _UserImage.SetImage((int)FileType.Unit, start.user_info.icon_style_id, start.user_info.icon_chara_id, FileConstants.FILE_OPTION_M, false);
    }

    /// <summary>Called when the user's picture has been loaded or couldn't be loaded. The opening starts either way.</summary>
    public void OnAnimationStart(bool isResult)
    {
        _UserImage.SetCallbackAction(null);
        _RankupBattleOpeningView.Play("open");
        Run(true, "come");
    }

    /// <summary>Starts the next movement of both leaders: they come, meet and pass.</summary>
    void Run(bool fast, string clip)
    {
        foreach (var (i, trail) in _MoveBulr.Index())
        {
            trail.Picture = (i < _MoveBulr.Count / 2 ? _UserImage : _EnemyImage).Picture;
            trail.Shown = fast;
        }
        _UserImage.Object.Play(clip);
        _EnemyImage.Object.Play(clip);
    }

    public void OnFeedInFinish() { }

    public void OnCharaInFinishToMove()
    {
        Log.Info("OnCharaInFinishToMove");
        _RankupBattleEfRig.Perform("rankupbattle_ef").Then(() => RankingBattleEfEnd(null));
        Run(false, "meet");
    }

    public void RankingBattleEfEnd(RigTrack? trackEntry) => _RankupBattleEfRig.Hide();

    public void OnMoveFinishToMoveOut()
    {
        Log.Info("OnMoveFinishToMoveOut");
        Run(true, "pass");
    }

    public void OnMoveOutFinishToFeed()
    {
        Log.Info("OnMoveOutFinishToFeed");
        _RankupBattleOpeningView.Play("close");
        CommonLoading.Instance._isRankingBattle = true;
        CommonLoading.Instance.BlackoutToScreenManial();
    }

    public void OnFeedOutFinish()
    {
        Log.Info("OnFeedOutFinish");
        _RankupBattleOpeningView.Destroy();
        BattleView.Instance.BattleMemberInTriger();
        Hide();
    }

    /// <summary>The opening was moved into <see cref="CommonLoading"/>, which outlives the scene, so it must be removed here.</summary>
    protected override void OnDestroy() => _RankupBattleOpeningView.Destroy();
}
