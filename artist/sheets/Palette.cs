using SkiaSharp;
using static MirelQuorin.Artist.Tint;

namespace MirelQuorin.Artist;

/// <summary>The colours of the game. Those that screens use, too, are defined only in theme.xml.</summary>
static class Palette
{
    // Read one by one, so that a changed colour redraws only the pictures that use it.
    public static SKColor Gold => Hex("#gold");
    public static SKColor LightGold => Hex("#gold_light");
    public static SKColor DeepGold => Hex("#gold_deep");
    public static SKColor Wine => Hex("#wine");
    public static SKColor Wheat => Hex("#wheat");
    public static SKColor Ivory => Hex("#ivory");
    public static SKColor Cream => Hex("#cream");
    public static SKColor OnCream => Hex("#on_cream");
    public static SKColor Ink => Hex("#on_gold");
    public static SKColor Red => Hex("#red");
    public static SKColor Blue => Hex("#blue");
    public static SKColor Green => Hex("#green");

    public static readonly SKColor
        Panel = Hex("382a33"), Row = Hex("44343d"), Tool = Hex("4a3a40"),
        Groove = Hex("17101b"), Ribbon = Hex("9c2f33"), Spark = Hex("f3c26b");

    /// <summary>The three attributes, each with its colour and a second tone.</summary>
    public static (string Name, SKColor Color, SKColor Second)[] Attributes =>
        [("red", Red, Hex("f2a07a")), ("blue", Blue, Hex("a9d4f0")), ("green", Green, Hex("b7dba0"))];
}
