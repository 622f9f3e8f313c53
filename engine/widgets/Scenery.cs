using System.Text.Json;

namespace Engine;

/// <summary>
/// A background of paper layers, stored in an archive of the theme with NAME.stage.json. Near layers move further than far ones when the camera
/// moves, and hanging parts swing.
/// </summary>
public sealed class Scenery : Component
{
    sealed record Layer(string Picture, float X, float Y, float Width, float Height, float Factor, float[]? Swing);
    sealed record StageFile(List<Layer> Layers);

    static readonly JsonSerializerOptions jsonOptions = new(JsonSerializerDefaults.Web);

    readonly List<(Layer Layer, Picture Picture)> layers = [];
    string source = "";

    /// <summary>Opened for this object only and closed with the scene, since a background takes a lot of memory.</summary>
    Archive? archive;

    [XmlName("src")]
    public string Source
    {
        get => source;
        set
        {
            if (source == value) return;
            source = value;
            Close();
            var file = $"{value}.stage.json";
            archive = Pictures.OpenArchiveWith(file) ?? throw new FormatException($"no stage {value}");
            foreach (var layer in JsonSerializer.Deserialize<StageFile>(archive.Read(file), jsonOptions)!.Layers)
                layers.Add((layer, Pictures.Get(archive, layer.Picture)));
        }
    }

    static float Swing(float seconds) => (float)Math.Sin(Frame.RealTime * Math.Tau / seconds);

    void Close()
    {
        layers.Clear();
        archive?.Dispose();
    }

    protected internal override void OnDestroy() => Close();

    /// <summary>Sideways shift of the floor in points, at most 40 either way: beyond that, the edges of near layers would show.</summary>
    public float Camera { get; set; }

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        foreach (var (layer, picture) in layers)
        {
            var middle = new Vector2(layer.X, layer.Y);
            var half = new Vector2(layer.Width, layer.Height) / 2;
            var at = Matrix3x2.CreateTranslation(Camera * layer.Factor, 0) * place;
            if (layer.Swing is [var x, var y, var degrees, var seconds])
                at = Matrix3x2.CreateRotation(degrees * MathF.PI / 180 * Swing(seconds), new(x, y)) * at;
            picture.Draw(batch, at, new(middle - half, middle + half), Color.White * alpha);
        }
    }
}
