namespace Engine;

/// <summary>Shows the chosen one of several words; a tap opens the list of all.</summary>
public sealed class DropDown : Button
{
    readonly List<string> options = [];
    int value;
    SceneObject? list;

    /// <summary>The player chose. Code that sets <see cref="Value"/> hears nothing.</summary>
    [Word("change")] public event Action<int>? Changed;

    /// <summary>The words, parted by a bar: <c>新しい順|古い順</c>.</summary>
    public string Options
    {
        get => string.Join('|', options);
        set => SetOptions(value.Split('|'));
    }

    public IReadOnlyList<string> Words => options;

    public void SetOptions(IEnumerable<string> words)
    {
        options.Clear();
        options.AddRange(words);
        Value = value;
    }

    public int Value
    {
        get => value;
        set
        {
            this.value = Math.Clamp(value, 0, Math.Max(0, options.Count - 1));
            Text = options.Count > 0 ? options[this.value] : "";
        }
    }

    protected override void OnTap()
    {
        if (options.Count == 0 || list) return;
        list = Screens.Build("DropDownList", Stage.Root);
        list?.Find<DropDownList>()?.Open(this);
    }

    internal void Choose(int chosen)
    {
        Close();
        if (chosen == value) return;
        Value = chosen;
        Changed?.Invoke(value);
    }

    internal void Close()
    {
        list?.Destroy();
        list = null;
    }

    protected internal override void OnHide()
    {
        base.OnHide();
        Close();
    }

    protected internal override void OnDestroy() => list?.Destroy();
}
