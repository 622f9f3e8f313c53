/*
 * Makes one archive for a login calendar, with an opaque background and a rig laid over it. Both
 * take their positions from Cell and Large, with 0,0 at the middle of the screen, so the moving
 * presents and stamps meet the painted cells. The number of days picks between a grid of four
 * weeks and a single row, and fixedPresents decides whether presents are drawn into the rig or
 * shown through slots that the game fills. SaveRig calls Today first, since the cells reuse the
 * slot it makes, and writes the clips last.
 */
using Engine;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// A login calendar: cells for 7 or 28 days on a picture of the evening, and a rig that stamps the past days and shows today's present
/// large. The game puts the presents and their counts into its slots.
/// </summary>
/// <param name="presents">The presents of each week, as written in the game's table.</param>
sealed class Calendar(string id, string name, int days, bool fixedPresents, List<string[]> presents)
{
    const int Week = 7;
    const float LargeSize = 210;

    /// <summary>
    /// Set by Today and read by SaveRig for the small copies in the cells. It stays null when the
    /// presents are fixed, and that path does not read it.
    /// </summary>
    RigSlot? present;

    /// <summary>
    /// Seven cells of the long calendar take 7 * 150 + 6 * 12 = 1122, from -836 to 286, which
    /// leaves the right side free for the large present. The short row takes 1680 and is centred.
    /// </summary>
    readonly float wide = days > Week ? 150 : 228, high = days > Week ? 148 : 250, gap = days > Week ? 12 : 14;

    /// <summary>The position of today's present, which is shown large.</summary>
    SKPoint Large => days > Week ? new(668, -70) : new(0, -206);

    /// <summary>
    /// Takes a day counted from 0 and returns the middle of its cell. In the long calendar day 0 is
    /// at -761, -188 and day 27 at 211, 292. The short one puts day 3 at x = 0.
    /// </summary>
    SKPoint Cell(int day)
    {
        int column = day % Week, row = day / Week;
        return days > Week
            ? new(-836 + wide / 2 + column * (wide + gap), -188 + row * (high + gap))
            : new((column - 3) * (wide + gap), 208);
    }

    public void Save(string folder)
    {
        using var archive = new DrawnArchive($"{folder}/files/50/loginbonus/loginbonus_{id}.aba");
        using (var ground = Ground()) archive.AddOpaque($"loginbonus_{id}_bg", ground);
        SaveRig(archive);
    }

    public SKBitmap Ground() => Bitmaps.Draw(1920, 1080, paper =>
    {
        // Moves 0,0 to the middle of the screen, so the ground uses the same coordinates as the
        // rig.
        paper.Canvas.Translate(960, 540);
        var night = Tint.Hex(days > Week ? "2a2f4e" : fixedPresents ? "33243a" : "3a2440");
        using (var back = Shapes.Box(-980, -560, 1960, 1120)) paper.Fill(back, new Sheet(night.Lighter(.06f), night.Darker(.3f)));
        for (var i = 0; i < 5; i++)
        {
            // Radii shrink from 760 to 208 while the colour grows warmer, so the layers lead the
            // eye to today's present. Larger discs must come first or they would cover the smaller
            // ones.
            using var disc = Shapes.Wavy(Large.X, Large.Y, 760 - i * 138, 12, 13, i * 11);
            var color = night.Mix(Tint.Hex("f0c98a"), .05f + i * .13f);
            paper.Cut(disc, new Sheet(color, color.Darker(.08f)) { Height = 2.6f, Edge = color.Lighter(.2f) });
        }
        foreach (var (x, y, r) in new[] { (-820f, -420f, 15f), (-560, -330, 11), (840, -400, 16), (560, -460, 11), (-330, -470, 9) })
        {
            using (var thread = Shapes.Box(x - .7f, -560, 1.4f, y + 560)) paper.Flat(thread, Tint.Hex("f6e3bd").Fade(.28f));
            using var spark = Shapes.Spark(x, y, r);
            paper.Cut(spark, new Sheet(Tint.Hex("f6e3bd")) { Height = .5f, Grain = .3f });
        }
        if (days > Week) Actors.Stand(paper, "01000010", 800, 512, 330, "smile", true);
        else
        {
            Actors.Stand(paper, "02000020", -560, 70, 470, "smile");
            Actors.Stand(paper, "01000010", 560, 70, 470, "laugh", true);
        }
        Title(paper);
        for (var day = 0; day < days; day++) Ticket(paper, day);
    });

