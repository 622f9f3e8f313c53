namespace Engine;

/// <summary>Decoration around the canvas in a window with another aspect ratio: at the left, mirrored at the right, above and below.</summary>
public sealed record Letterbox(Picture Side, Picture Top, Picture Foot)
{
    internal void Draw(Batch batch, in Area window)
    {
        var (stage, more) = (Canvas.Area, window.Max - Canvas.Area.Max);
        if (more.X > 0)
        {
            var side = new Area(stage.Min.X - MathF.Max(more.X, Side.Border.Right), stage.Min.Y, stage.Min.X, stage.Max.Y);
            Side.Draw(batch, Matrix3x2.Identity, side, Color.White);
            Side.Draw(batch, Matrix3x2.CreateScale(-1, 1), side, Color.White);
        }
        if (more.Y > 0)
        {
            Top.Draw(batch, Matrix3x2.Identity, new(stage.Min.X, stage.Max.Y, stage.Max.X, stage.Max.Y + MathF.Max(more.Y, Top.Border.Bottom)), Color.White);
            Foot.Draw(batch, Matrix3x2.Identity, new(stage.Min.X, stage.Min.Y - MathF.Max(more.Y, Foot.Border.Top), stage.Max.X, stage.Min.Y), Color.White);
        }
    }
}
