/*
 * Hands its area and padding to the object's effects in every late update, which produces the soft
 * edge. Separately it builds a mesh on demand: an opaque inner rectangle and a ring that fades to
 * transparent at the outer one. An empty vertex list means that the mesh is out of date, and the
 * getters rebuild it through Fresh. It also marks the tinted components below it with
 * SoftMaskMeshEffect and removes those marks when it is destroyed.
 */
using UIExtention;

namespace Engine;

/// <summary>Fades out everything in the object towards its edges.</summary>
public sealed class SoftMaskRect : Component
{
    RectOffset m_padding = new();
    OrientedRect2D m_orientedRect2D, m_offsetedOrientedRect2D;
    /// <summary>
    /// Room for 10 triangles of three vertices: two for the middle and two for each of the four
    /// sides.
    /// </summary>
    readonly List<UIVertex> m_vertices = new(30);

    /// <summary>Width of the soft edge. The mesh is rebuilt only if this changes.</summary>
    public RectOffset padding
    {
        get => m_padding;
        set
        {
            // Compares references, so after changing the current padding object in place, call
            // SetVerticesDirty to get a new mesh.
            if (ReferenceEquals(m_padding, value)) return;
            SetVerticesDirty();
            m_padding = value;
        }
    }

    public SceneObject rectTransform => Object;
    public OrientedRect2D orientedRect2D => Fresh().m_orientedRect2D;
    public OrientedRect2D offsetedOrientedRect2D => Fresh().m_offsetedOrientedRect2D;
    public List<UIVertex> Vertices => Fresh().m_vertices;

    SoftMaskRect Fresh()
    {
        if (IsVerticesDirty()) UpdateVertices();
        return this;
    }

    public bool IsVerticesDirty() => m_vertices.Count == 0;
    public void SetVerticesDirty() => m_vertices.Clear();

    /// <summary>
    /// Replaces both rectangles and the vertices together, so that they describe the same area and
    /// padding.
    /// </summary>
    public void UpdateVertices()
    {
        var area = Object.Area;
        m_orientedRect2D = new(Object);
        m_offsetedOrientedRect2D = new(Object, new Area(
            new(area.Min.X + m_padding.left, area.Min.Y + m_padding.bottom), new(area.Max.X - m_padding.right, area.Max.Y - m_padding.top)));
        m_vertices.Clear();
        var outer = GetVertices(m_orientedRect2D).ToArray();
        var inner = GetVertices(m_offsetedOrientedRect2D).ToArray();
        Append((inner[0], 1), (inner[1], 1), (inner[2], 1));
        Append((inner[0], 1), (inner[2], 1), (inner[3], 1));
        for (var k = 0; k < 4; k++)
        {
            // The remainder closes the ring: after corner 3 comes corner 0 again.
            var n = (k + 1) % 4;
            Append((outer[k], 0), (outer[n], 0), (inner[k], 1));
            Append((outer[n], 0), (inner[n], 1), (inner[k], 1));
        }
    }

    /// <summary>
    /// Adds a whole triangle or nothing, so the number of vertices stays a multiple of three.
    /// </summary>
    void Append(params ReadOnlySpan<(Vector2 Point, float Alpha)> corners)
    {
        if (VertexUtility.IsDegeneracy(corners[0].Point, corners[1].Point, corners[2].Point)) return;
        foreach (var (point, alpha) in corners) m_vertices.Add(CreateUIVertex(point, alpha));
    }

    /// <summary>
    /// Without rotation the order is upper right, upper left, lower left, lower right.
    /// UpdateVertices pairs outer and inner corners by index, so both must come in this same order.
    /// </summary>
    public static IEnumerable<Vector2> GetVertices(OrientedRect2D rect)
    {
        var half = System.Numerics.Vector3.Transform(new(rect.extents, 0), rect.rotation);
        yield return rect.position + new Vector2(half.X, half.Y);
        yield return rect.position + new Vector2(-half.X, half.Y);
        yield return rect.position + new Vector2(-half.X, -half.Y);
        yield return rect.position + new Vector2(half.X, -half.Y);
    }

    public static UIVertex CreateUIVertex(Vector2 position, float alpha) =>
        new() { position = new(position, 0), r = 255, g = 255, b = 255, a = (byte)(int)(alpha * 255) };

    /// <summary>Updated in every frame, so that the soft edge follows a moving view.</summary>
    protected internal override void OnLateUpdate()
    {
        Object.Effects.Mask = Object.Area.Transform(Object.World);
        Object.Effects.Softness = new(m_padding.left, m_padding.top, m_padding.right, m_padding.bottom);
    }

    /// <summary>
    /// Children are marked here and again whenever they change; those that already have the effect
    /// are skipped, so repeated calls add nothing twice.
    /// </summary>
    protected internal override void OnCreate() => subordinateChildrenGraphic();
    protected internal override void OnChildrenChanged() => subordinateChildrenGraphic();

    public void subordinateChildrenGraphic()
    {
        foreach (var tinted in Object.FindAll<ITinted>(hidden: false))
            if (((Component)tinted).Object is { } thing && thing.Get<SoftMaskMeshEffect>() == null) thing.Add<SoftMaskMeshEffect>();
    }

    protected internal override void OnDestroy()
    {
        Object.Effects.Mask = null;
        freeChildrenGraphic();
    }

    public void freeChildrenGraphic()
    {
        foreach (var effect in Object.FindAll<SoftMaskMeshEffect>(hidden: false)) effect.Destroy();
    }
}
