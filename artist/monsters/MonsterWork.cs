/*
 * Builds the picture archives of the enemies and crops their faces to size. All walks the Enemies
 * table and yields one deferred Work per enemy and form; when that work runs, Draw makes the
 * monster and stores its rig, texture, whole figure, busts and icon. Face reads the same table for
 * a single face. Both crop through Bust, guided by the face point and width kept in each row.
 */
using System.Text;
using Engine;
using SkiaSharp;

namespace MirelQuorin.Artist.Monsters;

static class MonsterWork
{
    const float Scale = .6f;
    /// <summary>
    /// Twice the side of the stored icon: the medal is drawn at 192 and reduced to 96 at the end.
    /// </summary>
    const int Medal = 192;

    /// <summary>The enemies in the order of their numbers. The names are those of their special clips.</summary>
    public static (string Name, Func<bool, Monster> Make, SKPoint Face, float Wide)[] Enemies =>
    [
        ("ink", strong => new InkDrop(strong), new(520, 530), 560),
        ("moth", strong => new LanternMoth(strong), new(560, 350), 460),
        ("stag", strong => new Stag(strong), new(610, 320), 420),
        ("cards", strong => new CardKnight(strong), new(500, 290), 460),
        ("frog", strong => new FrogKing(strong), new(530, 360), 680),
        ("dragon", strong => new CurtainDragon(strong), new(740, 260), 560),
        ("anger", strong => new Villain(Villain.Face.Anger, strong), new(505, 330), 560),
        ("sorrow", strong => new Villain(Villain.Face.Sorrow, strong), new(505, 330), 560),
        ("laughter", strong => new Villain(Villain.Face.Laughter, strong), new(505, 330), 560),
        ("faces", strong => new Villain(Villain.Face.All, strong), new(505, 330), 640),
        // アケボノ fights on the troupe's side.
        (Trainee, _ => new Rooster(), new(560, 300), 480),
    ];

    /// <summary>The only one without a strong form.</summary>
    const string Trainee = "rooster";

    public static IEnumerable<Work> All()
    {
        // The eleven rows give 21 works, as ten enemies have two forms and the rooster one. A
        // row's position determines its id, so a row inserted in the middle renumbers those after
        // it.
        for (var i = 0; i < Enemies.Length; i++)
            foreach (var strong in new[] { false, true })
            {
                // These locals belong to a single pass of the loop, so each deferred lambda keeps
                // its own enemy. The monster is built when the work runs, not here.
                var (name, make, face, wide) = Enemies[i];
                if (strong && name == Trainee) continue;
                var id = ContentPath.EnemyId(i + 1, strong ? 1 : 0);
                yield return new($"monsters/{id}", folder => Draw(folder, id, name, make(strong), face, wide), 3);
            }
    }

    static void Draw(string folder, string id, string name, Monster monster, SKPoint face, float wide)
    {
        using var archive = new DrawnArchive($"{folder}/files/31/FF/{id.ToLowerInvariant()}_style.aba");
        var (rig, texture) = MonsterRig.Make(monster, name, Scale);
        using (texture) archive.Add($"{id}_style_SkeletonData", texture);
        archive.Add($"{id}_style_SkeletonData.rig.json", Encoding.UTF8.GetString(RigWriter.Write(rig)));
        using var whole = monster.Whole();
        archive.Add(id + "_l", whole);
        using var middle = whole.Resized(700, 700);
        archive.Add(id + "_m", middle);
        // About the same sizes as the portraits of the troupe.
        foreach (var (ending, width, height, part) in new[] { ("_s", 224, 376, 1f), ("_xs", 216, 210, 1.1f), ("_ss", 160, 160, 1) })
        {
            // A part above 1 widens the crop and so makes the face smaller: 460 * 1.1 = 506 units
            // of the moth fill the 216 pixels of _xs.
            using var bust = Bust(whole, width, height, face, wide * part);
            archive.Add(id + ending, bust);
        }
        using var near = Bust(whole, Medal, Medal, face, wide * .9f);
        using var framed = Framed(near);
        using var medal = framed.Resized(Medal / 2, Medal / 2);
        archive.Add(id + "_icon", medal);
    }

    /// <summary>Draws a boss in a round golden frame.</summary>
    static SKBitmap Framed(SKBitmap bust)
    {
        const float middle = Medal / 2f;
        return Bitmaps.Draw(Medal, Medal, paper =>
        {
            using (var rim = Shapes.Disc(middle, middle, middle - 2)) paper.Cut(rim, new Sheet(Palette.Gold) { Height = 0, Edge = Palette.Gold.Lighter(.42f) });
            using var disc = Shapes.Disc(middle, middle, middle - 18);
            paper.Cut(disc, new Sheet(Tint.Hex("8a2f35")) { Height = 0, EdgeWidth = 1.4f },
                () => paper.Canvas.DrawBitmap(bust, 0, 0, new SKSamplingOptions(SKFilterMode.Linear)));
        });
    }

    /// <summary>Returns the face of an enemy by its number, starting at 1.</summary>
    public static SKBitmap Face(int number, bool strong, int size)
    {
        // A number outside 1 to 11 throws. The rooster ignores strong. The caller has to dispose
        // of the returned bitmap.
        var (_, make, face, wide) = Enemies[number - 1];
        using var whole = make(strong).Whole();
        return Bust(whole, size, size, face, wide);
    }

    static SKBitmap Bust(SKBitmap whole, int width, int height, SKPoint face, float wide)
    {
        var scale = width / wide;
        var bust = Bitmaps.CreateEmpty(width, height);
        using var canvas = new SKCanvas(bust);
        using var image = SKImage.FromBitmap(whole);
        // Height of the crop in the figure's own units, at the scale of the width, so that nothing
        // is stretched.
        var high = height / scale;
        // Centres the crop on the face, but moves it up if it would end more than 20 below the
        // floor; the limit of 0 at the top wins over both. For the moth at 224 by 376, high is
        // about 772, so 350 - 386 gives -36 and top becomes 0.
        var top = Math.Max(0, Math.Min(face.Y - high * .5f, Monster.Floor - high + 20));
        canvas.DrawImage(image, new SKRect(face.X - wide / 2, top, face.X + wide / 2, top + high), new SKRect(0, 0, width, height),
            new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
        return bust;
    }
}
