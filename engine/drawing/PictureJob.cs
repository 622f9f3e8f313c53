using StbImageSharp;

namespace Engine;

/// <summary>Loads and decodes one picture: on a background thread, or on the frame thread if that needs it earlier.</summary>
sealed class PictureJob
{
    const int LongestSide = 8192, MostPixels = 40_000_000;

    readonly Lazy<Pixels?> pixels;

    public PictureJob(string name, Func<byte[]?> read)
    {
        pixels = new(() => Decode(name, read));
        Picture = new(this);
    }

    public Picture Picture { get; }

    /// <summary>Pictures of the theme are loaded before the screen that contains them is shown, and they are kept.</summary>
    public bool OfTheme { get; init; }

    /// <summary>Pixels of the picture for each canvas point.</summary>
    public float Scale { get; init; } = 1;

    public bool Begun { get; set; }

    /// <summary>Callbacks, which run on the frame thread.</summary>
    public List<Action<Picture>> Done { get; } = [];

    /// <summary>The decoded picture; null if it is missing or damaged.</summary>
    public Pixels? Pixels => pixels.Value;

    /// <summary>Uploads the picture to the graphics card. Decodes it first if that isn't done yet.</summary>
    public void Finish()
    {
        if (Picture.Ready)
            return;
        using var pixels = Pixels;
        if (pixels == null)
        {
            Picture.SetTexture(Pictures.Empty);
            return;
        }
        (Picture.Width, Picture.Height) = (pixels.Width / Scale, pixels.Height / Scale);
        if (pixels.Shared)
            TextureAtlas.Add(Picture, pixels, OfTheme);
        else
            Picture.SetTexture(new AtlasRegion(TextureMemory.New(pixels), 0, 0, pixels.Width, pixels.Height));
        if (!OfTheme)
            Layout.Invalidate();
    }

    static Pixels? Decode(string name, Func<byte[]?> read)
    {
        try
        {
            return read() is { } file ? Decode(file) : null;
        }
        catch (Exception fault)
        {
            // The file may come from a server, and the library throws many kinds of exceptions.
            Log.ErrorOnce($"the picture {name} can't be shown: {fault.Message}");
            return null;
        }
    }

    static Pixels Decode(byte[] file)
    {
        var (width, height) = Size(file);
        if (file.AsSpan().StartsWith(PngReader.Signature) && PngReader.Read(file, width, height) is { } known)
            return known;
        var image = ImageResult.FromStream(new EndingStream(file), ColorComponents.RedGreenBlueAlpha);
        var pixels = new Pixels(image.Width, image.Height);
        for (var y = 0; y < image.Height; y++)
            pixels.Write(y, image.Data.AsSpan(y * image.Width * 4, image.Width * 4), 4);
        pixels.Finish();
        return pixels;
    }

    /// <summary>Reads the size from the header of a PNG or JPEG file. Throws if it isn't plausible.</summary>
    public static (int Width, int Height) Size(byte[] file)
    {
        var (width, height) = file.AsSpan().StartsWith(PngReader.Signature) ? PngReader.Size(file)
            : file.AsSpan().StartsWith<byte>([0xff, 0xd8, 0xff]) ? JpegSize(file)
            : throw new InvalidDataException("it is neither PNG nor JPEG");
        if (width is <= 0 or > LongestSide || height is <= 0 or > LongestSide || width * height > MostPixels)
            throw new InvalidDataException($"it would be {width} × {height}");
        return (width, height);
    }

    static (int, int) JpegSize(byte[] file) => ImageInfo.FromStream(new EndingStream(file)) is { } head ? (head.Width, head.Height) : (0, 0);
}
