namespace Engine;

/// <summary>The pictures requested from an archive so far. They are kept as long as the archive.</summary>
sealed class ArchivePictures(Archive archive)
{
    readonly Dictionary<string, Picture> pictures = [];
    readonly Func<string, PictureMetadata> metadata = PictureMetadata.Read(archive);

    /// <summary>The size of a theme picture is available at once; the picture itself is loaded when it is first drawn.</summary>
    public Picture Get(string name, bool ofTheme)
    {
        if (pictures.TryGetValue(name, out var picture))
            return picture;
        var file = name + ".png";
        var (border, margin, shaded, scale) = metadata(name);
        picture = new PictureJob($"{file} of {archive.Path}", () => archive.Read(file)) { OfTheme = ofTheme, Scale = scale }.Picture;
        (picture.Border, picture.Margin, picture.Shaded) = (border, margin, shaded);
        if (ofTheme)
            (picture.Width, picture.Height) = Measure(file, scale);
        return pictures[name] = picture;
    }

    (float, float) Measure(string file, float scale)
    {
        try
        {
            var (width, height) = archive.Read(file) is { } bytes ? PictureJob.Size(bytes) : (1, 1);
            return (width / scale, height / scale);
        }
        catch (Exception)
        {
            // Loading the picture will fail as well and log the reason.
            return (1, 1);
        }
    }
}
