namespace Engine;

/// <summary>A scroll view: moved by dragging, flinging, the wheel or its scroll bar. The first child is the content.</summary>
public class Scroll : Component, IDrag, IWheel
{
    const float BarWidth = 12, BarReach = 44, Slowest = 8, WheelStep = 60, WheelHaste = 14;

    double x, y;
    double originX, originY;
    Vector2 speed, reached;
    /// <summary>Distance that the content still has to move after turns of the wheel.</summary>
    float wheeled;
    bool dragging, onBar;
    double draggedAt;
    SceneObject? content;

    public bool Horizontal { get; set; }
    public bool Vertical { get; set; } = true;
    public bool Sideways { get => Horizontal; set => (Horizontal, Vertical) = (value, !value); }

    /// <summary>Stops at the ends; otherwise the content can be pulled a little beyond them and springs back.</summary>
    public bool Clamped { get; set; }
    public float Elasticity { get; set; } = .1f;
    /// <summary>Part of a fling's speed that is left after a second.</summary>
    public float Deceleration { get; set; } = .135f;
    public float Sensitivity { get; set; } = 1;
    public bool HidesBar { get; set; } = true;
    public Picture? Bar { get; set; }
    public Picture? Thumb { get; set; }

    /// <summary>Raised when the content has moved or changed its size.</summary>
    [XmlName("change")] public event Action? Changed;

    public SceneObject? Content
    {
        get => content;
        set
        {
            content = value;
            if (content == null) return;
            content.Anchor = content.Pivot = new(Horizontal ? 0 : .5f, Vertical ? 1 : .5f);
            PlaceContent();
        }
    }

    /// <summary>How far the content has moved from its beginning, in points: X to the left, Y upwards.</summary>
    public (double X, double Y) Offset
    {
        get => (x, y);
        set
        {
            if (x == value.X && y == value.Y) return;
            (x, y) = value;
            PlaceContent();
            Changed?.Invoke();
        }
    }

    /// <summary>The offset to which the positions of a long list's rows are relative, since floats far from 0 are imprecise.</summary>
    public (double X, double Y) Origin
    {
        get => (originX, originY);
        set
        {
            (originX, originY) = value;
            PlaceContent();
        }
    }

    /// <summary>The largest possible offset.</summary>
    public Vector2 Reach
    {
        get
        {
            if (Content is not { Alive: true } content) return default;
            return Vector2.Max(Vector2.Zero, content.Size * content.Scale - Object.Size);
        }
    }

    /// <summary>Scroll position from 0 to 1 on both axes; 0 is the left and the lower end.</summary>
    public Vector2 NormalizedPosition
    {
        get
        {
            var reach = Reach;
            return new(reach.X > 0 ? (float)(x / reach.X) : 0, reach.Y > 0 ? 1 - (float)(y / reach.Y) : 1);
        }
        set
        {
            var reach = Reach;
            Stop();
            Offset = (value.X * reach.X, (1 - value.Y) * (double)reach.Y);
        }
    }

    public void ToBeginning()
    {
        Stop();
        Offset = (0, 0);
    }

    /// <summary>Scrolls just far enough to show an object.</summary>
    public void Reveal(SceneObject thing)
    {
        var (at, half, area) = (Object.ToLocal(thing.Middle), thing.Size / 2, Object.Area);
        var right = Math.Max(0, at.X + half.X - area.Max.X) - Math.Max(0, area.Min.X - at.X + half.X);
        var down = Math.Max(0, area.Min.Y - at.Y + half.Y) - Math.Max(0, at.Y + half.Y - area.Max.Y);
        Stop();
        Offset = (Horizontal ? x + right : x, Vertical ? y + down : y);
    }

    void Stop() => (speed, wheeled) = (default, 0);

    protected internal override void OnCreate()
    {
        Object.Clips = true;
        Content ??= Object.Children.FirstOrDefault();
    }

    void PlaceContent()
    {
        if (Content is { Alive: true } content) content.Position = new((float)(originX - x), (float)(y - originY));
    }

    /// <summary>Whether the content is larger than the view.</summary>
    bool CanScroll => Horizontal && Reach.X > 0 || Vertical && Reach.Y > 0;

