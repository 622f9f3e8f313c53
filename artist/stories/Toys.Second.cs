/*
 * Builds animated props for the stories from cut paper and short texts of keyframes. Each method
 * first adds its painted pieces to the rig it receives, and then its clips: a header such as
 * "[flap 3.6 loop]" with name and seconds, followed by tracks such as "cloth.sy 0:1 .9:1.05" with
 * times and values. Tracks belong to the header before them and address a piece by the name under
 * which it was added, so names and order have to stay in step. Clips meant to repeat smoothly end
 * with the values they begin with, while one-time movements hold their last value until Long.
 */
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stories;

// Animated things of the second act: in the forest, at the end of the night and below it.
static partial class Toys
{
    /// <summary>
    /// The colour of the loose threads at the hem. Threads writes the same colour as a hex string,
    /// so change both if they should still match.
    /// </summary>
    static readonly SKColor yarn = Hex("e8dcc8");

    /// <summary>Confetti that rises in the draught from behind the sky.</summary>
    static void Confetti(EffectRig rig)
    {
        string[] colours = ["e8848c", "f2d98c", "7fb0c8", "8fbf7a", "f5efe4", "c79ad0"];
        // The scraps are laid out with a fixed seed. The order of the calls is part of the result:
        // another call in the loop would shift the values of all scraps after it.
        var dice = new Dice(8);
        const int count = 22;
        var scraps = new (float X, float Late, float Seconds)[count];
        for (var i = 0; i < count; i++)
        {
            // The values are declared inside the loop, so each stored painter keeps its own place,
            // angle and colour.
            var (x, turn) = (dice.Between(-620, 620), dice.Between(0, 90));
            // The margins at .05 and .95 keep the jump away from both ends of the clip. Even at
            // .95 the draught jumps at 2.47 and 2.48 seconds, before its end at 2.6, so the times
            // stay in order.
            scraps[i] = (x, dice.Between(.05f, .95f), 0);
            var colour = Hex(colours[i % colours.Length]);
            rig.Part($"scrap{i}", paper => paper.At(x, 0, () =>
            {
                using var scrap = Box(-13, -9, 26, 18, 2);
                paper.Lay(scrap, colour, .6f, 1);
            }, turn), x, 0);
        }
        // Both clips use the same scraps: one falls slowly from -460 to 460 with little drift, the
        // other rises faster and is carried 150 sideways.
        foreach (var (name, from, to, seconds, drift) in new[] { ("fall", -460f, 460f, 4f, 20f), ("draught", 460, -460, 2.6f, 150) })
        {
            rig.Clip($"[{name} {seconds} loop]");
            for (var i = 0; i < count; i++)
            {
                // Each scrap starts at another point of its path, and starts again when it is out of sight.
                float late = scraps[i].Late, turn = seconds * late, at = to - (to - from) * late;
                // Example for the fall with late .25: the scrap starts at y 230, reaches 460 after
                // 1 second, jumps to -460 within .01 seconds and is back at 230 after 4. It covers
                // about 230 per second on both stretches, so neither the jump nor the loop changes
                // its speed.
                rig.Clip($"scrap{i}.y 0:{at} {turn}:{to} {turn + .01f}:{from} {seconds}:{at}");
                // The drift follows the same times. It is 0 at the start of the path and full at
                // its end, so the sideways jump happens together with the jump in height.
                rig.Clip($"scrap{i}.x 0:{drift * (1 - late)} {turn}:{drift} {turn + .01f}:0 {seconds}:{drift * (1 - late)}");
                // A whole turn ends at the angle where it began, so the loop has no jerk. Even and
                // odd scraps turn in opposite directions.
                rig.Clip($"scrap{i}.r 0:0 {seconds}:{(i % 2 == 0 ? 360 : -360)}");
            }
        }
    }

