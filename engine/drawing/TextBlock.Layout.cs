using System.Text;

namespace Engine;

// Breaks the text into lines and places its letters.
public sealed partial class TextBlock
{
    /// <summary>Distance from the middle of a line down to the baseline at font size 1, so that the letters look centred.</summary>
    const float BaselineOffset = .36f;

    /// <summary>Distance between lines at font size 1.</summary>
    const float NaturalLine = 1.45f;

    /// <summary>A character or a line break. From: its index in the text; Shown: the number of visible characters before it.</summary>
    struct Letter
    {
        public int Code, From, Shown;
        public float Size, Width, X;
        public Color Color;
    }

    struct Line
    {
        public int Start, End;
        public float Width, Height, Biggest;
        public readonly float Baseline => Height / 2 + BaselineOffset * Biggest;
    }

    readonly FastList<Letter> letters = new();
    readonly FastList<Line> lines = new(2);
    Vector2 extent;
    float widthScale;

    /// <summary>Whether the text is a number, perhaps with "Lv" or 「個」 beside it. It is never cut or broken, since it would then show another number.</summary>
    bool isNumber;
    const int LettersByNumber = 3;

    /// <summary>Whether the end of the text was left out.</summary>
    internal bool IsTruncated { get; private set; }

    /// <summary>Returns how many characters of the text, including tags, fit a box of this size: all of them, if narrower letters make that possible.</summary>
    public int CharactersThatFit(float width, float height)
    {
        layoutValid = false;
        ReadLetters();
        if (Break(width, height, minWidthScale))
            return text.Length;
        Break(width, height, 1);
        return letters[lines.Last.End].From;
    }

    void UpdateLayout()
    {
        if (layoutValid)
            return;
        layoutValid = true;
        drawnVersion = 0;
        ReadLetters();
        var fits = Fits(1) || minWidthScale < 1 && Fits(minWidthScale);
        if (!fits && isNumber)
            Shrink();
        else if (!fits && cut)
            AddEllipsis();
        else if (fits && widthScale < 1)
            Widen();
        IsTruncated = !fits && !isNumber;
        extent = default;
        for (var i = 0; i < lines.Count; i++)
            extent = new(MathF.Max(extent.X, lines[i].Width), extent.Y + lines[i].Height);
    }

    bool Fits(float widthScale)
    {
        var whole = Break(isNumber || cut && maxHeight <= 0 ? 0 : maxWidth, maxHeight, widthScale);
        for (var i = 0; whole && (isNumber || cut) && maxWidth > 0 && i < lines.Count; i++)
            whole = lines[i].Width <= maxWidth + .01f;
        return whole;
    }

    /// <summary>Finds the widest letters that still fit.</summary>
    void Widen()
    {
        var (good, bad) = (widthScale, 1f);
        for (var i = 0; i < 5; i++)
            if (Fits((good + bad) / 2))
                good = widthScale;
            else
                bad = widthScale;
        Fits(good);
    }

    /// <summary>Makes a number small enough for its line.</summary>
    void Shrink()
    {
        var between = spacing * (letters.Count - 1);
        var part = Math.Max(.1f, (maxWidth - between) / (lines[0].Width - between));
        for (var i = 0; i < letters.Count; i++)
        {
            letters[i].Size *= part;
            letters[i].Width *= part;
        }
        lines[0] = PlaceLine(0, letters.Count);
    }

    void ReadLetters()
    {
        letters.Clear();
        int words = 0, digits = 0;
        var tags = rich ? new TextTags(size, color) : null;
        var face = Fonts.Get(weight);
        var shown = 0;
        for (var i = 0; i < text.Length;)
        {
            if (tags != null && text[i] == '<' && tags.Read(text.AsSpan(i)) is > 0 and var tag)
            {
                i += tag;
                continue;
            }
            Rune.DecodeFromUtf16(text.AsSpan(i), out var rune, out var length);
            if (rune.Value == '\n' || !Rune.IsControl(rune))
            {
                var now = tags?.Size ?? size;
                var width = rune.Value == '\n' ? 0 : face.Width(rune.Value) * now;
                letters.Add(new() { Code = rune.Value, From = i, Shown = shown, Size = now, Width = width, Color = tags?.Color ?? color });
                if (Rune.IsDigit(rune)) digits++;
                else if (Rune.IsWhiteSpace(rune)) words = int.MaxValue / 2;
                else if (Rune.IsLetter(rune)) words++;
            }
            i += length;
            shown += length;
        }
        isNumber = digits > 0 && words <= LettersByNumber;
    }

    /// <summary>Which words are kept whole.</summary>
    enum WordProtection { None, Kanji, All }

    /// <summary>Breaks the text into lines. Returns false if they don't all fit the height.</summary>
    bool Break(float width, float height, float widthScale)
    {
        this.widthScale = widthScale;
        var whole = Fill(width, height, int.MaxValue, out var splitsWord);
        // Keeping words whole mustn't add a line, since there may be something else below the text.
        return whole && splitsWord ? Fill(width, height, lines.Count, out _) : whole;
    }

