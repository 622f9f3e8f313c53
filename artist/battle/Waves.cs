namespace MirelQuorin.Artist;

/// <summary>
/// The effect of a great skill on the enemies' side: paper blades rise behind them. waves_1 to waves_3, by attribute. 0,0 is
/// the middle of the stage's front edge; the blades are at the right.
/// </summary>
static class Waves
{
    static readonly (float X, float High, float Bend)[] blades =
        [(140, 660, -64), (290, 720, -84), (460, 610, -56), (620, 700, -90), (790, 600, -60), (920, 540, -70)];

    public static void Save(DrawnArchive archive)
    {
        for (var colour = 1; colour <= 3; colour++)
        {
            var (_, color, second) = Palette.Attributes[colour - 1];
            using var rig = new EffectRig(2000, .6f);
            for (var i = 0; i < blades.Length; i++)
            {
                var (x, high, bend) = blades[i];
                var paperColor = i % 3 == 0 ? second.Lighter(.35f) : i % 3 == 1 ? color.Mix(second, .5f) : color.Darker(.12f);
                rig.Part("blade" + i, paper =>
                {
                    // A crescent: thick in the middle, pointed at its tip, bent back to the side from which it came.
                    using var blade = Shapes.Svg($"M{x + 30} 0 C{x + bend * 1.5f} {-high * .34f} {x + bend * 1.2f} {-high * .8f} {x + 20 - bend} {-high} C{x + 40 + bend * .3f} {-high * .7f} {x + 60 + bend * .3f} {-high * .3f} {x + 84} 0 Z");
                    paper.Lay(blade, paperColor.Lighter(.06f), paperColor.Darker(.16f), 1.4f, 2);
                }, x, 0, rest: [0, 0, 0, 0, 0]);
            }
            rig.Clip($"[wave 2]");
            for (var i = 0; i < blades.Length; i++)
            {
                var at = .2f + .05f * i;
                rig.Clip($"blade{i}.sy 0:0 {at}:0 {at + .24f}:1b 1.72:1 {1.78f + .02f * i}:1 2:0i");
                rig.Clip($"blade{i}.sx 0:.4 {at}:.4 {at + .24f}:1b 2:.7");
                rig.Clip($"blade{i}.r 0:-9 {at}:-9 {at + .3f}:0o 2:4");
            }
            rig.Save(archive, "waves_" + colour);
        }
    }
}
