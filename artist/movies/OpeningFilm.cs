/*
 * Builds the film as one rig with a clip of 30 seconds and writes it to an archive. Save creates
 * the film, lets Play fill the rig, saves it and only then disposes of it, since the drawings
 * refer to the harbour held by pictures. Play first makes the troupe and the shadow, then calls
 * the scene methods in film order and adds eyelids and words last. This order matters: scenes
 * share the actors and the shadow, Wake reuses the grey picture made by Sneeze, and things added
 * later lie in front.
 */
using Engine;

namespace MirelQuorin.Artist;

/// <summary>
/// The opening film of half a minute: nine scenes, separated by blinks, since paper people move only while they are watched. The
/// music has one bar per second. The pictures are in FilmPictures.cs.
/// </summary>
sealed class OpeningFilm : IDisposable
{
    const int Length = 30;
    /// <summary>
    /// Heights of the upper lid; the lower one uses them with the opposite sign. At double size the
    /// middle of the lid's arch is 400 above its pivot. So it is at -1020 for Open, out of sight,
    /// at -400 for Half and at 12 for Shut, where the two lids overlap by 24.
    /// </summary>
    const float Open = -620, Half = 0, Shut = 412;

    /// <summary>The start of each scene in seconds.</summary>
    static readonly int[] cuts = [0, 4, 8, 11, 14, 18, 22, 25, 28, Length];

    /// <summary>
    /// One line for each of the first eight scenes, in their order; the ninth shows the name
    /// instead. Play takes the times from cuts by the same index.
    /// </summary>
    static readonly string[] words =
    [
        "八年前から、くしゃみの途中。", "だれかが見ると、動きだす。", "百年、夜のままの国で、", "十三人の一座が、", "役を着がえて、", "怒らせ、泣かせ、笑わせる。",
        "まばたきするたび、お茶がふえる。", "座長。となりの席、あいてます。",
    ];

    /// <summary>The thirteen characters in the order in which they land. The second row stands on a step.</summary>
    static readonly (string Style, float X, float Floor)[] troupe =
    [
        ("09000010", -640, 180), ("06000020", -400, 160), ("02000020", -800, 330), ("0D000020", 640, 180), ("0B000030", 400, 160), ("04000010", -560, 350),
        ("05000030", 190, 370), ("07000030", -170, 130), ("0C000030", 400, 350), ("0A000020", 610, 340), ("03000030", 820, 330), ("08000010", -320, 360),
        ("01000010", -60, 380),
    ];

    /// <summary>Which of them look to the left, so that they don't all look to the middle.</summary>
    static readonly bool[] glances = [false, true, false, true, false, false, true, false, true, true, true, true, false];

    readonly EffectRig rig = new(2300, .7f);
    readonly FilmPictures pictures = new();
    /// <summary>
    /// Has the same order as troupe. The scenes choose their actors by this index, so reordering
    /// troupe changes who rides, fights and sits, not only who lands first.
    /// </summary>
    readonly List<RigSlot> actors = [];
    RigSlot shadow = null!;

    public static void Save(DrawnArchive archive, string name)
    {
        using var film = new OpeningFilm();
        film.Play();
        film.rig.Save(archive, name);
    }

    void Play()
    {
        // The clip is opened before any keys are added, as the later calls add theirs to it.
        rig.Clip($"[play {Length}]");
        // Each character is drawn once and used in several scenes.
        rig.Bone("wings", rest: [0, 0, 0, 0, 0]);
        for (var i = 0; i < troupe.Length; i++)
        {
            // The style is copied because the drawing functions may be called after the loop, when
            // i has moved on. The weight alternates between -1 and 1.
            var (style, weight) = (troupe[i].Style, i % 2 * 2 - 1);
            // The bone wings has the scale 0, so these slots show nothing themselves. The scenes
            // show them through shared slots and choose the picture by the names stand and glad.
            actors.Add(rig.Choice("actor" + style, "wings",
                [("stand", paper => Actors.Lounge(paper, style, 0, 0, 560, weight)), ("glad", paper => Actors.Rejoice(paper, style, 0, 0, 560))], true));
        }
        shadow = rig.Slot("shadow", "wings", paper => paper.FloorShadow(0, 0, 210, .7f));
        Sneeze();
        Wake();
        Ride();
        Land();
        ChangeRoles();
        Fight();
        Tea();
        Chair();
        Name();
        // Blink follows all scenes so that the lids cover them, and the words follow Blink so that
        // they stay readable on the lids.
        Blink();
        for (var i = 0; i < words.Length; i++)
        {
            var text = words[i];
            // Words come .35 seconds after the cut and are gone .1 before the next, in scene 1
            // from 4.35 to 7.9. The first line waits until 1.2 because the eye only begins to open
            // at .7.
            float from = cuts[i] + (i == 0 ? 1.2f : .35f), to = cuts[i + 1] - .3f;
            // Half of the measured width to the left of 0 centres the line. The width must be
            // measured with the same size and weight as it is written.
            rig.Part("words" + i, paper => Poster.WriteRimmed(paper, text, -Letters.Width(text, 90, "ExtraBold", 1) / 2, 458, 90, 10, "ExtraBold", 1760));
            rig.Clip($"words{i}.a 0:0 {from}:0 {from + .25f}:1 {to}:1 {to + .2f}:0");
            rig.Clip($"words{i}.y 0:16 {from}:16 {from + .3f}:0o");
        }
    }

