using System.Globalization;

namespace MirelQuorin;

/// <summary>Shows one stat of the record that its panel displays: <c>&lt;StatLabel of="cri_rate"/&gt;</c>.</summary>
public sealed class StatLabel : AnimatedNumber
{
    public StatLabel() => (Runs, Seconds) = (false, .25f);

    public Stat Of { get; set; } = Stat.All[0];

    /// <summary>Whether the value is shown as a gain, "(+…)". Without a gain nothing is shown.</summary>
    public bool Gains { get; set; }

    /// <summary>A gauge that shows the value in relation to <see cref="Most"/>.</summary>
    public Gauge? Bar { get; set; }
    public float Most { get; set; } = 1;

    /// <summary>Shows resistances without needless decimals: 10, not 10.0.</summary>
    public bool Brief { get; set; }

    /// <summary>An object that is dimmed while the value is 0.</summary>
    public SceneObject? Dims { get; set; }

    public void Show(float value)
    {
        base.Show(value);
        if (Bar) (Bar!.AtOnce, Bar.Fill) = (!IsRunning, value / Most);
        if (Dims) Dims!.Alpha = value == 0 ? .42f : 1;
    }

    protected override string Format(double value) =>
        Gains ? value > 0 ? $"(+{Of.Text((float)value)})" : "" : TextOf(Of, (float)value, Brief);

    public static string TextOf(Stat stat, float value, bool brief = false) =>
        value == 0 ? "-" : brief && stat.IsResistance ? value.ToString("0.#", CultureInfo.InvariantCulture) : stat.Text(value);

    /// <summary>Fills all stats of a panel from a record.</summary>
    public static void ShowAll(SceneObject panel, object record) => ShowAll(panel, stat => stat.Read(record));

    public static void ShowAll(SceneObject panel, Func<Stat, float> value)
    {
        foreach (var label in panel.FindAll<StatLabel>()) label.Show(value(label.Of));
    }
}
