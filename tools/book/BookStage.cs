/*
 * Swings the stage's camera from side to side while _Goes is selected; moving the slider by hand
 * ends the swing.
 */
using Engine;

namespace MirelQuorin.Tools;

sealed class BookStage : Component, IPage
{
    const float Way = 40, Seconds = 6;

    Scenery _Stage;
    Slider _Camera;
    Button _Goes;

    public void Open(Exhibit exhibit)
    {
        _Stage.Source = exhibit.Name;
        _Goes.Selected = true;
    }

    public void OnGo() => _Goes.Selected = !_Goes.Selected;

    public void OnCamera(float place)
    {
        _Goes.Selected = false;
        _Stage.Camera = (place - .5f) * 2 * Way;
    }

    protected internal override void OnUpdate()
    {
        if (!_Goes.Selected) return;
        // A full swing takes 6 seconds, from -40 to 40.
        _Stage.Camera = Way * MathF.Sin((float)(Frame.RealTime * Math.Tau / Seconds));
        // Reverses OnCamera: -40 gives 0, 40 gives 1.
        _Camera.Value = _Stage.Camera / Way / 2 + .5f;
    }
}