    /// <summary>Adds a scene, visible only during its time and slowly zoomed in.</summary>
    string Scene(int number, float nearer = 1.03f)
    {
        var name = "scene" + number;
        rig.Bone(name, rest: [0, 0, 0, 0, 0]);
        var (from, to) = (cuts[number], cuts[number + 1]);
        // Outside its time a scene has the size 0, which hides everything attached to it. The
        // first scene starts at 1 instead, since two keys would otherwise fall on the time 0.
        if (from == 0) rig.Clip($"{name}.size 0:1 {to - .01f}:{nearer}l {to}:0h");
        else rig.Clip($"{name}.size 0:0 {from}:1h {to - .01f}:{nearer}l {to}:0h");
        return name;
    }

    /// <summary>Adds a member of the troupe by the index in the list. The soles are at the pivot.</summary>
    /// <param name="glad">When they throw up their arms, or null.</param>
    string Actor(string scene, int who, float x, float floor, float size, bool left = false, float? glad = null)
    {
        // The name joins scene and index, so a character can be added once to each parent bone.
        var name = $"{scene}_{who}";
        // The pictures were drawn 560 high, so a size of 280 would give the scale .5. A negative
        // width mirrors the figure to look to the left.
        rig.Bone(name, x, floor, scene, [0, 0, 0, (left ? -1 : 1) * size / 560, size / 560]);
        rig.SharedSlot(name, name, actors[who], x, floor);
        rig.Clip($"{name}.pic 0:stand{(glad is { } at ? $" {Number(at)}:glad" : "")}");
        return name;
    }

    /// <summary>Adds hops in time with the music, delayed by <paramref name="late"/>.</summary>
    void Hop(string who, float from, float to, float pace, float high, float late = 0)
    {
        var keys = $"0:0 {Number(from + late)}:0";
        // Each hop rises during 45 % of the pace and falls during the rest; up is negative. A hop
        // that would land at or after the end is left out: from 8 to 11 with a pace of .5 there
        // are five, the last landing at 10.5.
        for (var t = from + late; t + pace < to; t += pace) keys += $" {Number(t + pace * .45f)}:{Number(-high)}o {Number(t + pace)}:0i";
        rig.Clip($"{who}.y {keys}");
    }

    /// <summary>
    /// Three decimals are enough for the keys and keep the rounding noise of added floats out of
    /// them.
    /// </summary>
    static string Number(float value) => value.ToString("0.###");

    /// <summary>
    /// Moves both lids with the same keys, mirrored by the factor side, so they always meet in the
    /// middle of the screen.
    /// </summary>
    void Blink()
    {
        foreach (var (lid, side) in new[] { ("lid", 1), ("underlid", -1) })
        {
            rig.Bone(lid, rest: [0, 0, side * Shut, 2, side * 2]);
            float S(float y) => side * y;
            // The lids are shut at 8, 22 and 25, which hides those cuts, and from 23.12 to 23.7,
            // while Tea changes the cup. The other cuts are seen. These are fixed seconds, like
            // the keys in the scene methods: whoever moves a number in cuts must move them too.
            rig.Clip($"{lid}.y 0:{S(Shut)} .7:{S(Shut)} 1.5:{S(Half)}o 3.3:{S(Half)} 4.1:{S(Open)} 7.8:{S(Open)} 7.97:{S(Shut)}i 8.05:{S(Shut)} 8.3:{S(Open)}o 21.8:{S(Open)} 21.97:{S(Shut)}i 22.1:{S(Shut)} 22.35:{S(Half)}o 23:{S(Half)} 23.12:{S(Shut)}i 23.7:{S(Shut)} 23.9:{S(Half)}o 24.8:{S(Half)} 24.97:{S(Shut)}i 25.05:{S(Shut)} 25.35:{S(Open)}o 29.3:{S(Open)} 29.8:{S(Shut)} 30:{S(Shut)}");
        }
        var upper = rig.Slot("lid", "lid", FilmPictures.Lid);
        rig.SharedSlot("underlid", "underlid", upper);
    }

