/*
 * Holds the list of posters and the helpers that draw parts of their scenes. Each entry pairs its
 * texts and two colours with a callback, which Poster calls after its discs of light and before
 * its lettering, so the words end up on top of the actors. The callback gets x, the middle of the
 * light, and places its figures relative to it, in a space 450 high. PosterWork fetches the
 * entries through Get, while Thing, Tree, Board and Doors serve the callbacks.
 */
using MirelQuorin.Artist.Stages;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The troupe's posters. Their texts are written like telegrams.</summary>
static class Posters
{
    /// <summary>
    /// Takes the number of draws from the data, so that the title of the debut poster follows it.
    /// Without a row for group 10001 First throws, and because All is a static field that needs
    /// this value, no poster can then be used.
    /// </summary>
    static string FirstDraws => Sources.Rows("data/gacha-buttons.txt").First(row => row["gacha_group_id"] == "10001")["exec_count"];

    /// <summary>
    /// The entries are built once, when the class is first used, but a callback runs again for each
    /// size drawn. With a title, x lies 235 from the right edge: a news picture of 1200 by 400 is
    /// 1350 wide in this space, so x is 1115. A line break in a title or in the words starts a new
    /// line, and an empty ribbon text leaves the ribbon out.
    /// </summary>
    public static readonly Poster[] All =
    [
        new("welcome", "月見号、\n到着", "今夜カラ始マル", "はじめの七夜", "d9a06a", "3a2440", (paper, x) =>
        {
            // Later sheets cover earlier ones, so the wagon comes first and the actor in front
            // last.
            Wagon.Draw(paper, x - 118, 412, 190);
            Actors.Stand(paper, "05000030", x + 150, 428, 300, "laugh");
            Actors.Stand(paper, "01000010", x + 10, 436, 400, "smile");
        }),
        new("summon", "月夜の\n招待状", "袖ノ鐘、鳴ラス", "召喚", "8f7fc4", "2a2148", (paper, x) => Actors.Face(paper, "06000020", x + 16, 236, 780)),
        new("debut", $"はじめの\n{FirstDraws}連無料", "ミンナ、一度ニ届ク", "召喚", "e0a85a", "42203a", (paper, x) =>
        {
            Actors.Stand(paper, "05000030", x - 160, 432, 310, "laugh");
            Actors.Stand(paper, "0B000030", x + 146, 432, 340, "smile");
            Actors.Stand(paper, "01000010", x - 4, 440, 400, "laugh");
        }),
        new("masks", "お面屋の\n三つの面", "悪役、募集中", "イベント", "c4705a", "38203a", (paper, x) =>
        {
            Actors.Face(paper, "0C000010", x + 80, 264, 460, "bold");
            foreach (var (id, dx, y, size) in new[] { ("120001", -108f, 34f, 98f), ("120002", -124f, 158f, 94f),
                ("120003", 128f, 40f, 98f) })
                Thing(paper, Gifts.All(), id, x + dx, y, size);
        }),
        new("akebono", "アケボノ\n特訓中", "セリフ、一行", "イベント", "f0b25e", "5a2a44", (paper, x) =>
            paper.At(x - 212, 16, () => Monsters.Rooster.Draw(paper), 0, .44f)),
        new("soup", "スープ\n戦争", "塩カ、味噌カ", "イベント", "d98a4a", "402232", (paper, x) =>
        {
            Actors.Face(paper, "0D000020", x + 96, 190, 560, "anger");
            Actors.Face(paper, "03000030", x - 120, 212, 540, "bold", true);
            Thing(paper, Gifts.All(), "500015", x - 110, 262, 200);
        }),
        new("rabbit", "迷兎、\nまにあう", "返事、先ニ届ク", "イベント", "7fa8c4", "24304e", (paper, x) =>
            paper.At(x - 216, 26, () => Animals.Rabbit(paper), 0, .43f)),
        new("meetings", "出会い\nの話", "一夜ニ、一話", "錆びた映写機", "a0907a", "2b2632", (paper, x) =>
        {
            Actors.Stand(paper, "0A000030", x - 130, 436, 330, "laugh", true);
            Actors.Stand(paper, "06000020", x - 14, 442, 400, "smile");
            Actors.Stand(paper, "04000030", x + 150, 436, 360, "bold", true);
        }),
        new("royale", "ミレル\nロワイヤル", "鏡ノ一座、挑ミ来ル", "鏡の舞台", "c4504f", "3a1830", (paper, x) =>
        {
            Actors.Face(paper, "04000010", x + 44, 254, 640, "bold");
            Icons.Draw(paper, "crown", x - 220, 40, 130, new(Palette.LightGold, Palette.Gold, Tint.Hex("8a2f35")), 1);
        }),
        new("forest", "dezaの\n深い森", "画家、マダ帰ラズ", "ダンジョン", "7fae7a", "1f3634", (paper, x) =>
        {
            foreach (var (dx, size) in new[] { (-240f, 260f), (190f, 330f), (-150f, 190f) }) Tree(paper, x + dx, 440, size);
            Actors.Stand(paper, "07000030", x + 20, 436, 400);
        }),
        new("missions", "今日の\nミッション", "判子、押シマス", "毎日", "b99a5a", "33302a", (paper, x) =>
        {
            Actors.Face(paper, "0B000030", x + 60, 250, 600, "smile");
            Icons.Draw(paper, "mission", x - 250, 24, 132, new(Tint.Hex("f0dcc0"), Palette.Gold, Tint.Hex("8a3f43")), 1.2f);
        }),
        new("story", "物語", "幕、マタ上ガル", "", "c07a6a", "351f3c", (paper, x) =>
        {
            Actors.Face(paper, "02000020", x - 204, 224, 540, null, true);
            Actors.Face(paper, "01000010", x + 50, 250, 560, "laugh");
        }),
        new("projector", "錆びた\n映写機", "役ノツヅキ、上映中", "", "a0907a", "2b2632", (paper, x) =>
        {
            Icons.Draw(paper, "music", x - 250, 44, 90, new(Tint.Hex("e8d6b8"), Palette.Gold), 1);
            Actors.Face(paper, "08000010", x + 30, 250, 620, "bold");
        }),
        new("doors", "七曜の\n大扉", "今日ノ扉、開ク", "毎日", "c8a05a", "33284a", (paper, x) =>
        {
            // The doors are the background here, so they go before the actor and the currency.
            Doors(paper, x);
            Actors.Face(paper, "08000010", x + 130, 286, 470, "laugh");
            Thing(paper, Currencies.All(), "100008", x - 220, 210, 190);
        }),
        new("board", "フレンド\n募集中", "仲間、求ム", "掲示板", "7fa07a", "2b3236", (paper, x) =>
        {
            Board(paper, x - 130);
            Actors.Stand(paper, "05000010", x + 130, 440, 330, "laugh");
        }),
    ];