    bool IWheel.CanScroll => CanScroll;
    bool IDrag.CanDrag(Vector2 delta) => CanScroll && (Horizontal && Vertical || (Math.Abs(delta.X) > Math.Abs(delta.Y) ? Horizontal : Vertical));
    void IDrag.StopMoving() => Stop();
    void IDrag.BeginDrag(Vector2 canvas) => BeginDrag(canvas);
    void IDrag.Drag(Vector2 canvas, Vector2 delta) => Drag(canvas, delta);
    void IDrag.EndDrag() => EndDrag();
    void IWheel.Wheel(float notches) => Wheel(notches);

    protected virtual void BeginDrag(Vector2 canvas)
    {
        dragging = true;
        onBar = Vertical && !Horizontal && Reach.Y > 0 && Object.Area.Max.X - Object.ToLocal(canvas).X < BarReach && Thumb != null;
    }

    protected virtual void Drag(Vector2 canvas, Vector2 delta)
    {
        var reach = Reach;
        if (onBar)
        {
            Offset = (x, Math.Clamp(y - delta.Y * (reach.Y + Object.Size.Y) / Object.Size.Y, 0, reach.Y));
            return;
        }
        var step = new Vector2(Horizontal ? -delta.X : 0, Vertical ? delta.Y : 0);
        var slack = Clamped ? 0 : .4f;
        if (x + step.X < 0 || x + step.X > reach.X) step.X *= slack;
        if (y + step.Y < 0 || y + step.Y > reach.Y) step.Y *= slack;
        var seconds = (float)Math.Max(1 / 120.0, Frame.RealTime - draggedAt);
        speed = Vector2.Lerp(speed, step / Math.Min(seconds, .1f), .6f);
        draggedAt = Frame.RealTime;
        Offset = Clamped ? (Math.Clamp(x + step.X, 0, reach.X), Math.Clamp(y + step.Y, 0, reach.Y)) : (x + step.X, y + step.Y);
    }

    protected virtual void EndDrag()
    {
        dragging = false;
        if (onBar || Frame.RealTime - draggedAt > .08) speed = default;
        onBar = false;
    }

    protected virtual void Wheel(float notches)
    {
        // Otherwise the content would jump when it is let go.
        if (dragging) return;
        speed = default;
        wheeled -= notches * WheelStep * Sensitivity;
    }

    protected internal override void OnUpdate()
    {
        var reach = Reach;
        if (reach != reached)
        {
            reached = reach;
            Changed?.Invoke();
        }
        if (dragging) return;
        var seconds = Frame.RealDelta;
        var (toX, toY) = (x, y);
        if (wheeled != 0)
        {
            var step = Math.Abs(wheeled) < 1 ? wheeled : wheeled * (1 - MathF.Exp(-WheelHaste * seconds));
            wheeled -= step;
            if (Vertical) toY = Math.Clamp(toY + step, 0, reach.Y);
            else toX = Math.Clamp(toX + step, 0, reach.X);
        }
        if (speed != default)
        {
            speed *= MathF.Pow(Deceleration, seconds);
            if (speed.Length() < Slowest) speed = default;
            toX += speed.X * seconds;
            toY += speed.Y * seconds;
        }
        Offset = (Return(toX, reach.X, seconds, ref speed.X), Return(toY, reach.Y, seconds, ref speed.Y));
    }

    double Return(double at, double end, float seconds, ref float speed)
    {
        var inside = Math.Clamp(at, 0, end);
        if (inside == at) return at;
        speed = 0;
        if (Clamped) return inside;
        var back = inside + (at - inside) * MathF.Pow(.0001f, seconds / Math.Max(.01f, Elasticity) * .1f);
        return Math.Abs(back - inside) < .5 ? inside : back;
    }

    protected internal override void OnDrawOver(Batch batch, in Matrix3x2 place, float alpha)
    {
        var reach = Reach;
        if (!Vertical || Thumb == null || reach.Y <= 0 && HidesBar) return;
        var area = Object.Area;
        var groove = new Area(new(area.Max.X - BarWidth, area.Min.Y), area.Max);
        Bar?.Draw(batch, place, groove, Color.White * alpha);
        var height = area.Size.Y;
        var length = Math.Max(48, height * height / (height + reach.Y));
        var top = area.Max.Y - (float)(Math.Clamp(reach.Y > 0 ? y / reach.Y : 0, 0, 1) * (height - length));
        Thumb.Draw(batch, place, new(new(groove.Min.X, top - length), new(groove.Max.X, top)), Color.White * alpha);
    }
}
