namespace MirelQuorin;

/// <summary>A figure with its name, for lists that differ from thing to thing.</summary>
public sealed class FigureRow : Component
{
    Label _Name, _Value;

    /// <summary>As of a <see cref="StatLabel"/>.</summary>
    public bool Brief { get; set; }

    public void Init(Stat stat, float value, Ink? color = null)
    {
        (_Name.Text, _Value.Text) = (stat.Label, StatLabel.TextOf(stat, value, Brief));
        if (color is { } ink) _Value.Color = ink;
    }
}