    /// <summary>
    /// Ids must match exactly. An unknown one throws, and of two equal ones the first would win.
    /// </summary>
    public static Poster Get(string id) => All.First(poster => poster.Id == id);

    /// <summary>
    /// Here x and y are the top left corner of a square, not its middle: mask 120001, at x - 108
    /// and 34 with a size of 98, reaches to x - 10 and 132. An id that is not among the things
    /// throws.
    /// </summary>
    static void Thing(Paper paper, IEnumerable<Thing> things, string id, float x, float y, float size) =>
        things.First(thing => thing.Id == id).Draw(new Cutter(paper, x, y, size));

    static void Tree(Paper paper, float x, float foot, float high)
    {
        // The trunk begins a quarter of the height above the foot, and the lowest leaves end at a
        // fifth, so they hide its upper end. For that it has to be cut before them.
        using (var trunk = Shapes.Box(x - high * .05f, foot - high * .25f, high * .1f, high * .3f))
            paper.Cut(trunk, new Sheet(Tint.Hex("4a3530")) { Height = 1 });
        for (var i = 0; i < 3; i++)
        {
            // Each layer starts .22 of the height below the last but is .36 high, so they overlap
            // and leave no gap. A tree 200 high with its foot at 440 has layers from 240 to 312,
            // 284 to 356 and 328 to 400, with half widths of 40, 56 and 72.
            float top = foot - high + i * high * .22f, wide = high * (.2f + .08f * i), low = top + high * .36f;
            using var layer = Shapes.Svg($"M{x} {top} L{x + wide} {low} Q{x} {low - high * .06f} {x - wide} {low} Z");
            paper.Cut(layer, new Sheet(Tint.Hex("3f6f58").Lighter(.08f * (2 - i))) { Height = 1.2f });
        }
    }

