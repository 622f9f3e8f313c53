using System.Globalization;

namespace Engine;

/// <summary>
/// Sizes and positions of objects are calculated on demand, and cached until <see cref="Version"/> changes.
/// Any change invalidates those of all objects, because recalculating a thousand takes only a twentieth of a millisecond.
/// </summary>
public static class Layout
{
    public static int Version { get; private set; } = 1;
    public static void Invalidate() => Version++;

    public static float ParseNumber(string word) => float.Parse(word, NumberStyles.Float, CultureInfo.InvariantCulture);

    internal static Vector2? ParseCorner(ReadOnlySpan<string> words, out int used)
    {
        var corner = new Vector2(.5f, .5f);
        for (used = 0; used < words.Length; used++)
            switch (words[used])
            {
                case "left": corner.X = 0; break;
                case "right": corner.X = 1; break;
                case "bottom": corner.Y = 0; break;
                case "top": corner.Y = 1; break;
                case "center": break;
                default: return used == 0 ? null : corner;
            }
        return used == 0 ? null : corner;
    }
}
