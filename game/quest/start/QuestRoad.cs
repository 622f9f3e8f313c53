namespace MirelQuorin;

/// <summary>The road of a chapter, seen from above. The ground is drawn along it, and the screen lays its stages on it.</summary>
public static class QuestRoad
{
    /// <summary>From one stage to the next, to the right.</summary>
    public const float Step = 186;

    /// <summary>As wide as the ground of the longest chapter.</summary>
    public const int Longest = 3400;
    const float First = 170;

    /// <summary>How far up or down from the middle the stages lie, in turn.</summary>
    static readonly int[] heights = [-230, -176, -20, 84, 60, -64, -206, -236, -110, 40, 96, 0, -150, -196];

    /// <summary>Where a stage lies: right from the left end of the ground, up from its middle.</summary>
    public static Vector2 At(int stage) => new(First + stage * Step, heights[(stage % heights.Length + heights.Length) % heights.Length]);

    /// <summary>The direction in which the road passes a stage.</summary>
    public static Vector2 Way(int stage) => (At(stage + 1) - At(stage - 1)) / 2;
}
