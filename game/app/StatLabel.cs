using System.Globalization;

namespace MirelQuorin;

/// <summary>One of the figures of whatever its panel tells about: <c>&lt;StatLabel of="cri_rate"/&gt;</c>.</summary>
public sealed class StatLabel : RunningNumber
{
    public StatLabel() => (Runs, Seconds) = (false, .25f);

    public Stat Of { get; set; } = Stat.All[0];

    /// <summary>Tells what is gained, and nothing where there is no gain.</summary>
    public bool Gains { get; set; }

    /// <summary>Filled as far as the figure goes, counted from the most that there is.</summary>
    public Gauge? Bar { get; set; }
    public float Most { get; set; } = 1;

    /// <summary>Resistances are told as they are: 10, not 10.0.</summary>
    public bool Brief { get; set; }

    /// <summary>Pale as long as the figure is nothing.</summary>
    public SceneObject? Dims { get; set; }

    public void Show(float value)
    {
        base.Show(value);
        if (Bar) Bar!.Fill = value / Most;
        if (Dims) Dims!.Alpha = value == 0 ? .42f : 1;
    }

    protected override string Say(double value) =>
        Gains ? value > 0 ? $"(+{Of.Text((float)value)})" : "" : TextOf(Of, (float)value, Brief);

    public static string TextOf(Stat stat, float value, bool brief = false) =>
        value == 0 ? "-" : brief && stat.IsResistance ? value.ToString("0.#", CultureInfo.InvariantCulture) : stat.Text(value);

    /// <summary>Fills all figures of a panel from a record.</summary>
    public static void ShowAll(SceneObject panel, object record) => ShowAll(panel, stat => stat.Read(record));

    public static void ShowAll(SceneObject panel, Func<Stat, float> value)
    {
        foreach (var label in panel.FindAll<StatLabel>()) label.Show(value(label.Of));
    }
}
