/*
 * Ties a graphic to the SoftMaskRect above it, which is looked up on first use and then kept. When
 * the parent changes, the lookup is repeated, and the component destroys itself if it finds no
 * mask.
 */
using UIExtention;

namespace Engine;

/// <summary>Marks a picture or text inside a <see cref="SoftMaskRect"/>.</summary>
public sealed class SoftMaskMeshEffect : Component
{
    OrientedRect2D? m_orientedRect2D;
    SoftMaskRect? m_softMaskRect;

    public SceneObject rectTransform => Object;
    public SoftMaskRect? softMaskRect => m_softMaskRect ??= Object.FindInParents<SoftMaskRect>();
    public OrientedRect2D orientedRect2D => m_orientedRect2D ??= new(Object);

    public static UIVertex SetPosition(UIVertex vertex, System.Numerics.Vector3 position) => vertex with { position = position };

    protected internal override void OnParentChanged() => transferToSoftMaskRect();

    public void transferToSoftMaskRect()
    {
        // Cleared first, or the property would return the mask of the former parent.
        m_softMaskRect = null;
        if (softMaskRect == null) Destroy();
    }
}
