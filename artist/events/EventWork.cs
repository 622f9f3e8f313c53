/*
 * Turns a fixed list of events into jobs, one for the shared panels and one for each event. All()
 * looks up the bosses of an event in the tables and captures them in the job's callback; when that
 * runs, Draw fills the archive with the scene, cast, leaflets, buttons, stars and boss pictures.
 * The group number names the archive and selects the rows in both tables. An event shows its
 * bosses either on ShadowPlay's screen or as a list of rows, depending on which table has rows for
 * it.
 */
using System.Text.Json.Nodes;
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>One archive for each event: its poster, its front page, the pictures of its buttons and boss calls, and the explanations.</summary>
static class EventWork
{
    /// <summary>
    /// Light and Night are hex colours. Boss is the text of the button that calls one; an empty
    /// text means that the event gets neither this button nor the pictures from EventTickets.Calls.
    /// </summary>
    sealed record Event(string Group, string Poster, EventScene Scene, string Light, string Night, string Boss, params Page[] Pages);

    sealed record Boss(string Quest, string Name, string Level, int Enemy, bool Strong);

    /// <summary>A page of an explanation, with the things that illustrate it. Without things it shows the poster.</summary>
    sealed record Page(string Text, params (string Sign, Action<Cutter>? Draw)[] Steps);

    /// <summary>
    /// A property without storage: each read builds the array, the scenes and the illustrations
    /// anew, so two reads don't return the same objects.
    /// </summary>
    static Event[] Events =>
    [
        new("300001", "masks", new MaskStall(), "c4705a", "38203a", "邪鬼を呼ぶ",
            new("クエストで、三つの面と\n屋台の木札が手に入ります。"),
            new("三つそなえると、邪鬼が現れます。\n退場しても、面は戻りません。", Gift("120001"), Gift("120002"), Gift("120003")),
            new("面を多く使った顔ほど、\n出てきやすくなります。", Gift("120001"), Gift("120001"), ("rate", null)),
            new("邪鬼は、しっかり野次られたい役。\n倒すと、木札とポイントをたくさんくれます。", ("fight", null), Gift("110101"))),
        new("300002", "soup", new SoupTable(), "d98a4a", "402232", "大なべに挑む",
            new("「白いページ」のあとの、ある晩の話。\n物語は、ログインした日数で一話ずつ開きます。"),
            new("前半を最後まで読むと、\n後半が開き、大なべにも挑めます。", ("book", null), ("lock", null), ("book", null)),
            new("クエストでは屋台の木札が手に入り、\n交換所で使えます。", ("quest", null), Gift("110101"), ("shop", null))),
        new("300003", "akebono", new TrainingHall(), "f0b25e", "5a2a44", "",
            new("第3幕より前の、ある晩の話。アケボノが、\nたった一行のせりふのために特訓します。"),
            new("サポートは、いつもアケボノ。\nだれに教わるかで、のびる芸がちがいます。", ("party", null), ("next", null), ("up", null)),
            new("はちみつ湯を使うと、けいこが二倍はかどります。\n退場しても、はちみつ湯は戻りません。", Gift("120011"), ("up", null), ("star", null))),
        new("300004", "rabbit", new PostNight(), "7fa8c4", "24304e", "最終便に挑む",
            new("第3幕より前の、ある晩の話。迷兎がまにあい、\n返事が、手紙より先に届きます。"),
            new("前半を最後まで読むと、\n後半が開き、最終便にも挑めます。", ("book", null), ("lock", null), ("book", null)),
            new("クエストでは屋台の木札が手に入り、\n交換所で使えます。", ("quest", null), Gift("110101"), ("shop", null))),
    ];

    public static IEnumerable<string> Groups => Events.Select(one => one.Group);

    public static IEnumerable<Work> All()
    {
        yield return new("events/sheets", folder => SheetWork.Write($"{folder}/ui/events.aba", EventSheets.All()));
        foreach (var one in Events)
        {
            var (called, listed) = (ShadowPlay.Of(one.Group), Bosses(one.Group));
            yield return new("events/" + one.Group, folder =>
            {
                using var archive = new DrawnArchive($"{folder}/files/50/quest/{one.Group}_quest.aba");
                ToyTheatres.Save(archive, one.Group);
                Draw(one, called, listed, archive);
            }, 8);
        }
    }

    /// <summary>Returns the bosses of an event that lists them, from the game's tables.</summary>
    static List<Boss> Bosses(string group) =>
    [
        .. Sources.Rows("data/quests.txt").Where(row => row["quest_group_id"] == group && row["event_group_id"] == "2").Select(row =>
        {
            // Waves are separated by commas and their foes strung together in order. The last one
            // marked as boss counts, so with a boss in waves 1 and 3 the one of wave 3 is taken.
            // Last throws if a quest has none.
            var foe = row["waves"].Split(',', StringSplitOptions.TrimEntries).SelectMany(wave => EnemyWave.Parse(wave).Foes).Last(foe => foe.Boss);
            return new Boss(row["quest_id"], row["quest_name"], row["enemy_lv"], int.Parse(foe.Enemy), foe.Strong);
        }),
    ];

