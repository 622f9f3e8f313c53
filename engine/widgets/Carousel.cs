namespace Engine;

/// <summary>Cards side by side with the middle one enlarged. Can be dragged, flung and scrolled with the wheel, and always stops at a card.</summary>
public sealed class Carousel : Component, IDrag, IWheel
{
    const float Settle = .35f, Throw = .1f;

    readonly Dictionary<int, SceneObject> cells = [];
    readonly Stack<SceneObject> spare = [];
    Template _cellTemplate;
    int count, updateType, front = -1;
    float position, from, to, speed;
    double since, moved;
    bool dragging, settling;

    /// <summary>Raised when another card is selected, by the player or by <see cref="SelectCell"/>.</summary>
    [XmlName("change")] public event Action<int>? OnSelectionChanged;

    /// <summary>Distance between the centres of two cards.</summary>
    public float Pitch { get; set; } = 300;
    /// <summary>Scale of the cards beside the middle one.</summary>
    public float Small { get; set; } = .76f;
    /// <summary>Number of cards shown on each side of the middle one.</summary>
    public int Beside { get; set; } = 3;
    /// <summary>Whether the first card follows the last one.</summary>
    public bool Loop { get; set; }

    public int SelectedIndex { get; private set; }

    /// <summary>Index of the card in the middle, with a fraction during movement. With <see cref="Loop"/> it isn't limited to the number of cards.</summary>
    public float Position => position;

    /// <summary>Passed to the cards that come into view from now on.</summary>
    public int UpdateType { set => updateType = value; }

    /// <summary>Sets the number of cards and updates the visible ones.</summary>
    public void UpdateData(int count, int updateType = 0)
    {
        this.count = Math.Max(0, count);
        this.updateType = updateType;
        if (!Loop) position = Math.Clamp(position, 0, Math.Max(0, count - 1));
        SelectedIndex = Math.Clamp(SelectedIndex, 0, Math.Max(0, count - 1));
        foreach (var (place, cell) in cells) Fill(cell, place);
        Place();
    }

    /// <summary>Moves a card to the middle, the shorter way round if <see cref="Loop"/> is on.</summary>
    public void SelectCell(int index)
    {
        if (index < 0 || index >= count || index == SelectedIndex) return;
        var distance = index - position;
        if (Loop) distance -= count * MathF.Round(distance / count);
        Go(position + distance);
    }

    public void SelectNextCell() => SelectCell(Loop && count > 0 ? (SelectedIndex + 1) % count : SelectedIndex + 1);
    public void SelectPrevCell() => SelectCell(Loop && count > 0 ? (SelectedIndex + count - 1) % count : SelectedIndex - 1);

    /// <summary>Puts a card in the middle without animation.</summary>
    public void JumpTo(int index)
    {
        settling = false;
        position = SelectedIndex = Math.Clamp(index, 0, Math.Max(0, count - 1));
        Place();
    }

    void Go(float target)
    {
        if (!Loop) target = Math.Clamp(target, 0, Math.Max(0, count - 1));
        (from, to, since, settling) = (position, MathF.Round(target), Frame.RealTime, true);
        UpdateSelection(IndexOf((int)to));
    }

    void UpdateSelection(int index)
    {
        if (index == SelectedIndex) return;
        SelectedIndex = index;
        OnSelectionChanged?.Invoke(index);
    }

    int IndexOf(int place) => Loop && count > 0 ? (place % count + count) % count : place;

    bool IDrag.CanDrag(Vector2 delta) => Math.Abs(delta.X) > Math.Abs(delta.Y);
    void IDrag.BeginDrag(Vector2 canvas) => (dragging, settling, speed) = (true, false, 0);

    void IDrag.Drag(Vector2 canvas, Vector2 delta)
    {
        var step = -delta.X / Pitch;
        if (!Loop && (position + step < 0 || position + step > count - 1)) step *= .4f;
        position += step;
        speed = step / Math.Max(1 / 120f, Frame.RealDelta);
        moved = Frame.RealTime;
        Place();
    }

    void IDrag.EndDrag()
    {
        dragging = false;
        Go(position + (Frame.RealTime - moved < .08 ? speed * Throw : 0));
    }

    void IWheel.Wheel(float notches) => Go((settling ? to : position) + (notches < 0 ? 1 : -1));

    protected internal override void OnUpdate()
    {
        if (dragging || !settling) return;
        var part = (float)Math.Min(1, (Frame.RealTime - since) / Settle);
        position = from + (to - from) * (1 - MathF.Pow(1 - part, 3));
        settling = part < 1;
        Place();
    }

    void Place()
    {
        var middle = (int)MathF.Round(position);
        foreach (var (place, cell) in cells)
            if (Math.Abs(place - middle) > Beside || !Has(place))
            {
                cell.Hide();
                spare.Push(cell);
                cells.Remove(place);
            }
        for (var place = middle - Beside; place <= middle + Beside; place++)
        {
            if (!Has(place)) continue;
            if (!cells.TryGetValue(place, out var cell)) Fill(cell = cells[place] = Take(), place);
            PlaceCell(cell, place - position);
        }
        if (front != middle) Order(middle);
    }

    bool Has(int place) => count > 0 && (Loop || place >= 0 && place < count);

    SceneObject Take()
    {
        front = -1;
        if (spare.TryPop(out var cell))
        {
            cell.Show();
            return cell;
        }
        cell = _cellTemplate.Copy(Object);
        cell.Tapped += () => SelectCell(IndexOf(cells.First(known => known.Value == cell).Key));
        return cell;
    }

    void Fill(SceneObject cell, int place)
    {
        if (Has(place)) cell.Get<ICarouselCell>()?.UpdateContent(IndexOf(place), updateType);
    }

    void PlaceCell(SceneObject cell, float offset)
    {
        var far = Math.Min(1, Math.Abs(offset));
        cell.Position = new(offset * Pitch, 0);
        cell.Scale = new(1 + (Small - 1) * far);
        cell.Alpha = Math.Clamp(Beside + .5f - Math.Abs(offset), 0, 1);
        cell.Get<ICarouselCell>()?.UpdatePosition(.5f + offset / (2 * Beside + 1));
    }

    /// <summary>Draws cards nearer to the middle above the others.</summary>
    void Order(int middle)
    {
        front = middle;
        foreach (var (_, cell) in cells.OrderByDescending(cell => Math.Abs(cell.Key - middle))) cell.Index = int.MaxValue;
    }
}
