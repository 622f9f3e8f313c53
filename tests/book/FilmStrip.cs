/*
 * Draws twelve moments of one animation clip in a grid of four columns and three rows. Show makes
 * a player for each moment and advances it to its own time. OnDraw only draws these players, so
 * the sheet stays still until Show is called again.
 */
using Engine;
using Color = Microsoft.Xna.Framework.Color;
using Matrix3x2 = System.Numerics.Matrix3x2;

namespace MirelQuorin.Tests;

/// <summary>Moments of one clip, from left to right and down: how something moves, on one sheet.</summary>
sealed class FilmStrip : Component
{
    const int Columns = 4, Rows = 3;
    static readonly Color floor = new(0x6e, 0x48, 0x4a);

    RigPlayer[] moments = [];
    bool stands;

    public void Show(RigData rig, string clip, bool standing, bool turned)
    {
        stands = standing;
        moments = new RigPlayer[Columns * Rows];
        for (var i = 0; i < moments.Length; i++)
        {
            var player = moments[i] = new(rig) { Flip = turned };
            // A figure begins from the way that it usually stands, with its cloth at rest.
            if (standing && rig.Clips.ContainsKey("wait")) player.Play(0, "wait", true);
            player.Update(2);
            player.Play(0, clip, rig.Clips[clip].Loop);
            // Divides by 11 and not by 12, so that the first moment is the clip's beginning and
            // the last one its very end.
            player.Update(rig.Clips[clip].Length * i / (moments.Length - 1));
        }
    }

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        var whole = Object.Area;
        float width = whole.Size.X / Columns, height = whole.Size.Y / Rows;
        for (var i = 0; i < moments.Length; i++)
        {
            var (row, column) = Math.DivRem(i, Columns);
            // Here y grows upwards, so the first row is the one just below Max.Y.
            float left = whole.Min.X + column * width, low = whole.Max.Y - (row + 1) * height;
            var cell = new Area(left, low, left + width - 4, low + height - 4);
            if (stands) batch.Fill(place, new Area(cell.Min.X, low, cell.Max.X, low + 26), floor * alpha);
            batch.PushClip(cell.Around(place));
            // Scales first and moves afterwards. A standing figure has its origin 16 above the
            // cell's lower edge, within the floor strip of 26; anything else is centred, with the
            // width of a whole canvas shrunk to one column.
            var middle = stands ? Matrix3x2.CreateScale(height / 1180) * Matrix3x2.CreateTranslation(cell.Middle.X, low + 16)
                : Matrix3x2.CreateScale(width / Canvas.Width) * Matrix3x2.CreateTranslation(cell.Middle);
            moments[i].Draw(batch, middle * place, Color.White * alpha);
            batch.PopClip();
        }
    }
}
