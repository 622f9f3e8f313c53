namespace MirelQuorin;

/// <summary>
/// Places its nine children as the boards on which fights are played: the first three in front, at the right, the others behind them.
/// What stands in a nearer lane is drawn later.
/// </summary>
public sealed class NineBoards : Component
{
    const int Side = 3;

    /// <summary>From one line to the next.</summary>
    public float Column { get; set; }
    public float Lane { get; set; }

    /// <summary>How much further right each lane lies.</summary>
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
