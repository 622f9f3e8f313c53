using static MirelQuorin.FileConstants;

namespace MirelQuorin;

/// <summary>A door on the revolving stage, or the theatre of an event beside the list of its quests.</summary>
public sealed class QuestDailyItem : Component, ICarouselCell
{
    /// <summary>What to update: everything, the chains (shown, or hidden while the list is open), or the animation in which a key removes them.</summary>
    public const int UpdateAll = 0, ShowChains = 1, HideChains = 2, PlayUnlock = 3;

    const float Turning = .25f;

    /// <summary>The look of the doors by their distance from the middle one: position of the sill, size and brightness.</summary>
    static readonly (float X, float Y, float Size, float Light)[] places =
        [(0, -358, 1, 1), (432, -322, .715f, .92f), (700, -256, .55f, .78f), (268, -150, .35f, .62f), (-268, -150, .35f, .62f)];

    SceneObject _ItemPanel, _ItemRigPanel, _OpenPanel, _OpenButton, _LockPanel, _HeaderPanel, _HeaderType1Panel, _HeaderType2Panel;
    CommonImage _Icon, _Way, _Leaf;
    Rig _LockRig, _QuestImageRig;
    Label _QuestImageName;
    Label _OpenScheduleText, _HeaderType1Text, _HeaderType2Text;
    string _QuestGroupId = "";
    int _Index;
    float light = 1;

    static QuestDailyView Doors => QuestDailyView.Instance;

    bool IsSelected => Doors.SelectedIndex == _Index;

    public void UpdateContent(int index, int updateType) => Refresh(index, updateType);

    public void Refresh(int index, int updateType)
    {
        if (ApiCommonDto._questViewType != QuestViewType.DAILY_GROUPLIST || index >= Doors.ShowQuestGroupList.Count) return;
        _Index = index;
        (_ItemPanel.Shown, _ItemRigPanel.Shown) = (true, false);
        var group = Doors.ShowQuestGroupList[index];
        _QuestGroupId = group.quest_group_id;
        var locked = group.open_flag != "1";
        switch (updateType)
        {
            case UpdateAll: ShowGroup(group); break;
            case ShowChains or HideChains when locked: _LockRig.Shown = updateType == ShowChains; break;
            case PlayUnlock when _QuestGroupId == QuestDailyView.UnlockItemQuestId:
                // A quick tap on the door opens it. It mustn't ask for another key while the chains are still falling.
                _LockPanel.Hide();
                _LockRig.Perform("open").Then(() => ShowGroup(group));
                break;
        }
    }

    void ShowGroup(UserQuestDto.QuestGroupInfo group)
    {
        foreach (var (picture, option) in new[] { (_Icon, FILE_OPTION_LIST), (_Way, "_open"), (_Leaf, "_leaf") })
        {
            picture.SetCallbackAction(_ => Shade());
            picture.SetImage((int)FileType.QuestEvent, _QuestGroupId, $"{(int)QuestType.DAILY}", option, true);
        }
        var text = group.header_text ?? "";
        _HeaderPanel.Shown = text != "" && group.header_type_id is 1 or 2;
        (_HeaderType1Panel.Shown, _HeaderType2Panel.Shown) = (group.header_type_id == 1, group.header_type_id == 2);
        (_HeaderType1Text.Text, _HeaderType2Text.Text) = (text, text);
        var open = group.open_flag == "1";
        (_OpenPanel.Shown, _OpenButton.Shown, _LockPanel.Shown) = (open, open, !open);
        if (!open) _LockRig.Initialize();
        _LockRig.Shown = !open;
        _OpenScheduleText.Text = group.open_schedule;
    }

