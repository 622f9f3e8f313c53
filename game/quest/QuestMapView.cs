/*
 * Shows the story groups of one difficulty as parts of a map with titles. Init requests the groups
 * if they aren't current; otherwise it restores the saved difficulty and calls RefreshView, which
 * Renew and Turn use as well. RefreshView keeps the groups it shows in _CurrentQuestGroupList, and
 * the index of a tap on the map refers to that list. ShowMode then sets the buttons and changes
 * the background.
 */
namespace MirelQuorin;

/// <summary>The chapters of the main story on the map of the land, in two difficulties.</summary>
public sealed class QuestMapView : QuestView<QuestMapView>
{
    List<SceneObject> _QuestMapList = [];
    List<QuestMapItem> _TitleList = [];
    ContentPicture _BackGroundNormal, _BackGroundHard;
    Button _NormalButton, _HardButton;
    QuestMode _CurrentQuestMode = QuestMode.NORMAL;
    List<UserQuestDto.QuestGroupInfo> _CurrentQuestGroupList = [];
    bool firstRefresh = true;

    /// <summary>
    /// Requests the list of groups, where the inherited version would request the quests of one
    /// group.
    /// </summary>
    public override Action? Load => UserQuestAreaApi.Instance.PostData;

    public override void Renew() => RefreshView();

    public override void Init()
    {
        if (!QuestSceneManager.HasGroups(QuestType.STORY))
        {
            Load!();
            return;
        }
        // Has to be set before the check below, because Groups filters by it. A fallback to normal
        // isn't saved, so the player's own choice is kept for the next visit.
        _CurrentQuestMode = (QuestMode)Settings.Player.Get(PrefsConstants.QUEST_MODE, (int)QuestMode.NORMAL);
        // If no chapter is open in the chosen difficulty, show the normal one.
        if (!Groups.Any(group => group.open_flag == "1")) _CurrentQuestMode = QuestMode.NORMAL;
        RefreshView();
    }

    IEnumerable<UserQuestDto.QuestGroupInfo> Groups =>
        (ApiCommonDto.userQuestMainInfo?.quest_group_list ?? []).Where(group => group.mode_id == (int)_CurrentQuestMode);

    public void RefreshView()
    {
        // Groups for which the map has no part are left out. Each map part needs a title at the
        // same index.
        _CurrentQuestGroupList = [.. Groups.Take(_QuestMapList.Count)];
        // With the flags 1, 1, 0, 0 this is 2, so only the third title counts as next. If all are
        // open it is -1, which matches no index.
        var next = _CurrentQuestGroupList.FindIndex(group => group.open_flag != "1");
        for (var i = 0; i < _QuestMapList.Count; i++)
        {
            var group = _CurrentQuestGroupList.ElementAtOrDefault(i);
            _QuestMapList[i].Shown = group?.open_flag == "1";
            _TitleList[i].Shown = group != null;
            if (group != null) _TitleList[i].Init(group, i == next);
        }
        ShowMode();
    }

    void ShowMode()
    {
        var hard = _CurrentQuestMode == QuestMode.HARD;
        (_NormalButton.Selected, _HardButton.Selected) = (!hard, hard);
        var (to, from) = hard ? (_BackGroundHard, _BackGroundNormal) : (_BackGroundNormal, _BackGroundHard);
        to.Show();
        // The first time there is no old background to fade from, so the new one is put straight
        // into its final state.
        if (firstRefresh)
        {
            from.Hide();
            to.Get<Fade>()!.Finish();
        }
        else
        {
            // The old background may still be hidden from the first time, and its fade must be
            // visible.
            from.Show();
            from.Get<Fade>()!.PlayBack();
            to.Get<Fade>()!.Play();
        }
        firstRefresh = false;
    }

    public void OnButtonSubmitMap(int arrayIndex)
    {
        // The range is checked first, so a tap on a part without a group never reaches
        // ClickManager.
        if (arrayIndex >= _CurrentQuestGroupList.Count || !ClickManager.TryTap()) return;
        (ApiCommonDto._questTypeId, ApiCommonDto._questGroupId) = ((int)QuestType.STORY, _CurrentQuestGroupList[arrayIndex].quest_group_id);
        UserQuestApi.Instance.PostData($"{(int)QuestType.STORY}", ApiCommonDto._questGroupId);
    }

    public void OnButtonDifficultyNormal() => Turn(QuestMode.NORMAL);
    public void OnButtonDifficultyHard() => Turn(QuestMode.HARD);

    void Turn(QuestMode mode)
    {
        if (mode == _CurrentQuestMode) return;
        SoundManager.Tap();
        _CurrentQuestMode = mode;
        // Init reads this value when the map is opened again.
        Settings.Player.Set(PrefsConstants.QUEST_MODE, (int)mode);
        Settings.Player.Save();
        RefreshView();
    }

    public override bool OnButtonBack()
    {
        QuestSceneManager.Instance.OpenView(QuestViewType.QUEST_TYPE_SELECT);
        return true;
    }
}
