using Microsoft.Xna.Framework.Graphics;

namespace Engine;

/// <summary>
/// All that is drawn in one frame, in its order, in as few draw calls as possible: up to eight textures share one.
/// Corners are canvas points with premultiplied colours; a colour whose alpha is 0 adds its light.
/// </summary>
public sealed partial class Batch
{
    const int MostTextures = 8;
    const int MostVertices = 65_000;

    VertexPositionColorTexture[] vertices = new VertexPositionColorTexture[16_384];
    short[] indices = new short[24_576];
    int vertexCount, indexCount;
    readonly List<DrawCall> calls = [];
    int callCount;
    DrawCall call;
    Texture2D? lastPage;
    float lastSlot;
    readonly Stack<LookValues> looks = new();
    LookValues look;

    /// <summary>What one draw call needs besides its vertices.</summary>
    sealed class DrawCall
    {
        public readonly Texture2D[] Pages = new Texture2D[MostTextures];
        public int PageCount, FirstVertex, FirstIndex, VertexCount, IndexCount;
        public LookValues Look;
    }

    internal Batch() => Begin(default);

    /// <summary>How many draw calls and vertices the last frame took.</summary>
    public (int Calls, int Vertices) Cost { get; private set; }

    /// <summary>Starts a frame that shows nothing outside of the canvas.</summary>
    internal void Begin(Area canvas)
    {
        vertexCount = indexCount = callCount = 0;
        look = default;
        looks.Clear();
        clips.Clear();
        clip = canvas;
        pending = false;
        NewCall();
    }

    /// <summary>Draws quads of one texture. Four corners each: top left, top right, bottom right, bottom left. Position.Z is the batch's own.</summary>
    public void Quads(Texture2D page, ReadOnlySpan<VertexPositionColorTexture> corners)
    {
        if (pending)
            SettleMesh();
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
    /// Draws triangles of one texture. The caller writes the vertices into the answer at once, each with <paramref name="slot"/>
    /// as its Position.Z. Indices count from 0 within this mesh.
    /// </summary>
    public Span<VertexPositionColorTexture> Mesh(Texture2D page, int vertexCount, ReadOnlySpan<short> meshIndices, out float slot)
    {
        if (pending)
            SettleMesh();
        if (vertexCount > MostVertices)
            throw new ArgumentOutOfRangeException(nameof(vertexCount), vertexCount, "A mesh is limited to 65,000 vertices.");
        slot = Room(page, vertexCount, meshIndices.Length);
        pending = true;
        pendingPage = page;
        pendingVertex = this.vertexCount;
        pendingIndex = indexCount;
        var first = this.vertexCount - call.FirstVertex;
        for (var i = 0; i < meshIndices.Length; i++)
            indices[indexCount + i] = (short)(meshIndices[i] + first);
        indexCount += meshIndices.Length;
        this.vertexCount += vertexCount;
        return vertices.AsSpan(pendingVertex, vertexCount);
    }

    /// <summary>Draws a plain colour.</summary>
    public void Fill(in Matrix3x2 place, in Area area, Color color) => Pictures.White.Draw(this, place, area, color);

    /// <summary>Changes the look of all that follows until <see cref="PopLook"/>. A look within another adds to it.</summary>
    public void PushLook(Look look)
    {
        looks.Push(this.look);
        ChangeLook(this.look.With(look));
    }

    public void PopLook() => ChangeLook(looks.Pop());

    void ChangeLook(LookValues next)
    {
        if (pending)
            SettleMesh();
        if (next == look)
            return;
        look = next;
        NewCall();
    }

    void Polygon(Texture2D page, ReadOnlySpan<VertexPositionColorTexture> corners)
    {
        var slot = Room(page, corners.Length, (corners.Length - 2) * 3);
        var first = vertexCount - call.FirstVertex;
        var to = vertices.AsSpan(vertexCount, corners.Length);
        corners.CopyTo(to);
        for (var i = 0; i < to.Length; i++)
            to[i].Position.Z = slot;
        for (var i = 2; i < corners.Length; i++)
        {
            indices[indexCount++] = (short)first;
            indices[indexCount++] = (short)(first + i - 1);
            indices[indexCount++] = (short)(first + i);
        }
        vertexCount += corners.Length;
    }

    /// <summary>Makes room in the draw call, or begins the next one, and tells the number of the texture in it.</summary>
    float Room(Texture2D page, int moreVertices, int moreIndices)
    {
        if (vertexCount - call.FirstVertex + moreVertices > MostVertices)
            NewCall();
        if (vertexCount + moreVertices > vertices.Length)
            Array.Resize(ref vertices, Math.Max(vertices.Length * 2, vertexCount + moreVertices));
        if (indexCount + moreIndices > indices.Length)
            Array.Resize(ref indices, Math.Max(indices.Length * 2, indexCount + moreIndices));
        if (ReferenceEquals(page, lastPage))
            return lastSlot;
        var slot = Array.IndexOf(call.Pages, page, 0, call.PageCount);
        if (slot < 0)
        {
            if (call.PageCount == MostTextures)
                NewCall();
            slot = call.PageCount++;
            call.Pages[slot] = page;
        }
        lastPage = page;
        return lastSlot = slot;
    }

    void NewCall()
    {
        EndCall();
        if (callCount == calls.Count)
            calls.Add(new());
        call = calls[callCount++];
        call.PageCount = 0;
        call.FirstVertex = vertexCount;
        call.FirstIndex = indexCount;
        call.Look = look;
        lastPage = null;
    }

    void EndCall()
    {
        if (callCount == 0)
            return;
        call.VertexCount = vertexCount - call.FirstVertex;
        call.IndexCount = indexCount - call.FirstIndex;
        if (call.IndexCount == 0)
            callCount--;
    }
}
