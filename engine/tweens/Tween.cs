namespace Engine;

public enum Ease { Linear, In, Out, InOut, Back }

public enum Repeat { False, True, Swing }

/// <summary>Animates a value from one end to the other in a given time, forwards or backwards.</summary>
public abstract class Tween : Component
{
    float time;
    int direction;
    long playFrame;

    public float Seconds { get; set; } = .2f;
    public float Delay { get; set; }
    public Ease Ease { get; set; } = Ease.Out;
    public Clock Clock { get; set; }
    /// <summary>Starts when the object is shown.</summary>
    [XmlName("play")] public bool PlaysWhenShown { get; set; }
    /// <summary>Repeats the tween, each time after its delay, or swings to and fro.</summary>
    public Repeat Loop { get; set; }
    /// <summary>Name of the clip. Tweens of the same clip start together.</summary>
    public string Clip { get; set; } = "";

    /// <summary>Raised when the tween has reached <c>to</c>.</summary>
    [XmlName("end")] public event Action? Ended;
    /// <summary>Raised when the tween has returned to <c>from</c>.</summary>
    [XmlName("back")] public event Action? Returned;

    public bool Playing => direction != 0;

    protected internal override void OnShow()
    {
        if (!PlaysWhenShown) return;
        Replay();
    }

    /// <summary>Plays forwards from the current value. If it is at the end already, <see cref="Ended"/> is raised in the next frame.</summary>
    public void Play()
    {
        (direction, playFrame) = (1, Frame.Count);
        // The object may have just been shown, at the place where its screen file puts it. It must not be seen there before it moves.
        if (time == 0) Apply(Eased(0));
    }

    public void PlayBack() => (direction, playFrame) = (-1, Frame.Count);

    /// <summary>Plays from the beginning and moves in this very frame, for example as the reaction to a hit.</summary>
    public void ReplayNow()
    {
        Replay();
        time = Delay + Frame.Delta(Clock);
        Apply(Value);
    }

    public void Stop() => direction = 0;

    /// <summary>Sets the value back to the beginning and stops.</summary>
    public void Restart()
    {
        direction = 0;
        time = 0;
        Apply(Eased(0));
    }

    /// <summary>Plays from the beginning.</summary>
    public void Replay()
    {
        Restart();
        Play();
    }

    public void Finish()
    {
        time = Delay + Seconds;
        direction = 0;
        Apply(Eased(1));
    }

    float Value => Eased(Seconds <= 0 ? direction < 0 ? 0 : 1 : Math.Clamp((time - Delay) / Seconds, 0, 1));

    protected internal override void OnAnimate()
    {
        if (direction == 0 || playFrame == Frame.Count) return;
        time += Frame.Delta(Clock) * direction;
        if (direction > 0 && time < Delay) return;
        Apply(Value);
        if (direction > 0 && time >= Delay + Seconds)
        {
            if (Loop == Repeat.True) time = 0;
            else if (Loop == Repeat.Swing) direction = -1;
            else direction = 0;
            if (direction == 0) time = Delay + Seconds;
            Ended?.Invoke();
        }
        else if (direction < 0 && time <= Delay)
        {
            direction = Loop == Repeat.Swing ? 1 : 0;
            if (direction == 0) time = 0;
            Returned?.Invoke();
        }
    }

    float Eased(float part) => Ease switch
    {
        Ease.In => part * part * part,
        Ease.Out => 1 - (1 - part) * (1 - part) * (1 - part),
        Ease.InOut => part * part * (3 - 2 * part),
        Ease.Back => 1 + (part - 1) * (part - 1) * (2.2f * (part - 1) + 1.2f),
        _ => part,
    };

    /// <summary>Sets the value. 0 is the beginning, 1 the end; some eases overshoot.</summary>
    protected abstract void Apply(float part);

    protected static float Mix(float from, float to, float part) => from + (to - from) * part;
}
