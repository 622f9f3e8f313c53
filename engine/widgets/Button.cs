namespace Engine;

/// <summary>A button with a text and, optionally, an icon before it.</summary>
public class Button : Label, ITouch, IStated
{
    const float Gap = 14;
    const float IconByText = 1.15f, IconBySheet = .48f;

    public Picture? Icon { get; set; }
    public Rgba IconColor { get; set; } = Rgba.White;
    /// <summary>0: derived from the font size, or from the button's height if there is no text.</summary>
    public float IconSize { get; set; }

    /// <summary>A handler set by code, which runs after the one in the screen file. Setting it replaces the previous one.</summary>
    public Action? Click
    {
        get => click;
        set
        {
            Object.Tapped -= click;
            Object.Tapped += click = value;
        }
    }

    Action? click;

    public bool Enabled
    {
        get => (Object.WidgetFlags & WidgetState.Disabled) == 0;
        set => Object.Set(WidgetState.Disabled, !value);
    }

    /// <summary>Marks the button as the current one of a group.</summary>
    public bool Selected
    {
        get => (Object.WidgetFlags & WidgetState.Selected) != 0;
        set => Object.Set(WidgetState.Selected, value);
    }

    /// <summary>Whether the button is being held down.</summary>
    public bool Pressed => (Object.WidgetFlags & WidgetState.Pressed) != 0;

    void ITouch.Press(Vector2 canvas)
    {
        if (Enabled) Object.Set(WidgetState.Pressed, true);
    }

    void ITouch.Release(bool tapped)
    {
        Object.Set(WidgetState.Pressed, false);
        if (tapped) OnTap();
    }

    /// <summary>What the widget itself does at a tap, before any handler runs.</summary>
    protected virtual void OnTap() { }

    protected internal override void OnHide() => Object.Set(WidgetState.Pressed, false);

    protected internal override void OnUpdate() => Object.Set(WidgetState.Over, Pointer.Over == Object && Enabled);

    protected override bool BreaksInside => false;

    /// <summary>Area in which text and icon are drawn.</summary>
    protected virtual Area ContentArea => Object.Area;

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        var area = ContentArea;
        if (Icon != null)
        {
            var side = IconSize > 0 ? IconSize : Text.Length > 0 ? Font * IconByText : area.Size.Y * IconBySheet;
            var free = area.Size.X - 2 * Margin.X - side;
            var text = Text.Length > 0 ? Math.Min(TextSize.X + Gap, free) : 0;
            var before = Align switch { TextAlign.Left => 0, TextAlign.Right => free - text, _ => (free - text) / 2 };
            var corner = new Vector2(area.Min.X + Margin.X + before, area.Middle.Y + Shift.Y - side / 2);
            Icon.Draw(batch, place, new(corner, corner + new Vector2(side)), IconColor.Premultiplied(alpha));
            area = new(new(corner.X + side + Gap - Margin.X, area.Min.Y), new(corner.X + side + text + Margin.X, area.Max.Y));
        }
        DrawText(batch, place, alpha, area);
    }
}