    /// <summary>The hem of the night with loose threads, which is pulled up.</summary>
    static void Hem(EffectRig rig)
    {
        rig.Part("cloth", paper =>
        {
            using var cloth = new SKPathBuilder();
            cloth.MoveTo(-690, -300);
            cloth.LineTo(690, -300);
            // Draws the torn edge from right to left in steps of 30, from x 690 to -690. Even
            // points hang down to between 10 and 40, odd ones are notches between -12 and -30; i =
            // 1 gives 660,-17 and i = 2 gives 630,24. The remainders make it look irregular
            // without dice.
            for (var i = 0; i <= 46; i++) cloth.LineTo(690 - i * 30, i % 2 == 0 ? 10 + i * 7 % 31 : -12 - i * 5 % 19);
            cloth.Close();
            using var night = cloth.Detach();
            paper.Cut(night, new Sheet(Hex("2a2552"), Hex("3d3670")) { Height = 2, EdgeWidth = 2.2f }, () =>
            {
                // The stars stay between y -270 and -51, above the notches of the edge.
                for (var i = 0; i < 30; i++)
                {
                    using var star = Spark(-660 + i * 46, -270 + i * 83 % 220, 7 + i * 5 % 11);
                    paper.Flat(star, Hex("f6e4b0").Fade(.85f));
                }
            });
        }, 0, -300);
        // The threads are attached to "cloth", which is added before them, and so move along when
        // it is pulled. They are 90 apart, and their lower ends lie between y 90 and 199.
        for (var i = 0; i < 15; i++)
        {
            float x = -630 + i * 90, low = 90 + i * 47 % 110;
            rig.Part($"thread{i}", paper =>
            {
                using var thread = Open((x, -6), (x + 8, low * .5f), (x - 6, low));
                paper.Line(thread, yarn, 4.4f);
            }, x, -6, "cloth");
        }
        rig.Clip($"[flap 3.6 loop]");
        rig.Clip($"cloth.sy 0:1 .9:1.05 1.8:.97 2.7:1.03 3.6:1");
        // Angles and times vary with i so that the threads don't swing together. Thread 4 goes
        // from -9 to 8 at 1.4 seconds, then to -6 and back to -9. The second key is at 1.6 at the
        // latest and so stays before the one at 2.4.
        for (var i = 0; i < 15; i++) rig.Clip($"thread{i}.r 0:{-9 + i % 4} {1.2f + i % 3 * .2f}:{12 - i % 5} 2.4:-6 3.6:{-9 + i % 4}");
        rig.Clip($"[pull {Long} loop]");
        // Three tugs, to -70, -190 and -330, the first two followed by a slip of 10 back down. The
        // cloth first sinks by 26, and after 3 seconds it stays up, so Long must be more than 3.
        rig.Clip($"cloth.y 0:0 .4:26 1:-70 1.3:-60 2:-190 2.3:-180 3:-330 {Long}:-330");
    }

    /// <summary>A painted house in the background, as high as a shoulder.</summary>
    static void House(EffectRig rig)
    {
        // Painted from back to front, with the dark window as part of the house. The lit window is
        // a separate piece that covers it.
        rig.Slot("house", "root", paper =>
        {
            using (var board = Closed("^-250,300 ^-250,-60 -160,-250 0,-330 160,-250 ^250,-60 ^250,300"))
                paper.Lay(board, Hex("6f8f5c"), Hex("55764a"), 1.6f, 2);
            using (var wall = Box(-150, -60, 300, 360)) paper.Lay(wall, Hex("f0dfbc"), Hex("d9c095"), .3f, 1.2f);
            using (var roof = Closed("^-196,-40 ^0,-240 ^196,-40")) paper.Cut(roof, new Sheet(Hex("c8503f"), Hex("a63c34")) { Height = .4f }, () =>
            {
                // The rows are 400 wide even near the top, where the roof is much narrower. They
                // are painted inside the cut so that they end at its edges.
                for (var i = 0; i < 5; i++)
                {
                    using var row = Open((-200, -56 - i * 38), (0, -48 - i * 38), (200, -56 - i * 38));
                    paper.Line(row, Hex("7a2a28").Fade(.5f), 5);
                }
            });
            using (var chimney = Box(86, -236, 40, 90)) paper.Lay(chimney, Hex("9a6a50"), .3f, 1.2f);
            using (var door = Closed("^-30,300 ^-30,140 20,110 ^70,140 ^70,300")) paper.Lay(door, Hex("8a5a3c"), Hex("6b4430"), .2f, 1.2f);
            using (var knob = Disc(50, 222, 8)) paper.Flat(knob, gold);
            // The highlight is a single brush stroke.
            using (var shine = Open((46, 218), (51, 216))) paper.Line(shine, ivory, 3);
            using (var window = Box(-120, 20, 76, 76)) paper.Lay(window, Hex("4a5a78"), Hex("3a4762"), .1f, 2);
            Letters.Write(paper.Canvas, "deza", 150, 286, 26, Hex("5a3a2c").Fade(.8f));
        });
        // The box of the pane must match the dark window's, since it lies exactly over it; the
        // frame is 8 larger on each side. The point -82,58 is the centre of the pane, where the
        // bars cross.
        rig.Part("light", paper =>
        {
            paper.Glow(-82, 58, 150, Hex("ffd080"), .8f);
            using (var frame = Box(-128, 12, 92, 92)) paper.Lay(frame, Hex("8a5a3c"), Hex("6b4430"), .4f, 1.2f);
            using (var window = Box(-120, 20, 76, 76)) paper.Lay(window, Hex("ffe2a0"), Hex("f6bf62"), .1f, 2);
            foreach (var line in new[] { "^-82,20 ^-82,96", "^-120,58 ^-44,58" })
            {
                using var bar = Open(line);
                paper.Line(bar, Hex("8a5a3c"), 6);
            }
        }, -82, 58);
        rig.Clip($"[dark {Long} loop]");
        // Size 0 hides the light for the whole clip, which leaves the dark window of the house
        // visible.
        rig.Clip($"light.size 0:0 {Long}:0");
        rig.Clip($"[lit 2.6 loop]");
        // The small changes around 1 make the light flicker like a flame.
        rig.Clip($"light.size 0:1 .5:1.03 1.1:.98 1.7:1.02 2.6:1");
    }

