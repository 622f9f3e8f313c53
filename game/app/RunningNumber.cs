namespace MirelQuorin;

/// <summary>A number that counts up or down to its new value instead of jumping there.</summary>
public class RunningNumber : Label
{
    /// <summary>Seconds on the way.</summary>
    public float Running { get; set; } = .4f;

    public bool Runs { get; set; } = true;

    double from, to;
    double since = -1;
    bool told;

    public void Show(double value)
    {
        var before = to;
        (from, to, since) = (before, value, Frame.RealTime);
        if (!Runs || !told || !Active || before == value) Rest();
        told = true;
    }

    /// <summary>The next value is that of another thing: nothing leads there from here.</summary>
    public void Forget() => told = false;

    void Rest()
    {
        since = -1;
        Text = Say(to);
    }

    protected virtual string Say(double value) => $"{Math.Round(value):#,0}";

    protected override void OnUpdate()
    {
        if (since < 0) return;
        var part = (Frame.RealTime - since) / Running;
        if (part >= 1) Rest();
        else Text = Say(from + (to - from) * part);
    }
}
