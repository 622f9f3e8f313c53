/*
 * Shows one kind of quest as an animated figure with a name. Init stores the kind, group and open
 * flag, sets the look from them and loads the figure. Its callback reports to QuestTypeSelectView,
 * which also receives the taps.
 */
namespace MirelQuorin;

/// <summary>A little theatre that stands for one kind of quest. If the kind is closed, the curtain is down and a tap does nothing.</summary>
public sealed class QuestTypeItem : Component
{
    /// <summary>
    /// Used both in the object's state and as the name of an animation, so a change affects both.
    /// </summary>
    const string Closed = "closed";

    Figure _Rig;
    Label _Name;
    SceneObject _EventRibbon, _ClosedText;
    QuestType _QuestType;
    string _QuestGroupId = "";
    bool isOpen;

    public void Init(UserQuestDto.QuestGroupInfo group)
    {
        (_QuestType, _QuestGroupId, isOpen) = ((QuestType)group.quest_type_id, group.quest_group_id, group.open_flag == "1");
        // The two parts are joined: a closed story gives "largeclosed", any other open kind "".
        Object.State = (_QuestType == QuestType.STORY ? "large" : "") + (isOpen ? "" : Closed);
        _Name.Text = group.quest_group_name;
        _EventRibbon.Shown = isOpen && _QuestType == QuestType.EVENT;
        _ClosedText.Shown = !isOpen;
        _ClosedText.Get<Label>()!.Text = string.IsNullOrEmpty(group.open_name) ? "準備中" : $"{group.open_name}をクリアで開場";
        LoadRig();
    }

    void LoadRig()
    {
        _Rig.Hide();
        _Rig.StartingAnimation = isOpen ? CommonConstants.QEUST_ANIME_LOOP : Closed;
        // Reports a failed load too; otherwise the count would fall short and the scroll arrows
        // would never be updated.
        _Rig.Load(EventPicture.Archive(_QuestGroupId), _QuestGroupId + FileConstants.FILE_OPTION_BN, built =>
        {
            _Rig.Shown = built;
            QuestTypeSelectView.Instance.LoadAssetComplete();
        });
    }

    public void OnButtonSubmit()
    {
        if (isOpen && ClickManager.TryTap()) QuestTypeSelectView.Instance.OpenType(_QuestType, _QuestGroupId);
    }
}
