using System.Globalization;

namespace MirelQuorin;

/// <summary>A figure, perhaps beside one that it could replace: better ones are in the state "up", worse ones in "down".</summary>
public sealed class ComparedValue : Label
{
    /// <summary>Nothing to tell.</summary>
    public void Clear() => (Text, Object.State) = ("-", "none");

    public void Show(int value, int? other = null) => Show(value, $"{value:#,0}", other);
    public void Show(float value, float? other = null, string format = "F1") => Show(value, value.ToString(format, CultureInfo.InvariantCulture), other);

    void Show(float value, string text, float? other) =>
        (Text, Object.State) = (value == 0 ? "-" : text, value > other ? "up" : value < other ? "down" : value == 0 ? "none" : "");
}
