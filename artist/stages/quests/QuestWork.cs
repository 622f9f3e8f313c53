/*
 * Makes the picture files of quests in three jobs: medals, forests and frames. All reads the quest
 * tables and yields the jobs, whose functions draw and save only when they are called with a
 * folder. Medals asks Climb for dungeon floors and draws the other discs here, with a face from
 * MonsterWork or a book. Card is shared by the quest frames and the dungeon card. Bitmaps are
 * disposed right after they are saved, so memory stays low while many pictures are made.
 */
using MirelQuorin.Artist.Monsters;
using SkiaSharp;
using static MirelQuorin.Artist.Shapes;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist.Stages;

/// <summary>Medals on the path, paintings of the deep forest, and frames of quests.</summary>
static class QuestWork
{
    /// <summary>
    /// Side of the square medal. Medal derives its centre from it, but the radii are fixed numbers,
    /// so another size would need those changed as well.
    /// </summary>
    const int MedalSize = 150;
    static readonly SKColor gold = Palette.Gold, dark = Hex("33262f");

    public static IEnumerable<Work> All()
    {
        // The list is read when the first job is requested, before any drawing, and is then held
        // by the job's function.
        var medals = QuestList.Medals().ToList();
        yield return new("quests/medals", folder => Medals(medals, (medal, picture) =>
            picture.Save($"{folder}/files/21/{medal.File}.png")), 5);
        // Only groups of the dungeon type get the large forest pictures. The same list serves the
        // whole job.
        var forests = QuestList.Groups.Value.Values.Where(group => group.Type == (int)QuestType.DUNGEON).ToList();
        yield return new("quests/forests", folder =>
        {
            // Each picture is released before the next is drawn. The caption is made from the name
            // stored in After.
            foreach (var group in forests)
            {
                using (var wood = Climb.Wood(group)) wood.SaveJpeg($"{folder}/files/21/5/{group.Id}_battle_bg.png");
                using (var edge = Climb.WetEdge(group)) edge.Save($"{folder}/files/21/5/{group.Id}_dungeon_edge.png");
                using (var brush = Climb.Brush(group)) brush.Save($"{folder}/files/21/5/{group.Id}_dungeon_brush.png");
                using (var painting = Paintings.Draw(group)) painting.Save($"{folder}/files/21/5/{group.Id}_dungeon_area.png");
                using var caption = Caption($"{group.After}をクリアで開放");
                caption.Save($"{folder}/files/21/5/{group.Id}_dungeon_lock.png");
            }
            // These pictures are shared by the groups, so they are drawn once, after the loop. The
            // card is already drawn when the sequence is put together, while those of Paintings
            // are drawn as the loop reaches them.
            foreach (var (name, picture) in Paintings.Around().Concat(Climb.Around()).Append(("dungeon_card", Card(Hex("4f8474"), Hex("223f38"), 450, 588))))
                using (picture) picture.Save($"{folder}/files/21/5/{name}.png");
        }, 4);
        yield return new("quests/frames", folder =>
        {
            foreach (var (name, frame) in Frames())
                using (frame) frame.Save($"{folder}/files/21/0/{name}.png");
        }, 2);
    }

    /// <summary>Returns the colour of a place's pictures.</summary>
    public static SKColor Ground(string place) => Hex(place switch
    {
        "harbour" => "4f6f98",
        "festival" => "8c5070",
        "forest" => "4f7a66",
        "cave" => "5a5494",
        "snow" => "8d8ab4",
        "library" =>
            "78566a",
        _ => "6a4a58",
    });