    /// <summary>Shows the theatre of an event, as in <see cref="QuestTypeSelectView"/>.</summary>
    public void RefreshRig(int index, int updateType)
    {
        _Index = index;
        (_ItemPanel.Shown, _ItemRigPanel.Shown) = (false, true);
        if (ApiCommonDto._questViewType == QuestViewType.EVENT_LIST) _QuestGroupId = ApiCommonDto._questGroupId ?? "";
        var group = _QuestGroupId;
        Archives.Open(this, EventPicture.Archive(group), archive =>
        {
            if (archive == null || group != _QuestGroupId || RigModel.Load(archive, group + FILE_OPTION_BN + FILE_RIG_DATA) is not { } rig) return;
            _QuestImageRig.Data = rig;
            _QuestImageName.Text = ApiCommonDto.userQuestInfo?.quest_group_name ?? "";
            _QuestImageRig.Show();
        });
    }

    /// <summary>Places the door on the rim of the stage: large and bright in front, small and dark behind.</summary>
    public void UpdatePosition(float position)
    {
        var offset = (position - .5f) * 7;
        var step = Math.Abs(offset);
        var (from, to, part) = (places[(int)step], places[Math.Min((int)step + 1, places.Length - 1)], step - (int)step);
        Object.Position = new(MathF.Sign(offset) * Mix(from.X, to.X), Mix(from.Y, to.Y));
        Object.Scale = new(Mix(from.Size, to.Size));
        Object.Alpha = 1;
        // Only the middle one and its neighbours can be opened from here.
        Object.State = step < .5f ? "" : step < 1.5f ? "aside" : "behind";
        light = Mix(from.Light, to.Light);
        Shade();

        float Mix(float a, float b) => a + (b - a) * part;
    }

    /// <summary>Darkens the door, but not the light that falls through it.</summary>
    void Shade()
    {
        foreach (var image in new[] { _Icon, _Way, _Leaf }.SelectMany(part => part.Object.FindAll<Image>()))
            if (image.Picture != null && image.Color.A > 0) image.Color = new Rgba(Part(1), Part(1), Part(1.06f));

        byte Part(float blue) => (byte)Math.Min(255, 255 * light * blue);
    }

    /// <summary>Called for a tap on the door. First it moves to the middle; there it opens, or asks for a key.</summary>
    public void OnButtonSubmit()
    {
        if (!IsSelected)
        {
            SoundManager.Tap();
            Doors.SelectCell(_Index);
        }
        else if (_LockPanel.Shown) OnButtonLockOpen();
        else if (ClickManager.TryTap()) Open();
    }

    public void OnButtonOpen()
    {
        if (!ClickManager.TryTap()) return;
        if (IsSelected) Open();
        else
        {
            Doors.SelectCell(_Index);
            After(Turning, () =>
            {
                // The player may have turned on to another door, whose name would then stand beside the quests of this one.
                if (IsSelected) Open();
            }, Clock.Real);
        }
    }

    void Open()
    {
        ApiCommonDto._questGroupId = _QuestGroupId;
        UserQuestApi.Instance.PostData($"{ApiCommonDto._questTypeId}", _QuestGroupId);
    }

    public void OnButtonLockOpen()
    {
        SoundManager.Tap();
        Doors.SelectCell(_Index);
        // The stage turns behind the question, so another door may lie where this one was tapped.
        var door = Doors.ShowQuestGroupList[_Index].quest_group_name;
        CommonLoading.Instance.FinalQuestion(
            "鍵を消費します、よろしいですか？\n\n" + SystemPopup.SmallPrint(42, door), OnButtomPopUpSubmit, OnButtomPopUpCancel);
    }

    public void OnButtomPopUpSubmit()
    {
        if (!ClickManager.TryTap()) return;
        QuestDailyView.UnlockItemQuestId = _QuestGroupId;
        UserQuestOpenApi.Instance.PostData($"{(int)(ApiCommonDto._questViewType == QuestViewType.DAILY_GROUPLIST ? QuestType.DAILY : QuestType.EVENT)}",
            _QuestGroupId);
    }

    public void OnButtomPopUpCancel() => SoundManager.Tap();
}
