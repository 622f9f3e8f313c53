namespace Engine;

/// <summary>A sheet that can be pressed, with a text and perhaps an icon before it.</summary>
public class Button : Label, ITouch, IStated
{
    const float Gap = 14;
    const float IconSize = 1.15f;

    public Picture? Icon { get; set; }
    public Ink IconColor { get; set; } = Ink.White;

    /// <summary>What code wants to happen after what the screen says; it can be replaced as a whole.</summary>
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
        get => (Object.Widget & WidgetState.Disabled) == 0;
        set => Object.Set(WidgetState.Disabled, !value);
    }

    /// <summary>Marks the button as the current one among others.</summary>
    public bool Selected
    {
        get => (Object.Widget & WidgetState.Selected) != 0;
        set => Object.Set(WidgetState.Selected, value);
    }

    void ITouch.Press(Vector2 canvas)
    {
        if (Enabled) Object.Set(WidgetState.Pressed, true);
    }

    void ITouch.Release(bool tapped)
    {
        Object.Set(WidgetState.Pressed, false);
        if (tapped) OnTap();
    }

    /// <summary>What the widget itself does, before anybody hears of the tap.</summary>
    protected virtual void OnTap() { }

    protected internal override void OnHide() => Object.Set(WidgetState.Pressed, false);

    protected internal override void OnUpdate() => Object.Set(WidgetState.Over, Pointer.Over == Object && Enabled);

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        var area = Object.Area;
        if (Icon != null)
        {
            var side = Text.Length == 0 ? Icon.Size.X : Font * IconSize;
            var text = Text.Length == 0 ? 0 : Math.Min(TextSize.X, area.Size.X - side - Gap * 3);
            var left = (area.Size.X - side - (text > 0 ? text + Gap : 0)) / 2;
            var middle = (area.Min.Y + area.Max.Y) / 2 + Shift.Y;
            var corner = new Vector2(area.Min.X + left, middle - side / 2);
            Icon.Draw(batch, place, new(corner, corner + new Vector2(side)), IconColor.Premultiplied(alpha));
            area = new(area.Min + new Vector2(left + side + Gap, 0), area.Max - new Vector2(left, 0));
        }
        DrawText(batch, place, alpha, area);
    }
}