    /// <summary>ハウロ from behind, added with a blue pencil.</summary>
    static void Back(EffectRig rig)
    {
        rig.Part("cloak", paper =>
        {
            var white = Hex("f7f3ea");
            using (var cape = Closed("^-120,-150 -210,-60 -262,90 -290,300 ^-300,560 ^300,560 290,300 262,90 210,-60 ^120,-150"))
                paper.Cut(cape, new Sheet(white, white.Darker(.07f)) { Height = 1.6f, EdgeWidth = 2 }, () =>
                {
                    foreach (var line in new[] { "-130,120 -160,330 -170,560", "130,120 160,330 170,560" })
                    {
                        using var fold = Open(line);
                        paper.Line(fold, white.Darker(.2f).Fade(.5f), 5);
                    }
                });
            // The hood comes after the cape and reaches below its upper edge, which hides the seam
            // between them.
            using var hood = Closed("^-128,-120 -150,-240 -110,-350 0,-400 110,-350 150,-240 ^128,-120 0,-92");
            paper.Lay(hood, white.Lighter(.2f), white.Darker(.06f), 1.4f, 2);
        }, 0, 300);
        // The bird is attached to the cloak and follows its slow stretching, and also tilts a
        // little by itself.
        rig.Part("bird", PencilBird, 0, 60, "cloak");
        rig.Clip($"[stand 4 loop]");
        rig.Clip($"cloak.sy 0:1 2:1.012 4:1");
        rig.Clip($"bird.r 0:-1 2:1 4:-1");
    }

    static void PencilBird(Paper paper)
    {
        var blue = Hex("3f73c4");
        // Lines of a firmly pressed pencil.
        string[] lines =
        [
            "-6,70 -60,40 -70,-10 -30,-46 16,-40 40,-4 30,44 -6,70", "-30,-46 -34,-78 -6,-96 20,-80 16,-40", "20,-82 52,-74 22,-64",
            "-66,-6 -130,-60 -190,-70 -218,-40 -170,10 -110,34 -64,30", "38,-6 100,-66 168,-80 204,-46 160,8 96,36 36,30",
            "-190,-66 -172,-30 -160,6", "-150,-62 -136,-20 -128,20", "-112,-44 -100,0 -98,30",
                "172,-76 160,-34 150,4", "132,-72 122,-24 116,22", "96,-56 88,-6 84,32",
            "-8,70 -30,118 -6,104 10,124 18,68", "-40,0 -20,14 0,4", "-36,24 -14,36 8,24",
        ];
        // Each line is drawn twice, the second time thinner, paler and moved by 2,3, which gives
        // the uneven look of a pencil. The eye follows after the loop so that no line crosses it.
        foreach (var line in lines)
        {
            using var stroke = Open(line);
            paper.Line(stroke, blue.Fade(.9f), 8);
            using var again = stroke.Placed(2, 3);
            paper.Line(again, blue.Lighter(.2f).Fade(.5f), 4);
        }
        using var eye = Disc(-2, -74, 6);
        paper.Flat(eye, blue.Darker(.3f));
    }

    /// <summary>Threads of the unpicked night.</summary>
    static void Threads(EffectRig rig)
    {
        rig.Part("heap", paper =>
        {
            // The dice are made inside the painter, so each painting starts again from the same
            // seed.
            var dice = new Dice(5);
            for (var i = 0; i < 46; i++)
            {
                // The heap is highest in the middle: at x 0 the threads lie between y -50 and 60,
                // at x 190 only between 45 and 60.
                float x = dice.Between(-190, 190), y = 60 - dice.Between(0, 1) * (110 - MathF.Abs(x) * .5f), turn = dice.Between(-1, 1);
                using var thread = Open((x - 46, y + turn * 26), (x, y - 12), (x + 46, y - turn * 26));
                // Of every four threads one is light violet, one darker violet, and two have the
                // colour of yarn.
                paper.Line(thread, Hex(i % 4 == 0 ? "b9b0e0" : i % 4 == 1 ? "8f88c8" : "e8dcc8"), 5);
            }
        });
        rig.Clip($"[lie 3 loop]");
        rig.Clip($"heap.r 0:-1 1.5:1 3:-1");
    }

