/*
 * Shows a floor's boss, enemies and rewards, and decides how the player goes on from there. Init
 * stores the status, which OnNext reads later: an interrupted floor asks whether to continue and
 * then reuses the saved party through OnPlay, while others go to the party selection.
 */
namespace MirelQuorin;

/// <summary>The details of a floor: its enemies and rewards.</summary>
public sealed class DungeonQuestInfoView : SingletonComponentFast<DungeonQuestInfoView>
{
    Label _QuestName;
    CommonImage _BossImage;
    Template _EnemyInfo;
    Label _TotalScore;
    SceneObject _FirstContent, _ClearContent;
    Template _FirstRewardItem, _ClearRewardItem;
    Button _NextButton;
    int _playStatus;

    public void Init(UserQuestDto.QuestInfo questInfo)
    {
        _playStatus = questInfo.status;
        // No fight can be started from a floor that is locked or already cleared, nor once the
        // whole troupe has fallen.
        _NextButton.Shown = _playStatus is not ((int)QuestStatus.NO_OPEN or (int)QuestStatus.CLEAR) && !DungeonQuestView.HaveAllFallen;
        _NextButton.Object.State = _playStatus == (int)QuestStatus.PLAY ? "begun" : "";
        _QuestName.Text = $"{questInfo.quest_no} {questInfo.quest_name}";
        _TotalScore.Text = questInfo.total_score.WithCommasOrDash();
        // Matches only a boss with a non-empty image id. Otherwise the picture is cleared, so that
        // the previous floor's boss doesn't stay.
        if (questInfo.monster_info is { image_id: { Length: > 0 } image } boss)
            _BossImage.SetImage((int)FileType.Unit, image, boss.chara_id, FileConstants.FILE_OPTION_M, true);
        else _BossImage.Clear();
        _EnemyInfo.Fill(questInfo.monster_list, (DungeonEnemyInfo item, StyleEntity.BattleStyleInfo enemy) => item.Init(enemy));
        // The names cross over here: rewards of type CLEAR go into the first-time group, those of
        // type DROP into the clear group.
        Show(_FirstContent, _FirstRewardItem, questInfo, QuestRewardType.CLEAR);
        Show(_ClearContent, _ClearRewardItem, questInfo, QuestRewardType.DROP);
    }

    static void Show(SceneObject group, Template item, UserQuestDto.QuestInfo quest, QuestRewardType type)
    {
        // A missing list counts as empty, which hides the group.
        var rewards = (quest.quest_reward_list ?? []).FindAll(reward => reward.quest_reward_type_id == (int)type);
        group.Shown = rewards.Count > 0;
        item.Fill(rewards, (CommonImage image, UserQuestDto.QuestRewardInfo reward) =>
        {
            image.SetImage(reward.reward_type_id, reward.reward_id, FileConstants.FILE_OPTION_SS, true);
            image.SetCount(reward.reward_count);
        });
    }

    public void OnNext()
    {
        SoundManager.Tap();
        if (_playStatus == (int)QuestStatus.PLAY) CommonLoading.Instance.SystemPopup("確認", "前回、調査中のまま終了しました。\n続きの調査を開始します。", OnPlay);
        else DungeonQuestView.Instance.OnPartyView();
    }

    /// <summary>Continues an interrupted fight with the same party.</summary>
    public void OnPlay()
    {
        if (!ClickManager.TryTap()) return;
        // Formation and party must be in the shared fields before OnDungeonStart is called, since
        // it gets no arguments.
        ApiCommonDto._formationId = Settings.Player.Get(PrefsConstants.DUNGEON_FORMATION_ID, "");
        ApiCommonDto._questStyleIds = DungeonPartytView.SavedParty() ?? [];
        DungeonQuestView.Instance.OnDungeonStart();
    }

    public void OnClose()
    {
        SoundManager.Tap();
        Hide();
    }
}
