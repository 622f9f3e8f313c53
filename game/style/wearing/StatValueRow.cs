namespace MirelQuorin;

/// <summary>A row with the name and value of a stat, for lists whose stats vary.</summary>
public sealed class StatValueRow : Component
{
    Label _Name, _Value;

    /// <summary>See <see cref="StatLabel.Brief"/>.</summary>
    public bool Brief { get; set; }

    public void Init(Stat stat, float value, Rgba? color = null)
    {
        (_Name.Text, _Value.Text) = (stat.Label, StatLabel.TextOf(stat, value, Brief));
        if (color is { } textColor) _Value.Color = textColor;
    }
}
