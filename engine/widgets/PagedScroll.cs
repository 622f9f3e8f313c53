namespace Engine;

/// <summary>A scroll view of whole pages: after a drag it stops at the nearest page in the direction of the drag.</summary>
public abstract class PagedScroll : Scroll
{
    const float Near = .009f;

    [XmlName("page")] public int hIndex;
    public int vIndex;
    [XmlName("pages")] public int hPageNum = 3;
    public int vPageNum;
    public float smoothness = 10;
    public float scrollWeight = .1f;
    protected Vector2 targetPosition;
    protected float hPerPage, vPerPage;
    protected bool dragging, forcePositionUpdate;

    /// <summary>Raised when the player or code has turned to another page.</summary>
    [XmlName("turn")] public event Action? Turned;

    protected PagedScroll()
    {
        Sideways = true;
        Clamped = true;
    }

    /// <summary>Returns the distance between two pages, as a part of the whole; 0 for a single page.</summary>
    static float Step(int pages) => pages > 1 ? 1f / (pages - 1) : 0;

    public void Init() => (hPerPage, vPerPage) = (Step(hPageNum), Step(vPageNum));

    protected internal override void OnCreate()
    {
        base.OnCreate();
        Init();
    }

    protected internal override void OnStart() => targetPosition = GetSnapPosition();

    public Vector2 GetSnapPosition()
    {
        var now = NormalizedPosition;
        return new(Horizontal && hPageNum > 0 ? hPerPage * Within(hIndex, hPageNum) : now.X, Vertical && vPageNum > 0
            ? vPerPage * Within(vIndex, vPageNum) : now.Y);
    }

    protected override void BeginDrag(Vector2 canvas)
    {
        base.BeginDrag(canvas);
        dragging = true;
    }

    protected override void EndDrag()
    {
        base.EndDrag();
        UpdateIndex();
        targetPosition = GetSnapPosition();
        dragging = false;
    }

    /// <summary>The wheel turns to the next page, but not while a page is still moving: a touchpad reports many steps at once.</summary>
    protected override void Wheel(float notches)
    {
        if (dragging || !IsAtTarget) return;
        var up = Math.Sign(notches);
        if (Vertical && vPageNum > 1) Turn(hIndex, Within(vIndex + up, vPageNum));
        else if (hPageNum > 1) Turn(Within(hIndex - up, hPageNum), vIndex);
        targetPosition = GetSnapPosition();
    }

    public void UpdateIndex()
    {
        var now = NormalizedPosition;
        Turn(Horizontal && hPageNum > 1 ? Next(now.X / hPerPage - hIndex, hIndex, hPageNum) : hIndex,
            Vertical && vPageNum > 1 ? Next(now.Y / vPerPage - vIndex, vIndex, vPageNum) : vIndex);
    }

    protected void Turn(int x, int y)
    {
        if ((x, y) == (hIndex, vIndex)) return;
        (hIndex, vIndex) = (x, y);
        Turned?.Invoke();
    }

    int Next(float distance, int index, int pages) =>
        Within(distance >= scrollWeight ? index + 1 : distance <= -scrollWeight ? index - 1 : index, pages);

    static int Within(int index, int pages) => Math.Clamp(index, 0, pages - 1);

    protected void Force()
    {
        if (!forcePositionUpdate) return;
        forcePositionUpdate = false;
        targetPosition = GetSnapPosition();
    }

    bool IsAtTarget => Vector2.DistanceSquared(NormalizedPosition, targetPosition) < 1e-10f;

    protected void MoveToTarget()
    {
        if (dragging || IsAtTarget) return;
        var now = Vector2.Lerp(NormalizedPosition, targetPosition, Math.Min(1, smoothness * Frame.RealDelta));
        NormalizedPosition = Vector2.Distance(now, targetPosition) < Near ? targetPosition : now;
    }
}
