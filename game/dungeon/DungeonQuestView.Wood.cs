namespace MirelQuorin;

// The background: a forest that is painted up to the current floor, and only outlined in chalk above it.
public sealed partial class DungeonQuestView
{
    const float FirstFloor = 380, FloorRise = 290, AboveLastFloor = 560;

    /// <summary>How far above the middle of a floor the paint ends, and how long it takes to rise after a won floor, in seconds.</summary>
    const float PaintAbove = 140, ClimbSeconds = .8f;

    SceneObject _Paint, _PaintedWood, _WetEdge, _Brush;

    /// <summary>The climb and floor that were shown last. If the next floor was reached since, the paint rises from there.</summary>
    static (string Group, int Floor) seen;

    float painted, paintedFrom, paintedTo, brushSide;
    double climbStart;

    void PaintUpTo(int current)
    {
        foreach (var (place, option) in new[]
        {
            (_Background, "_" + FileConstants.FILE_OPTION_BATTLE_BG), (_PaintedWood, "_" + FileConstants.FILE_OPTION_BATTLE_BG),
                (_WetEdge, FileConstants.FILE_OPTION_DUNGEON_EDGE), (_Brush, FileConstants.FILE_OPTION_DUNGEON_BRUSH),
        })
            new Manager.HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL,
                ContentPath.Picture(FileType.QuestEvent, Info.quest_group_id + option, "5").Find(), place, true, null);
        _Background.Effects.Chalk = 1;
        // The brush leans away from the enemy on the next floor.
        brushSide = current % 2 == 0 ? 1 : -1;
        _Brush.Scale = new(-brushSide, 1);

        var won = seen.Group == Info.quest_group_id && seen.Floor == current - 1;
        seen = (Info.quest_group_id, current);
        var done = Info.result_flag == "1";
        paintedTo = done ? _QuestContent.Size.Y + 400 : PaintHeightAt(current);
        paintedFrom = won ? PaintHeightAt(current - 1) : paintedTo;
        climbStart = Frame.RealTime;
    }

    static float PaintHeightAt(int floor) => FirstFloor + (floor - 1) * FloorRise + PaintAbove;

    protected override void OnUpdate()
    {
        // Starts only when the curtain is open, so that the player sees it.
        if (CommonLoading.Instance._isFeeder) climbStart = Frame.RealTime;
        var progress = Math.Clamp((float)(Frame.RealTime - climbStart) / ClimbSeconds, 0, 1);
        var now = paintedFrom + (paintedTo - paintedFrom) * progress * progress * (3 - 2 * progress);
        if (now == painted) return;
        painted = now;
        UpdateBackground();
    }

    /// <summary>Scrolls the background less than the floors, because it is farther away. The paint still ends at the same floor.</summary>
    public void UpdateBackground()
    {
        var at = _QuestScrollView.NormalizedPosition.Y;
        _Background.Position = new(0, (.5f - at) * BackgroundReach);
        var scrolled = _QuestContent.Size.Y - _QuestScrollView.Object.Size.Y;
        // Can be negative: then the brush and the wet edge are below the window, at the end of the paint.
        var height = painted - Math.Max(0, scrolled) * at;
        _Paint.Size = new(_Paint.Size.X, Math.Max(0, height));
        // The painted picture must always lie exactly on the outlined one.
        _PaintedWood.Position = new(0, _Background.Position.Y + Object.Size.Y / 2 - _Background.Size.Y / 2);
        _WetEdge.Position = new(0, height);
        _Brush.Position = new(330 * brushSide, height + 176);
    }
}
