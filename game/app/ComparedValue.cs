using System.Globalization;

namespace MirelQuorin;

/// <summary>A figure, perhaps beside one that it could replace: better ones are in the state "up", worse ones in "down".</summary>
public sealed class ComparedValue : Label
{
    /// <summary>Nothing to tell.</summary>
    public void Clear() => (Text, Object.State) = ("-", "none");

    public void Show(int value, int? compareValue = null) => Show(value, $"{value:#,0}", compareValue);
    public void Show(float value, float? compareValue = null, string format = "F1") =>
        Show(value, value.ToString(format, CultureInfo.InvariantCulture), compareValue);

    void Show(float value, string text, float? compareValue) =>
        (Text, Object.State) = (value == 0 ? "-" : text, value > compareValue ? "up" : value < compareValue ? "down" : value == 0 ? "none" : "");
}