    /// <summary>A character who was stopped in the middle of a word.</summary>
    static Action<EffectRig> Halted(string style, string mood) => rig =>
    {
        // The doll is made when the slot is painted, so the style isn't looked up when Halted is
        // called.
        rig.Slot("halted", "root", paper =>
        {
            var doll = Cast.Styles[style]();
            // The clip comes before the scaling, so its numbers are in the units of the rig and
            // not in those of the doll.
            paper.Canvas.ClipRect(new(-600, -420, 600, 340));
            // The negative factor mirrors the doll so that it faces the other way.
            paper.Canvas.Scale(-1.144f, 1.144f);
            // The canvas applies this shift before the scaling above. The eye point first lands at
            // -12,0 and then, mirrored and enlarged, at about 13.7,0, so the face is in the middle
            // whatever the doll's own eye height is.
            paper.Canvas.Translate(-doll.EyeX - 12, -doll.EyeY);
            doll.Draw(paper, doll.Face.Mood(mood));
        });
        rig.Clip($"[stand 9 loop]");
        // The turn goes from 0 to 0, so the figure stands completely still for the nine seconds.
        rig.Clip($"root.r 0:0 9:0");
    };

    /// <summary>The old knight's shield.</summary>
    static void Shield(EffectRig rig)
    {
        // The lining is added before the halves and lies under them, to be seen in the crack once
        // they part.
        rig.Slot("lining", "root", paper =>
        {
            using var lining = Disc(0, 0, 137);
            paper.Lay(lining, Hex("5a4438"), Hex("3f2e28"), .2f, 1);
        });
        foreach (var (name, side) in new[] { ("left", -1), ("right", 1) })
            rig.Part(name, paper =>
            {
                // Both halves use the same jagged points in the middle, only the outer side
                // changes with the sign. They fit together without a gap until the clip moves
                // them.
                using var half = Closed($"^{side * 400},-400 ^14,-400 ^-12,-120 ^22,-70 ^-20,-10 ^16,40 ^-10,100 ^12,400 ^{side * 400},400");
                paper.Canvas.Save();
                // The whole shield is painted for each half and the clip keeps one side of it.
                // Saving and restoring limits the clip to this painting.
                paper.Canvas.ClipPath(half, SKClipOperation.Intersect, true);
                paper.At(14, -9, () => Boldan.Shield(paper), 0, 1.18f);
                paper.Canvas.Restore();
            }, side * 60, 150);
        rig.Clip($"[split {Long} loop]");
        // The halves spring apart within .12 seconds, swing back a little and then stay. The right
        // one turns and moves slightly more, so the break doesn't look symmetrical, and the two
        // end 34 further apart.
        rig.Clip($"left.r 0:0 .12:-9 .5:-6 1:-7 {Long}:-7");
        rig.Clip($"right.r 0:0 .12:11 .5:7 1:8 {Long}:8");
        rig.Clip($"left.x 0:0 .12:-16 {Long}:-16");
        rig.Clip($"right.x 0:0 .12:18 {Long}:18");
    }

    /// <summary>The last page of the first play.</summary>
    static void Page(EffectRig rig)
    {
        rig.Part("page", paper =>
        {
            using (var sheet = Closed("^-330,-120 ^334,-126 ^326,116 160,124 0,114 -170,126 ^-326,118"))
                paper.Cut(sheet, new Sheet(Hex("f4e6c8"), Hex("dfc99f")) { Height = 1.5f, EdgeWidth = 2 }, () =>
                {
                    using var fold = Open((4, -130), (0, 0), (6, 130));
                    paper.Line(fold, Hex("a88a5c").Fade(.6f), 3);
                    using var paste = Wavy(-270, 84, 44, 6, 9);
                    paper.Flat(paste, Hex("c8a468").Fade(.45f));
                });
            // The words are written after the sheet is cut, so they lie over the fold and the
            // stain of paste.
            Letters.Write(paper.Canvas, "語り部、月にのぼり、", 0, -16, 58, ink, "Bold", .5f);
            Letters.Write(paper.Canvas, "ふたをする。", 0, 70, 58, ink, "Bold", .5f);
        });
        rig.Clip($"[fall {Long} loop]");
        // The page sinks to its place in 1.5 seconds. The sideways movement and the tilt below
        // have their keys at the same times, so it changes direction and angle together, like a
        // falling leaf, and comes to rest slightly tilted at -2.
        rig.Clip($"page.y 0:-640 .5:-420 1:-210 1.5:0o {Long}:0");
        rig.Clip($"page.x 0:60 .5:-90 1:70 1.5:0 {Long}:0");
        rig.Clip($"page.r 0:22 .5:-18 1:13 1.5:-2 {Long}:-2");
    }
}