    /// <summary>The colourless harbour, in which only the camera moves.</summary>
    RigSlot grey = null!;

    void Sneeze() => grey = rig.Slot("grey", Scene(0, 1.02f), pictures.Grey);

    /// <summary>A circle of light moves in. The man in it gets his colour and continues what he began eight years ago.</summary>
    void Wake()
    {
        // The scene isn't zoomed.
        var scene = Scene(1, 1);
        var (middle, town, zoom) = (FilmPictures.Light, FilmPictures.Met, FilmPictures.Nearer);
        // The same shift and zoom as in FilmPictures.InLight, so the grey town continues without a
        // step at the edge of the circle. The numbers after the first are x, y and the two scales.
        rig.Bone("near", 0, 0, scene, [0, middle.X - town.X * zoom, middle.Y - town.Y * zoom, zoom, zoom]);
        rig.SharedSlot("near", "near", grey);
        // The three factors darken the grey town, so the circle looks bright against it.
        rig.Clip($"near.cr 0:.62");
        rig.Clip($"near.cg 0:.6");
        rig.Clip($"near.cb 0:.66");
        rig.Bone("light", middle.X, middle.Y, scene);
        rig.Choice("colour", "light", [("asleep", pictures.Asleep), ("awake", pictures.Awake)]);
        // He wakes at 5.75, just as the light jerks and the sound bursts out at 5.76. These keys
        // belong together.
        rig.Clip($"colour.pic 0:asleep 5.75:awake");
        rig.Clip($"colour.a 0:0 5:0 5.3:1");
        rig.Part("ring", FilmPictures.Ring, middle.X, middle.Y, scene);
        // The ring passes its place by 180 at 4.9 and comes to rest at 5.2, while the coloured
        // picture fades in from 5 to 5.3.
        rig.Clip($"ring.x 0:1500 4.1:1500 4.9:-180o 5.2:0");
        rig.Clip($"ring.y 0:-260 4.1:-260 4.9:60 5.2:0");
        rig.Clip($"light.size 0:1 5.6:1 5.74:.97 5.8:1.05o 5.98:.99 6.1:1");
        rig.Clip($"light.r 0:0 5.6:0 5.74:2 5.8:-3o 6:1 6.2:0");
        rig.Part("achoo", FilmPictures.Achoo, 330, -250, scene, [0, 0, 0, 0, 0], true);
        rig.Clip($"achoo.size 0:0 5.76:0 5.95:1b 7.4:1 7.6:0i");
        rig.Clip($"achoo.r 0:-8 5.76:-8 5.95:4 6.1:0");
        Strikes.Scraps(rig, Tint.Hex("5a4038"), 8);
        Strikes.Throw(rig, 8, 5.76f, 7.2f, 620);
    }

