/*
 * Resolves an object's size and its transform, on demand and with caches. Width and Height turn
 * the extents into lengths, asking the content, the background, the parent or its container.
 * Matrix combines them with position, anchor, pivot, scale and turn, and World multiplies the
 * matrices up to the root. A new size invalidates the shared Layout, whose version dates the
 * caches; moving, scaling or turning only marks this object's matrix as stale.
 */
namespace Engine;

public sealed partial class SceneObject
{
    Extents extents;
    Vector2 position, anchor = new(.5f, .5f), pivot = new(.5f, .5f), scale = Vector2.One;
    /// <summary>
    /// Null until Pivot is set; from then on At no longer makes the pivot follow the corner.
    /// </summary>
    Vector2? ownPivot;
    float turn, alpha = 1;

    float width, height;
    int widthVersion, heightVersion;
    Matrix3x2 matrix = Matrix3x2.Identity;
    int matrixVersion;
    bool moved = true;

    /// <summary>Lower left corner of this object, measured from the container's. Set by the container.</summary>
    internal Vector2 Slot;
    internal ILayout? Container;
    internal IMeasured? Content;
    internal int ArrangedVersion;

    [XmlName("size")]
    public Extents Extents
    {
        get => extents;
        set
        {
            if (extents == value) return;
            extents = value;
            Layout.Invalidate();
        }
    }

    public Vector2 Size { get => new(Width, Height); set => Extents = Extents.Of(value); }

    // A height may depend on widths, but not the other way round: line breaks depend on a text's width.
    public float Width
    {
        get
        {
            if (widthVersion == Layout.Version) return width;
            // Stored before measuring, so a measurement that reads Width again gets the previous
            // value instead of recursing without end.
            widthVersion = Layout.Version;
            return width = Length(extents.Width, false);
        }
    }

    public float Height
    {
        get
        {
            if (heightVersion == Layout.Version) return height;
            heightVersion = Layout.Version;
            return height = Length(extents.Height, true);
        }
    }

    internal float Length(bool vertical) => vertical ? Height : Width;

    /// <summary>
    /// Fill adds its value to the free length: 400 with a value of -20 gives 380. Fit takes the
    /// content's measure, else the background's natural size, else 0. The remaining kind also
    /// prefers the content but fills without it, and Fills must agree with that.
    /// </summary>
    float Length(Extent extent, bool vertical) => extent.By switch
    {
        Extent.Kind.Points => extent.Value,
        Extent.Kind.Fill => Filled(vertical) + extent.Value,
        Extent.Kind.Fit => Content?.Measure(vertical) ?? (vertical ? background?.Natural?.Y : background?.Natural?.X) ?? 0,
        _ => Content?.Measure(vertical) ?? Filled(vertical),
    };

    /// <summary>Whether the object fills the space that its container leaves.</summary>
    internal bool Fills(bool vertical) => (vertical ? extents.Height : extents.Width).By switch
    {
        Extent.Kind.Fill => true,
        Extent.Kind.Natural => Content == null,
        _ => false,
    };

    float Filled(bool vertical)
    {
        // Without a parent the canvas is the space, which also ends the recursion through parents
        // that fill.
        if (Parent is not { } parent) return vertical ? Canvas.Height : Canvas.Width;
        return parent.Container is { } container ? container.Fill(this, vertical) : parent.Length(vertical);
    }

    /// <summary>Offset from the anchor on the parent to this object's pivot: right, up.</summary>
    public Vector2 Position { get => position; set => Move(ref position, value); }

    /// <summary>
    /// Marks only this object's matrix. World is multiplied anew at each read, so children needn't
    /// hear of a new position, scale or turn.
    /// </summary>
    void Move<T>(ref T held, T value) where T : IEquatable<T>
    {
        if (held.Equals(value)) return;
        held = value;
        moved = true;
    }

    [XmlName("at")]
    public Place At
    {
        get => new(NamedCorner ?? (anchor == new Vector2(.5f) ? null : anchor), position);
        set
        {
            Position = value.Offset;
            Anchor = value.Corner ?? new(.5f, .5f);
            NamedCorner = value.Corner;
            // With offset 0, corner (1, 1) thus puts the object's upper right corner on the
            // parent's. A pivot set through Pivot wins.
            pivot = ownPivot ?? Anchor;
        }
    }

