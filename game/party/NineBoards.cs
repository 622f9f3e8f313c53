namespace MirelQuorin;

/// <summary>
/// Arranges its nine children like the boards of a fight: the first three in the front line, at the right, the others behind them. Nearer lanes are
/// drawn over farther ones.
/// </summary>
public sealed class NineBoards : Component
{
    const int Side = 3;

    /// <summary>The distance between two lines, and between two lanes.</summary>
    public float Column { get; set; }
    public float Lane { get; set; }

    /// <summary>How far each nearer lane is shifted to the right.</summary>
    public float Slant { get; set; }

    /// <summary>How much larger each nearer lane is.</summary>
    public float Grow { get; set; }

    protected override void OnCreate()
    {
        var boards = Object.Children.ToArray();
        for (var lane = 0; lane < Side; lane++)
            for (var line = Side - 1; line >= 0; line--)
            {
                var board = boards[line * Side + lane];
                board.Position = new((1 - line) * Column + (lane - 1) * Slant, (1 - lane) * Lane);
                board.Scale *= 1 + Grow * lane;
                board.Index = int.MaxValue;
            }
    }
}
