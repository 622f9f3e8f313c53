/*
 * Writes what the widgets report into labels; OnCreate calls OnSlide once so that gauge and
 * percentage match the slider from the start.
 */
using System.Globalization;
using Engine;

namespace MirelQuorin.Tools;

/// <summary>Widgets that a player moves, types into or selects.</summary>
sealed class GalleryControls : Component
{
    Slider _Slider;
    Gauge _Gauge;
    Label _Value, _Chosen, _Typed, _Held;
    Input _Input;
    int held;

    protected internal override void OnCreate() => OnSlide(_Slider.Value);

    public void OnSlide(float value)
    {
        _Value.Text = value.ToString("P0", CultureInfo.InvariantCulture);
        _Gauge.Fill = value;
    }

    /// <summary>
    /// Options count from 0 but are shown from 1.
    /// </summary>
    public void OnChoose(int option) => _Chosen.Text = $"{option + 1}番目を選びました";
    public void OnType(string text) => _Typed.Text = text == "" ? "" : $"「{text}」ですね。";
    public void OnHold() => _Held.Text = $"{++held}回、長押し";
}
