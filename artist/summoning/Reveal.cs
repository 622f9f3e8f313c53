/*
 * Builds one animated rig and writes four clips for it: gacha_newstyle and revolution_4 to
 * revolution_6. Save first adds the bones and slots, then Arrive and Retailor append timelines as
 * text, where each header in brackets opens the clip that the following lines belong to. The clips
 * share the bones, so many parts rest at size 0 and appear only where a clip enlarges them. Turn,
 * DropBoards and Throw write the motions that both kinds of clip have in common. Bone names such
 * as "torn3" are the link between the two halves and must agree.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// The rig for great moments of a Style, with the origin in the middle of the canvas: its first appearance with a poster (gacha_newstyle, where
/// gacha_splash_add marks its landing), or its upgrade to 4, 5 or 6 stars (revolution_N; revo_bg requests the background).
/// </summary>
static class Reveal
{
    /// <summary>
    /// Neighbouring folds are 360 / 16 = 22.5 degrees apart. The polygons in Ring span about 28
    /// degrees, so they overlap; with fewer than 13 rays gaps would open.
    /// </summary>
    const int Rays = 16;

    /// <summary>Position, rotation and size of the costume scraps round the sun. They leave faces, boards, stars and the seal free.</summary>
    static readonly (float X, float Y, float Turn, float Size)[] scraps =
    [
        (-490, -400, -38, 1.25f), (-340, -330, 24, .8f), (-500, -60, -72, 1), (-400, 110, 150, .7f), (-510, 300, -128, 1.3f), (-330, 440, 208, .85f),
        (330, 450, 164, .8f), (420, 300, 118, 1.15f), (660, 160, 96, .9f), (540, 20, 70, 1.3f), (690, -190, 48, 1.05f), (470, -260, 34, .75f),
    ];

    /// <summary>
    /// The seventh character of id selects the attribute: '1' gives index 0, '3' gives index 2. A
    /// shorter id, or a character without an entry in Palette.Attributes, fails here, before
    /// anything is saved.
    /// </summary>
    public static void Save(DrawnArchive archive, string name, Doll doll, string id, FirstNight night)
    {
        var (_, color, second) = Palette.Attributes[id[6] - '1'];
        using var rig = new EffectRig(1300, .84f);
        rig.Bone("sun", 0, -30);
        rig.Bone("halo", 0, -30);
        // One fold of a pleated star, repeated in circles: the outer one in the second tone of the colour, the inner one in gold.
        var ray = Ring(rig, "sun", null, second.Mix(Tint.Hex("d9703a"), color == Palette.Red ? .55f : .1f));
        // Passing the slot of the first ring makes this one reuse its picture; only the tint and
        // the bones differ.
        Ring(rig, "halo", ray, Tint.Hex("f2c668"));
        rig.Part("disc", paper =>
        {
            paper.Cut(Shapes.Disc(0, -30, 262), new Sheet(Tint.Hex("f0dfc3"), Tint.Hex("e6c894")) { Height = .8f });
            foreach (var (x, y, r) in new[] { (-120f, -130f, 36f), (110, -60, 26), (-60, 90, 30), (130, 100, 18), (20, -200, 20) })
                paper.Cut(Shapes.Disc(x, y, r), new Sheet(Tint.Hex("dcbf88")) { Height = 0, EdgeWidth = 0 });
        }, 0, -30);
        // Null until the first pass has made the slot. The other scraps share that picture and get
        // their own place, turn and size from the scraps table in Arrive, the only method that
        // enlarges them.
        var torn = default(Engine.RigSlot);
        for (var i = 0; i < scraps.Length; i++)
        {
            var bone = "torn" + i;
            rig.Bone(bone, rest: [0, 0, 0, 0, 0]);
            if (torn == null) torn = rig.Slot(bone, bone, paper => Torn(paper, id[6], color, second), true);
            else rig.SharedSlot(bone, bone, torn);
        }
        Hang(rig, "role", -686, -470, paper => night.Board(paper, true, color));
        Hang(rig, "name", -453, -470, paper =>
        {
            // The mark at y 86 uses the room that a small board leaves above its text, which
            // starts at 152.
            night.Board(paper, false, color);
            Cards.Mark(paper, 0, 86, 37, Palette.Attributes[id[6] - '1'].Name, color);
        });
        // The pivot lies at the feet, where Stand also puts the floor of the doll. Squashing or
        // turning the figure therefore leaves the feet in place.
        rig.Bone("figure", 0, 440);
        rig.Choice("figure", "figure", [("before", Stand(paper => doll.Draw(paper))), ("after", Stand(paper => doll.DrawClipEnd("victory", paper)))], true);
        var spark = rig.Slot("scrap0", Scrap(rig, 0), paper => paper.Cut(Shapes.Spark(0, 0, 24), new Sheet(Tint.Hex("fff0cc")) { Height = .5f, Grain = .2f }));
        for (var i = 1; i < 12; i++) rig.SharedSlot("scrap" + i, Scrap(rig, i), spark);

        rig.Bone("stars", 0, 470);
        var star = default(Engine.RigSlot);
        for (var i = 0; i < 6; i++)
        {
            var bone = "star" + i;
            // The six places lie 92 apart, from -230 to 230. The pivot at 0, 490 is the centre of
            // the drawn star, so it grows and turns about its own middle.
            rig.Bone(bone, 0, 490, "stars", [0, (i - 2.5f) * 92, 0, 0, 0]);
            if (star == null)
                star = rig.Slot(bone, bone, paper =>
                {
                    paper.Cut(Shapes.Star(0, 490, 42, 20, 5), new Sheet(Palette.Gold) { Height = .6f });
                    paper.Cut(Shapes.Star(0, 490, 28, 13.5f, 5), new Sheet(Tint.Hex("f6d894")) { Height = .3f });
                }, true);
            else rig.SharedSlot(bone, bone, star);
        }

        // Has to follow the loop above, because the stars on the string share the slot made there.
        Print(rig, star!, night.Stars, color);
        Arrive(rig, night.Stars);
        for (var stars = 4; stars <= 6; stars++) Retailor(rig, stars);
        rig.Save(archive, name);
    }

    /// <summary>
    /// Moves apply to the drawing from the last to the first: the doll's floor point goes to the
    /// origin, is mirrored there, and then moves down to 440, the pivot of the figure.
    /// </summary>
    static Action<Paper> Stand(Action<Paper> draw) => paper =>
    {
        paper.Canvas.Translate(0, 440);
        paper.Canvas.Scale(-1, 1);
        paper.Canvas.Translate(-Doll.MiddleX, -Doll.Floor);
        draw(paper);
    };

    /// <summary>Draws a feather, a drop or a leaf, depending on the colour.</summary>
    static void Torn(Paper paper, char colour, SKColor color, SKColor second)
    {
        // Any character other than '1' and '2' gets the leaf.
        var (outer, inner) = colour switch
        {
            '1' => ("M0 -62 Q30 -16 14 40 L0 62 L-14 40 Q-30 -16 0 -62 Z", "M0 -40 Q15 -8 0 24 Q-15 -8 0 -40 Z"),
            '2' => ("M0 -58 Q36 0 32 24 Q26 54 0 54 Q-26 54 -32 24 Q-36 0 0 -58 Z", "M-14 14 Q-14 34 4 38 Q-2 26 -2 6 Q-8 2 -14 14 Z"),
            _ => ("M0 -62 Q44 -22 26 26 L4 46 L3 64 H-3 L-4 46 L-26 26 Q-44 -22 0 -62 Z", "M-2.5 -40 H2.5 V42 H-2.5 Z"),
        };
        using (var shape = Shapes.Svg(outer)) paper.Cut(shape, new Sheet(color.Lighter(.16f), color) { Height = .9f, Grain = .3f });
        using var light = Shapes.Svg(inner);
        paper.Cut(light, new Sheet(colour == '1' ? Tint.Hex("f6c868") : second) { Height = .2f, Grain = .3f });
    }

    /// <summary>
    /// Returns the name so that the call can stand as an argument: the bone then exists before the
    /// slot that refers to it is made.
    /// </summary>
    static string Scrap(EffectRig rig, int i)
    {
        rig.Bone("scrap" + i, rest: [0, 0, 0, 0, 0]);
        return "scrap" + i;
    }

    static Engine.RigSlot Ring(EffectRig rig, string name, Engine.RigSlot? ray, SKColor color)
    {
        for (var i = 0; i < Rays; i++)
        {
            var bone = name + i;
            rig.Bone(bone, 0, -30, name, [i * 360f / Rays, 0, 0, 1, 1]);
            // Without a given slot, the first pass draws the picture and stores it in ray; the
            // remaining 15 passes, and a later ring that receives the result, share it.
            var slot = ray != null ? rig.SharedSlot(bone, bone, ray) : ray = rig.Slot(bone, bone, paper =>
                {
                    // Lit on one side of the fold, and a little wider than necessary, so that no gap shows.
                    paper.Cut(Shapes.Polygon(new(0, -30), new(-115, -490), new(0, -570)), new Sheet(Tint.Hex("fffaf0")) { Height = 0, EdgeWidth = 1 });
                    paper.Cut(Shapes.Polygon(new(0, -30), new(0, -570), new(115, -490)), new Sheet(Tint.Hex("d8cabc")) { Height = 0, EdgeWidth = 1 });
                });
            // The order is alpha, red, green, blue, each from 0 to 1. The picture itself is nearly
            // white and pale grey, so the tint gives the colour and the two halves keep their
            // difference in light.
            new[] { 1, color.Red / 255f, color.Green / 255f, color.Blue / 255f }.CopyTo(slot.Color, 0);
        }
        return ray!;
    }

    /// <summary>Adds a board that drops in and swings on its cords. Only the poster has it.</summary>
    static void Hang(EffectRig rig, string name, float x, float y, Action<Paper> draw)
    {
        // The pivot lies 10 above the upper ends of the cords, so that the board swings from
        // there. The picture is moved up by 440 and the bone down by as much, which leaves the
        // upper edge of the board at y. The outer bone switches the size, the inner one carries
        // fall and swing.
        rig.Bone(name + "_cord", 0, -560, rest: [0, x, y + 440, 0, 0]);
        rig.Bone(name, 0, -560, name + "_cord");
        rig.Slot(name, name, paper =>
        {
            paper.Canvas.Translate(0, -440);
            draw(paper);
        });
    }

    /// <summary>Adds the stars on their string and the seal.</summary>
    static void Print(EffectRig rig, Engine.RigSlot star, int stars, SKColor color)
    {
        rig.Part("string", paper =>
        {
            using var string_ = Shapes.Svg("M-225 -26 Q-10 58 215 -34");
            paper.Line(string_, Tint.Hex("f0cf92"), 2.6f);
        }, rest: [0, 680, -470, 0, 0]);
        for (var i = 0; i < stars; i++)
        {
            // The middle of the star's share of the string. The terms in u follow the curve above,
            // with x slightly simplified, and the -490 cancels the pivot. For the third of five
            // stars u is .5: the star hangs at 675, -420, and the string passes 36 higher. If the
            // curve changes, these numbers must too.
            var u = (i + .5f) / stars;
            // The picture of the star is at 0, 490. Its upper tip covers the string.
            rig.Bone("hung" + i, 0, 490, rest: [0, 680 - 225 + 440 * u, -490 - 470 + 10 + 168 * u - 176 * u * u, 0, 0]);
            rig.SharedSlot("hung" + i, "hung" + i, star);
        }
        rig.Part("seal", paper => FirstNight.Seal(paper, color), rest: [-11, 724, 332, 0, 0]);
    }

    /// <summary>
    /// Everything depends on the landing at .72: the event, the end of the fall, the scraps and the
    /// sparks. Move these times together. Boards, stars and seal follow afterwards.
    /// </summary>
    static void Arrive(EffectRig rig, int stars)
    {
        const float length = 3;
        rig.Clip($"[gacha_newstyle {length}]");
        rig.Clip($"event .72:gacha_splash_add");
        Turn(rig, 0, length);
        foreach (var sheet in new[] { "sun", "halo", "disc" })
        {
            rig.Clip($"{sheet}.x 0:{FirstNight.X} {length}:{FirstNight.X}");
            // The pivots of these parts are at y -30; adding 30 cancels that, so the centre falls
            // on the moon of the poster sheet.
            rig.Clip($"{sheet}.y 0:{FirstNight.Y + 30} {length}:{FirstNight.Y + 30}");
        }
        rig.Clip($"disc.size 0:0 .3:0 .5:1.26b {length}:1.26");
        rig.Clip($"figure.pic 0:before .74:after");
        rig.Clip($"figure.x 0:180 {length}:180");
        rig.Clip($"figure.y 0:-1250 .45:-1250 .72:70i .8:54o .9:70 {length}:70");
        rig.Clip($"figure.r 0:-9 .45:-9 .72:3i .84:-2 .98:0 {length}:0");
        rig.Clip($"figure.sx 0:1.15 {length}:1.15");
        rig.Clip($"figure.sy 0:1.15 .72:1.15 .78:1.115 .9:1.15 {length}:1.15");
        DropBoards(rig, .92f, length);
        rig.Clip($"string.size 0:0 1.1:1h {length}:1");
        for (var i = 0; i < stars; i++)
        {
            var on = 1.14f + .06f * i;
            rig.Clip($"hung{i}.size 0:0 {on}:0 {on + .2f}:1b {length}:1");
        }
        // The last star is complete at 1.28 + .06 * stars, so the stamp starts .02 later: at 1.54
        // for four stars.
        var stamp = 1.3f + .06f * stars;
        rig.Clip($"seal.size 0:0 {stamp}:2.1h {stamp + .15f}:1i {length}:1");
        for (var i = 0; i < scraps.Length; i++)
        {
            var (x, y, turn, size) = scraps[i];
            // Each scrap comes to rest .03 after the one before, the last at 1.49, and its turn
            // ends .2 later.
            var still = 1.16f + .03f * i;
            rig.Clip($"torn{i}.x 0:{FirstNight.X} .72:{FirstNight.X} {still}:{FirstNight.X + x}o {length}:{FirstNight.X + x}");
            rig.Clip($"torn{i}.y 0:{FirstNight.Y} .72:{FirstNight.Y} {still}:{FirstNight.Y + y}o {length}:{FirstNight.Y + y}");
            rig.Clip($"torn{i}.r 0:{turn - 200} .72:{turn - 200} {still + .2f}:{turn}o {length}:{turn}");
            rig.Clip($"torn{i}.size 0:0 .72:0 .9:{size}o {length}:{size}");
        }
        Throw(rig, .72f, length, FirstNight.X, FirstNight.Y);
    }

    /// <summary>Drops the boards with the role and the name.</summary>
    static void DropBoards(EffectRig rig, float drop, float length)
    {
        // The name follows the role by .1. The last key of the second board is at drop + 1.5,
        // which must stay below length: with 2.36 from Retailor it is 3.86 of 3.9.
        foreach (var board in new[] { "role", "name" })
        {
            rig.Clip($"{board}_cord.size 0:0 {drop}:1h {length}:1");
            rig.Clip($"{board}.y 0:-1100 {drop}:-1100 {drop + .26f}:0b {length}:0");
            rig.Clip($"{board}.r 0:0 {drop + .2f}:2.2 {drop + .55f}:-1.4 {drop + .95f}:.7 {drop + 1.4f}:0 {length}:0");
            drop += .1f;
        }
    }

    static void Retailor(EffectRig rig, int stars)
    {
        const float length = 3.9f;
        rig.Clip($"[revolution_{stars} {length}]");
        rig.Clip($"event .3:revo_bg");
        Turn(rig, .3f, length);
        DropBoards(rig, 2.36f, length);
        // As large as the space below the feet allows.
        rig.Clip($"stars.size 0:1.22 {length}:1.22");
        rig.Clip($"stars.y 0:-12 {length}:-12");
        rig.Clip($"disc.size 0:0 .5:0 .7:1b {length}:1");
        // The figure turns like a card, faster and faster, and changes its pose in the last turn.
        rig.Clip($"figure.pic 0:before 1.84:after");
        // The width changes sign at each half turn. Between 1.78 and 1.9 it passes through zero at
        // about 1.84, where the key above swaps the picture while the figure is seen edge-on.
        rig.Clip($"figure.sx 0:1 .8:1 1.1:-1 1.34:1 1.52:-1 1.66:1 1.78:-1 1.9:1 {length}:1");
        rig.Clip($"figure.y 0:0 .7:0 1.3:-34 1.84:-34 2.02:-96o 2.2:0i 2.3:-16o 2.4:0i {length}:0");
        rig.Clip($"figure.sy 0:1 .64:1 .74:.95 .9:1 2.2:1 2.26:.95 2.4:1 {length}:1");
        Throw(rig, 1.9f, length);
        for (var i = 0; i < 6; i++)
        {
            rig.Clip($"star{i}.x 0:{(i - (stars - 1) / 2f) * 92} {length}:{(i - (stars - 1) / 2f) * 92}");
            // Stars beyond the new rank get a position but no size, so they keep their rest size
            // of 0.
            if (i >= stars) continue;
            // The stars already held appear early, .05 apart. The new one waits until 2.1, after
            // the turn, and shrinks from 2.4 to its normal size.
            float on = i == stars - 1 ? 2.1f : .1f + .05f * i, big = i == stars - 1 ? 2.4f : 1;
            rig.Clip($"star{i}.size 0:0 {on}:0 {on + .12f}:{big}o {on + .3f}:1 {length}:1");
            rig.Clip($"star{i}.r 0:-120 {on}:-120 {on + .3f}:0o {length}:0");
        }
    }

    // The two paper stars unfold and rotate in opposite directions.
    static void Turn(EffectRig rig, float from, float length)
    {
        rig.Clip($"sun.r 0:0 {length}:24l");
        // The start at 11 degrees is about half the step between two folds, so the inner folds
        // begin between the outer ones.
        rig.Clip($"halo.r 0:11 {length}:-13l");
        rig.Clip($"sun.size 0:0 {from}:0 {from + .36f}:1.06o {length}:1.06");
        rig.Clip($"halo.size 0:0 {from + .08f}:0 {from + .42f}:.78b {length}:.78");
    }

    /// <summary>
    /// Spreads twelve sparks from x, y in steps of 30 degrees, alternately 560 and 450 far. They
    /// cover 82 % of the way in the first .4, then slow down and sink by 60. Their width ends at 0,
    /// which hides them at at + 1.1; length must be later than that.
    /// </summary>
    static void Throw(EffectRig rig, float at, float length, float x = 0, float y = 0)
    {
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 6 + .2f);
            float far = i % 2 == 0 ? 560 : 450, last = at + 1.1f;
            rig.Clip($"scrap{i}.x 0:{x} {at}:{x} {at + .4f}:{x + cos * far * .82f}o {last}:{x + cos * far}o {length}:{x + cos * far}");
            rig.Clip($"scrap{i}.y 0:{y} {at}:{y} {at + .4f}:{y + sin * far * .82f}o {last}:{y + sin * far + 60}i {length}:{y + sin * far + 60}");
            rig.Clip($"scrap{i}.r 0:0 {at}:0 {last}:200o {length}:200");
            rig.Clip($"scrap{i}.sx 0:0 {at}:1.4h {at + .6f}:1 {last}:0 {length}:0");
            rig.Clip($"scrap{i}.sy 0:0 {at}:1.4h {at + .6f}:1.2 {last}:.4 {length}:.4");
        }
    }
}