    /// <summary>
    /// Draws each medal and hands it to done. The picture is disposed as soon as done returns, so
    /// done must save it within the call and not keep it.
    /// </summary>
    static void Medals(List<QuestList.Medal> medals, Action<QuestList.Medal, SKBitmap> done)
    {
        // Faces by enemy and strength, so that quests with the same foe share one drawing. They
        // are kept until the last medal is finished.
        var faces = new Dictionary<(int, bool), SKImage>();
        foreach (var medal in medals)
        {
            SKImage? face = null;
            // Without an enemy the lookup is skipped and face stays null, which makes Medal draw a
            // book. A failed lookup also leaves null, and the block then fills it in.
            if (medal.Enemy > 0 && !faces.TryGetValue((medal.Enemy, medal.Strong), out face))
            {
                using var drawn = MonsterWork.Face(medal.Enemy, medal.Strong, MedalSize);
                faces[(medal.Enemy, medal.Strong)] = face = SKImage.FromBitmap(drawn);
            }
            // For dungeons the ending must be one character followed by the number of the floor,
            // so "_3" gives 3. Anything else after the first character makes the parse throw.
            using var picture = medal.Group.Type == (int)QuestType.DUNGEON ? Climb.Floor(medal.Group, int.Parse(medal.Ending[1..]))
                : Bitmaps.Draw(MedalSize, MedalSize, paper => Medal(paper, Ground(medal.Place), face));
            done(medal, picture);
        }
        foreach (var face in faces.Values) face.Dispose();
    }

    /// <summary>Draws a flat disc seen a little from above, with the face of the enemy.</summary>
    static void Medal(Paper paper, SKColor ground, SKImage? face)
    {
        const float x = MedalSize / 2, y = 68;
        // The side is the band between the lower half of the rim and the same curve 11 further
        // down. This strip makes the disc look thick.
        using (var side = Svg($"M{x - 62} {y} A62 54 0 0 0 {x + 62} {y} L{x + 62} {y + 11} A62 54 0 0 1 {x - 62} {y + 11} Z"))
            paper.Lay(side, gold.Darker(.3f), gold.Darker(.42f), 1.4f, 1.3f);
        using (var rim = Oval(x, y, 62, 54)) paper.Lay(rim, gold.Lighter(.12f), gold.Darker(.04f), 0, 1.6f);
        using var disc = Oval(x, y, 52, 45);
        paper.Cut(disc, new Sheet(ground.Lighter(.06f), ground.Darker(.2f))
        {
            Height = 0, EdgeWidth = 2.4f,
            Edge = ground.Darker(.5f)
        }, () =>
        {
            using var light = Oval(x, y + 6, 36, 34);
            paper.Lay(light, ground.Lighter(.24f), .5f, 1.2f);
            // The face is 94 high from y - 44, so it ends at 118, while the disc ends at 68 + 45 =
            // 113. Cut trims the rest, and the face seems to look out of the medal.
            if (face != null) paper.Canvas.DrawImage(face, SKRect.Create(x - 47, y - 44, 94, 94),
                new SKSamplingOptions(SKFilterMode.Linear, SKMipmapMode.Linear));
            else Book(paper, x, y);
        });
    }

    static void Book(Paper paper, float x, float y)
    {
        // Side is the sign of the horizontal offsets, so one outline gives both pages, which meet
        // at the spine in x. The left page is darker.
        foreach (var side in new[] { -1, 1 })
        {
            using var page = Svg($"M{x} {y - 16} Q{x + side * 18} {y - 27} {x + side * 36} {y - 20} L{x + side * 36} {y + 17} " +
                $"Q{x + side * 18} {y + 10} {x} {y + 21} Z");
            paper.Lay(page, side < 0 ? Hex("e2d4c4") : Hex("f4eadc"), .8f, 1.4f);
        }
        using var spark = Spark(x, y - 2, 15);
        paper.Lay(spark, gold, .6f, 1.2f);
    }

    /// <summary>
    /// The text is placed at x = 200, the middle of the sheet, which runs from 8 to 392.
    /// </summary>
    static SKBitmap Caption(string text) => Bitmaps.Draw(400, 64, paper =>
    {
        using var sheet = Ticket(8, 6, 384, 48, 10);
        paper.Lay(sheet, Hex("9c2f33"), Hex("7e262c"), 1, 1.5f);
        Letters.Write(paper.Canvas, text, 200, 40, 26, Hex("fff0d2"), "Bold", .5f);
    });

