/*
 * Fills a panel with what a quest costs, gives and holds, for a fight or for a story. Init does
 * the whole work when the quest changes and passes the rewards and the boss on to ShowRewards and
 * ShowBoss. The cost is kept in _Stamina, so RefreshStamina can run alone when the player's
 * stamina changes. Stars, rewards and ailments use cells that already exist: those needed are
 * filled, the others hidden.
 */
namespace MirelQuorin;

/// <summary>The cost, the rewards and the boss of a quest. In a list it has a horizontal layout, the state "row".</summary>
public sealed class QuestDetailPanel : Component
{
    CommonImage _DetailPanel, _StaminaIcon, _BossImage;
    Label _QuestNo, _QuestStageName, _BattleValue, _StaminaValue, _BossName, _LevelValue, _QuestStoryDesc;
    SceneObject _QuestRankPanel, _QuestStoryPanel, _QuestBossPanel, _BossRibbon, _RewardHeading;
    Scroll _StoryDescScrollView;
    /// <summary>
    /// The entries of _FirstRewardList belong to those of _ClearRewardList and
    /// _ClearRewardCountList with the same index, so the three must match in length and order.
    /// </summary>
    List<SceneObject> _RankStarList = [], _FirstRewardList = [];
    List<CommonImage> _ClearRewardList = [];
    List<Label> _ClearRewardCountList = [];
    List<Image> _EffectTypeImageList = [];
    string _LatestQuestId = "", _Stamina = "";

    /// <summary>Whether the boss is still unknown, because summon items decide which one comes.</summary>
    bool IsSecret => QuestSceneManager.SummonItems != null && ApiCommonDto._questId == _LatestQuestId;

    public void Init(UserQuestDto.QuestInfo questInfo)
    {
        // The same quest again leaves the panel as it is, with the scroll position of its story.
        // IsSecret compares with _LatestQuestId, so the id is stored before anything is drawn.
        if (questInfo.quest_id == _LatestQuestId) return;
        (_LatestQuestId, _Stamina) = (questInfo.quest_id, questInfo.stamina ?? "");
        if (questInfo.stamina_item_id == CommonConstants.ITEM_STAMINA_ID)
            _StaminaIcon.SetImage((int)FileType.Item, CommonConstants.ITEM_STAMINA_ID, "1", FileConstants.FILE_OPTION_S, true);
        else _StaminaIcon.SetImage((int)RewardType.EVENT_ITEM, questInfo.stamina_item_id, FileConstants.FILE_OPTION_S, true);
        _QuestNo.Text = questInfo.quest_no + ".";
        _QuestStageName.Text = questInfo.quest_name;
        _BattleValue.Text = questInfo.total_score.WithCommasOrDash();
        RefreshStamina();

        for (var i = 0; i < _RankStarList.Count; i++) _RankStarList[i].Shown = i < questInfo.quest_mission_count;
        var rewards = questInfo.quest_reward_list ?? [];
        ShowRewards(rewards);
        var story = questInfo.story_flag == "1";
        // After a fight, only items are received at once.
        var hasPresents = rewards.Exists(reward => reward.reward_type_id is not ((int)RewardType.ITEM or (int)RewardType.EVENT_ITEM));
        // The first match wins: a story is never "secret", and a secret boss hides the hint at
        // presents.
        Object.State = story ? "story" : IsSecret ? "secret" : hasPresents ? "presents" : "";
        (_QuestStoryPanel.Shown, _QuestBossPanel.Shown, _QuestRankPanel.Shown) = (story, !story, !story);
        _DetailPanel.SetImage((int)FileType.QuestEvent, "", "0",
            story ? FileConstants.FILE_OPTION_QUEST_STORY_FRAME : FileConstants.FILE_OPTION_QUEST_FRAME, true);
        if (story)
        {
            _QuestStoryDesc.Text = questInfo.story_text ?? "";
            _StoryDescScrollView.ToBeginning();
        }
        else ShowBoss(questInfo.monster_info);
        // An id of "0" means no boss, just like an empty one.
        _BossRibbon.Shown = IsSecret || questInfo.boss_monster_id is not (null or "" or "0");
    }

    void ShowRewards(List<UserQuestDto.QuestRewardInfo> rewards)
    {
        _RewardHeading.Shown = rewards.Count > 0;
        // Runs over the cells, not the rewards: with 5 cells and 3 rewards, the last 2 cells are
        // hidden.
        for (var i = 0; i < _ClearRewardList.Count; i++)
        {
            var cell = _ClearRewardList[i];
            cell.Shown = i < rewards.Count;
            if (!cell.Shown) continue;
            _ClearRewardCountList[i].Text = IsSecret ? "" : $"x{rewards[i].reward_count:#,0}";
            _FirstRewardList[i].Shown = !IsSecret && rewards[i].quest_reward_type_id == (int)QuestRewardType.CLEAR;
            if (IsSecret) cell.Clear();
            else cell.SetImage(rewards[i].reward_type_id, rewards[i].reward_id, FileConstants.FILE_OPTION_SS, true);
        }
    }

    void ShowBoss(StyleEntity.BattleStyleInfo? boss)
    {
        // Name and level depend on the style_id, but the picture needs image_id and chara_id, so a
        // named boss may have no picture.
        var known = !string.IsNullOrEmpty(boss?.style_id);
        _BossName.Text = known ? boss!.style_name : "?";
        _LevelValue.Text = known ? boss!.lv : "?";
        if (IsSecret || string.IsNullOrEmpty(boss?.image_id) || string.IsNullOrEmpty(boss.chara_id)) _BossImage.Clear();
        else _BossImage.SetImage((int)FileType.Unit, boss.image_id, boss.chara_id, FileConstants.FILE_OPTION_M, true);

        // Effects that aren't numbers, or whose ailment has no warning, are removed before the
        // cells are filled, so no gaps appear between the icons.
        var ailments = IsSecret ? [] : (boss?.effect_type_list ?? [])
            .Where(effect => int.TryParse(effect, out var id) && Ailment.Of(id) is { HasWarning: true }).ToList();
        for (var i = 0; i < _EffectTypeImageList.Count; i++)
        {
            _EffectTypeImageList[i].Shown = i < ailments.Count;
            if (i < ailments.Count) _EffectTypeImageList[i].Picture = Resources.GetSprite(ResourcesConstants.TEXTURE_ATLAS_QUEST, "quest_" + ailments[i]);
        }
    }

    /// <summary>Updates the cost. It is red if the player has less stamina.</summary>
    public void RefreshStamina()
    {
        _StaminaValue.Text = _Stamina is "" or "0" ? "-" : _Stamina;
        // A cost equal to the stamina isn't red. Without loaded player data the stamina counts as
        // 0, so any cost above 0 is.
        var dear = _Stamina.ToInt() > (ApiCommonDto.userQuestInfo?.user_info.stamina ?? 0);
        _StaminaValue.Color = Rgba.Parse(dear ? CommonConstants.COLORCODE_DARKRED : CommonConstants.COLORCODE_DARKORANGE);
    }

    /// <summary>Formats a rate for panels of stats.</summary>
    public static string ConvertValue(float value) => value == 0 ? "-" : $"{value:F1}";
}