    void Title(Paper paper)
    {
        // The plate is 120 wider than the text. In the long calendar x is chosen so that the
        // plate's left edge lies at -836, flush with the grid; in the short one it is centred.
        float size = 62, long1 = Letters.Width(name, size, "ExtraBold", 6) + 120, x = days > Week ? -836 + long1 / 2 : 0, y = days > Week ? -404 : -468;
        using (var plate = Shapes.Ticket(x - long1 / 2, y - 52, long1, 104, 16))
            paper.Cut(plate, new Sheet(Tint.Hex("7a4645")) { Height = 1.8f });
        using (var line = Shapes.Ticket(x - long1 / 2 + 9, y - 43, long1 - 18, 86, 16)) paper.Line(line, Palette.LightGold.Fade(.75f), 2);
        Letters.Write(paper.Canvas, name, x, y + 22, size, Tint.Hex("fff4dc"), "ExtraBold", .5f, 6);
    }

    void Ticket(Paper paper, int day)
    {
        var at = Cell(day);
        // The seventh day of each week, index 6, 13, 20 or 27, gets the golden cell.
        var last = day % Week == Week - 1;
        using (var cell = Shapes.Ticket(at.X - wide / 2, at.Y - high / 2, wide, high, 12))
            paper.Cut(cell, new Sheet(last ? Tint.Hex("f3d9a0") : Palette.Cream) { Height = 1.3f, Edge = Tint.Hex("fffaf0") });
        var band = high * .2f;
        using (var head = Shapes.Ticket(at.X - wide / 2 + 6, at.Y - high / 2 + 6, wide - 12, band, 8))
            paper.Cut(head, new Sheet(last ? Palette.Ribbon : Palette.Wine) { Height = .3f });
        // A window behind the present, since some presents are as pale as the cell.
        using (var window = Shapes.Wavy(at.X, at.Y + high * .06f, high * .29f, high * .012f, 14, day * 9))
            paper.Cut(window, new Sheet(Tint.Hex(last ? "c98f4e" : "a88a80")) { Height = 0, Grain = .4f, EdgeWidth = 1.2f });
        Letters.Write(paper.Canvas, $"{day + 1}夜", at.X, at.Y - high / 2 + 6 + band * .5f + band * .25f, band * .7f, Tint.Hex("fff4dc"), "Bold", .5f, 1);
    }

    void SaveRig(DrawnArchive archive)
    {
        using var rig = new EffectRig(1960);
        RigSlot? digit = null, thousand = null, frame = null;
        var size = high * .52f;
        // Each present is drawn once, at its large size. The cells show it scaled down.
        Today(rig);
        // Shared pictures are drawn once, at day 1's cell. Every other day shows them moved by its
        // distance from this point.
        var first = Cell(0);
        for (var day = 0; day < days; day++)
        {
            var at = Cell(day);
            var n = day + 1;
            float x = at.X - first.X, y = at.Y - first.Y;
            rig.Bone("day" + n, at.X, at.Y + high * .06f);
            if (days > Week)
            {
                // Only the long calendar has rarity frames. Day 1 draws the six choices, and later
                // days reuse them through the shared slot.
                var flame = "itemflame" + n;
                if (frame == null)
                    frame = rig.Choice(flame, "day" + n, Enumerable.Range(1, 6).Select(rarity => ("item_frame_rare" + rarity,
                        (Action<Paper>)(paper => Frame(paper, at, rarity)))));
                else rig.SharedSlot(flame, "day" + n, frame, x, y);
            }
            if (fixedPresents) ShowFixed(rig, day, at, size);
            else
            {
                // Shrinks the large picture to the cell: 148 * .52 / 210 is about .37 in the long
                // calendar, and 250 * .52 / 210 about .62 in the short one.
                rig.Bone("item" + n, at.X, at.Y + high * .04f, "day" + n, [0, 0, 0, size / LargeSize, size / LargeSize]);
                // The picture was drawn at Large, so the offset is measured from there and not
                // from the first cell.
                rig.SharedSlot(days > Week ? "itemS" + n : "bonusitemS" + n, "item" + n, present!, at.X - Large.X, at.Y + high * .04f - Large.Y);
                float step = high * .115f, comma = high * .05f;
                // One slot for each decimal place, from ten thousands at place 0 to ones at place
                // 4.
                foreach (var (place, power) in new[] { 10000, 1000, 100, 10, 1 }.Select((power, place) => (place, power)))
                {
                    var count = $"itemcount{power}_day{n}";
                    var ends = power == 1000;
                    // Just the ten thousands move left by the comma's width, to make room beside
                    // the thousands digit.
                    var left = step * place - (power > 1000 ? comma : 0);
                    // A reference to one of the two outer variables, so a slot made here is kept
                    // for later places and days. The thousands need their own set, since their
                    // pictures carry the comma.
                    ref var like = ref ends ? ref thousand : ref digit;
                    if (like == null)
                        like = rig.Choice(count, "day" + n, Rewards.Digits("count_no_", at.X - step * 1.6f + left, at.Y + high * .37f,
                            high * .17f, ends ? comma : 0));
                    else rig.SharedSlot(count, "day" + n, like, ends ? x : x + left + comma, y);
                }
            }
        }

        // All days share one picture of the stamp.
        RigSlot? stamp = null;
        // A loop of its own, so that the stamps are added after the presents and counts of all
        // days.
        for (var day = 0; day < days; day++)
        {
            var at = Cell(day);
            rig.Bone("stamp" + (day + 1), at.X, at.Y + high * .08f);
            if (stamp == null) stamp = rig.Slot("stamp" + (day + 1), "stamp1", paper => Stamp(paper, at));
            else rig.SharedSlot("stamp" + (day + 1), "stamp" + (day + 1), stamp, at.X - first.X, at.Y - first.Y);
        }

        // Clip throws these same 6 scraps, so the numbers must change together.
        Strikes.Scraps(rig, Palette.LightGold, 6);
        for (var day = 1; day <= days; day++) Clip(rig, day);
        rig.Save(archive, $"loginbonus_{id}_SkeletonData");
    }

