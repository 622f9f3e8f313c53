namespace Engine;

/// <summary>Shows the chosen one of a few words; each tap goes on to the next, and after the last one begins again.</summary>
public sealed class CycleButton : Button
{
    string[] options = [];
    int value;

    /// <summary>The player chose. Code that sets <see cref="Value"/> hears nothing.</summary>
    [Word("change")] public event Action<int>? Changed;

    /// <summary>The words, parted by a bar: <c>新しい順|古い順</c>.</summary>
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