    /// <summary>The card of one quest, 592 × 912, with a window for its boss or its story.</summary>
    static IEnumerable<(string Name, SKBitmap Picture)> Frames()
    {
        yield return ("quest_frame", Card(Hex("4f7484"), Hex("22343f"), 467, 547));
        yield return ("quest_frame_story", Card(Hex("8a6a78"), Hex("33243a")));
    }

    /// <param name="lines">Heights of the dividing lines. The card of a story has none.</param>
    static SKBitmap Card(SKColor light, SKColor night, params int[] lines) => Bitmaps.Draw(592, 912, paper =>
    {
        // The absence of lines is what makes a card a story card. Giving one a line would also
        // give it the lower window and the night scene.
        var story = lines.Length == 0;
        using (var sheet = Ticket(6, 4, 580, 896, 20)) paper.Lay(sheet, dark, dark.Darker(.2f), 1.6f, 1.8f, .24f);
        using (var inner = Ticket(13, 11, 566, 882, 18)) paper.Line(inner, Palette.Wheat.Fade(.16f), 1.5f);
        using var window = Ticket(16, 15, 560, story ? 440 : 310, 16);
        if (story) Page(paper, window);
        else
        {
            paper.Cut(window, new Sheet(night) { Height = 0, EdgeWidth = 0 }, () =>
            {
                // Discs from large to small, with radii 336, 262, 188 and 114. The share of light
                // rises from .24 to .96, so the window brightens towards its middle.
                for (var i = 0; i < 4; i++)
                {
                    using var disc = Wavy(296, 176, 336 - i * 74, 8, 13, i * 11);
                    paper.Lay(disc, night.Mix(light, .24f + i * .24f), .8f, 1.4f);
                }
                // The trees stand at 336, below the window's edge at 325, so their feet are cut
                // off and they seem to rise from behind the frame.
                foreach (var (x, h) in new[] { (50f, 150f), (104, 200), (160, 118), (440, 126), (496, 206), (552, 160) })
                    Theatre.Cypress(paper, x, 336, h, night.Darker(.1f));
            });
            // The gold edge is drawn after Cut, so that its full width lies over the scene. Page
            // does the same for its window.
            paper.Line(window, gold, 3);
        }
        foreach (var y in lines)
        {
            using var line = Open((34, y), (558, y));
            paper.Line(line, Palette.Wheat.Fade(.25f), 1.6f);
        }
    });

    /// <summary>Draws a page of the script, for the two sentences that tell the story.</summary>
    static void Page(Paper paper, SKPath window)
    {
        paper.Cut(window, new Sheet(Hex("f0e5d6"), Hex("ddcebc")) { Height = .8f }, () =>
        {
            using var moon = Disc(520, 70, 96);
            paper.Flat(moon, Hex("e6c894").Fade(.3f));
            foreach (var (x, y, r) in new[] { (452f, 246f, 14f), (506, 222, 9), (84, 268, 10) })
            {
                using var spark = Spark(x, y, r);
                paper.Flat(spark, gold.Fade(.5f));
            }
            // The same picture for all stories: the troupe on its way.
            var sheet = new SKRect(0, 0, 592, 470);
            // The sheet ends at 470, below the window's edge at 455, so the lower side of the
            // hills is never seen. Far hill, trees, near hill and wagon follow from back to front.
            using (var far = Scenery.Hill(sheet, 348, 26, 1.1f, 1.7f)) paper.Lay(far, Hex("d9c3b2"), .6f, 1.3f);
            foreach (var (x, h) in new[] { (60f, 92f), (98, 66), (430, 60), (470, 96), (512, 74) }) Theatre.Cypress(paper, x, 402, h, Hex("b39a92"));
            using (var near = Scenery.Hill(sheet, 398, 14, 2.6f, 1.2f)) paper.Lay(near, Hex("c4a898"), .9f, 1.5f);
            Wagon.Draw(paper, 270, 424, 150);
        });
        paper.Line(window, gold, 3);
    }
}
