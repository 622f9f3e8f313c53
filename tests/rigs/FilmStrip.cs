using System.Numerics;
using Engine;
using Color = Microsoft.Xna.Framework.Color;

namespace MirelQuorin.Tests.Rigs;

/// <summary>Draws fourteen moments of a clip side by side, to see with one's eyes whether it moves well.</summary>
static class FilmStrip
{
    const int Columns = 7, Rows = 2, SpringTime = 2;

    public static void Save(Canvas canvas, RigData rig, string clip, string path, float scale = .42f, float floor = .8f)
    {
        float width = Canvas.Width / (float)Columns, height = Canvas.Height / (float)Rows, length = rig.Clips[clip].Length;
        var player = new RigPlayer(rig);
        // A clip starts from the way that the figure usually stands.
        if (rig.Clips.ContainsKey("wait")) player.Play(0, "wait", true);
        player.Update(SpringTime);
        player.Play(0, clip, rig.Clips[clip].Loop);
        var text = new TextBlock { Size = 24 };
        canvas.Draw(batch =>
        {
            for (var i = 0; i < Columns * Rows; i++)
            {
                var left = i % Columns * width - Canvas.Width / 2f;
                var top = Canvas.Height / 2f - i / Columns * height;
                batch.Fill(Matrix3x2.Identity, new Area(left, top - height, left + width, top - height * floor), new Color(0x6e, 0x48, 0x4a));
                batch.PushClip(new Area(left, top - height, left + width, top));
                // Each frame stands elsewhere, which the figure must not feel.
                player.Draw(batch, Matrix3x2.CreateScale(scale) * Matrix3x2.CreateTranslation(left + width / 2, top - height * floor), Color.White);
                batch.PopClip();
                text.Text = $"{i * length / (Columns * Rows - 1):0.00}";
                text.Draw(batch, Matrix3x2.CreateTranslation(left + width / 2 - 20, top - height * floor - 30), Color.White);
                player.Update(length / (Columns * Rows - 1));
            }
        });
        canvas.Shot(path);
    }
}
