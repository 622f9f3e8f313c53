namespace Engine;

/// <summary>
/// The pages of what stays: the theme's pictures and the letters. Both begin on the same texture, so that a usual screen needs only one.
/// </summary>
static class Pages
{
    /// <summary>The first one is small: a new texture takes its time, and the player waits for the first picture.</summary>
    const int FirstHeight = 1024, LetterHeight = 512;

    /// <summary>Letters of every size and weight that was shown pile up; from so many pages on they begin anew.</summary>
    const int MostLetterPages = 4;

    static readonly List<Page> letters = [], pictures = [];

    static void Begin()
    {
        var first = TextureMemory.New(Page.Side, FirstHeight, false);
        letters.Add(new(first, 0, LetterHeight));
        pictures.Add(new(first, LetterHeight, FirstHeight - LetterHeight));
    }

    public static Spot AddLetter(int width, int height, byte[] data) => Add(letters, width, height, data, 0);

    public static Spot AddPicture(int width, int height, byte[] data, int start) => Add(pictures, width, height, data, start);

    static Spot Add(List<Page> pages, int width, int height, byte[] data, int start)
    {
        if (pages.Count == 0)
            Begin();
        if (pages[^1].Add(width, height, data, start) is { } spot)
            return spot;
        pages.Add(new());
        return pages[^1].Add(width, height, data, start) ?? throw new InvalidOperationException($"{width} × {height} is too large for a page");
    }

    public static bool TooManyLetters => letters.Count > MostLetterPages;

    public static void ForgetLetters()
    {
        if (letters.Count > 1)
            letters.RemoveRange(1, letters.Count - 1);
        if (letters.Count > 0)
            letters[0].Clear();
    }
}
