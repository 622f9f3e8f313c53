namespace MirelQuorin;

/// <summary>The road of a chapter, seen from above. The picture of the ground is drawn along it, and the screen places the stages on it.</summary>
public sealed class QuestRoad
{
    /// <summary>The horizontal distance from one stage to the next.</summary>
    public const float Step = 186;

    /// <summary>The width of the ground of the longest chapter.</summary>
    public const int MaxWidth = 3400;
    const float First = 170;

    /// <summary>How far up or down from the middle the stages lie.</summary>
    readonly int[] heights;

    QuestRoad(params int[] heights) => this.heights = heights;

    /// <summary>Returns the road of a land. The land has the name of its picture.</summary>
    public static QuestRoad Through(string land) => land switch
    {
        // Along several bays, and around the lighthouse at the end.
        "harbour" => new(-160, -100, -190, -50, 60, 70, -30, -150, -70, 40, -50, -160, -236, -170),
        // Climbs most of the way.
        "snow" => new(-190, -130, -220, -150, -110, -20, -100, -20, -60, 40, 10, 96, 20, 80),
        // In steps, like shelves.
        "library" => new(-200, -200, -60, -60, 80, 80, -40, -40, -180, -180, -20, -20, 90, 90),
        "festival" => new(0, 70, 96, 70, 0, -90, -170, -220, -236, -220, -170, -90, -20, 40),
        "cave" => new(80, -40, 60, -70, -120, -20, -190, -110, -236, -180, -90, -200, -60, 40),
        // The wood, with a winding road.
        _ => new(-170, 30, 96, -60, -220, -110, -200, 40, -80, 20, -130, -236, -60, 60),
    };

    /// <summary>Returns the place of a stage: X from the left end of the ground, Y up from its middle. At their end, the heights repeat backwards.</summary>
    public Vector2 At(int stage)
    {
        var round = 2 * (heights.Length - 1);
        var place = (stage % round + round) % round;
        return new(First + stage * Step, heights[Math.Min(place, round - place)]);
    }

    /// <summary>The direction in which the road passes a stage.</summary>
    public Vector2 DirectionAt(int stage) => (At(stage + 1) - At(stage - 1)) / 2;
}
