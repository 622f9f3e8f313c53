namespace MirelQuorin;

/// <summary>A number that counts up or down to its new value instead of jumping there.</summary>
public class RunningNumber : Label
{
    /// <summary>How long it counts.</summary>
    public float Seconds { get; set; } = .4f;

    /// <summary>If false, a new value appears at once.</summary>
    public bool Runs { get; set; } = true;

    double from, to;
    double since = -1;
    bool told;

    public void Show(double value)
    {
        // The same value again doesn't restart the count.
        if (told && value == to) return;
        (from, to, since) = (to, value, Frame.RealTime);
        if (!Runs || !told || !Active) Rest();
        told = true;
    }

    /// <summary>Must be called before a value of another item: it is shown at once.</summary>
    public void Forget() => told = false;

    void Rest()
    {
        since = -1;
        Text = Say(to);
    }

    protected virtual string Say(double value) => $"{Math.Round(value):#,0}";

    protected override void OnHide()
    {
        if (since >= 0) Rest();
    }

    protected override void OnUpdate()
    {
        if (since < 0) return;
        var part = (Frame.RealTime - since) / Seconds;
        if (part >= 1) Rest();
        else Text = Say(from + (to - from) * part);
    }
}