    /// <summary>The wagon passes the moon.</summary>
    void Ride()
    {
        var scene = Scene(2, 1);
        rig.Slot("night", scene, FilmPictures.Night);
        rig.Bone("ride", 0, 0, scene);
        rig.Clip($"ride.x 0:620 8:620 11:-420l");
        const float floor = 250;
        // The riders are added before the wagon and so sit behind its front; the two walkers
        // further down are added after it and pass before it.
        string[] on = [Actor("ride", 6, -150, floor - 350, 230),
            Actor("ride", 8, 0, floor - 374, 250, false, 9.6f), Actor("ride", 7, 150, floor - 350, 250, true)];
        for (var i = 0; i < on.Length; i++) Hop(on[i], 8, 11, .5f, 30, i * .08f);
        rig.Part("wagon", paper => Stages.Wagon.Draw(paper, 0, floor, 530, false), 0, floor, "ride");
        rig.Clip($"wagon.y 0:0 8:0 8.25:-7 8.5:0 8.75:-7 9:0 9.25:-7 9.5:0 9.75:-7 10:0 10.25:-7 10.5:0 10.75:-7 11:0");
        foreach (var x in new[] { -138f, 138 })
        {
            rig.Part($"wheel{x}", paper => Stages.Wagon.Wheel(paper, x, floor - 61, 68), x, floor - 61, "ride");
            // The wagon moves 1040 to the left while a wheel with the radius 68 turns. That is
            // 1040 / 427 = 2.43 turns or about 876 degrees, so with -880 the wheels seem to roll
            // and not to slide. Change it together with the path of ride.
            rig.Clip($"wheel{x}.r 0:0 8:0 11:-880l");
        }
        Hop(Actor("ride", 2, -430, floor + 14, 330, true), 8, 11, .5f, 14);
        Hop(Actor("ride", 12, 430, floor + 14, 300, true), 8, 11, .5f, 30, .2f);
    }

    /// <summary>The thirteen land one after the other, ポコト one beat too early.</summary>
    void Land()
    {
        var scene = Scene(3);
        rig.Slot("show", scene, FilmPictures.Show);
        // Six land per second: the first at 11.15, the last at 13.15. Number 6 is due at 12.15 but
        // comes at 12.06, still after number 5 at 11.98.
        float Landing(int who) => 11.15f + who * .1667f - (who == 6 ? .09f : 0);
        // All floors are drawn before all figures.
        for (var i = 0; i < troupe.Length; i++)
        {
            var (ground, (_, x, floor)) = ("ground" + i, troupe[i]);
            rig.Bone(ground, x, floor, scene);
            rig.SharedSlot(ground, ground, shadow, x, floor);
            // The shadow appears in the last .12 seconds of the fall.
            rig.Clip($"{ground}.a 0:0 {Landing(i) - .12f}:0 {Landing(i)}:1");
        }
        for (var i = 0; i < troupe.Length; i++)
        {
            var (_, x, floor) = troupe[i];
            // Each rejoices after landing. Then all hop together, except ポコト, who is early again.
            float at = Landing(i), hop = i == 6 ? 13.3f : 13.45f + i % 4 * .02f;
            var who = Actor(scene, i, x, floor, i == 12 ? 540 : floor < 200 ? 430 : 470, glances[i], at + .26f);
            // Keys must follow each other in time. The last one lands at 13.15 and has finished
            // the small bounce at 13.39, just before the common hop at 13.45. Later landings would
            // need a later hop.
            rig.Clip($"{who}.y 0:-1000 {at - .22f}:-1000 {at}:0i {at + .12f}:-34o {at + .24f}:0i {hop}:0 {hop + .14f}:-40o {hop + .28f}:0i");
            rig.Clip($"{who}.r 0:{(i % 2 == 0 ? 14 : -14)} {at}:0 {at + .3f}:{(i % 2 == 0 ? -4 : 4)} {at + .6f}:0");
        }
    }

    /// <summary>The picture is torn twice, and ティルネ wears another role in each strip.</summary>
    void ChangeRoles()
    {
        var scene = Scene(4, 1);
        (string Style, float X)[] strips = [("01000010", -640), ("01000020", 0), ("01000030", 640)];
        for (var i = 0; i < strips.Length; i++)
        {
            var (colour, (style, x)) = (i, strips[i]);
            rig.Part("role" + i, paper => FilmPictures.Role(paper, style, colour, x), x, 0, scene, rim: true);
        }
        // First one strip fills the picture, then two, then three.
        rig.Clip($"role0.x 0:640 15:640 15.16:160o 16:160 16.16:0o");
        rig.Clip($"role0.size 0:2.95 15:2.85l 15.16:1.5o 16:1.47l 16.16:1o");
        rig.Clip($"role1.x 0:480 16:480 16.16:0o");
        rig.Clip($"role1.y 0:-1700 14.95:-1700 15.2:0o");
        rig.Clip($"role1.size 0:1.5 16:1.47l 16.16:1o");
        rig.Clip($"role2.y 0:1300 15.95:1300 16.2:0o");
    }

