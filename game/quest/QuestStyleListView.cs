/*
 * Lists the quests of one Style, whose id serves as the group id. Init shows them at once if they
 * are current; otherwise it hides the panel and requests them. RefreshView fills the list and
 * keeps the rows, so that RefreshStamina can update them without building them again.
 */
namespace MirelQuorin;

/// <summary>The quests of one Style.</summary>
public sealed class QuestStyleListView : QuestView<QuestStyleListView>
{
    SceneObject _MainPanel, _ScrollView, _EmptyText;
    CharaPlace _Place;
    Template _QuestListItem;
    List<QuestDailyQuestItem> _QuestItemCloneCash = [];

    public override void Init()
    {
        // Comes first because the inherited Load puts this type into its request.
        ApiCommonDto._questTypeId = (int)QuestType.CHARA;
        if (QuestSceneManager.HasQuests(QuestType.CHARA, ApiCommonDto._questGroupId))
        {
            RefreshView();
            return;
        }
        _MainPanel.Hide();
        // A link may name no Style. Then the player has to choose one first.
        if (string.IsNullOrEmpty(ApiCommonDto._questGroupId)) UserQuestCharaApi.Instance.PostData();
        else Load!();
    }

    public override void Renew() => RefreshView();

    /// <summary>Called when the quests have been loaded.</summary>
    public void RefreshView()
    {
        _MainPanel.Show();
        QuestSceneManager.Instance.Title = ApiCommonDto.userQuestInfo!.quest_group_name;
        // If the Style isn't in the loaded list, the figure's place and the remembered character
        // stay as they were.
        if (QuestSceneManager.GetStyleInfo(ApiCommonDto._questGroupId ?? "") is { } style)
        {
            _Place.Change(style, true, 0, 0);
            CommonCharaListView.Remember(style.chara_id);
        }
        _QuestItemCloneCash = _QuestListItem.Fill(ApiCommonDto.userQuestInfo.quest_list.Where(quest => quest.status != (int)QuestStatus.NO_OPEN),
            (QuestDailyQuestItem item, UserQuestDto.QuestInfo quest) => item.Init(quest), none: _EmptyText);
        // Must follow Fill, which is handed the empty text and decides whether it shows.
        _ScrollView.Shown = !_EmptyText.Shown;
    }

    public override void RefreshStamina()
    {
        foreach (var item in _QuestItemCloneCash) item.RefreshStamina();
    }

    public override bool OnButtonBack()
    {
        // Both ways lead to the choice of characters, directly only if its groups are current.
        // True keeps the scene from stepping back as well.
        if (QuestSceneManager.HasGroups(QuestType.CHARA)) QuestSceneManager.Instance.OpenView(QuestViewType.CHARA_LIST);
        else UserQuestCharaApi.Instance.PostData();
        return true;
    }
}