    /// <summary>The corner given in the screen file; texts are aligned to that side.</summary>
    internal Vector2? NamedCorner { get; private set; }

    public Vector2 Anchor { get => anchor; set => Move(ref anchor, value); }

    [XmlName("pivot")]
    public Pivot PivotWord { get => new(pivot); set => Pivot = value.Point; }

    public Vector2 Pivot
    {
        get => pivot;
        set
        {
            ownPivot = value;
            Move(ref pivot, value);
        }
    }

    public Vector2 Scale { get => scale; set => Move(ref scale, value); }

    /// <summary>Rotation in degrees, counterclockwise.</summary>
    public float Turn { get => turn; set => Move(ref turn, value); }

    public float Alpha { get => alpha; set => alpha = Math.Clamp(value, 0, 1); }

    /// <summary>Transforms this object's coordinates to its parent's.</summary>
    internal Matrix3x2 Matrix
    {
        get
        {
            if (!moved && matrixVersion == Layout.Version) return matrix;
            moved = false;
            matrixVersion = Layout.Version;
            var at = position;
            if (Parent is { } parent)
            {
                var space = parent.Size;
                if (parent.Container is { } container)
                {
                    if (parent.ArrangedVersion != Layout.Version)
                    {
                        // Stored before the call, so that Arrange runs once per layout version
                        // even if it reads a child's Matrix. It has to run before Slot is used
                        // below.
                        parent.ArrangedVersion = Layout.Version;
                        container.Arrange();
                    }
                    // Slot counts from the parent's lower left corner, but coordinates count from
                    // its pivot. With slot 20, width 100, parent width 400 and both pivots at .5,
                    // x moves by 20 + 50 - 200 = -130. The anchor plays no part here.
                    at += Slot + pivot * Size - parent.pivot * space;
                }
                else at += (anchor - parent.pivot) * space;
            }
            // Scale and turn come before the translation and work around the local origin, which
            // is the pivot. The short form gives the same without sine and cosine.
            matrix = turn == 0
                ? new(scale.X, 0, 0, scale.Y, at.X, at.Y)
                : Matrix3x2.CreateScale(scale) * Matrix3x2.CreateRotation(turn * MathF.PI / 180) * Matrix3x2.CreateTranslation(at);
            return matrix;
        }
    }

    /// <summary>Transforms this object's coordinates to canvas points.</summary>
    public Matrix3x2 World
    {
        get
        {
            var world = Matrix;
            for (var at = Parent; at != null; at = at.Parent) world *= at.Matrix;
            return world;
        }
    }

    /// <summary>The object's rectangle in its own coordinates.</summary>
    public Area Area
    {
        get
        {
            // The origin is the pivot: size 100 x 40 with pivot (0, 1) spans (0, -40) to (100, 0).
            var low = -pivot * Size;
            return new(low, low + Size);
        }
    }

    public Vector2 CanvasPosition => World.Translation;

    /// <summary>The scales of the object and all its parents, multiplied.</summary>
    public Vector2 WorldScale
    {
        get
        {
            var whole = scale;
            for (var at = Parent; at != null; at = at.Parent) whole *= at.scale;
            return whole;
        }
    }

    public System.Numerics.Quaternion WorldRotation
    {
        get
        {
            var whole = turn;
            for (var at = Parent; at != null; at = at.Parent) whole += at.turn;
            return System.Numerics.Quaternion.CreateFromAxisAngle(System.Numerics.Vector3.UnitZ, whole * MathF.PI / 180);
        }
    }

    /// <summary>Centre of the object on the canvas.</summary>
    public Vector2 Middle
    {
        get
        {
            var area = Area;
            return Vector2.Transform((area.Min + area.Max) / 2, World);
        }
    }

    /// <summary>
    /// A scale of 0 here or in a parent can't be inverted. The result is then NaN, for which every
    /// ordered comparison is false.
    /// </summary>
    public Vector2 ToLocal(Vector2 canvas) => Matrix3x2.Invert(World, out var back) ? Vector2.Transform(canvas, back) : new(float.NaN);
}
