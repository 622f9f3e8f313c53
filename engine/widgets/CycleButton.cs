namespace Engine;

/// <summary>Shows one of several options; each tap selects the next one, and the first one after the last.</summary>
public sealed class CycleButton : Button
{
    string[] options = [];
    int value;

    /// <summary>Raised when the player selects an option, not when code sets <see cref="Value"/>.</summary>
    [XmlName("change")] public event Action<int>? Changed;

    /// <summary>The options, separated by a bar: <c>新しい順|古い順</c>.</summary>
    public string Options
    {
        get => string.Join('|', options);
        set
        {
            options = value.Split('|');
            Value = this.value;
        }
    }

    public int Value
    {
        get => value;
        set
        {
            this.value = Math.Clamp(value, 0, Math.Max(0, options.Length - 1));
            Text = options.Length > 0 ? options[this.value] : "";
        }
    }

    protected override void OnTap()
    {
        if (options.Length == 0) return;
        Value = (value + 1) % options.Length;
        Changed?.Invoke(value);
    }
}