    void ShowFixed(EffectRig rig, int day, SKPoint at, float size)
    {
        var (item, count) = Fixed(day);
        // A present without a picture gets no slot at all, and so no count either.
        if (Rewards.Shown(item) is not { } thing) return;
        rig.Slot("gift" + (day + 1), "day" + (day + 1), paper =>
        {
            thing.Draw(new Cutter(paper, at.X - size / 2, at.Y - size * .42f, size));
            // An empty count means that the table gave none, and nothing is written. Any other
            // text must be a whole number, or the parse throws; 1500 becomes ×1,500.
            if (count.Length > 0)
                Rewards.Sign(paper, $"×{int.Parse(count):#,0}", at.X + wide * .2f, at.Y + high * .37f, high * .17f);
        });
    }

    /// <summary>Returns all things that the calendar may contain. Some words in the table stand for several things or for a random one.</summary>
    List<Thing> Possible()
    {
        // Of each entry just the part before the first comma counts, without its amount: "A×3,B"
        // gives "A".
        var words = presents.SelectMany(week => week.Select(day => day.Split(',')[0].Split('×')[0].Trim())).ToHashSet();
        // Besides exact names, this always keeps どれかひとつ. The word 贈り物 brings in ids that begin
        // with 5, みがき素材 those with 6, and a word of 三色 and a name brings in the thing with 赤
        // before that name.
        return [.. Rewards.Items.Where(thing => words.Contains(thing.Name) || thing.Name == "どれかひとつ" || words.Contains("贈り物") && thing.Id[0] == '5'
            || words.Contains("みがき素材") && thing.Id[0] == '6' || thing.Name[0] == '赤' && words.Contains("三色" + thing.Name[1..]))];
    }

    /// <summary>Returns the first present that the table names for a day.</summary>
    (string Item, string Count) Fixed(int day)
    {
        // Reads the first week's row alone, so the day must be an index within it. "A×3,B" gives
        // "A" and "3"; an entry without × gives an empty count.
        var parts = presents[0][day].Split(',')[0].Trim().Split('×');
        return (parts[0], parts.Length > 1 ? parts[1] : "");
    }

    static void Frame(Paper paper, SKPoint at, int rarity)
    {
        var color = Tint.Hex(rarity switch { <= 2 => "a8774a", 3 => "b9b3b6", 4 => "#gold", 5 => "f0bd70", _ => "b23b40" });
        using var outer = Shapes.Ticket(at.X - 52, at.Y - 36, 104, 92, 9);
        using var inner = Shapes.Ticket(at.X - 48, at.Y - 32, 96, 84, 9);
        // Taking the inner ticket out of the outer one leaves a border 4 wide, so the present
        // stays visible inside.
        using var line = outer.Without(inner);
        paper.Cut(line, new Sheet(color) { Height = .3f, Grain = .3f, EdgeWidth = 1 });
    }

    void Stamp(Paper paper, SKPoint at)
    {
        var r = high * .27f;
        var red = Tint.Hex("b23b40");
        // The centre lies high * .08 below the cell's middle, exactly where SaveRig puts the
        // stamp's bone. So the stamp grows and turns about its own centre.
        using (var disc = Shapes.Wavy(at.X, at.Y + high * .08f, r, r * .05f, 16))
            paper.Cut(disc, new Sheet(red) { Height = .8f, Grain = .4f });
        using (var ring = Shapes.Disc(at.X, at.Y + high * .08f, r * .8f)) paper.Line(ring, Tint.Hex("f3c9b4"), 2);
        Icons.Flat(paper, "check", at.X - r * .52f, at.Y + high * .08f - r * .52f, r * 1.04f, Tint.Hex("fff4dc"));
    }

