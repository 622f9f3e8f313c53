using System.Globalization;

namespace Engine;

/// <summary>A field for a letter: its lines break at the edge, Return begins a new one, and what is written stays in view.</summary>
public sealed class LongInput : Input
{
    /// <summary>From one line to the next.</summary>
    public float Lines { get; set; } = 48;

    readonly List<(int Start, int End)> rows = [(0, 0)];
    readonly Dictionary<string, float> widths = [];
    string seen = "", broken = "";
    int row;
    float composedPlace, caretPlace;

    float Room => Object.Area.Size.X - 2 * Padding;

    private protected override string Clean(string value) => value.Replace("\r\n", "\n").Replace('\r', '\n');

    /// <summary>Letters are wide enough to break between any two of them.</summary>
    void Lay()
    {
        changed = false;
        seen = text.Insert(caret, composed);
        rows.Clear();
        var (start, width) = (0, 0f);
        foreach (var at in StringInfo.ParseCombiningCharacters(seen))
        {
            var letter = StringInfo.GetNextTextElement(seen, at);
            if (letter == "\n")
            {
                rows.Add((start, at));
                (start, width) = (at + 1, 0);
                continue;
            }
            if (!widths.TryGetValue(letter, out var wide)) widths[letter] = wide = Width(letter);
            if (width + wide > Room && at > start)
            {
                rows.Add((start, at));
                (start, width) = (at, 0);
            }
            width += wide;
        }
        rows.Add((start, seen.Length));
        row = RowOf(caret + composed.Length);
        var first = rows[row].Start;
        (composedPlace, caretPlace) = (Width(seen[first..Math.Max(first, caret)]), Width(seen[first..(caret + composed.Length)]));
        broken = string.Join('\n', Enumerable.Range(0, rows.Count).Select(Line));
        CountLetters();
    }

    int RowOf(int place) => rows.FindLastIndex(row => row.Start <= place);

    string Line(int row) => seen[rows[row].Start..rows[row].End];

    private protected override int At(Vector2 point)
    {
        if (changed) Lay();
        return In((int)((Object.Area.Max.Y - Padding / 2 - point.Y + scrolled) / Lines), point.X - Object.Area.Min.X - Padding);
    }

    int In(int row, float x)
    {
        row = Math.Clamp(row, 0, rows.Count - 1);
        return Math.Min(text.Length, rows[row].Start + Nearest(Line(row), x));
    }

    private protected override void Key(TextKey key, bool shift)
    {
        if (composed != "") return;
        if (changed) Lay();
        var x = Width(seen[rows[row].Start..caret]);
        switch (key)
        {
            case TextKey.Return: Type("\n"); break;
            case TextKey.Up: caret = row == 0 ? 0 : In(row - 1, x); break;
            case TextKey.Down: caret = row == rows.Count - 1 ? text.Length : In(row + 1, x); break;
            case TextKey.Home: caret = rows[row].Start; break;
            case TextKey.End: caret = rows[row].End; break;
            default: base.Key(key, shift); return;
        }
        Touch();
    }

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        if (changed) Lay();
        var area = Object.Area;
        var tint = Microsoft.Xna.Framework.Color.White * alpha;
        var foot = Counts ? 44 : Padding / 2;
        DrawCounter(batch, place, area.Max.X - Padding, area.Min.Y + foot / 2 + 4, tint);
        var room = area.Size.Y - Padding / 2 - foot;
        scrolled = Focused ? Math.Clamp(scrolled, Math.Max(0, (row + 1) * Lines - room), row * Lines) : 0;
        var (left, top) = (area.Min.X + Padding, area.Max.Y - Padding / 2 + scrolled);
        block.LineSpacing = Lines;
        block.Color = seen == "" ? Color.Fade(.45f) : Color;
        batch.PushClip(new Area(new(left - CaretWidth, area.Min.Y + foot), new(area.Max.X, area.Max.Y - Padding / 4)).Around(place));
        block.Text = seen == "" && !Focused ? Hint : broken;
        block.Draw(batch, Matrix3x2.CreateTranslation(left, top) * place, tint);
        if (Focused)
        {
            var bottom = top - (row + 1) * Lines + (Lines - CaretHeight) / 2;
            DrawCaret(batch, place, left + composedPlace, left + caretPlace, bottom, Caret.Premultiplied(alpha));
        }
        batch.PopClip();
    }
}
