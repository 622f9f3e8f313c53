/*
 * Draws a picture on a grid of points and shakes them when the object's position changes. Init
 * builds the resting points, the mesh, the indices and an array of zero weights, so the texture
 * and the grid size must be set before it and the weights after it. OnUpdate notices a move,
 * starts the sway and writes the shifted positions into the mesh, which OnDraw transforms and
 * passes to the batch. Points with weight 0 stay where they are.
 */
using UIExtention;
using Vector3 = System.Numerics.Vector3;

namespace Engine;

/// <summary>A picture on a grid whose weighted points sway for a while after the object has moved.</summary>
public sealed class VertexAnimationImage : Component, ITinted
{
    const float DegreesPerSecond = 360 * 3.5f;

    Picture? _texture;
    Vector3 _lastPosition, _moveDirection;
    Vector3[] _basePositon = [];
    public float[] _vertexWeight = [];
    float _radian, _nowQuakeTime;
    public int _pointx = 30, _pointy = 30;
    public float _quakeValue = 10, _quakeContinueTime = 1;
    /// <summary>The mesh as it is drawn. The editor colours its points.</summary>
    public UIVertex[] _list_backup = [];
    /// <summary>
    /// Indices are shorts, so the grid can't have more than 32768 points.
    /// </summary>
    short[] _list_index = [];
    Rgba color = Rgba.White;

    public Rgba Color
    {
        get => color;
        set
        {
            color = value;
            // Before Init the mesh is empty and this does nothing; Init applies the colour at its
            // end.
            ColorCheckUpdate();
        }
    }

    public Picture? mainTexture => _texture;
    public IReadOnlyList<short> Indices => _list_index;

    public void SetTexture(Picture? tex) => _texture = tex;

    /// <summary>
    /// Needs at least two columns and two rows: Number would otherwise give indices beyond the
    /// arrays.
    /// </summary>
    public void Init(float base_size, float quake_value, float quake_time)
    {
        _quakeValue = quake_value;
        _quakeContinueTime = quake_time;
        var size = (_texture?.Size ?? default) * base_size;
        Object.Size = size;
        (_lastPosition, _moveDirection, _nowQuakeTime, _radian) = (default, default, 0, 0);

        int px = _pointx, py = _pointy;
        _vertexWeight = new float[px * py];
        _basePositon = new Vector3[px * py];
        _list_backup = new UIVertex[px * py];
        for (var r = 0; r < py; r++)
            for (var c = 0; c < px; c++)
            {
                // With 30 columns and a width of 300 the step is 310 / 30 = 10.33, which puts the
                // last column 299.67 from the left edge.
                var place = new Vector3(-size.X / 2 + c * (size.X + size.X / px) / px, size.Y / 2 - r * (size.Y + size.Y / py) / py, 0);
                var number = Number(c, r);
                _basePositon[number] = place;
                _list_backup[number] = UIVertex.White with { position = place, uv0 = new(c / (px - 1f), r == py - 1 ? 0 : 1 - r / (py - 1f)) };
            }
        var indices = new List<short>();
        for (var r = 0; r < py - 1; r++)
            for (var c = 0; c < px - 1; c++)
            {
                var (tl, tr, bl, br) = (Number(c, r), Number(c + 1, r), Number(c, r + 1), Number(c + 1, r + 1));
                indices.AddRange([(short)tr, (short)bl, (short)tl, (short)tr, (short)br, (short)bl]);
            }
        _list_index = [.. indices];
        ColorCheckUpdate();
    }

    /// <summary>Index of a point in the weights that stories store: the first two rows alternate column by column, the others follow row by row.</summary>
    int Number(int column, int row) => row >= 2 ? row * _pointx + column : (column, row) switch
    {
        (1, 0) => 0,
        (0, 1) => 1,
        (0, 0) => 2,
        (1, 1) => 3,
        _ => 2 * column + row,
    };

    protected internal override void OnUpdate()
    {
        if (_vertexWeight.Length == 0) return;
        var now = new Vector3(Object.Position, 0);
        if (now != _lastPosition)
        {
            // Points against the movement, so the picture first lags behind. The positions differ
            // here, so the vector to normalize isn't zero.
            _moveDirection = Vector3.Normalize(_lastPosition - now);
            _lastPosition = now;
            _radian = 0;
            _nowQuakeTime = _quakeContinueTime;
        }
        if (_nowQuakeTime <= 0) return;
        _nowQuakeTime -= Frame.RealDelta;
        // Holds degrees in spite of its name; 1260 a second make 3.5 swings.
        _radian += Frame.RealDelta * DegreesPerSecond;
        if (_radian > 360) _radian = 0;
        // The cosine starts at 1, so the sway begins at its full width.
        var offset = _moveDirection * _quakeValue * MathF.Cos(_radian * MathF.PI / 180);
        // The time left also scales the shift: with a quake value of 10, weight 1 and half a
        // second left, a point moves by at most 5. Once the time is up, all points return exactly
        // to rest.
        for (var n = 0; n < _list_backup.Length; n++)
            _list_backup[n].position = _basePositon[n] + (_nowQuakeTime > 0 ? offset * _vertexWeight[n] * _nowQuakeTime : default);
        ColorCheckUpdate();
    }

    public void ColorCheckUpdate()
    {
        for (var n = 0; n < _list_backup.Length; n++)
            (_list_backup[n].r, _list_backup[n].g, _list_backup[n].b, _list_backup[n].a) = (Color.R, Color.G, Color.B, Color.A);
    }

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        if (_texture is not { } picture || _list_backup.Length == 0) return;
        var corners = batch.Mesh(picture.Texture, _list_backup.Length, _list_index, out var slot);
        for (var n = 0; n < corners.Length; n++)
        {
            ref readonly var vertex = ref _list_backup[n];
            var at = Vector2.Transform(vertex.Flat, place);
            var uv = vertex.uv0;
            var tint = new Rgba(vertex.r, vertex.g, vertex.b, vertex.a).Premultiplied(alpha);
            // The top row has uv.Y 1, which maps to V0, and the bottom row has 0, which maps to
            // V1.
            corners[n] = new(new(at.X, at.Y, slot), tint, new(picture.U0 + (picture.U1 - picture.U0) * uv.X, picture.V1 + (picture.V0 - picture.V1) * uv.Y));
        }
    }
}
