namespace MirelQuorin;

// The wood behind the floors: a painting as far as the party has come, above it only its outlines in chalk.
public sealed partial class DungeonQuestView
{
    const float FirstFloor = 380, FloorRise = 290, AboveLastFloor = 560;

    /// <summary>The paint ends so far above the middle of a floor.</summary>
    const float PaintAbove = 140, ClimbSeconds = .8f;

    SceneObject _Paint, _PaintedWood, _WetEdge, _Brush;

    /// <summary>Which climb was seen last, and how far its paint went: after a won floor it goes on from there.</summary>
    static (string Group, int Floor) seen;

    float painted, paintedFrom, paintedTo, brushSide;
    double climbs;

    void PaintUpTo(int current)
    {
        foreach (var (place, option) in new[]
        {
            (_Background, FileConstants.FILE_OPTION_BATTLE_BG), (_PaintedWood, FileConstants.FILE_OPTION_BATTLE_BG),
                (_WetEdge, FileConstants.FILE_OPTION_DUNGEON_EDGE), (_Brush, FileConstants.FILE_OPTION_DUNGEON_BRUSH),
        })
            new Manager.HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL,
                ContentPath.Picture(FileType.QuestEvent, Info.quest_group_id + option, "5").Find(), place, true, null);
        _Background.Look.Chalk = 1;
        // It leans away from whoever waits on the next floor.
        brushSide = current % 2 == 0 ? 1 : -1;
        _Brush.Scale = new(-brushSide, 1);

        var won = seen.Group == Info.quest_group_id && seen.Floor == current - 1;
        seen = (Info.quest_group_id, current);
        var done = Info.result_flag == "1";
        paintedTo = done ? _QuestContent.Size.Y + 400 : Reach(current);
        paintedFrom = won ? Reach(current - 1) : paintedTo;
        climbs = Frame.RealTime;
    }

    static float Reach(int floor) => FirstFloor + (floor - 1) * FloorRise + PaintAbove;

    protected override void OnUpdate()
    {
        // Whoever won a floor wants to see it take on its colours.
        if (CommonLoading.Instance._isFeeder) climbs = Frame.RealTime;
        var way = Math.Clamp((float)(Frame.RealTime - climbs) / ClimbSeconds, 0, 1);
        var now = paintedFrom + (paintedTo - paintedFrom) * way * way * (3 - 2 * way);
        if (now == painted) return;
        painted = now;
        UpdateBackground();
    }

    /// <summary>The wood is farther away than the floors: it moves less. Its paint ends at the same floor wherever one looks.</summary>
    public void UpdateBackground()
    {
        var at = _QuestScrollView.NormalizedPosition.Y;
        _Background.Position = new(0, (.5f - at) * BackgroundReach);
        var scrolled = _QuestContent.Size.Y - _QuestScrollView.Object.Size.Y;
        // Below the window, too: brush and wet edge go with the paint.
        var height = painted - Math.Max(0, scrolled) * at;
        _Paint.Size = new(_Paint.Size.X, Math.Max(0, height));
        // The same picture in the same place, whatever part of it is seen.
        _PaintedWood.Position = new(0, _Background.Position.Y + Object.Size.Y / 2 - _Background.Size.Y / 2);
        _WetEdge.Position = new(0, height);
        _Brush.Position = new(330 * brushSide, height + 176);
    }
}
