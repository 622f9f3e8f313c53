namespace MirelQuorin;

/// <summary>The list of dungeons. Each one is shown as a painting.</summary>
public sealed class DungeonSelectView : SingletonComponentFast<DungeonSelectView>
{
    /// <summary>With this many paintings, the row is wider than the screen.</summary>
    const int ScrollableCount = 5;

    DungeonInfoView _DungeonInfoView;
    Label _Title;
    SceneObject _Background;
    Scroll _QuestScrollView;
    Template _DungeonButton;
    SceneObject _RightArrow, _LeftArrow;
    List<DungeonButton> _dungeonList = [];

    public void Init()
    {
        _Title.Text = QuestNames.Forest;
        Object.State = "";
        Get<Zoom>()!.Restart();
        Get<Move>()!.Restart();
        new Manager.HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL,
            ContentPath.Picture(FileType.Background, "worldmap_bg_1", FileConstants.SUB_FOLDER_QUEST).Find(), _Background, true, null);
        // The paths to neighbouring paintings lead to different sides.
        var left = true;
        _dungeonList = _DungeonButton.Fill(ApiCommonDto.userDungeonInfo!.quest_group_list,
            (DungeonButton button, UserQuestDto.QuestGroupInfo group) => button.Init(group, left = !left));
        (_RightArrow.Shown, _LeftArrow.Shown) = (_dungeonList.Count >= ScrollableCount, false);
    }

    /// <summary>Plays the animation that moves along a path into a painting.</summary>
    public void WalkInto(string group)
    {
        if (_dungeonList.Find(button => button.Group == group) is { } chosen)
            Get<Move>()!.To = (Object.CanvasPosition - chosen.Object.CanvasPosition) with { Y = 0 } * Get<Zoom>()!.To;
        Object.State = "walkIn";
        Object.Play("walkIn");
    }

    public void UpdateSideArrow()
    {
        if (_dungeonList.Count >= ScrollableCount) SideArrows.Update(_QuestScrollView, _LeftArrow, _RightArrow);
    }

    public void OnButtonScroll(int direction) => SideArrows.Scroll(_QuestScrollView, direction);

    public void OnDungeonInfo()
    {
        SoundManager.Tap();
        OnDungeonInfoView();
    }

    public void OnDungeonInfoView()
    {
        _DungeonInfoView.Show();
        _DungeonInfoView.Init();
    }
}