    /// <summary>Draws notes of other troupes, pinned to a board on two legs.</summary>
    static void Board(Paper paper, float x)
    {
        foreach (var leg in new[] { -130f, 116f })
        {
            // The legs go down to 470, past the lower edge at 450, so their ends stay out of
            // sight, and the wood painted after them covers their tops.
            using var post = Shapes.Box(x + leg, 120, 16, 350);
            paper.Cut(post, new Sheet(Tint.Hex("4a3530")) { Height = 1 });
        }
        using (var wood = Shapes.Box(x - 170, 70, 340, 250)) paper.Cut(wood, new Sheet(Tint.Hex("8a5f43")) { Height = 2 });
        foreach (var (dx, y, turn, colour) in new[] { (-148f, 92f, -4f, "f0e2c8"), (-34f, 84f, 3f, "e8c9a8"), (68f, 98f, -2f, "f0e2c8"),
            (-142f, 206f, 3f, "d8e0d0"), (-30f, 200f, -3f, "f0e2c8"), (74f, 212f, 5f, "e6b8a4") })
            paper.At(x + dx, y, () =>
            {
                // Inside At the note has its own origin, so its lines and its pin keep their
                // places on the paper wherever it hangs and however it is turned.
                using var note = Shapes.Box(0, 0, 84, 92);
                paper.Cut(note, new Sheet(Tint.Hex(colour)) { Height = 1.2f });
                for (var line = 0; line < 3; line++)
                {
                    using var words = Shapes.Box(14, 34 + line * 16, line == 2 ? 34 : 56, 5);
                    paper.Cut(words, new Sheet(Palette.Ink.Lighter(.3f)) { Height = 0 });
                }
                using var pin = Shapes.Disc(42, 12, 7);
                paper.Cut(pin, new Sheet(Tint.Hex("c4504f")) { Height = .8f });
            }, turn, 1);
    }

    static void Doors(Paper paper, float x)
    {
        SKColor[] days = [Tint.Hex("c9b8d8"), Tint.Hex("c8564a"), Tint.Hex("4a86c4"), Tint.Hex("5b9b63"), Tint.Hex("e0b050"),
            Tint.Hex("a8774a"), Tint.Hex("e88a4a")];
        for (var i = 0; i < days.Length; i++)
        {
            // Doors are 56 wide with gaps of 8. Adding .5 puts the peak of the sine on the fourth
            // of seven doors and makes the row symmetrical: top is 60 there and about 130 for the
            // first and the last. The 7 has to match the number of colours.
            float left = x - 236 + i * 64, top = 150 - MathF.Sin((i + .5f) / 7 * MathF.PI) * 90;
            using var door = Shapes.Svg($"M{left} 470 V{top + 28} Q{left + 28} {top - 24} {left + 56} {top + 28} V470 Z");
            paper.Cut(door, new Sheet(days[i].Darker(.12f)) { Height = 1.4f });
            using var knob = Shapes.Disc(left + 45, 300, 4);
            paper.Cut(knob, new Sheet(Palette.LightGold) { Height = .4f });
        }
    }
}
