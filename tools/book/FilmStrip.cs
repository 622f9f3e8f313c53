using Engine;
using Color = Microsoft.Xna.Framework.Color;
using Matrix3x2 = System.Numerics.Matrix3x2;

namespace MirelQuorin.Tools;

/// <summary>Shows moments of a clip in rows, from left to right, so that a movement can be seen in one picture.</summary>
sealed class FilmStrip : Component
{
    static readonly Color floor = new(0x6e, 0x48, 0x4a);

    RigPlayer[] moments = [];
    int columns;
    float wide;

    /// <param name="needs">The visible width of the canvas; 0 for a figure that stands on the ground.</param>
    public void Show(RigModel rig, string clip, float needs, bool turned)
    {
        wide = needs;
        columns = wide > 0 ? 3 : 4;
        moments = new RigPlayer[wide > 0 ? 15 : 12];
        for (var i = 0; i < moments.Length; i++)
        {
            var player = moments[i] = new(rig) { Flip = turned };
            // A figure first takes its usual position, so that its cloth is at rest when the clip begins.
            if (wide == 0 && rig.Clips.ContainsKey("wait")) player.Play(0, "wait", true);
            player.Update(2);
            player.Play(0, clip, rig.Clips[clip].Loop);
            player.Update(rig.Clips[clip].Length * i / (moments.Length - 1));
        }
    }

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        var whole = Object.Area;
        float width = whole.Size.X / columns, height = wide > 0 ? width * Canvas.Height / Canvas.Width : whole.Size.Y / (moments.Length / columns);
        for (var i = 0; i < moments.Length; i++)
        {
            var (row, column) = Math.DivRem(i, columns);
            float left = whole.Min.X + column * width, low = whole.Max.Y - (row + 1) * height;
            var cell = new Area(left, low, left + width - 4, low + height - 4);
            if (wide == 0) batch.Fill(place, new Area(cell.Min.X, low, cell.Max.X, low + 26), floor * alpha);
            batch.PushClip(cell.Transform(place));
            var middle = wide == 0 ? Matrix3x2.CreateScale(MathF.Min(height / 1180, width / 1050)) * Matrix3x2.CreateTranslation(cell.Middle.X, low + 16)
                : Matrix3x2.CreateScale(width / wide) * Matrix3x2.CreateTranslation(cell.Middle);
            moments[i].Draw(batch, middle * place, Color.White * alpha);
            batch.PopClip();
        }
    }
}
