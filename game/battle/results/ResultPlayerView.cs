namespace MirelQuorin;

/// <summary>Tonight's ticket: which aims were met, and what the player has learned.</summary>
public sealed class ResultPlayerView : SingletonComponentFast<ResultPlayerView>
{
    const float Listed = 1, Next = 1.5f, Turned = 1.9f;

    Rig _MissionRig;
    SceneObject _MissionTypeList;
    List<Label> _MissionTypeTextList = [];
    List<SceneObject> _MissionNoClearList = [];
    Label _Rank, _AddExp, _NextExp;
    Gauge _ExpGauge;
    SceneObject _ResultRankupView;
    Label _BeforeRank, _AfterRank, _BeforeAp, _AfterAp, _BeforeApMax, _AfterApMax;
    List<Label> _messageList = [];

    public void Init()
    {
        var (exp, result) = (ApiCommonDto.userQuestEndInfo!.player_info, ApiCommonDto.userQuestEndInfo.quest_result_info);
        _MissionRig.Perform($"result_{result.mission_count}");
        foreach (var (i, label) in _MissionTypeTextList.Index())
        {
            var aim = result.mission_type_list.ElementAtOrDefault(i);
            label.Text = aim?.mission_name ?? "";
            _MissionNoClearList[i].Shown = aim?.clear_flag == "0";
        }
        (_Rank.Text, _AddExp.Text, _NextExp.Text) = ($"{exp.before_lv}", $"+{result.player_exp:#,0}", $"{exp.after_need_exp:#,0}");
        ExpRise.Show(this, _ExpGauge, exp, () => _Rank.Text = $"{exp.after_lv}");
        After(Listed, _MissionTypeList.Show);
        After(Next, BattleSceneManager.Instance.OnResultNextRig);
        if (!exp.IsNewLevel()) return;

        (_BeforeRank.Text, _AfterRank.Text) = ($"{exp.before_lv}", $"{exp.after_lv}");
        (_BeforeAp.Text, _AfterAp.Text) = ($"{exp.before_stamina}", $"{exp.after_stamina}");
        (_BeforeApMax.Text, _AfterApMax.Text) = ($"{exp.before_stamina_max}", $"{exp.after_stamina_max}");
        foreach (var (i, label) in _messageList.Index()) label.Text = exp.message_list?.ElementAtOrDefault(i) ?? "";
        After(Turned, _ResultRankupView.Show);
    }
}