    /// <summary>Adds today's present on a rosette. In the long calendar ティルネ comments on it.</summary>
    void Today(EffectRig rig)
    {
        var at = Large;
        rig.Part("rose", paper => paper.Pleats(at.X, at.Y, 50, 176, 0, 360, 32, Tint.Hex("fbe3b0"), Palette.LightGold, 1.4f), at.X, at.Y,
            rest: [0, 0, 0, 0, 0], rim: true);
        rig.Bone("gift", at.X, at.Y);
        // Choices are named "1" to "7", the numbers that Clip selects by. A thing without a
        // picture still gets its choice, but draws nothing.
        if (fixedPresents) rig.Choice("today", "gift", Enumerable.Range(0, days).Select(day =>
        {
            var thing = Rewards.Shown(Fixed(day).Item);
            return ((day + 1).ToString(), (Action<Paper>)(paper => thing?.Draw(new Cutter(paper, at.X - 105, at.Y - 105, 210))));
        }));
        else if (days == Week) present = rig.Choice("itemB1", "gift", Rewards.Pictures(Possible(), "_s", at.X, at.Y, LargeSize));
        else
        {
            present = rig.Choice("itemB", "gift", Rewards.Pictures(Possible(), "_s", at.X, at.Y, LargeSize));
            // A copy of the present that rises and fades.
            rig.Bone("echo", at.X, at.Y);
            // Needs no offset, since the echo's bone stands where the present was drawn.
            rig.SharedSlot("itemB2", "echo", present);
            rig.Bone("words", at.X, at.Y + 210);
            rig.Choice("coment", "words", Comments(at));
        }
    }

    /// <summary>
    /// Skips empty lines and those that begin with #. Each other line must have a key and a text
    /// parted by |; the key with "_come" added names the choice.
    /// </summary>
    static IEnumerable<(string, Action<Paper>)> Comments(SKPoint at) =>
        Sources.Text("calendars/comments.txt").Split('\n', StringSplitOptions.RemoveEmptyEntries).Where(line => line[0] != '#')
            .Select(line => line.Split('|', StringSplitOptions.TrimEntries))
            .Select(parts => (parts[0] + "_come", (Action<Paper>)(paper =>
            {
                var wide = Letters.Width(parts[1], 30, "SemiBold") + 56;
                // Centres the sheet under the present but keeps its right edge at 940 or less,
                // inside the screen's 960. With the present at 668, sheets wider than 544 move
                // left.
                var left = Math.Min(at.X - wide / 2, 940 - wide);
                using var sheet = Shapes.Box(left, at.Y + 178, wide, 66, 22);
                paper.Cut(sheet, new Sheet(Tint.Hex("f1e9de")) { Height = 1.4f });
                Letters.Write(paper.Canvas, parts[1], left + 28, at.Y + 222, 30, Palette.OnCream, "SemiBold");
            })));

    void Clip(EffectRig rig, int today)
    {
        rig.Clip($"[day{today} 2]");
        // The comment's event comes at .8, when the words begin to grow. "next" waits until 1.3,
        // after the stamp has landed at 1.1.
        if (days > Week) rig.Clip($"event .8:comment 1.3:next");
        else rig.Clip($"event 1.3:next");
        for (var day = 1; day <= days; day++)
        {
            // Later days hide their stamp and past days get no track, so theirs simply stay
            // visible. Today's stamp alone goes on to the tracks below.
            if (day > today) rig.Clip($"stamp{day}.a 0:0");
            if (day != today) continue;
            rig.Clip($"stamp{day}.size 0:0 .95:2.4h 1.1:1i 2:1");
            rig.Clip($"stamp{day}.r 0:-24 .95:-24 1.1:0i 2:0");
            // A small hop at the start, then a push down by 5 just after 1.1, as if the stamp had
            // struck the cell.
            rig.Clip($"day{day}.y 0:0 .1:-14 .24:0 1.1:0 1.14:5 1.24:0 2:0");
        }
        if (fixedPresents) rig.Clip($"today.pic 0:{today}");
        rig.Clip($"rose.size 0:0 .12:0 .42:1b 2:1");
        rig.Clip($"gift.size 0:0 .3:0 .56:1b 2:1");
        // The echo appears at .56, the moment the gift reaches full size, and grows to 1.5 while
        // itemB2 fades out by 1.
        rig.Clip($"echo.size 0:0 .56:1h 1:1.5o 2:1.5");
        rig.Clip($"words.size 0:0 .8:0 1:1b 2:1");
        rig.Clip($"itemB2.a 0:0 .56:.6h 1:0 2:0");
        rig.Clip($"rose.r 0:-70 .6:0o 2:14");
        rig.Clip($"gift.y 0:0 .7:0 1.2:-9 1.7:0 2:-4");
        for (var i = 0; i < 6; i++) rig.Clip($"strip{i}.a 0:1");
        Strikes.Throw(rig, 6, .4f, 1.5f, 330);
    }
}
