/*
 * Shows a quest in a detail panel and decides where a tap on it leads. Init stores the quest and
 * fills the panel; until then a tap does nothing. A closed quest gives a notice, a story switches
 * to the story scene, and a fight opens the party list if its cost is covered. The next scene or
 * view finds the choice in the static fields of ApiCommonDto, so these are set before leaving.
 */
namespace MirelQuorin;

/// <summary>One quest in a list. A tap leads to it.</summary>
public sealed class QuestDailyQuestItem : Component
{
    Template _QuestDetailPanelTemplate;
    QuestDetailPanel? _QuestDetailPanel;

    public UserQuestDto.QuestInfo? QuestInfo { get; private set; }

    public void Init(UserQuestDto.QuestInfo questInfo)
    {
        QuestInfo = questInfo;
        Object.State = (QuestStatus)questInfo.status switch { QuestStatus.NO_OPEN => "closed", QuestStatus.CLEAR => "clear", _ => "" };
        // Init may run again with another quest, so the panel is copied once and then refilled.
        _QuestDetailPanel ??= _QuestDetailPanelTemplate.Copy<QuestDetailPanel>();
        _QuestDetailPanel.Init(questInfo);
    }

    public void RefreshStamina() => _QuestDetailPanel?.RefreshStamina();

    public void OnButtonSubmit()
    {
        if (QuestInfo is not { } quest || !ClickManager.Instance.isClickEvent()) return;
        // Items that were chosen to summon a boss only count for that boss.
        ApiCommonDto._itemIds = null;
        // The order counts: a closed quest stops here before its story or cost is looked at, and a
        // story is read without a check of the cost.
        if (quest.status == (int)QuestStatus.NO_OPEN)
        {
            SoundManager.Tap();
            CommonLoading.Instance.Notice(quest.story_text);
        }
        else if (quest.story_flag == "1") Read(quest);
        else if (quest.stamina_item_id == CommonConstants.ITEM_STAMINA_ID && quest.stamina.ToInt() > ApiCommonDto.userQuestInfo?.user_info.stamina)
            CommonView.Instance.OnStamina();
        else
        {
            SoundManager.Tap();
            // An exact amount is enough: a cost of 5 with 5 owned goes on, with 4 it stops.
            if (quest.stamina_item_id != CommonConstants.ITEM_STAMINA_ID && quest.stamina.ToInt() > Possessions.AmountOf(quest.stamina_item_id))
            {
                CommonLoading.Instance.Notice("イベントアイテムが不足しています。");
                return;
            }
            ApiCommonDto._questId = quest.quest_id;
            QuestSceneManager.Instance.OpenView(QuestViewType.PARTY_LIST);
        }
    }

    static void Read(UserQuestDto.QuestInfo quest)
    {
        (ApiCommonDto._questId, ApiCommonDto._totalQuestCount) = (quest.quest_id, quest.total_quest_count);
        (ApiCommonDto._storyToSceneName, ApiCommonDto._storyId) = (Scenes.Quest, quest.story_id);
        ApiCommonDto._battleToQuestViewType = QuestViewType.CHARA_LIST;
        // After the last story of an event's first half, all stories move to another group. 0 means that the group is looked up again.
        ApiCommonDto._eventGroupId = 0;
        // A story that was cleared before leaves its id here; for any other the value is emptied.
        Settings.Player.Set(PrefsConstants.QUEST_LATEST_ID, quest.status == (int)QuestStatus.CLEAR ? quest.story_id : "");
        Settings.Player.Save();
        NextSceneManager.Instance.SaveNowView();
        NextSceneManager.Go(Scenes.Story);
    }
}
