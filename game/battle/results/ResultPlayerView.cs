namespace MirelQuorin;

/// <summary>The first result page, a ticket with the missions and the player's experience. At a new rank it turns over and shows what has changed.</summary>
public sealed class ResultPlayerView : SingletonComponentFast<ResultPlayerView>
{
    const float CurtainOpens = .4f, Listed = 1, Next = 1.5f, Turned = 1.9f;

    Rig _MissionRig;
    SceneObject _Front, _MissionTypeList;
    List<Label> _MissionTypeTextList = [];
    List<SceneObject> _MissionNoClearList = [];
    Label _Rank, _AddExp, _NextExp;
    Gauge _ExpGauge, _HadGauge;
    SceneObject _ResultRankupView;
    Label _BeforeRank, _AfterRank, _BeforeAp, _AfterAp, _BeforeApMax, _AfterApMax;
    List<Label> _messageList = [];
    List<Rig> _Confetti = [];

    /// <summary>Whether the ticket still has to turn over, because the player has a new rank.</summary>
    bool willTurn;

    public void Init()
    {
        var (exp, result) = (ApiCommonDto.userQuestEndInfo!.player_info, ApiCommonDto.userQuestEndInfo.quest_result_info);
        _MissionRig.Perform($"result_{Math.Clamp(result.mission_count, 0, _MissionTypeTextList.Count)}");
        // The animation must not start behind the curtain.
        _MissionRig.State.Speed = 0;
        After(CurtainOpens, () => _MissionRig.State.Speed = 1);
        foreach (var (i, label) in _MissionTypeTextList.Index())
        {
            var aim = result.mission_type_list?.ElementAtOrDefault(i);
            label.Shown = aim != null;
            label.Text = aim?.mission_name ?? "";
            _MissionNoClearList[i].Shown = aim?.clear_flag == "0";
            label.Object.State = aim?.clear_flag == "0" ? "missed" : "";
        }
        (_Rank.Text, _AddExp.Text, _NextExp.Text) = ($"{exp.before_lv}", $"+{result.player_exp:#,0}", $"{exp.after_need_exp:#,0}");
        ExpGainAnimation.Show(this, _ExpGauge, _HadGauge, exp, () => _Rank.Text = $"{exp.after_lv}");
        After(Listed, _MissionTypeList.Show);
        After(Next, BattleSceneManager.Instance.OnResultNextRig);
        if (!exp.IsNewLevel()) return;

        (_BeforeRank.Text, _AfterRank.Text) = ($"{exp.before_lv}", $"{exp.after_lv}");
        (_BeforeAp.Text, _AfterAp.Text) = ($"{exp.before_stamina}", $"{exp.after_stamina}");
        (_BeforeApMax.Text, _AfterApMax.Text) = ($"{exp.before_stamina_max}", $"{exp.after_stamina_max}");
        foreach (var (i, label) in _messageList.Index())
        {
            label.Text = exp.message_list?.ElementAtOrDefault(i) ?? "";
            label.Shown = label.Text != "";
        }
        willTurn = true;
        After(Turned, () => TryTurn());
    }

    /// <summary>Turns the ticket over. Returns false if there is no new rank, or if it is shown already.</summary>
    public bool TryTurn()
    {
        if (!willTurn) return false;
        willTurn = false;
        _Front.Get<Zoom>()!.Play();
        return true;
    }

    /// <summary>Called when the ticket is seen edge-on: from now on its back is shown.</summary>
    public void OnTurned()
    {
        _ResultRankupView.Show();
        foreach (var scraps in _Confetti) scraps.Perform("throw").Then(scraps.Hide);
    }
}
