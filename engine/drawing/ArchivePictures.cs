namespace Engine;

/// <summary>The pictures of an archive as far as they were asked for. They live as long as it does.</summary>
sealed class ArchivePictures(Archive archive)
{
    readonly Dictionary<string, Picture> pictures = [];
    readonly Func<string, PictureNotes> notes = PictureNotes.Read(archive);

    public Picture Get(string name, bool atOnce)
    {
        if (pictures.TryGetValue(name, out var picture))
            return picture;
        var file = name + ".png";
        var place = $"{file} of {archive.Path}";
        var (border, margin, shaded, scale) = notes(name);
        if (atOnce && archive.Read(file) is { } bytes)
        {
            picture = Pictures.Begin(new(place, () => bytes) { AtOnce = true, Scale = scale });
            var (width, height) = PictureJob.Size(bytes);
            (picture.Width, picture.Height) = (width / scale, height / scale);
        }
        else
            picture = Pictures.Begin(new(place, () => archive.Read(file)) { Scale = scale });
        (picture.Border, picture.Margin, picture.Shaded) = (border, margin, shaded);
        return pictures[name] = picture;
    }
}
