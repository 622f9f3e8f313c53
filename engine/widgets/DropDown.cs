namespace Engine;

/// <summary>Shows the selected one of several options; a tap opens the list.</summary>
public sealed class DropDown : Button
{
    const float ArrowSize = 30, ArrowPlace = 43, ArrowRoom = 86;

    readonly List<string> options = [];
    Picture?[] icons = [];
    int value;
    SceneObject? open;

    /// <summary>Raised when the player selects an option, not when code sets <see cref="Value"/>.</summary>
    [XmlName("change")] public event Action<int>? Changed;

    /// <summary>The options, separated by a bar: <c>新しい順|古い順</c>.</summary>
    public string Options
    {
        get => string.Join('|', options);
        set => SetOptions(value.Split('|'));
    }

    /// <summary>Pictures before the options, separated in the same way; an empty name means none.</summary>
    public string Icons
    {
        set
        {
            icons = [.. value.Split('|').Select(name => name == "" ? null : Picture.Parse(name))];
            Value = this.value;
        }
    }

    public Picture? Arrow { get; set; }
    public Rgba ArrowColor { get; set; } = Rgba.White;

    /// <summary>Name of the screen file that a tap opens.</summary>
    public string List { get; set; } = "DropDownList";

    public IReadOnlyList<string> Words => options;
    internal Picture? IconOf(int option) => option < icons.Length ? icons[option] : null;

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
            Icon = IconOf(this.value);
        }
    }

    protected override void OnTap() => Open();

    public void Open()
    {
        if (options.Count == 0 || open) return;
        open = Screens.Build(List, Stage.Root);
        open?.Find<DropDownList>()?.Open(this);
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
        open?.Destroy();
        open = null;
    }

    protected internal override void OnHide()
    {
        base.OnHide();
        Close();
    }

    protected internal override void OnDestroy() => Close();

    protected override Area ContentArea => Object.Area with { Max = Object.Area.Max - new Vector2(ArrowRoom, 0) };

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        base.OnDraw(batch, place, alpha);
        var middle = new Vector2(Object.Area.Max.X - ArrowPlace, Object.Area.Middle.Y);
        Arrow?.Draw(batch, place, new(middle - new Vector2(ArrowSize / 2), middle + new Vector2(ArrowSize / 2)), ArrowColor.Premultiplied(alpha));
    }
}
