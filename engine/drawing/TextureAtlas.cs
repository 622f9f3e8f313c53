namespace Engine;

/// <summary>The textures that small pictures share. Letters and the theme begin on the same one, so that a normal screen needs no other.</summary>
static class TextureAtlas
{
    /// <summary>The first texture is small: creating one takes time, and the player is waiting for the first frame.</summary>
    const int FirstHeight = 1024, LetterHeight = 512;

    /// <summary>Letters accumulate in every size and weight. At this number of pages all of them are dropped and drawn again when needed.</summary>
    const int MostLetterPages = 4;

    static readonly List<AtlasPage> letters = [], theme = [];

    // A full page is referenced only by its pictures and is freed with the last of them.
    static AtlasPage? temporaryPage;

    public static AtlasRegion AddLetter(int width, int height, byte[] data) => Add(letters, width, height, data, 0);

    /// <summary>Adds a picture with its smaller levels. Pictures of the theme are kept apart from those that are needed only for a time.</summary>
    public static void Add(Picture picture, Pixels pixels, bool ofTheme)
    {
        Picture? half = null;
        for (var level = pixels.Levels - 1; level >= 0; level--)
        {
            var (width, height) = pixels.Size(level);
            var start = pixels.Start(level);
            var region = ofTheme ? Add(theme, width, height, pixels.Data, start) : AddTemporary(width, height, pixels.Data, start);
            var now = level > 0 ? new Picture(null) : picture;
            now.SetTexture(region.Inside(pixels.Edge), half);
            half = now;
        }
    }

    static AtlasRegion AddTemporary(int width, int height, byte[] data, int start)
    {
        if (temporaryPage?.Add(width, height, data, start) is { } region)
            return region;
        temporaryPage = new();
        return temporaryPage.Add(width, height, data, start)!.Value;
    }

    static AtlasRegion Add(List<AtlasPage> pages, int width, int height, byte[] data, int start)
    {
        if (pages.Count == 0)
            Begin();
        if (pages[^1].Add(width, height, data, start) is { } region)
            return region;
        pages.Add(new());
        return pages[^1].Add(width, height, data, start)!.Value;
    }

    static void Begin()
    {
        var first = TextureMemory.New(AtlasPage.Side, FirstHeight, false);
        letters.Add(new(first, 0, LetterHeight));
        theme.Add(new(first, LetterHeight, FirstHeight - LetterHeight));
    }

    public static bool TooManyLetters => letters.Count > MostLetterPages;

    public static void ForgetLetters()
    {
        if (letters.Count == 0)
            return;
        letters.RemoveRange(1, letters.Count - 1);
        letters[0].Clear();
    }
}
