namespace Engine;

/// <summary>A text. Without a size it is as large as its letters; with a width its lines break there.</summary>
public class Label : Component, ITinted, IMeasured
{
    readonly TextBlock block = new();

    public string Text
    {
        get => block.Text;
        set
        {
            if (block.Text == value) return;
            block.Text = value ?? "";
            OnTextChanged();
            UpdateLayout();
        }
    }

    protected virtual void OnTextChanged() { }

    public float Font { get => block.Size; set { block.Size = value; UpdateLayout(); } }
    public FontWeight Weight { get => block.Weight; set { block.Weight = value; UpdateLayout(); } }

    /// <summary>If the label has no colour of its own, the text colour of the surrounding object is used.</summary>
    public Rgba Color { get => OwnColor ?? Object.InheritedInk; set => OwnColor = value; }
    [XmlName("color")] Rgba? OwnColor { get; set; }

    /// <summary>Second colour of a vertical gradient, at the lower edge of the letters.</summary>
    public Rgba? Foot { get; set; }

    public Rgba Rim { get => block.Rim; set => block.Rim = value; }
    public float RimWidth { get => block.RimWidth; set => block.RimWidth = value; }
    public float Spacing { get => block.Spacing; set { block.Spacing = value; UpdateLayout(); } }
    /// <summary>Distance between lines; 0 uses the default of the font.</summary>
    public float Lines { get => block.LineSpacing; set { block.LineSpacing = value; UpdateLayout(); } }
    public bool Rich { get => block.Rich; set { block.Rich = value; UpdateLayout(); } }
    public bool Cut { get => block.Cut; set => block.Cut = value; }

    /// <summary>Cuts a longer text on purpose, as a preview: the legibility check then doesn't report it.</summary>
    public bool Excerpt
    {
        get;
        set
        {
            field = value;
            Cut |= value;
        }
    }

    /// <summary>Maximum width of a text without a set width: a longer one is narrowed and cut, or drawn smaller if it is a number. 0: no limit.</summary>
    public float Widest
    {
        get;
        set
        {
            field = value;
            Cut |= value > 0;
            UpdateLayout();
        }
    }

    /// <summary>Number of visible letters; −1 shows all.</summary>
    public int Letters { get => block.VisibleCharacters; set => block.VisibleCharacters = value; }

    /// <summary>Text alignment. By default it follows the corner given by <c>at</c>.</summary>
    public TextAlign Align
    {
        get => OwnAlign ?? Side(Edge?.X ?? (Object.Parent?.Get<Stack>() is { Vertical: true, Align: { } side } ? side.Point.X : .5f));
        set => OwnAlign = value;
    }

    [XmlName("align")] TextAlign? OwnAlign { get; set; }

    /// <summary>The corner to which the text is aligned; with a background of its own it is centred.</summary>
    Vector2? Edge => Object.Background == null ? Object.NamedCorner : null;

    static TextAlign Side(float x) => x < .5f ? TextAlign.Left : x > .5f ? TextAlign.Right : TextAlign.Center;

    /// <summary>Distance between the edges and the letters, for a text with a background of its own.</summary>
    public Vector2 Margin
    {
        get => margin;
        set
        {
            margin = value;
            Layout.Invalidate();
        }
    }

    Vector2 margin;

    /// <summary>Moves the letters but not the background, for pressed buttons.</summary>
    public Vector2 Shift { get; set; }

    /// <summary>Returns how many characters of a text this label can show.</summary>
    public int CountFitting(string text)
    {
        var now = block.Text;
        block.Text = text;
        var fitting = block.CharactersThatFit(Object.Size.X, Object.Size.Y);
        block.Text = now;
        return fitting;
    }

    /// <summary>Updates the layout after a change, but only if the label's size depends on its text.</summary>
    void UpdateLayout()
    {
        // The width limit of the previous text doesn't apply to this one.
        block.MaxWidth = 0;
        if (Object == null || Object.Extents is not { Width.By: Extent.Kind.Points or Extent.Kind.Fill, Height.By: Extent.Kind.Points or Extent.Kind.Fill })
            Layout.Invalidate();
    }

    /// <summary>Whether lines break at the label's width.</summary>
    bool Breaks => Object.Extents.Width.By is Extent.Kind.Points or Extent.Kind.Fill;

    float Most => Widest > 0 ? Widest - 2 * margin.X : 0;

    float IMeasured.Measure(bool vertical)
    {
        block.MaxWidth = vertical && Breaks ? Object.Width - 2 * margin.X : Most;
        block.MaxHeight = 0;
        var size = block.Measure();
        return vertical ? size.Y + 2 * margin.Y : size.X + 2 * margin.X;
    }

    /// <summary>Whether a text with <see cref="Cut"/> may have several lines, as many as fit the height. If not, it stays on one line.</summary>
    protected virtual bool BreaksInside => true;

    protected Vector2 TextSize => block.Measure();

    internal bool Shows(TextBlock text) => text == block;

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha) => DrawText(batch, place, alpha, Object.Area);

    protected void DrawText(Batch batch, in Matrix3x2 place, float alpha, in Area area)
    {
        if (block.Text.Length == 0) return;
        block.Color = Color;
        if (block.Color.A == 0) return;
        block.Foot = Foot;
        var space = area.Max - area.Min - 2 * margin;
        block.Align = Align;
        block.MaxWidth = Breaks ? space.X : Most;
        block.MaxHeight = BreaksInside && Widest == 0 && Object.Extents.Height.By is (Extent.Kind.Points or Extent.Kind.Fill) ? space.Y : 0;
        var size = block.Measure();
        var side = block.Align switch { TextAlign.Left => 0f, TextAlign.Right => 1f, _ => .5f };
        var up = Edge?.Y ?? .5f;
        var corner = new Vector2(area.Min.X + margin.X + (space.X - size.X) * side, area.Max.Y - margin.Y - (space.Y - size.Y) * (1 - up)) + Shift;
        block.Draw(batch, Matrix3x2.CreateTranslation(corner) * place, Microsoft.Xna.Framework.Color.White * alpha);
    }
}