    /// <summary>Three blows fly and the dragon rears up. Time stops briefly at the hit.</summary>
    void Fight()
    {
        var scene = Scene(5);
        rig.Slot("fair", scene, FilmPictures.Fair);
        rig.Part("dragon", FilmPictures.Dragon, 470, 380, scene, rim: true);
        rig.Clip($"dragon.r 0:-8 18:-8 18.9:0 19.6:-3 19.75:12o 20.3:9 21.2:4 22:6");
        rig.Clip($"dragon.x 0:300 18:300 18.8:0o 19.6:0 19.8:70o 21.5:50");
        string[] ours = [Actor(scene, 9, -640, 230, 520), Actor(scene, 4, -820, 330, 500), Actor(scene, 6, -560, 400, 430), Actor(scene, 5, -290, 350, 660)];
        for (var i = 0; i < ours.Length; i++)
        {
            var at = 18.9f + i * .15f;
            // They start .15 seconds apart, lunge within .2, then drift slowly until 20.4 and
            // return by 21.4. The slow part is the stopped time, which the blows share until 20.1.
            rig.Clip($"{ours[i]}.x 0:-500 18:-500 18.5:0o {at}:0 {at + .2f}:{90 + i * 40}o 20.4:{60 + i * 30} 21.4:0");
            rig.Clip($"{ours[i]}.r 0:0 {at}:-8 {at + .2f}:14o 20.4:10 21.2:0");
        }
        for (var i = 0; i < 3; i++)
        {
            var colour = i;
            var at = 19.1f + i * .14f;
            rig.Part("blow" + i, paper => FilmPictures.Blow(paper, colour), 0, 60, scene, [0, 0, 0, 0, 0], true);
            // The blows arrive between 19.46 and 19.74, around the moment when the dragon is
            // thrown back at 19.75. They creep on by about 30 until 20.1 and then fly off while
            // shrinking to nothing.
            rig.Clip($"blow{i}.x 0:-340 {at}:-340 {at + .36f}:{40 + i * 70}o 20.1:{70 + i * 74}l 20.5:420i");
            rig.Clip($"blow{i}.size 0:0 {at}:.4h {at + .3f}:1o 20.1:1.05 20.5:.5 20.51:0h");
        }
        rig.Bone("hit", 300, -60, scene);
        for (var i = 0; i < 16; i++)
        {
            var number = i;
            rig.Part("confetti" + i, paper => FilmPictures.Scrap(paper, number), 300, -60, scene, [0, 0, 0, 0, 1]);
            // Sixteen steps of 22.5 degrees go once around. The remainders by 3 and 4 vary angle
            // and distance so that the scraps don't form a neat ring.
            rig.Fly("confetti" + i, i * 22.5f + i % 3 * 9, 520 + i % 4 * 130, 19.7f, 21.9f, 300, 160);
        }
    }

    /// <summary>An empty cup, a blink, a full cup.</summary>
    void Tea()
    {
        var scene = Scene(6, 1);
        rig.Slot("room", scene, FilmPictures.Room);
        (string Style, float X, float Y, float Size, bool Left)[] guests =
            [("09000010", -790, -20, 980, false), ("01000010", -430, 0, 1040, false), ("02000020", 780, -30, 1010, true), ("05000030", 450, 70, 960, true)];
        for (var i = 0; i < guests.Length; i++)
        {
            var (style, x, y, size, left) = guests[i];
            // This guest keeps the eyes closed in both pictures and gets no jump or tilt, so she
            // alone stays as she was.
            var unmoved = style[..2] == "02";
            rig.Bone("guest" + i, x, 400, scene);
            rig.Choice("guest" + i, "guest" + i, new[] { "calm", "gasp" }
                .Select(mood => (mood, (Action<Paper>)(paper => FilmPictures.Guest(paper, style, x, y, size, unmoved ? "closed" : mood, left)))));
            // Mood, tilt, cup and steam change at 23.4 behind the shut lids. The jump waits until
            // 23.9, when the eye is half open again, so that it is seen.
            rig.Clip($"guest{i}.pic 0:calm 23.4:gasp");
            rig.Clip($"guest{i}.y 0:0 23.9:0 24.1:{(unmoved ? 0 : -22)}b");
            rig.Clip($"guest{i}.r 0:0 23.4:0 23.41:{(unmoved ? 0 : left ? -4 : 4)}h");
        }
        // Added after the guests, whose lower edges it covers, and before the cup that stands on
        // it.
        rig.Slot("table", scene, FilmPictures.Table);
        rig.Bone("cup", 0, 330, scene);
        rig.Choice("cup", "cup", [("empty", paper => FilmPictures.Cup(paper, false)), ("full", paper => FilmPictures.Cup(paper, true))]);
        rig.Clip($"cup.pic 0:empty 23.4:full");
        rig.Part("steam", FilmPictures.Steam, 0, 40, scene);
        rig.Clip($"steam.a 0:0 23.4:0 23.41:1h");
        rig.Clip($"steam.sx 0:1 23.4:.8 23.9:1.2 24.4:.85 24.9:1.15");
    }

