namespace MirelQuorin;

/// <summary>A number that counts up or down to its new value instead of jumping there.</summary>
public class AnimatedNumber : Label
{
    /// <summary>How long it counts.</summary>
    public float Seconds { get; set; } = .4f;

    /// <summary>If false, a new value appears at once.</summary>
    public bool Runs { get; set; } = true;

    double from, to;
    double since = -1;
    bool hasValue;

    public void Show(double value)
    {
        // The same value again doesn't restart the count.
        if (hasValue && value == to) return;
        (from, to, since) = (to, value, Frame.RealTime);
        if (!Runs || !hasValue || !Active) Finish();
        hasValue = true;
    }

    /// <summary>Must be called before a value of another item: it is shown at once.</summary>
    public void Forget() => hasValue = false;

    void Finish()
    {
        since = -1;
        Text = Format(to);
    }

    /// <summary>Whether it is counting.</summary>
    protected bool IsRunning => since >= 0;

    protected virtual string Format(double value) => $"{Math.Round(value):#,0}";

    /// <summary>The next value is shown at once: by the time the number is visible again, it may belong to something else.</summary>
    protected override void OnHide()
    {
        if (since >= 0) Finish();
        Forget();
    }

    protected override void OnUpdate()
    {
        if (since < 0) return;
        var part = (Frame.RealTime - since) / Seconds;
        if (part >= 1) Finish();
        else Text = Format(from + (to - from) * part);
    }
}