    bool SplitsWord(int at, WordProtection protection) =>
        protection >= WordProtection.Kanji && LineBreaks.SplitsWord(letters[at - 1].Code, letters[at].Code)
        || protection == WordProtection.All && LineBreaks.SplitsHiragana(Code(at - 3), Code(at - 2), letters[at - 1].Code, letters[at].Code);

    int Code(int at) => at < 0 ? 0 : letters[at].Code;

    /// <param name="most">Maximum number of lines: words are kept whole as long as the rest still fits. Without a maximum, words may be split.</param>
    bool Fill(float width, float height, int most, out bool splitsWord)
    {
        splitsWord = false;
        lines.Clear();
        width = width > 0 ? width + .01f : float.MaxValue;
        var used = 0f;
        for (var start = 0; ;)
        {
            var protection = most == int.MaxValue ? WordProtection.None : WordProtection.All;
            var end = NextEnd(start, width, protection);
            while (protection > WordProtection.None && lines.Count + 1 + LinesFrom(end, width) > most) end = NextEnd(start, width, --protection);
            splitsWord |= end > start && end < letters.Count && SplitsWord(end, WordProtection.All);
            var line = PlaceLine(start, end);
            if (height > 0 && lines.Count > 0 && used + line.Biggest > height)
                return false;
            lines.Add(line);
            used += line.Height;
            if (end == letters.Count)
                return true;
            start = After(end);
        }
    }

    int NextEnd(int start, float width, WordProtection protection) => KeepPhraseTogether(start, LineEnd(start, width, protection));

    int After(int end) => letters[end].Code == '\n' ? end + 1 : end;

    int LinesFrom(int end, float width)
    {
        var count = 0;
        for (; end < letters.Count; count++) end = NextEnd(After(end), width, WordProtection.None);
        return count;
    }

    int LineEnd(int start, float width, WordProtection protection)
    {
        const int longestWord = 5;
        var used = 0f;
        int mayEnd = start, wordEnd = start;
        for (var i = start; i < letters.Count; i++)
        {
            var letter = letters[i];
            if (letter.Code == '\n')
                return i;
            if (i > start && LineBreaks.CanBreak(letters[i - 1].Code, letter.Code))
            {
                mayEnd = i;
                if (!SplitsWord(i, protection)) wordEnd = i;
            }
            used += letter.Width * widthScale;
            // Spaces are invisible, so they may go beyond the edge.
            if (used > width && i > start && letter.Code is not (' ' or '　'))
                return wordEnd > start && mayEnd - wordEnd <= longestWord ? wordEnd : mayEnd > start ? mayEnd : i;
            used += spacing;
        }
        return letters.Count;
    }

    /// <summary>If only a few letters of a paragraph are left for its last line, moves the beginning of their phrase there as well.</summary>
    int KeepPhraseTogether(int start, int end)
    {
        const int few = 3, most = 10;
        for (var i = end; i < letters.Count && letters[i].Code != '\n'; i++)
            if (i - end == few)
                return end;
        if (end == letters.Count || letters[end].Code == '\n')
            return end;
        // Not farther back than this, so that the phrase fits on its new line.
        var nearest = end - Math.Min(most, (end - start) / 2);
        for (var i = end - 1; i > nearest; i--)
            if (LineBreaks.CanBreak(letters[i - 1].Code, letters[i].Code) && LineBreaks.BeginsPhrase(letters[i - 1].Code, letters[i].Code))
                return i;
        return end;
    }

    /// <summary>Places the letters of a line and measures it.</summary>
    Line PlaceLine(int start, int end)
    {
        float x = 0, width = 0, biggest = 0;
        for (var i = start; i < end; i++)
        {
            ref var letter = ref letters[i];
            letter.X = x;
            x += letter.Width * widthScale;
            if (letter.Code is not (' ' or '　'))
                width = x;
            x += spacing;
            biggest = MathF.Max(biggest, letter.Size);
        }
        if (biggest == 0)
            biggest = size;
        var height = lineSpacing > 0 ? lineSpacing : biggest * NaturalLine;
        return new() { Start = start, End = end, Width = width, Height = height, Biggest = biggest };
    }

    /// <summary>Adds "…" to each line that is too long, and to the last line if text after it is left out.</summary>
    void AddEllipsis()
    {
        var room = maxWidth > 0 ? maxWidth : float.MaxValue;
        for (var i = 0; i < lines.Count; i++)
        {
            var (start, end) = (lines[i].Start, lines[i].End);
            if (lines[i].Width <= room && (i < lines.Count - 1 || end == letters.Count))
                continue;
            var dots = Fonts.Get(weight).Width('…');
            var used = 0f;
            for (end = start; end < letters.Count - 1 && letters[end].Code != '\n'; end++)
            {
                used += letters[end].Width * widthScale + spacing;
                if (used + dots * letters[end].Size * widthScale > room)
                    break;
            }
            // The dots replace the first letter that is left out and look like the one before it.
            var like = letters[Math.Max(start, end - 1)];
            letters[end] = letters[end] with { Code = '…', Size = like.Size, Color = like.Color, Width = dots * like.Size };
            lines[i] = PlaceLine(start, end + 1);
        }
    }
}
