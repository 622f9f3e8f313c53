using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The colours of the house.</summary>
static class Palette
{
    public static readonly SKColor
        Gold = Tint.Hex("d99f54"), LightGold = Tint.Hex("eec27f"), DeepGold = Tint.Hex("9a6a35"),
        Wine = Tint.Hex("714242"), Wheat = Tint.Hex("d4c6b5"), Ivory = Tint.Hex("ededed"), Cream = Tint.Hex("eae0d3"),
        Panel = Tint.Hex("382a33"), Strip = Tint.Hex("33262f"), Row = Tint.Hex("44343d"), Tool = Tint.Hex("4a3a40"),
        Groove = Tint.Hex("17101b"), Ink = Tint.Hex("33242a"), Ribbon = Tint.Hex("9c2f33"), Badge = Tint.Hex("d84040"),
        Spark = Tint.Hex("f3c26b"), Red = Tint.Hex("d84040"), Blue = Tint.Hex("4479bd"), Green = Tint.Hex("5b9b63");

    /// <summary>The three attributes with their second tone.</summary>
    public static readonly (string Name, SKColor Color, SKColor Second)[] Attributes =
        [("red", Red, Tint.Hex("f2a07a")), ("blue", Blue, Tint.Hex("a9d4f0")), ("green", Green, Tint.Hex("b7dba0"))];
}
