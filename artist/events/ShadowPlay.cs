/*
 * Reads callable villains from the tables and paints the pictures for them. EventWork gets the
 * list from Of, passes all of it to Screen for the background with names and masks, and passes
 * each boss to Shadow for a silhouette of its own. Row serves the events whose bosses come from
 * EventWork's own list instead. The order of Of's result matters, because Column places a boss by
 * its index.
 */
using MirelQuorin.Artist.Monsters;
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>
/// The page on which masks call a villain: a lamp casts shadows on a paper screen. The shadows
/// are separate pictures, which get darker the more likely the call is.
/// </summary>
static class ShadowPlay
{
    /// <summary>
    /// Enemy counts from 1, so 1 is subtracted before it indexes MonsterWork.Enemies. An empty Mask
    /// makes Column show all three masks instead of one.
    /// </summary>
    public sealed record Boss(string Id, string Name, string Mask, int Enemy, bool Strong);

    static readonly SKColor gold = Palette.Gold;
    static readonly string[] masks = ["120001", "120002", "120003"];

    /// <summary>Returns the bosses of an event from the game's tables.</summary>
    public static List<Boss> Of(string group) =>
    [
        .. Sources.Rows("data/event-bosses.txt").Where(row => row["quest_group_id"] == group).Select(row =>
        {
            // First throws if the wave has no foe marked as boss, so a row without one stops the
            // reading.
            var foe = EnemyWave.Parse(row["wave"]).Foes.First(foe => foe.Boss);
            return new Boss(row["monster_id"], row["monster_name"], row["mask"], int.Parse(foe.Enemy), foe.Strong);
        }),
    ];

    public static SKBitmap Screen(List<Boss> bosses) => Bitmaps.Draw(PaintedStage.Width, PaintedStage.Height, paper =>
    {
        using (var wall = Box(-10, -10, 1940, 1100)) paper.Fill(wall, Hex("2c1a2c"), Hex("1d1226"));
        Theatre.Boards(paper, 716, Hex("54343c"));
        paper.OnBothSides(() => Theatre.Curtain(paper, 60, 52, 60, 700, 2, false, .1f));
        // Three tickets, this one, the line and the screen, are each inset by 10 from the one
        // before. That leaves a gold frame 20 wide with a fine line along its middle.
        using (var frame = Ticket(70, 130, 1780, 572, 24)) paper.Lay(frame, gold.Lighter(.08f), gold.Darker(.18f), 2.4f, 2);
        using (var line = Ticket(80, 140, 1760, 552, 20)) paper.Line(line, Hex("fbe3b8").Fade(.7f), 2);
        using (var screen = Ticket(90, 150, 1740, 532, 18))
            paper.Cut(screen, new Sheet(Hex("f6e4ba"), Hex("ecc98c")) { Height = 0, EdgeWidth = 3, Edge = Hex("8a5a3c") }, () =>
            {
                paper.Glow(960, 420, 900, Hex("fff2cc"), .4f);
                for (var i = 0; i < bosses.Count; i++) Column(paper, bosses[i], i, bosses.Count);
                // Laid over the columns so that they darken together with the paper: clear up to
                // .6 * 1000 = 600 from the middle, then rising to .34 at 1000.
                using var dusk = new SKPaint { IsDither = true };
                dusk.Shader = SKShader.CreateRadialGradient(new(960, 416), 1000,
                    [Hex("b0713a").Fade(0), Hex("a0602f").Fade(.34f)], [.6f, 1], SKShaderTileMode.Clamp);
                paper.Canvas.DrawRect(90, 150, 1740, 532, dusk);
            });
        // The lamp stands in front of the chosen masks and shines up to the screen.
        paper.LightPool(1002, 1002, 322, 44, Lighting.Lamp, .3f);
        // The beam widens from 636 near the floor to 1130 below the screen and fades from .24 at
        // the lamp to .1 at the top. It is drawn before the stands so that they remain in front.
        using (var light = Polygon(new(684, 996), new(1320, 996), new(1560, 716), new(430, 716)))
        using (var glow = new SKPaint { IsAntialias = true, IsDither = true })
        {
            glow.Shader = SKShader.CreateLinearGradient(new(0, 716), new(0, 1000), [Lighting.Lamp.Fade(.1f), Lighting.Lamp.Fade(.24f)], SKShaderTileMode.Clamp);
            paper.Canvas.DrawPath(light, glow);
        }
        foreach (var x in new[] { 808f, 1002, 1196 }) Stand(paper, x);
        Scenery.Vignette(paper, .3f, 0);
    });

