/*
 * Holds four whole distances, which Parse reads from numbers separated by single spaces.
 */
namespace Engine;

/// <summary>Left, right, top and bottom in points.</summary>
public sealed record RectOffset(int left = 0, int right = 0, int top = 0, int bottom = 0)
{
    public static RectOffset Parse(string text)
    {
        // Two spaces in a row leave an empty part, for which int.Parse throws a FormatException.
        var sides = text.Split(' ').Select(int.Parse).ToArray();
        return sides switch
        {
            [var all] => new(all, all, all, all),
            [var left, var right, var top, var bottom] => new(left, right, top, bottom),
            _ => throw new FormatException("one number, or four: left, right, top, bottom"),
        };
    }
}
