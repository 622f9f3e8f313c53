using System.Globalization;

namespace MirelQuorin;

/// <summary>A value that can be compared with the one it would replace: higher values have the state "up", lower ones "down".</summary>
public sealed class ComparedValue : Label
{
    /// <summary>Shows a dash: there is no value.</summary>
    public void Clear() => (Text, Object.State) = ("-", "none");

    public void Show(int value, int? compareValue = null) => Show(value, $"{value:#,0}", compareValue);
    public void Show(float value, float? compareValue = null, string format = "F1") =>
        Show(value, value.ToString(format, CultureInfo.InvariantCulture), compareValue);

    void Show(float value, string text, float? compareValue) =>
        (Text, Object.State) = (value == 0 ? "-" : text, value > compareValue ? "up" : value < compareValue ? "down" : value == 0 ? "none" : "");
}
