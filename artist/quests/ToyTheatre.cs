/*
 * Builds one theatre as a set of moving parts and writes it with its clips into an archive. Save
 * is the way in: it registers the drawing methods from the scene at the back to the lamps and
 * light in front, adds the clips, and saves last. The caller supplies the scenery and the figure
 * as actions, while curtains, frame and sign are drawn here in shades of one wood colour. All
 * parts share an origin in the middle of the floor, and since y grows downwards, heights enter the
 * drawing with a minus sign. The few measures chosen by large keep the parts fitting together.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>
/// A kind of quests as a little animated theatre: the clip "loop" while it is open, "closed" with its
/// curtain down. It stands on 0,0. The first one is larger than the others.
/// </summary>
sealed class ToyTheatre(string color, string sign, bool large, Action<Paper, float> scene, Action<Paper, float> actor)
{
    static readonly SKColor gold = Palette.Gold;

    readonly SKColor wood = Hex(color);

    // All heights are measured upwards from the floor.
    float Half => large ? 243 : 165;
    float Roof => large ? 728 : 646;
    /// <summary>
    /// The upper edge of the opening, with Base as the lower one. The opening is thus 686 - 110 =
    /// 576 high in the large theatre and 501 in the others.
    /// </summary>
    float Arch => large ? 686 : 611;
    const float Base = 110;

    /// <summary>Half the width of the opening.</summary>
    float Gap => Half - 31;

    public void Save(DrawnArchive archive, string name)
    {
        using var rig = new EffectRig(1800);
        rig.Part("scene", Scene);
        // The point at -150 lies at the feet of the figure, on the floor of the scene, so
        // breathing and swaying leave the feet in place.
        rig.Part("actor", Actor, 0, -150, rim: true);
        // Each curtain is held at its outer upper corner. When a clip changes its width, the edge
        // at the post stays still and the inner edge moves.
        foreach (var side in new[] { -1, 1 }) rig.Part(side < 0 ? "left" : "right", paper => Curtain(paper, side), side * Gap, -Arch);
        // At rest the curtain has a height of zero, so it is not seen in the open theatre. The
        // clip "closed" sets down.sy to 1 to show it.
        rig.Part("down", Down, 0, -Arch, rest: [0, 0, 0, 1, 0]);
        rig.Part("frame", Frame);
        rig.Part("lamps", Lamps, 0, -Base);
        rig.Part("light", paper => paper.Glow(0, -Base, Gap * 1.1f, Hex("ffcf86"), .34f), 0, -Base);
        // The tracks that follow belong to this clip until the next name in brackets. Each ends at
        // 6 with the value it had at 0, so the repeat shows no jump; a new track should do the
        // same.
        rig.Clip($"[loop 6 loop]");
        // The figure breathes, a lamp flickers, and the curtain moves now and then.
        rig.Clip($"actor.sy 0:1 1.5:1.014 3:1 4.5:1.014 6:1");
        rig.Clip($"actor.r 0:-.8 3:.8 6:-.8");
        rig.Clip($"light.a 0:1 .4:.94 .7:1 2.2:.95 2.5:1 4.1:.93 4.4:1 6:1");
        // The curtains stir at different times, the left from 2 to 4.4 and the right from 3.4 to
        // 5.6, so they do not move as a mirrored pair.
        rig.Clip($"left.sx 0:1 2:1 2.7:1.05 3.6:.98 4.4:1 6:1");
        rig.Clip($"right.sx 0:1 3.4:1 4.1:1.04 4.9:.98 5.6:1 6:1");
        rig.Clip($"[closed 1 loop]");
        rig.Clip($"down.sy 0:1 1:1");
        rig.Clip($"light.a 0:0 1:0");
        rig.Save(archive, name);
    }

    void Scene(Paper paper)
    {
        // The window passes the opening by 4 at the sides and top and by 16 below. Its edges thus
        // lie behind the posts and the foot, and no gap shows at the rim.
        using var window = Box(-Gap - 4, -Arch - 4, 2 * Gap + 8, Arch - Base + 20);
        paper.Cut(window, new Sheet(wood.Darker(.42f), wood.Darker(.62f)) { Height = 0, EdgeWidth = 0 }, () =>
        {
            scene(paper, Gap);
            using var floor = Box(-Gap - 10, -206, 2 * Gap + 20, 130);
            paper.Lay(floor, Hex("6a4544"), Hex("43303a"), 1, 1.6f);
            using var seam = new SKPaint { IsAntialias = true, Color = Hex("1c0f18").Fade(.5f), StrokeWidth = 2 };
            // Eleven seams, 52 apart at the back and 80 at the front, give the floor its depth.
            // The outermost goes from 260 to 400 and leaves the window on its way.
            for (var i = -5; i <= 5; i++) paper.Canvas.DrawLine(i * 52, -206, i * 80, -90, seam);
            paper.LightPool(0, -150, Gap * .74f, 26, Lighting.Lamp, .24f);
            paper.FloorShadow(0, -152, large ? 200 : 150, .7f);
        });
    }

    /// <summary>Draws the figure, clipped at the posts if it is too broad.</summary>
    void Actor(Paper paper)
    {
        const float sway = 12;
        paper.Canvas.Save();
        // The clip is 12 narrower than the theatre on each side, which leaves the figure room to
        // turn without showing outside the posts. In the large theatre it ends at 231, behind the
        // post that covers 212 to 243.
        paper.Canvas.ClipRect(new(sway - Half, -Roof, Half - sway, 0));
        actor(paper, large ? 452 : 322);
        paper.Canvas.Restore();
    }

    /// <summary>Draws one half of the curtain, tied at the side so that it covers no hand.</summary>
    void Curtain(Paper paper, int side)
    {
        float high = Arch - Base, tie = high * .62f, x = side * Gap;
        // The widest fold comes first and the narrower ones lie on it, each a third smaller than
        // the full width. In the large theatre they measure 84.8, 56.5 and 28.3 at the top.
        for (var i = 3; i > 0; i--)
        {
            float top = Gap * .4f * i / 3, waist = Gap * .13f * i / 3, hem = Gap * .26f * i / 3;
            using var fold = Svg($"""
                M{x} {-Arch} L{x - side * top} {-Arch}
                C{x - side * top} {-Arch + tie * .5f} {x - side * waist} {-Arch + tie * .7f} {x - side * waist} {-Arch + tie}
                C{x - side * hem} {-Arch + tie * 1.2f} {x - side * hem} {-Base - 30} {x - side * hem} {-Base} L{x} {-Base} Z
                """);
            var tone = wood.Mix(Hex("5c2c3a"), .35f).Darker(i % 2 * .1f);
            paper.Lay(fold, tone.Lighter(.05f), tone.Darker(.2f), .8f, 1.5f, .24f);
        }
        // This is the inner edge of the widest fold at its waist, so the factor .13 must match the
        // one used for waist above, or the cord would miss the cloth.
        var at = new SKPoint(x - side * Gap * .13f, -Arch + tie);
        using (var cord = Open((x, at.Y - 22), (at.X, at.Y))) paper.Line(cord, gold, 7);
        Theatre.Tassel(paper, at.X, at.Y + 4, .62f);
    }

    /// <summary>Draws the closed curtain.</summary>
    void Down(Paper paper) => Theatre.Drape(paper, new(-Gap, -Arch, Gap, -Base), large ? 6 : 5, wood.Mix(Hex("4a3440"), .5f), 30, 11);

    void Frame(Paper paper)
    {
        // The fan is centred on the roof line and comes first, so that the body and the roof cover
        // its base.
        Fan(paper);
        using (var opening = Box(-Gap, -Arch, 2 * Gap, Arch - Base))
        {
            // The body reaches 14 below the top of the foot, which is drawn later and hides the
            // joint. Taking out the opening keeps the scene behind visible.
            using (var body = Box(-Half, -Roof + 14, 2 * Half, Roof - Base))
            using (var posts = body.Without(opening)) paper.Lay(posts, wood.Lighter(.05f), wood.Darker(.24f), 1.4f, 1.8f);
            // The opening grown by 10, less the opening itself, leaves a gold strip 10 wide all
            // round.
            using var rim = opening.Grown(10);
            using var line = rim.Without(opening);
            paper.Lay(line, gold.Lighter(.12f), gold.Darker(.14f), .6f, 1.3f);
        }
        Valance(paper);
        using (var roof = Box(-Half - 12, -Roof - 6, 2 * Half + 24, 30, 3)) paper.Lay(roof, wood.Lighter(.14f), wood, 1.6f, 1.8f);
        using (var hem = Box(-Half - 12, -Roof + 18, 2 * Half + 24, 4)) paper.Flat(hem, gold.Fade(.8f));
        Sign(paper);
        using (var foot = Box(-Half - 16, -Base, 2 * Half + 32, Base, 4)) paper.Lay(foot, wood, wood.Darker(.26f), 2, 2);
        using (var plate = Ticket(-Half, -92, 2 * Half, 74, 11)) paper.Lay(plate, Hex("f2e8dc"), Hex("ded0c0"), .8f, 1.6f, .7f);
        using var inner = Ticket(-Half + 8, -84, 2 * Half - 16, 58, 10);
        paper.Line(inner, gold.Fade(.7f), 1.8f);
    }

    void Fan(Paper paper)
    {
        var r = large ? 152f : 104;
        paper.Pleats(0, -Roof, r * .5f, r, 180, 360, 18, wood.Lighter(.1f), wood.Darker(.08f), 1.2f);
        // The gold pleats reach out to .68 of the radius while the wooden ones begin at .5, so
        // they overlap and no gap shows between them.
        paper.Pleats(0, -Roof, 0, r * .68f, 180, 360, 12, gold.Lighter(.18f), gold.Darker(.04f), .8f);
    }

    void Sign(Paper paper)
    {
        var r = large ? 54f : 38;
        using (var disc = Disc(0, -Roof + 4, r)) paper.Lay(disc, gold.Lighter(.14f), gold.Darker(.1f), 1.2f, 1.8f);
        using (var inner = Disc(0, -Roof + 4, r - 7)) paper.Lay(inner, wood.Darker(.5f), wood.Darker(.62f), 0, 1.6f);
        // The icon is 1.04 times the radius wide and starts .52 of it left of and above the
        // centre, which centres it on the disc. For a radius of 54 that is 56.16 wide, starting at
        // -28.08.
        Icons.Draw(paper, sign, -r * .52f, -Roof + 4 - r * .52f, r * 1.04f, Icons.OnDark with { Below = wood.Darker(.56f) }, .4f);
    }

    void Valance(Paper paper)
    {
        var count = large ? 5 : 4;
        // The swags share the opening evenly: 424 / 5 = 84.8 each in the large theatre, 268 / 4 =
        // 67 in the others.
        float wide = 2 * Gap / count, deep = large ? 58 : 46;
        for (var i = 0; i < count; i++)
        {
            var x = -Gap + i * wide;
            using var swag = Svg($"M{x} {-Arch} H{x + wide} V{-Arch + deep * .5f} C{x + wide * .76f} {-Arch + deep * 1.1f} {x + wide * .24f} {-Arch + deep * 1.1f} {x} {-Arch + deep * .5f} Z");
            var tone = wood.Mix(Hex("7d3a44"), .3f);
            paper.Lay(swag, tone.Lighter(.06f), tone.Darker(.14f), 1, 1.5f, .26f);
            // Follows the lower curve of the swag in the opposite direction, so both need the same
            // control points.
            using var hem = Svg($"M{x} {-Arch + deep * .5f} C{x + wide * .24f} {-Arch + deep * 1.1f} {x + wide * .76f} {-Arch + deep * 1.1f} {x + wide} {-Arch + deep * .5f}");
            paper.Line(hem, gold, 4.5f);
            // A bead covers the joint with the swag before it, and the first swag has none.
            if (i == 0) continue;
            using var bead = Disc(x, -Arch + deep * .52f, 7);
            paper.Lay(bead, gold.Lighter(.3f), .4f, 1);
        }
    }

    void Lamps(Paper paper)
    {
        var r = large ? 17f : 14;
        for (var i = 0; i < 5; i++)
        {
            var x = (i - 2) * Gap * .46f;
            // The half discs stand on the front edge of the stage and must go from large to small,
            // or the bright core would be covered.
            foreach (var (part, tone) in new[] { (1f, "c98a42"), (.7f, "efc078"), (.4f, "fff0cc") })
            {
                using var shell = Svg($"M{x - r * part} {-Base} A{r * part} {r * part} 0 0 1 {x + r * part} {-Base} Z");
                paper.Lay(shell, Hex(tone), part * .5f, 1.2f);
            }
        }
    }
}
