using Manager;

namespace MirelQuorin;

/// <summary>
/// The pages before a quest: the road of a chapter, the party, and the friend who helps. They are in QuestStoryView.Road.cs, .Party.cs and
/// .Support.cs; the start of the quest is in .Start.cs.
/// </summary>
public sealed partial class QuestStoryView : QuestView<QuestStoryView>
{
    SceneObject _QuestStoryPanel, _QuestPartyPanel, _QuestFirendPanel;
    SceneObject _QuestDetailPanelStoryParent, _QuestDetailPanelPartyParent, _QuestDetailPanelFriendParent;
    QuestDetailPanel _QuestDetailPanel;
    CommonImage _BackImage;
    Image _BossBackImage;
    string _BackImageId = "", _BackImageSubFolder = "", eventBackgroundId = "";

    static UserQuestDto.UserQuestInfo Quests => ApiCommonDto.userQuestInfo!;
    static UserQuestDto.QuestInfo? Current => QuestSceneManager.CurrentQuestInfo;

    public override void Init()
    {
        var road = ApiCommonDto._questViewType == QuestViewType.STORY;
        if (road ? QuestSceneManager.HasQuests(QuestType.STORY, ApiCommonDto._questGroupId) : ApiCommonDto.userQuestInfo != null)
        {
            if (road) RefreshStoryView();
            else ShowParties();
            // The party screen may cover this view. Outdated data are requested as soon as the view is visible.
            if (!Possessions.IsCurrent(ApiCommonDto.userQuestInfo)) QuestSceneManager.Instance.MarkOutdated();
            return;
        }
        foreach (var page in new[] { _QuestStoryPanel, _QuestPartyPanel, _QuestFirendPanel, _BackImage.Object, _BossBackImage.Object }) page.Hide();
        if (road) ApiCommonDto._questTypeId = (int)QuestType.STORY;
        Load!();
    }

    public override void Renew()
    {
        if (_QuestStoryPanel.Shown) UpdateRoad();
        else if (ApiCommonDto._questViewType == QuestViewType.STORY) RefreshStoryView();
        else if (_QuestFirendPanel.Shown) RefreshFirendSelectView(_CurrentSelectSupportInfo?.user_id ?? "");
        else ShowParties();
    }

    /// <summary>Goes back from the friend to the party, from the party to where the quest was chosen, or from the road to the map.</summary>
    public override bool OnButtonBack()
    {
        if (_QuestFirendPanel.Shown) OnButtonBackSupportSelect();
        else if (_QuestPartyPanel.Shown) return OnButtonBackPartySelect();
        else UserQuestAreaApi.Instance.PostData();
        return true;
    }

    void OpenPage(SceneObject page, SceneObject parent, string title)
    {
        foreach (var other in new[] { _QuestStoryPanel, _QuestPartyPanel, _QuestFirendPanel }) other.Shown = other == page;
        QuestSceneManager.Instance.Title = title;
        _QuestDetailPanel.Object.MoveTo(parent);
        _QuestDetailPanel.Object.Position = default;
    }

    /// <summary>Shows the background of the quest. Each event has its own.</summary>
    void ShowBackground()
    {
        var isEvent = ApiCommonDto._questTypeId == (int)QuestType.EVENT;
        _BackImage.Shown = !isEvent;
        _BossBackImage.Hide();
        if (isEvent) ShowEventBackground();
        else if ((Quests.image_id, Quests.image_sub_folder) != (_BackImageId, _BackImageSubFolder))
        {
            (_BackImageId, _BackImageSubFolder) = (Quests.image_id, Quests.image_sub_folder);
            var option = (_BackImageId == "" ? "" : "_") + FileConstants.FILE_OPTION_QUEST_BG;
            _BackImage.SetImage((int)FileType.QuestEvent, _BackImageId, _BackImageSubFolder, option, true);
        }
    }

    void ShowEventBackground()
    {
        var group = ApiCommonDto._questGroupId ?? "";
        // Don't show the background of another event until this one is loaded.
        if (group != eventBackgroundId) _BossBackImage.Picture = null;
        eventBackgroundId = group;
        var pictures = ContentPath.Archive(FileType.Animation, group + FileConstants.FILE_OPTION_QUEST, FileConstants.SUB_FOLDER_QUEST);
        _BossBackImage.Show();
        new HttpTextureManager(this).LoadArchiveTexture(pictures, group + FileConstants.FILE_OPTION_BG, _BossBackImage.Object, true, null);
    }

    public override void RefreshStamina()
    {
        if (Current != null) _QuestDetailPanel.RefreshStamina();
        if (_QuestSkipPanel.Shown) QuestSkipView.Instance.CountRefresh(0);
    }
}
