/*
 * Yields the orbs as Things whose drawing code runs later, when a bitmap is made. An entry passes
 * an id, a name, a paper colour and a sign to Orb, which returns a Thing that draws a shaded paper
 * ball and then calls the sign on the same Cutter. Shapes lie in a box of 100 × 100, and later
 * calls cover earlier ones, so their order is part of the picture.
 */
namespace MirelQuorin.Artist;

/// <summary>宝珠: orbs made of the sounds of an audience.</summary>
static class Orbs
{
    const string Ivory = "fdf4e4";

    public static IEnumerable<Thing> All()
    {
        yield return Orb(1, "息をのむ宝珠", "c8564a", c =>
        {
            c.Oval(38, 40, 5, 8, Ivory, .2f);
            c.Oval(62, 40, 5, 8, Ivory, .2f);
            c.Oval(50, 66, 9, 12, Ivory, .3f);
        });
        yield return Orb(2, "くすくす笑いの宝珠", "d9a03f", c =>
        {
            c.Line("M28 46 Q36 34 44 46 M56 46 Q64 34 72 46", Ivory, 5);
            c.Cut("M34 58 Q50 66 66 58 Q64 76 50 76 Q36 76 34 58 Z", Ivory, .3f);
        });
        yield return Orb(3, "もらい泣きの宝珠", "4a86c4", c =>
        {
            c.Cut("M40 22 Q62 50 58 64 Q54 76 40 76 Q26 76 22 64 Q18 50 40 22 Z", Ivory, .4f);
            c.Cut("M68 40 Q82 58 79 67 Q76 75 68 75 Q60 75 57 67 Q56 58 68 40 Z", "b9dcf2", .3f);
        });
        yield return Orb(4, "手拍子の宝珠", "c9723f", c =>
        {
            Palm(c, 36, 17);
            Palm(c, 64, -17, true);
            c.Line("M50 20 V10 M37 22 L32 13 M63 22 L68 13", Ivory, 4);
        });
        yield return Orb(5, "かけ声の宝珠", "b23b4f", c =>
        {
            c.Star(50, 51, 36, 26, 11, Ivory, .4f, 6);
            c.Word("よっ", 50, 51, 22, "9c2f33", -8);
        });
        yield return Orb(6, "口笛の宝珠", "5b9b63", c =>
        {
            c.Cut("M42 26 L74 20 V62 A9 7.6 0 1 1 67 55 V35 L49 38 V68 A9 7.6 0 1 1 42 61 Z", Ivory, .4f);
        });
        yield return Orb(7, "ため息の宝珠", "7586a8", c =>
        {
            c.Cut("M24 60 Q12 58 16 46 Q20 36 32 40 Q36 26 50 28 Q64 30 64 42 Q78 40 78 52 Q78 62 66 61 Z", Ivory, .4f);
            c.Line("M30 70 H62 M42 78 H72", "d5dfee", 4);
        });
        yield return Orb(8, "居眠りの宝珠", "6a5aa6", c =>
        {
            c.Cut("M20 46 H52 V53 L33 70 H52 V78 H20 V70 L39 54 H20 Z", Ivory, .4f);
            c.Cut("M56 22 H80 V28 L66 41 H80 V48 H56 V41 L70 29 H56 Z", "d9d0f2", .3f);
        });
        yield return Orb(9, "せきばらいの宝珠", "8a6a4a", c =>
        {
            c.Cut("M14 34 L30 36 L32 22 L44 32 L54 18 L60 32 L78 26 L72 40 L88 48 L74 56 L80 72 L62 66 L54 80 L46 67 L28 74 L30 60 L12 " +
                "56 L26 46 Z", Ivory, .4f);
            c.Word("コホン", 50, 49, 13, "6d4a2c", -5);
        });
        yield return Orb(10, "静まりの宝珠", "3f7f86", c =>
        {
            c.Cut("M18 28 H82 V66 H48 L34 80 V66 H18 Z", Ivory, .4f);
            // The dots repeat the orb's own colour to look like holes in the bubble, so change
            // both together.
            foreach (var x in new[] { 34f, 50f, 66f }) c.Disc(x, 47, 4.6f, "3f7f86", 0);
        });
        yield return Orb(11, "総立ちの宝珠", "d0653f", c =>
        {
            // The middle figure comes last and 6 units higher, so that it stands in front: its
            // body covers x 39 to 61 and overlaps the others by 2 units.
            foreach (var (x, y, color) in new[] { (30f, 50f, "f3d3b0"), (70f, 50f, "f3d3b0"), (50f, 44f, Ivory) })
            {
                c.Tube($"{x - 13},{y - 18},5 {x - 8},{y + 10},7", color, .2f);
                c.Tube($"{x + 13},{y - 18},5 {x + 8},{y + 10},7", color, .2f);
                c.Cut($"M{x - 11} {y + 40} V{y + 14} Q{x - 11} {y + 5} {x} {y + 5} Q{x + 11} {y + 5} {x + 11} {y + 14} V{y + 40} Z", color, .3f);
                c.Disc(x, y - 5, 8, color, .3f);
            }
        });
        yield return Orb(12, "アンコールの宝珠", "9a4f8f", c =>
        {
            c.Cut("M50 18 A32 32 0 0 1 81 43 L89 43 L75 60 L61 43 L70 43 A21 21 0 1 0 70 59 L79 66 A32 32 0 1 1 50 18 Z", Ivory, .4f);
            c.Star(49, 51, 12, 5.6f, 5, "f6d79a", .3f);
        });
    }

    static void Palm(Cutter c, float x, float turn, bool front = false) => c.Turned(x, 62, turn, () =>
    {
        var color = front ? Ivory : "f0cfa8";
        // The two middle fingers reach higher: the tips lie at y 38.6, 36.2, 36.2 and 38.6.
        for (var i = 0; i < 4; i++)
            c.Tube($"{x - 9 + i * 6},{35 + Math.Abs(i - 1.5f) * 2.4f},5.4 {x - 7.5f + i * 5},56,5.8", color, .15f);
        // The thumbs point at each other: before the turn, the back hand at 36 has its thumb at
        // 53, and the front hand at 64 has it at 47.
        c.Tube($"{x + (front ? -17 : 17)},54,5 {x},68,8", color, .15f);
        c.Oval(x, 65, 11.5f, 13, color, .2f);
    });

    static Thing Orb(int id, string name, string color, Action<Cutter> sign) => new(id.ToString(), name, "2c2a3c", c =>
    {
        var paper = Tint.Hex(color);
        // The sign of light picks the direction, so Tone(-.3f) darkens by .3.
        string Tone(float light) => Hex(light >= 0 ? paper.Lighter(light) : paper.Darker(-light));
        // A paper ball: sheets that become lighter towards the light.
        c.Disc(50, 50, 46, Tone(-.3f), .9f);
        // This sheet stays inside the one below but moves to the upper left. It leaves a rim of
        // about 2.3 units there and 5.7 at the lower right, which reads as shade.
        c.Disc(49, 48.6f, 42, Tone(-.12f), 0);
        c.Disc(47.5f, 46.6f, 36, Tone(.04f), 0);
        c.Print("M18 42 Q22 20 44 13 Q30 24 25 44 Z", "ffffff", .4f);
        sign(c);
    }, Rarity: 5);

    /// <summary>
    /// Writes two digits for each channel, so a red of 5 becomes 05, and drops alpha.
    /// </summary>
    static string Hex(SkiaSharp.SKColor color) => $"{color.Red:x2}{color.Green:x2}{color.Blue:x2}";
}
