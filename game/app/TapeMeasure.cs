namespace MirelQuorin;

/// <summary>A progress bar for levels that looks like a tailor's tape. At a new level it snaps back and is pulled out again.</summary>
public sealed class TapeMeasure : Component
{
    const float Seconds = .25f;

    Image _Tape;
    SceneObject _Clip;
    float from, to;
    double since = -1;

    /// <param name="levels">By how many levels it goes up or down.</param>
    public void AnimateTo(float part, int levels)
    {
        (from, to, since) = (levels > 0 ? 0 : levels < 0 ? 1 : _Tape.Fill, part, Frame.RealTime);
        Pull(from);
    }

    /// <summary>Shows a value at once, and ends an animation that is still running.</summary>
    public void JumpTo(float part)
    {
        since = -1;
        Pull(part);
    }

    void Pull(float part)
    {
        _Tape.Fill = part;
        _Clip.Position = new(_Tape.Object.Width * part, 0);
    }

    protected override void OnUpdate()
    {
        if (since < 0) return;
        var time = Math.Min(1, (float)(Frame.RealTime - since) / Seconds);
        Pull(from + (to - from) * (1 - MathF.Pow(1 - time, 3)));
        if (time >= 1) since = -1;
    }
}