    /// <summary>Light falls on the empty chair. Heads appear from behind the curtain and look at the viewer.</summary>
    void Chair()
    {
        var scene = Scene(7);
        rig.Slot("spot", scene, FilmPictures.Spotlight);
        rig.Part("chair", FilmPictures.Chair, 0, 330, scene, rim: true);
        int[] order = [7, 3, 4, 5, 6, 1, 0, 9, 8, 11];
        for (var i = 0; i < order.Length; i++)
        {
            // The first five are on the left and the rest on the right, one per row. Every second
            // row is 84 further in.
            var (row, right) = (i % 5, i >= 5);
            var side = right ? 1 : -1;
            var who = Actor(scene, order[i], side * (696 - row * 8 - row % 2 * 84), 2 + row * 155, 520, right);
            // Left and right take turns every .08 seconds: 25.7, 25.78, 25.86 and so on, the last
            // at 26.42.
            var at = 25.7f + row * .16f + (right ? .08f : 0);
            // The figures turn about their soles towards the middle, so the heads swing out
            // furthest from behind the curtain, which is added after them.
            rig.Clip($"{who}.r 0:0 {at}:0 {at + .24f}:{side * -19}b 27.6:{side * -17}");
        }
        Curtains(scene);
    }

    RigSlot? curtain;

    /// <summary>
    /// One picture serves both sides and both scenes: the first call draws it, later ones share it.
    /// The right half is shifted by 1920 to its pivot at the right edge and mirrored there. The
    /// distance aside pushes both halves outwards.
    /// </summary>
    void Curtains(string scene, float aside = 0)
    {
        rig.Bone(scene + "left", -960, 0, scene, [0, -aside, 0, 1, 1]);
        rig.Bone(scene + "right", 960, 0, scene, [0, aside, 0, -1, 1]);
        if (curtain == null) curtain = rig.Slot(scene + "left", scene + "left", FilmPictures.Curtain);
        else rig.SharedSlot(scene + "left", scene + "left", curtain);
        rig.SharedSlot(scene + "right", scene + "right", curtain, 1920);
    }

    /// <summary>The name appears letter by letter, below the silhouettes of the thirteen in front of the moon.</summary>
    void Name()
    {
        var scene = Scene(8, 1);
        rig.Slot("end", scene, FilmPictures.End);
        for (var i = 0; i < troupe.Length; i++)
        {
            var x = -570 + i * 95f;
            // The floor falls from 96 in the middle to about 140 at the ends, close to the curve
            // of FilmPictures.Hill. The hill is added later and covers the soles.
            var who = Actor(scene, i, x, 96 + x * x / 7400, 215, i > 6, i % 3 == 1 ? 0 : 28.6f + i % 4 * .12f);
            // Five per cent of each colour is left, which turns the figures into silhouettes.
            foreach (var tone in new[] { "cr", "cg", "cb" }) rig.Clip($"{who}.{tone} 0:.05");
            Hop(who, 28, 30, .5f, 22, i % 4 * .06f);
        }
        rig.Slot("hill", scene, FilmPictures.Hill);
        Curtains(scene, 120);
        rig.Part("swags", FilmPictures.Swags, 0, -540, scene);
        rig.Clip($"swags.y 0:-240 28:-240 28.35:0b");
        for (var i = 0; i < FilmPictures.Letters; i++)
        {
            // The last letter starts at 28.7 and lies still at 28.86, well before the lids begin
            // to close at 29.3.
            var (number, at) = (i, 28.2f + i * .05f);
            rig.Part("letter" + i, paper => FilmPictures.Letter(paper, number), 0, 300, scene);
            rig.Clip($"letter{i}.y 0:-90 {at}:-90 {at + .16f}:0i");
            rig.Clip($"letter{i}.a 0:0 {at}:0 {at + .06f}:1");
        }
    }

    public void Dispose()
    {
        rig.Dispose();
        pictures.Dispose();
    }
}
