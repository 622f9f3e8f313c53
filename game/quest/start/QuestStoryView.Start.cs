namespace MirelQuorin;

// The start of a quest: as a fight, as a story, or skipped.
public sealed partial class QuestStoryView
{
    SceneObject _QuestSkipPanel;

    /// <summary>Whether the quest costs more stamina than the player has.</summary>
    static bool LacksStamina(UserQuestDto.QuestInfo quest) => Quests.user_info.stamina < quest.stamina.ToInt();

    public void OnButtonQuestStart()
    {
        if (Current is not { } quest || !ClickManager.Instance.isClickEvent()) return;
        if (quest.stamina_item_id == CommonConstants.ITEM_STAMINA_ID && LacksStamina(quest))
        {
            CommonView.Instance.OnStamina();
            return;
        }
        SoundManager.Tap();
        ApiCommonDto._questSkipCount = 0;
        StartQuest(quest);
    }

    /// <summary>Selects the party and the friend that are shown. Another party may have been selected on the party screen meanwhile.</summary>
    public void SelectPartyAndFriend()
    {
        ApiCommonDto._friendUserId = _CurrentSelectSupportInfo?.user_id ?? "0";
        ApiCommonDto._friendStyleId = _CurrentSelectSupportInfo?.style_info.style_id ?? "0";
        if (Party is { } party) ApiCommonDto._partyId = party.party_id;
    }

    void StartQuest(UserQuestDto.QuestInfo quest)
    {
        SelectPartyAndFriend();
        ApiCommonDto._totalQuestCount = quest.total_quest_count;
        ApiCommonDto._battleToQuestViewType = (QuestType)ApiCommonDto._questTypeId switch
        {
            QuestType.STORY => QuestViewType.STORY,
            QuestType.CHARA => QuestViewType.STYLE_LIST,
            QuestType.EVENT => quest.IsBoss ? QuestViewType.EVENT_BOSS : QuestViewType.EVENT_LIST,
            QuestType.DAILY => QuestViewType.DAILY_GROUPLIST,
            _ => ApiCommonDto._battleToQuestViewType,
        };
        Settings.Player.Set(PrefsConstants.QUEST_DECK_ID, _SelectPartyIndex);
        Leave(Scenes.Battle, quest, quest.quest_id);
    }

    public void OnButtonStartQuestStory()
    {
        if (Current is not { } quest || !ClickManager.TryTap()) return;
        (ApiCommonDto._storyToSceneName, ApiCommonDto._storyId) = (Scenes.Quest, quest.story_id);
        Leave(Scenes.Story, quest, quest.story_id);
    }

    /// <summary>Saves a cleared quest, so that it is chosen again afterwards. After a new quest the next one is chosen.</summary>
    static void Leave(string scene, UserQuestDto.QuestInfo quest, string id)
    {
        Settings.Player.Set(PrefsConstants.QUEST_LATEST_ID, quest.status == (int)QuestStatus.CLEAR ? id : "");
        Settings.Player.Save();
        NextSceneManager.Instance.SaveNowView();
        NextSceneManager.Go(scene);
    }

    public void OnButtonQuestSkipConfim()
    {
        SoundManager.Tap();
        if (CanSkip)
        {
            _QuestSkipPanel.Show();
            QuestSkipView.Instance.Init();
        }
        else CommonLoading.Instance.Notice("クエストミッションをクリアすると\n「時間加速」が使用可能になります。\n\n時間加速は「迷兎の懐中時計」を\n消費します。");
    }
}
