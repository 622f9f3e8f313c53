/*
 * Builds two rigs with the same clip titles: pleats and scraps of light in one, a ribbon with a
 * word and an arrow in the other. Both take the clip length and the time of the event "told" from
 * the same constants, so they stay in step when started together. Ribbon names its parts after the
 * clip's title, and Unroll writes keys for those names, so the two have to change together.
 */
using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>
/// The effects of a level-up and of an awakening. "risen" opens rosettes behind the figure, "risen_ribbon" unrolls a word over its feet, from
/// which an arrow jumps. Both last as long as the figure's pose of joy.
/// </summary>
static class Rising
{
    const float Length = 2.4f, Told = 1, Size = 62;

    readonly record struct Kind(string Clip, string Word, SKColor Light, SKColor Band);

    static Kind[] Kinds =>
    [
        new("strength", "レベルアップ", Palette.Gold, Tint.Hex("98383f")),
        new("awake_cr", "覚醒！", Tint.Hex("9a80d0"), Tint.Hex("5b3f8f")),
    ];

    public static void Save(DrawnArchive archive)
    {
        using (var rig = new EffectRig(760))
        {
            foreach (var kind in Kinds) Touch.Pleats(rig, kind.Clip, kind.Light, 280);
            // The scraps are added once and thrown in both clips; the 8 is repeated in the call of
            // Throw and should change with it.
            Strikes.Scraps(rig, Palette.LightGold, 8);
            foreach (var kind in Kinds)
            {
                rig.Clip($"[{kind.Clip} {Length}]");
                rig.Clip($"event {Told}:told");
                Touch.TurnPleats(rig, kind.Clip, Length);
                Strikes.Throw(rig, 8, .34f, 1.5f, 330);
            }
            rig.Save(archive, "risen");
        }
        using (var rig = new EffectRig(760))
        {
            foreach (var kind in Kinds) Ribbon(rig, kind);
            foreach (var kind in Kinds) Unroll(rig, kind);
            rig.Save(archive, "risen_ribbon");
        }
    }

    static void Ribbon(EffectRig rig, Kind kind)
    {
        var width = Letters.Width(kind.Word, Size, "Black", 4);
        // The half width leaves 46 beside the word but is at least 210: a word 300 wide would need
        // 196 and gets 210.
        var half = Math.Max(210, width / 2 + 46);
        // The arrow rests at size 0, the band and its ends at width 0, so the parts of one kind
        // stay invisible while the clip of the other plays.
        rig.Part(kind.Clip + "arrow", paper =>
        {
            using var arrow = Shapes.Svg("M196 -250 L262 -172 H222 V-60 H170 V-172 H130 Z");
            paper.Cut(arrow, new Sheet(Tint.Hex("fff0c8"), Palette.LightGold) { Height = 1.2f });
        }, 196, -60, rest: [0, 0, 0, 0, 0], rim: true);
        foreach (var side in new[] { -1, 1 })
            rig.Part(kind.Clip + (side < 0 ? "left" : "right"), paper =>
            {
                // Each end starts 30 inside the band, at its pivot, and so grows outward. With a
                // half width of 210 the right one runs from 180 to 250, with its notch at 228.
                float near = side * (half - 30), far = side * (half + 40);
                using var end = Shapes.Svg($"M{near} -66 L{far} -70 L{far - side * 22} -32 L{far} 10 L{near} 14 Z");
                paper.Cut(end, new Sheet(kind.Band.Darker(.34f)) { Height = .8f });
            }, side * (half - 30), -30, rest: [0, 0, 0, 0, 1]);
        rig.Part(kind.Clip + "band", paper =>
        {
            using var band = Shapes.Ticket(-half, -96, half * 2, 100, 13);
            paper.Cut(band, new Sheet(kind.Band) { Height = 1.4f, Edge = kind.Band.Lighter(.4f) });
            using var line = Shapes.Ticket(-half + 8, -88, half * 2 - 16, 84, 13);
            paper.Line(line, Palette.LightGold.Fade(.75f), 2);
            Letters.Write(paper.Canvas, kind.Word, -width / 2, -46 + Size * .36f, Size, Tint.Hex("fff4dc"), "Black", 0, 4);
        }, rest: [0, 0, 0, 0, 1], rim: true);
    }

    static void Unroll(EffectRig rig, Kind kind)
    {
        const float leave = Length - .3f;
        rig.Clip($"[{kind.Clip} {Length}]");
        rig.Clip($"event {Told}:told");
        rig.Clip($"{kind.Clip}band.sx 0:0 .3:0 .52:1.03o .6:1 {leave}:1 {leave + .2f}:0i {Length}:0");
        // The ends open when the band is nearly out and are closed .12 after the leave, while the
        // band takes .2; otherwise they would hang in the air without it.
        foreach (var end in new[] { "left", "right" }) rig.Clip($"{kind.Clip}{end}.sx 0:0 .46:0 .64:1b {leave}:1 {leave + .12f}:0i {Length}:0");
        // The arrow jumps again when the numbers start to rise.
        rig.Clip($"{kind.Clip}arrow.size 0:0 .56:0 .57:1h {leave}:1 {leave + .16f}:0i {Length}:0");
        // The second and third jumps are counted from Told and end at 1.58, before the arrow
        // starts to shrink at 2.1.
        rig.Clip($"{kind.Clip}arrow.y 0:170 .56:170 .74:-26o .86:0i {Told}:0 {Told + .14f}:-44o {Told + .3f}:0i {Told + .44f}:-20o {Told + .58f}:0i {Length}:0");
    }
}
