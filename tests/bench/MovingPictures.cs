/*
 * Times 5,000 small pictures and 300 short texts that all move in each frame, once as objects of
 * the engine's scene and once through SpriteBatch with FontStashSharp. Prepare must run first: it
 * makes the textures, passes the same pixels to the engine through a temporary archive, and fills
 * the scene. Both measurements then advance the shared step and take their positions from Place,
 * so that they move the same things in the same way.
 */
using Engine;
using FontStashSharp;
using Microsoft.Xna.Framework.Graphics;
using Color = Microsoft.Xna.Framework.Color;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Tests;

/// <summary>A screen full of small things that all move, with short texts among them.</summary>
sealed class MovingPictures : Benchmark
{
    const int Pictures = 5000, Texts = 300, Files = 8;
    readonly SceneObject[] pictures = new SceneObject[Pictures], texts = new SceneObject[Texts];
    readonly Texture2D[] textures = new Texture2D[Files];
    readonly string[] words = [.. Enumerable.Range(0, Texts).Select(i => $"ミレル {i}")];
    SpriteBatch sprites;
    SpriteFontBase font;
    int step;

    public override string Name => "5,000 moving pictures of 8 textures and 300 short texts";
    public override string Reference => "the same quads and texts through SpriteBatch and FontStashSharp";
    public override double Limit => 1.1;

    public override void Prepare()
    {
        sprites = new(BenchWindow.Device);
        var fonts = new FontSystem();
        fonts.AddFont(FontFiles.Read(FontWeight.SemiBold));
        font = fonts.GetFont(24 * 1.45f);

        Stage.Clear();
        var path = Path.Combine(Path.GetTempPath(), $"bench{Environment.ProcessId}.aba");
        var archive = new ArchiveWriter();
        for (var i = 0; i < Files; i++)
        {
            textures[i] = new(BenchWindow.Device, 4, 4);
            textures[i].SetData([.. Enumerable.Repeat(new Color(30 * i, 255 - 30 * i, 128), 4 * 4)]);
            var file = new MemoryStream();
            textures[i].SaveAsPng(file, 4, 4);
            archive.Add($"bench_{i}.png", file.ToArray());
        }
        archive.Save(path);
        Engine.Pictures.AddTheme(path);
        // The pictures are fetched below when the file is already gone, so this relies on AddTheme
        // not needing the path again.
        File.Delete(path);
        for (var i = 0; i < Pictures; i++)
        {
            pictures[i] = Stage.Scene.Add("picture");
            pictures[i].Size = new(4, 4);
            // Gives each texture 625 neighbouring pictures: 624 * 8 / 5000 is 0, and 625 * 8 /
            // 5000 is 1. The reference picks its textures by the same formula, so both must change
            // together.
            pictures[i].Add<Image>().Picture = Engine.Pictures.Get($"bench_{i * Files / Pictures}");
        }
        for (var i = 0; i < Texts; i++)
        {
            texts[i] = Stage.Scene.Add("text");
            texts[i].Size = new(160, 36);
            var label = texts[i].Add<Label>();
            (label.Font, label.Text) = (24, words[i]);
        }
    }

    /// <summary>
    /// Wraps at the edges, so x stays within -900 to 899 and y within -500 to 499, counted from the
    /// middle of the screen.
    /// </summary>
    Vector2 Place(int i) => new((i * 37 + step) % 1800 - 900, (i * 61 + step) % 1000 - 500);

    public override double MeasureOurs() => BenchWindow.MeasureEngine(() =>
    {
        step++;
        for (var i = 0; i < Pictures; i++)
            pictures[i].Position = Place(i);
        for (var i = 0; i < Texts; i++)
            texts[i].Position = Place(i * 7);
    });

    public override double MeasureReference() => BenchWindow.MeasureFramework(() =>
    {
        step++;
        sprites.Begin(SpriteSortMode.Deferred, BlendState.AlphaBlend);
        for (var i = 0; i < Pictures; i++)
        {
            var place = Place(i);
            // Moves the origin from the middle to the upper left corner and turns y over: (-900,
            // -500) becomes (60, 1040).
            sprites.Draw(textures[i * Files / Pictures], new Microsoft.Xna.Framework.Vector2(place.X + 960, 540 - place.Y), Color.White);
        }
        for (var i = 0; i < Texts; i++)
        {
            var place = Place(i * 7);
            sprites.DrawString(font, words[i], new(place.X + 960, 540 - place.Y), Color.White);
        }
        sprites.End();
    });
}