    /// <summary>
    /// The screen is 1740 wide, which is 4 * 435 or 5 * 348. Up to four bosses take the wide
    /// columns from the left, and five fill the narrow ones.
    /// </summary>
    static float Step(int count) => count < 5 ? 435 : 348;

    static void Column(Paper paper, Boss boss, int i, int count)
    {
        var step = Step(count);
        var x = 90 + step * (i + .5f);
        string[] tints = ["e8946a", "8fb4cc", "e0b45c", "c49ac4", "9ac48a"];
        for (var k = 0; k < 2; k++)
        {
            using var disc = Wavy(x, 440, 205 - k * 54, 8, 12, k * 12 + i * 9);
            paper.Flat(disc, Hex(tints[i % tints.Length]).Fade(.2f));
        }
        if (i > 0)
        {
            using var crease = Box(90 + step * i - 1, 160, 2, 512);
            paper.Flat(crease, Hex("b0713a").Fade(.5f));
        }
        // The villain's name, and the mask that calls him.
        using (var plate = Ticket(x - 196, 615, 392, 56, 9)) paper.Lay(plate, Hex("3a2832"), Hex("2a1c28"), 1.4f, 1.6f, .2f);
        var all = Gifts.All().ToList();
        var shown = boss.Mask == "" ? masks : [boss.Mask];
        // Goes backwards so that the first mask ends up on top. Three masks of 56 start at x -
        // 212, x - 186 and x - 160 and end at x - 104, just before the name at x - 102. A single
        // one of 76 ends at x - 136, with the name at x - 126.
        for (var k = shown.Length - 1; k >= 0; k--)
            all.First(gift => gift.Id == shown[k]).Draw(new Cutter(paper, x - 212 + k * 26, shown.Length == 1 ? 600 : 612, shown.Length == 1 ? 76 : 56));
        Letters.Write(paper.Canvas, boss.Name, x - (shown.Length == 1 ? 126 : 102), 653, shown.Length == 1 ? 32 : 30, Hex("fff4dc"), "ExtraBold", 0, 1);
    }

    static void Stand(Paper paper, float x)
    {
        paper.FloorShadow(x, 1008, 150, .5f);
        using (var foot = Oval(x, 1002, 62, 15)) paper.Lay(foot, gold, gold.Darker(.3f), 1, 1.8f);
        using var pole = Box(x - 17, 900, 34, 100, 6);
        paper.Lay(pole, gold.Darker(.14f), gold.Darker(.34f), 1, 1.6f);
    }

    /// <summary>Draws a white silhouette, which the game colours.</summary>
    public static SKBitmap Shadow(Boss boss)
    {
        using var whole = MonsterWork.Enemies[boss.Enemy - 1].Make(boss.Strong).Whole(.4f);
        return Bitmaps.Draw(400, 400, paper =>
        {
            // SrcIn keeps the alpha of the figure and replaces its colour by white, so soft edges
            // stay soft.
            using var paint = new SKPaint { ColorFilter = SKColorFilter.CreateBlendMode(SKColors.White, SKBlendMode.SrcIn) };
            paper.Canvas.DrawBitmap(whole, 0, 0, SKSamplingOptions.Default, paint);
        });
    }

    /// <summary>Draws a villain in a window with his name, for events that list their bosses.</summary>
    public static SKBitmap Row(int enemy, bool strong, string name, string level, SKColor light, SKColor night)
    {
        using var whole = MonsterWork.Enemies[enemy - 1].Make(strong).Whole(.42f);
        return Bitmaps.Draw(560, 400, paper =>
        {
            using (var window = Ticket(4, 4, 552, 312, 16))
            {
                paper.Cut(window, new Sheet(night.Lighter(.06f), night.Darker(.2f)) { Height = 0, EdgeWidth = 0 }, () =>
                {
                    for (var i = 0; i < 3; i++)
                    {
                        // The discs get smaller and lighter inwards: radius 270 with .25 of the
                        // light colour, 204 with .53 and 138 with .81.
                        using var disc = Wavy(280, 170, 270 - i * 66, 8, 11, i * 13);
                        paper.Lay(disc, night.Mix(light, .25f + i * .28f), 1.2f, 1.6f);
                    }
                    paper.Canvas.DrawBitmap(whole, 70, -14, SKSamplingOptions.Default);
                });
                paper.Line(window, gold, 3);
            }
            Letters.Write(paper.Canvas, name, 10, 380, 44, Hex("fff4dc"), "ExtraBold", 0, 1);
            Letters.Write(paper.Canvas, "Lv" + level, 550, 378, 38, Palette.LightGold, "ExtraBold", 1);
        });
    }
}
