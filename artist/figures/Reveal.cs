/*
 * Builds one animated rig round a figure and saves it with four clips: an arrival, and a
 * retailoring for 4, 5 and 6 stars. Save first lays down the bones and pictures; Arrive and
 * Retailor then write keyframes that address those bones by name, sharing Turn for the pleated
 * stars and Throw for the scraps. The bone names and the counts of 12 scraps and 6 stars therefore
 * have to agree between the building half and the clips.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// The rig for great moments of a Style, round the middle of the canvas: it comes for the first time (gacha_newstyle, where
/// gacha_splash_add is its landing), or it is retailored to 4, 5 or 6 stars (revolution_N; revo_bg asks for the background).
/// </summary>
static class Reveal
{
    const int Rays = 16;

    public static void Save(Archive archive, string name, Doll doll, SKColor color)
    {
        using var rig = new EffectRig(1180, .8f);
        rig.Bone("sun", 0, -30);
        rig.Bone("halo", 0, -30);
        // One fold of a pleated star, laid round in circles.
        var ray = Ring(rig, "sun", null, color);
        // Handing over the first ring's picture makes this ring reuse it, so the two differ only
        // by the tone set in Ring and by how their parent bones move.
        Ring(rig, "halo", ray, color);
        rig.Part("disc", paper =>
        {
            paper.Cut(Shapes.Disc(0, -30, 262), new Sheet(Tint.Hex("f0dfc3"), Tint.Hex("e6c894")) { Height = .8f });
            foreach (var (x, y, r) in new[] { (-120f, -130f, 36f), (110, -60, 26), (-60, 90, 30), (130, 100, 18), (20, -200, 20) })
                paper.Cut(Shapes.Disc(x, y, r), new Sheet(Tint.Hex("dcbf88")) { Height = 0, EdgeWidth = 0 });
        }, 0, -30);
        rig.Part("figure", paper =>
        {
            // Read the three calls from the last to the first: the doll's point (MiddleX, Floor)
            // goes to the origin, the doll is mirrored, and its feet land on (0, 440), the same
            // point that is given to the part.
            paper.Canvas.Translate(0, 440);
            paper.Canvas.Scale(-1, 1);
            paper.Canvas.Translate(-Doll.MiddleX, -Doll.Floor);
            doll.Draw(paper);
        }, 0, 440, rim: true);
        var spark = rig.Slot("scrap0", Scrap(rig, 0), paper => paper.Cut(Shapes.Spark(0, 0, 24),
            new Sheet(Tint.Hex("fff0cc")) { Height = .5f, Grain = .2f }));
        for (var i = 1; i < 12; i++) rig.Like("scrap" + i, Scrap(rig, i), spark);

        rig.Bone("stars", 0, 470);
        var star = default(Engine.RigSlot);
        for (var i = 0; i < 6; i++)
        {
            var bone = "star" + i;
            // The rest offsets run -230, -138, -46, 46, 138, 230. The last two zeros are the
            // scale, so a star stays hidden until a clip writes its size, which Arrive does not
            // do.
            rig.Bone(bone, 0, 490, "stars", [0, (i - 2.5f) * 92, 0, 0, 0]);
            if (star == null)
                star = rig.Slot(bone, bone, paper =>
                {
                    paper.Cut(Shapes.Star(0, 490, 42, 20, 5), new Sheet(Palette.Gold) { Height = .6f });
                    paper.Cut(Shapes.Star(0, 490, 28, 13.5f, 5), new Sheet(Tint.Hex("f6d894")) { Height = .3f });
                }, true);
            else rig.Like(bone, bone, star);
        }

        Arrive(rig);
        for (var stars = 4; stars <= 6; stars++) Retailor(rig, stars);
        rig.Save(archive, name);
    }

    /// <summary>
    /// Returns the bone's name so that the call can stand as an argument: the bone then exists
    /// before the slot that hangs on it.
    /// </summary>
    static string Scrap(EffectRig rig, int i)
    {
        rig.Bone("scrap" + i, rest: [0, 0, 0, 0, 0]);
        return "scrap" + i;
    }

    static Engine.RigSlot Ring(EffectRig rig, string name, Engine.RigSlot? ray, SKColor color)
    {
        float[] tone = name == "halo" ? [1, 1, .86f, .62f] : [1, .62f, .56f, .7f];
        for (var i = 0; i < Rays; i++)
        {
            var bone = name + i;
            // Rays stand 360 / 16 = 22.5 degrees apart, while the two polygons span about 28 (115
            // to each side at a distance of 460). With fewer rays the polygons must be widened
            // too.
            rig.Bone(bone, 0, -30, name, [i * 360f / Rays, 0, 0, 1, 1]);
            var slot = ray != null ? rig.Like(bone, bone, ray) : ray = rig.Slot(bone, bone, paper =>
                {
                    // Lit on one side of the fold, and a little wider than its share, so that no gap shows.
                    paper.Cut(Shapes.Polygon(new(0, -30), new(-115, -490), new(0, -570)),
                        new Sheet(color.Lighter(.18f)) { Height = 0, EdgeWidth = 1 });
                    paper.Cut(Shapes.Polygon(new(0, -30), new(0, -570), new(115, -490)),
                        new Sheet(color.Darker(.2f)) { Height = 0, EdgeWidth = 1 });
                });
            tone.CopyTo(slot.Color, 0);
        }
        return ray!;
    }

    static void Arrive(EffectRig rig)
    {
        rig.Clip($"[gacha_newstyle 3]");
        // The landing at .72 is also where figure.y reaches 0 and where Throw starts; move them
        // together.
        rig.Clip($"event .72:gacha_splash_add");
        Turn(rig, 0, 3);
        rig.Clip($"disc.size 0:0 .3:0 .5:1b 3:1");
        rig.Clip($"figure.y 0:-1250 .45:-1250 .72:0i .8:-16o .9:0 3:0");
        rig.Clip($"figure.r 0:-9 .45:-9 .72:3i .84:-2 .98:0 3:0");
        rig.Clip($"figure.sy 0:1 .72:1 .78:.97 .9:1 3:1");
        Throw(rig, .72f, 3);
    }

    static void Retailor(EffectRig rig, int stars)
    {
        rig.Clip($"[revolution_{stars} 3.4]");
        rig.Clip($"event .3:revo_bg");
        Turn(rig, .3f, 3.4f);
        rig.Clip($"disc.size 0:0 .5:0 .7:1b 3.4:1");
        // It turns like a card, ever faster, and stands still in its new dress.
        rig.Clip($"figure.sx 0:1 .8:1 1.1:-1 1.34:1 1.52:-1 1.66:1 1.78:-1 1.9:1 3.4:1");
        rig.Clip($"figure.y 0:0 .7:0 1.3:-34 1.9:-34 2:0i 3.4:0");
        Throw(rig, 1.9f, 3.4f);
        for (var i = 0; i < 6; i++)
        {
            // Centres the row for this number of stars: 4 give -138, -46, 46, 138, and 6 give the
            // rest offsets again.
            rig.Clip($"star{i}.x 0:{(i - (stars - 1) / 2f) * 92} 3.4:{(i - (stars - 1) / 2f) * 92}");
            if (i >= stars) continue;
            // The last star is held back until 2.1, after the figure stops turning at 1.9, and
            // swells to 2.4 before it settles; the others follow each other by .05 from .1.
            float on = i == stars - 1 ? 2.1f : .1f + .05f * i, big = i == stars - 1 ? 2.4f : 1;
            rig.Clip($"star{i}.size 0:0 {on}:0 {on + .12f}:{big}o {on + .3f}:1 3.4:1");
            rig.Clip($"star{i}.r 0:-120 {on}:-120 {on + .3f}:0o 3.4:0");
        }
    }

    // The two stars of paper unfold and turn against each other.
    static void Turn(EffectRig rig, float from, float length)
    {
        // Both turn through 24 degrees in opposite directions. Starting at 11, about half of the
        // 22.5 between rays, puts the halo's rays between those of the sun.
        rig.Clip($"sun.r 0:0 {length}:24l");
        rig.Clip($"halo.r 0:11 {length}:-13l");
        rig.Clip($"sun.size 0:0 {from}:0 {from + .36f}:1.06o {length}:1.06");
        rig.Clip($"halo.size 0:0 {from + .08f}:0 {from + .42f}:.78b {length}:.78");
    }

    /// <summary>
    /// Needs length to be later than at + 1.1, when the scraps have shrunk to no width; the latest
    /// use ends its flight at 3 of 3.4.
    /// </summary>
    static void Throw(EffectRig rig, float at, float length)
    {
        for (var i = 0; i < 12; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 6 + .2f);
            float far = i % 2 == 0 ? 560 : 450, last = at + 1.1f;
            rig.Clip($"scrap{i}.x 0:0 {at}:0 {at + .4f}:{cos * far * .82f}o {last}:{cos * far}o {length}:{cos * far}");
            rig.Clip($"scrap{i}.y 0:0 {at}:0 {at + .4f}:{sin * far * .82f}o {last}:{sin * far + 60}i {length}:{sin * far + 60}");
            rig.Clip($"scrap{i}.r 0:0 {at}:0 {last}:200o {length}:200");
            rig.Clip($"scrap{i}.sx 0:0 {at}:1.4h {at + .6f}:1 {last}:0 {length}:0");
            rig.Clip($"scrap{i}.sy 0:0 {at}:1.4h {at + .6f}:1.2 {last}:.4 {length}:.4");
        }
    }
}