    static (string, Action<Cutter>?) Gift(string id) => Hints.Thing(Gifts.All(), id);

    static void Draw(Event one, List<ShadowPlay.Boss> called, List<Boss> listed, DrawnArchive archive)
    {
        var group = one.Group;
        // Takes over the bitmap and disposes it after adding, so callers must not use it again.
        // The opaque form is chosen only if the caller asks for it and the picture itself passes
        // IsOpaque.
        void Put(string name, SKBitmap picture, bool whole = false)
        {
            using (picture)
                if (whole && picture.IsOpaque()) archive.AddOpaque(name, picture);
                else archive.Add(name, picture);
        }

        Put(group + "_lp", one.Scene.Scene(), true);
        Put(group + "_bg", one.Scene.Ground(), true);
        Put(group + "_front", one.Scene.Foreground(false));
        if (one.Scene.LaterWords != null) Put(group + "_front_2", one.Scene.Foreground(true));
        archive.Add(group + "_cast.json", one.Scene.Cast());
        if (one.Scene is PostNight) PostNight.Save(archive);

        // Names count from 1: page 0 becomes _detail_1. The callback reads i, which a for loop
        // shares between its rounds, so it has to run before the next round.
        for (var i = 0; i < one.Pages.Length; i++)
            Put($"{group}_detail_{i + 1}", Leaflet.Draw((i + 1).ToString(), one.Pages[i].Text, one.Night, paper =>
            {
                // Performer is a struct, so without a match FirstOrDefault gives one whose Image
                // is null, and the fallback applies. This happens for PostNight, whose only
                // performer has an empty Chara.
                if (one.Pages[i].Steps is { Length: > 0 } steps) Leaflet.Steps(paper, one.Light, one.Night,
                    one.Scene.Performers.FirstOrDefault(player => player.Chara != "").Image ?? "01000010", "smile", steps);
                else Leaflet.Scene(paper, Posters.Get(one.Poster));
            }), true);

        var notes = new JsonObject();
        var tickets = EventTickets.All(group, one.Boss);
        // With an empty boss text, as for 300003, the button for it is left out by the ending of
        // its name, and Calls isn't asked for anything.
        foreach (var ticket in one.Boss != "" ? tickets.Concat(EventTickets.Calls(group)) : tickets.Where(ticket => !ticket.Name.EndsWith("_btn_boss")))
        {
            Put(ticket.Name, ticket.Render());
            notes[ticket.Name] = ticket.Json();
        }
        archive.Add("pictures.json", notes.ToJsonString());

        for (var rarity = 3; rarity <= 6; rarity++) Put($"{group}_rarity_{rarity}", Stars(rarity));
        Bosses(one, called, listed, Put);
    }

    static void Bosses(Event one, List<ShadowPlay.Boss> called, List<Boss> listed, Action<string, SKBitmap, bool> put)
    {
        // A single called boss is enough to end the method in this branch, so the rows for listed
        // bosses are only drawn when ShadowPlay.Of found nothing for the event.
        if (called.Count > 0)
        {
            put(one.Group + "_summon_bg", ShadowPlay.Screen(called), true);
            foreach (var boss in called) put(boss.Id + "_shadow", ShadowPlay.Shadow(boss), false);
            foreach (var mask in new[] { "120001", "120002", "120003" }) put(mask + "_hanging", MaskStall.Hanging(mask), false);
            put(one.Group + "_balloon", Rosette(), false);
            return;
        }
        foreach (var boss in listed)
            put(boss.Quest + "_list", ShadowPlay.Row(boss.Enemy, boss.Strong, boss.Name, boss.Level, Tint.Hex(one.Light), Tint.Hex(one.Night)), false);
    }

    /// <summary>
    /// The picture is as wide as six stars need, so all rarities have one size: the sixth star is
    /// centred at 28 + 5 * 50 = 278 and ends at 303 of 312. Fewer stars leave the right side empty.
    /// </summary>
    static SKBitmap Stars(int count) => Bitmaps.Draw(52 * 6, 56, paper =>
    {
        for (var i = 0; i < count; i++)
        {
            using var star = Shapes.Star(28 + i * 50, 28, 25, 11.5f, 5);
            paper.Cut(star, new Sheet(Palette.Spark) { Height = .5f, Grain = .3f });
        }
    });

    /// <summary>Draws a badge for something that gives a bonus.</summary>
    static SKBitmap Rosette() => Bitmaps.Draw(140, 140, paper =>
    {
        using (var star = Shapes.Star(70, 68, 64, 56, 28)) paper.Cut(star, new Sheet(Tint.Hex("c8363c")) { Height = 1 });
        using var line = Shapes.Disc(70, 68, 48);
        paper.Line(line, Tint.Hex("ffe9cc").Fade(.8f), 2);
    });
}
