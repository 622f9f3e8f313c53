using SkiaSharp;

namespace MirelQuorin.Artist;

// Sheets below the locks, the same for most heads.
static partial class Hair
{
    /// <summary>Draws the hair on the crown, leaving the face open.</summary>
    public static void Crown(this Paper paper, SKColor color, float left = -40, float right = 10) =>
        paper.Sheet(Shapes.Closed($"^-102,{left - 10} -100,-78 -80,-126 -40,-165 13,-184 66,-168 104,-128 124,-82 ^127,{right} 98,-50 " +
            $"60,-104 0,-116 -50,-90 ^-84,{left}"),
            color, null, .3f);

    /// <summary>Draws the hair behind the head, down to the neck, or to the ears if cropped.</summary>
    public static void Nape(this Paper paper, SKColor color, bool cropped = false) =>
        paper.Sheet(cropped ? Shapes.Closed("^-80,20 -50,50 0,74 50,86 ^92,76 112,40 124,-20 60,-60 -60,-40") :
            Shapes.Closed("^-90,40 -62,78 -20,98 30,110 90,104 124,64 130,-20 60,-60 -60,-40"),
            color.Darker(.14f));
}
