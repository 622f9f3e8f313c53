using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stories;

// Animated things of the third act: a night that falls as snow, the print of a fall, and a ring of thirteen people.
static partial class Toys
{
    /// <summary>Scraps of the night that fall like snow. Some still have a star.</summary>
    static void Snow(EffectRig rig)
    {
        const int count = 26;
        const float seconds = 9;
        var dice = new Dice(31);
        for (var i = 0; i < count; i++)
        {
            float x = dice.Between(-660, 660), late = dice.Between(.04f, .96f), size = dice.Between(.7f, 1.5f), drift = dice.Between(30, 90);
            var starry = i % 3 == 0;
            rig.Part($"scrap{i}", paper => paper.At(x, 0, () =>
            {
                using var scrap = Closed("^-15,-9 ^-2,-15 ^16,-8 ^12,10 ^-6,14 ^-17,5");
                paper.Lay(scrap, Hex("4a4484"), Hex("332e62"), .6f, 1.2f);
                if (!starry) return;
                using var star = Spark(0, 0, 7);
                paper.Flat(star, Hex("f6e4b0"));
            }, i * 37, size), x, 0);
            float turn = seconds * late, at = 470 - 940 * late;
            if (i == 0) rig.Clip($"[fall {seconds} loop]");
            rig.Clip($"scrap{i}.y 0:{at} {turn}:470 {turn + .01f}:-470 {seconds}:{at}");
            rig.Clip($"scrap{i}.x 0:0 {seconds / 4}:{drift} {seconds / 2}:0 {seconds * .75f}:{-drift} {seconds}:0");
            rig.Clip($"scrap{i}.r 0:0 {seconds}:{(i % 2 == 0 ? 360 : -360)}");
        }
    }

    /// <summary>The print that ティルネ left when she fell into the snow with her arms spread.</summary>
    static void Print(EffectRig rig)
    {
        rig.Slot("print", "root", paper =>
        {
            using (var snow = Wavy(0, 40, 300, 12, 13)) paper.Lay(snow, Hex("e9ecf6"), Hex("cdd4e8"), .8f, 1.4f);
            using var dark = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(Hex("3d3a6b"), SKBlendMode.SrcIn) };
            paper.Canvas.SaveLayer(dark);
            paper.Canvas.Scale(.54f);
            paper.Canvas.Translate(-500, -440);
            Cast.Styles["01000010"]().Draw(paper);
            paper.Canvas.Restore();
        });
        rig.Clip($"[lie 9 loop]");
        rig.Clip($"root.r 0:-5 9:-5");
    }

    /// <summary>Thirteen people in a ring, seen from above. Each looks at the next.</summary>
    static void Ring(EffectRig rig)
    {
        const float wide = 570, deep = 180;
        string[] order = ["02", "01", "05", "09", "03", "0B", "07", "08", "0A", "0C", "04", "06", "0D"];
        // Corrects the spacing: in this view those at the sides would be too close together.
        SKPoint Place(int i) => i * 360f / order.Length is var turn ? Polar(0, 0, 1, 90 + turn - 12 * MathF.Sin(turn * MathF.PI / 90)) : default;

        rig.Slot("floor", "root", paper =>
        {
            using (var floor = Oval(0, 0, wide + 90, deep + 44)) paper.Lay(floor, Hex("7d5f8c"), Hex("644a74"), 1.4f, 2);
            using (var edge = Oval(0, 0, wide + 66, deep + 30)) paper.Line(edge, light.Fade(.7f), 5);
            using var middle = Oval(0, 0, wide - 130, deep - 70);
            paper.Lay(middle, Hex("9c7ba8"), Hex("86668f"), .3f, 1.4f);
        });
        foreach (var i in Enumerable.Range(0, order.Length).OrderBy(i => Place(i).Y))
        {
            var (place, next) = (Place(i), Place(i + 1));
            float x = place.X * wide, y = place.Y * deep, size = .32f + place.Y * .04f;
            var style = Cast.DefaultStyles.First(style => style.StartsWith(order[i]));
            rig.Part($"actor{i}", paper =>
            {
                paper.Canvas.Save();
                paper.Canvas.Translate(x, y);
                paper.Canvas.Scale(next.X > place.X ? -size : size, size);
                paper.Canvas.Translate(-500, -900);
                Cast.Styles[style]().Draw(paper);
                paper.Canvas.Restore();
            }, x, y);
        }
        rig.Clip($"[stand 3 loop]");
        for (var i = 0; i < order.Length; i++) rig.Clip($"actor{i}.sy 0:1 {1 + i % 4 * .2f}:1.02 3:1");
    }

    /// <summary>Fog in front of the stage.</summary>
    static void Fog(EffectRig rig)
    {
        for (var i = 0; i < 4; i++)
        {
            float y = -240 + i * 160, x = i % 2 == 0 ? -40 : 40;
            var turn = i * 61;
            rig.Part($"bank{i}", paper =>
            {
                for (var j = 0; j < 8; j++) Puff(paper, x - 420 + j * 120, y + (j * 47 + turn) % 90 - 45, 150 + (j * 29 + turn) % 60);
            }, x, y);
        }
        rig.Clip($"[drift 14 loop]");
        for (var i = 0; i < 4; i++) rig.Clip($"bank{i}.x 0:{(i % 2 == 0 ? -50 : 50)} 7:{(i % 2 == 0 ? 50 : -50)} 14:{(i % 2 == 0 ? -50 : 50)}");
    }

    /// <summary>Draws a soft white patch of fog. Glow would need paper below it.</summary>
    static void Puff(Paper paper, float x, float y, float radius)
    {
        var white = Hex("f2f5f8");
        using var soft = SKShader.CreateRadialGradient(
            new(x, y), radius, [white.Fade(.5f), white.Fade(.19f), white.Fade(0)], [0, .42f, 1], SKShaderTileMode.Clamp);
        using var paint = new SKPaint { Shader = soft };
        paper.Canvas.DrawCircle(x, y, radius, paint);
    }

    /// <summary>ハウロ's bird, the only thing visible of him in the fog.</summary>
    static void Bird(EffectRig rig)
    {
        rig.Part("bird", PencilBird);
        rig.Clip($"[fly 1 loop]");
        rig.Clip($"bird.sy 0:1 .25:.72 .5:1 .75:1.12 1:1");
        rig.Clip($"bird.y 0:0 .25:-16 .5:0 .75:8 1:0");
    }
}
