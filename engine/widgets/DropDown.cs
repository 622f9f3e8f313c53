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

/// <summary>The open list below its drop-down; a tap beside it closes it.</summary>
public sealed class DropDownList : Component
{
    SceneObject _Sheet;
    Template _rowTemplate;
    DropDown? owner;

    internal void Open(DropDown owner)
    {
        this.owner = owner;
        for (var i = 0; i < owner.Words.Count; i++)
        {
            var row = _rowTemplate.Copy<Button>();
            var number = i;
            row.Text = owner.Words[i];
            row.Selected = i == owner.Value;
            row.Click = () => owner.Choose(number);
        }
        var place = owner.Object.CanvasPosition;
        var area = owner.Object.Area;
        var height = _Sheet.Size.Y;
        var below = place.Y + area.Min.Y - 6;
        var fits = below - height > -Canvas.Height / 2f;
        _Sheet.Pivot = new(.5f, fits ? 1 : 0);
        _Sheet.Position = new(owner.Object.Middle.X, fits ? below : place.Y + area.Max.Y + 6);
    }

    public void OnClose() => owner?.Close();
}
