using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>
/// Everything that is drawn in one frame, in order, in few draw calls: if there are many, up to eight textures share one.
/// Vertices are canvas points with premultiplied colours; alpha 0 blends additively.
/// </summary>
public sealed partial class Batch
{
    /// <summary>
    /// Up to this number, each draw call has only one texture: some renderers read all textures of a call for every pixel, which is slower than more calls.
    /// </summary>
    const int FewCalls = 200;

    DrawList list = new(), last = new();
    DrawCall call = null!;
    Texture2D? lastPage;
    float lastSlot;
    readonly FastList<EffectValues> effectStack = new();
    EffectValues effects;

    internal Batch() => Begin(default);

    /// <summary>Number of draw calls and vertices in the frame.</summary>
    public (int Calls, int Corners) Cost => (list.CallCount, list.VertexCount);

    /// <summary>Set while the frame's texts are being checked.</summary>
    internal Legibility? Legibility { get; set; }

    /// <summary>Everything drawn in the frame so far.</summary>
    internal DrawList Drawn
    {
        get
        {
            if (pending)
                ClipPendingMesh();
            return list;
        }
    }

    /// <summary>The part of the canvas that is visible with the current clips and mask.</summary>
    internal Area VisibleArea => effects.Plain ? clip : clip.Intersect(new(effects.Mask.X, effects.Mask.Y, effects.Mask.Z, effects.Mask.W));

    /// <summary>Begins a frame. Nothing is drawn outside <paramref name="canvas"/>.</summary>
    internal void Begin(in Area canvas)
    {
        (list, last) = (last, list);
        list.Clear();
        effectStack.Clear();
        effects = default;
        clips.Clear();
        clip = canvas;
        pending = false;
        NewCall();
    }

    /// <summary>Ends the frame and returns whether it differs from the last one.</summary>
    internal bool End()
    {
        if (pending)
            ClipPendingMesh();
        list.End();
        return !list.Same(last);
    }

    /// <summary>Draws quads of one texture: top left, top right, bottom right, bottom left. Position.Z is set by the batch.</summary>
    public void Quads(Texture2D page, ReadOnlySpan<VertexPositionColorTexture> corners)
    {
        if (pending)
            ClipPendingMesh();
        var (min, max) = clip;
        for (var i = 0; i + 4 <= corners.Length; i += 4)
        {
            ref readonly var a = ref corners[i].Position;
            ref readonly var b = ref corners[i + 1].Position;
            ref readonly var c = ref corners[i + 2].Position;
            ref readonly var d = ref corners[i + 3].Position;
            var left = MathF.Min(MathF.Min(a.X, b.X), MathF.Min(c.X, d.X));
            var right = MathF.Max(MathF.Max(a.X, b.X), MathF.Max(c.X, d.X));
            var bottom = MathF.Min(MathF.Min(a.Y, b.Y), MathF.Min(c.Y, d.Y));
            var top = MathF.Max(MathF.Max(a.Y, b.Y), MathF.Max(c.Y, d.Y));
            if (!(left < max.X && right > min.X && bottom < max.Y && top > min.Y))
                continue;
            if (left >= min.X && right <= max.X && bottom >= min.Y && top <= max.Y)
                Polygon(page, corners.Slice(i, 4));
            else
                CutPolygon(page, corners.Slice(i, 4));
        }
    }

    /// <summary>
    /// Draws triangles of one texture. The caller must fill the returned vertices at once, each with <paramref name="slot"/>
    /// as its Position.Z. Indices count from 0 within this mesh.
    /// </summary>
    public Span<VertexPositionColorTexture> Mesh(Texture2D page, int corners, ReadOnlySpan<short> indices, out float slot)
    {
        if (pending)
            ClipPendingMesh();
        ArgumentOutOfRangeException.ThrowIfGreaterThan(corners, DrawList.MostVertices);
        slot = ReserveSlot(page, corners, indices.Length);
        pending = true;
        (pendingPage, pendingVertex, pendingIndex) = (page, list.VertexCount, list.IndexCount);
        var first = list.VertexCount - call.FirstVertex;
        for (var i = 0; i < indices.Length; i++)
            list.Indices[list.IndexCount + i] = (short)(indices[i] + first);
        list.IndexCount += indices.Length;
        list.VertexCount += corners;
        return list.Vertices.AsSpan(pendingVertex, corners);
    }

    public void Fill(in Matrix3x2 place, in Area area, Color color) => Pictures.White.Draw(this, place, area, color);

    /// <summary>Applies effects to everything drawn until <see cref="PopEffects"/>, in addition to the current ones.</summary>
    public void PushEffects(ShaderEffects effects)
    {
        effectStack.Add(this.effects);
        ChangeEffects(this.effects.With(effects));
    }

    public void PopEffects() => ChangeEffects(effectStack.Take());

    void ChangeEffects(in EffectValues next)
    {
        if (pending)
            ClipPendingMesh();
        if (next.Same(effects))
            return;
        effects = next;
        NewCall();
    }

    void NewCall()
    {
        call = list.Begin(effects);
        lastPage = null;
    }

    void Polygon(Texture2D page, ReadOnlySpan<VertexPositionColorTexture> corners)
    {
        var slot = ReserveSlot(page, corners.Length, (corners.Length - 2) * 3);
        var first = list.VertexCount - call.FirstVertex;
        var to = list.Vertices.AsSpan(list.VertexCount, corners.Length);
        corners.CopyTo(to);
        for (var i = 0; i < to.Length; i++)
            to[i].Position.Z = slot;
        var indices = list.Indices.AsSpan(list.IndexCount, (corners.Length - 2) * 3);
        for (int i = 0, corner = first + 1; i < indices.Length; i += 3, corner++)
        {
            indices[i] = (short)first;
            indices[i + 1] = (short)corner;
            indices[i + 2] = (short)(corner + 1);
        }
        list.VertexCount += corners.Length;
        list.IndexCount += indices.Length;
    }

    /// <summary>Makes room in the draw call or begins another one. Returns the texture's index in it.</summary>
    float ReserveSlot(Texture2D page, int corners, int indices)
    {
        if (list.VertexCount - call.FirstVertex + corners > DrawList.MostVertices)
            NewCall();
        list.Reserve(corners, indices);
        if (ReferenceEquals(page, lastPage))
            return lastSlot;
        var slot = Array.IndexOf(call.Pages, page, 0, call.PageCount);
        if (slot < 0)
        {
            if (call.PageCount == (list.CallCount < FewCalls ? 1 : DrawCall.MostPages))
                NewCall();
            slot = call.PageCount++;
            call.Pages[slot] = page;
        }
        lastPage = page;
        return lastSlot = slot;
    }
}
