/*
 * Edits text in several rows by replacing the layout, key handling, hit test and drawing of Input,
 * which still does the focus, typing and change event. UpdateLayout splits the text, with the
 * unfinished composition inserted at the caret, into rows; the places of caret, selection and
 * pointer are worked out from these. The rows are only valid while changed is false, so At, Key
 * and OnDraw renew them before reading one.
 */
using System.Globalization;

namespace Engine;

/// <summary>A text field with several lines: lines break at the edge, Return begins a new one, and the caret stays in view.</summary>
public sealed class LongInput : Input
{
    const float LineEnd = 10;

    /// <summary>Distance between lines.</summary>
    public float Lines { get; set; } = 48;

    /// <summary>
    /// Half-open ranges in displayed, not in text. It starts with one empty row, and each layout
    /// adds at least one, so rows[row] exists.
    /// </summary>
    readonly List<(int Start, int End)> rows = [(0, 0)];
    readonly Dictionary<string, float> widths = [];
    readonly List<(int Row, float From, float To)> selectedParts = [];
    string displayed = "", broken = "";
    int row;
    float composedPlace, caretPlace;

    float Room => Object.Area.Size.X - 2 * Padding;

    private protected override string Clean(string value) => value.Replace("\r\n", "\n").Replace('\r', '\n');

    /// <summary>Breaks the text into rows. Unlike <see cref="TextBlock"/>, it breaks between any two letters.</summary>
    void UpdateLayout()
    {
        changed = false;
        displayed = text.Insert(caret, composed);
        rows.Clear();
        var (start, width) = (0, 0f);
        foreach (var at in StringInfo.ParseCombiningCharacters(displayed))
        {
            var letter = StringInfo.GetNextTextElement(displayed, at);
            if (letter == "\n")
            {
                // The line end itself belongs to no row: "ab\ncd" gives (0, 2) and (3, 5).
                rows.Add((start, at));
                (start, width) = (at + 1, 0);
                continue;
            }
            if (!widths.TryGetValue(letter, out var wide)) widths[letter] = wide = Width(letter);
            // A letter wider than the whole room still gets a row to itself; without at > start,
            // an empty row would be added before it.
            if (width + wide > Room && at > start)
            {
                rows.Add((start, at));
                (start, width) = (at, 0);
            }
            width += wide;
        }
        rows.Add((start, displayed.Length));
        row = RowOf(caret + composed.Length);
        // A composition may have begun on an earlier row; its underline then starts at the left
        // edge of this one.
        var first = rows[row].Start;
        (composedPlace, caretPlace) = (Width(displayed[first..Math.Max(first, caret)]), Width(displayed[first..(caret + composed.Length)]));
        selectedParts.Clear();
        for (var i = RowOf(Selection.From); HasSelection && i <= RowOf(Selection.To); i++)
        {
            var (from, to) = (Math.Max(rows[i].Start, Selection.From), Math.Min(rows[i].End, Selection.To));
            // If the selection continues on the next line, it is drawn a little beyond the end of this one.
            selectedParts.Add((i, Width(displayed[rows[i].Start..from]), Width(displayed[rows[i].Start..to]) + (Selection.To > rows[i].End ? LineEnd : 0)));
        }
        broken = string.Join('\n', Enumerable.Range(0, rows.Count).Select(Line));
        CountLetters();
    }

    /// <summary>
    /// A place where a line was broken at the edge counts as the start of the lower row: with (0,
    /// 2) and (2, 3), place 2 is in row 1.
    /// </summary>
    int RowOf(int place) => rows.FindLastIndex(row => row.Start <= place);

    string Line(int row) => displayed[rows[row].Start..rows[row].End];

    private protected override int At(Vector2 point, bool letter = false)
    {
        if (changed) UpdateLayout();
        return In((int)((Object.Area.Max.Y - Padding / 2 - point.Y + scrolled) / Lines), point.X - Object.Area.Min.X - Padding, letter);
    }

    int In(int row, float x, bool letter = false)
    {
        row = Math.Clamp(row, 0, rows.Count - 1);
        // During a composition displayed is longer than text, but the caret must stay within text.
        return Math.Min(text.Length, rows[row].Start + Nearest(Line(row), x, letter));
    }

    private protected override void Key(TextKey key, bool shift)
    {
        if (composed != "") return;
        // Several keys may arrive between two frames, and the rows would still belong to the text
        // before the last one.
        if (changed) UpdateLayout();
        var x = Width(displayed[rows[row].Start..caret]);
        switch (key)
        {
            case TextKey.Return when !PressGuard.IsSecondPress(Engine.Key.Enter): Type("\n"); break;
            case TextKey.Up: MoveCaret(row == 0 ? 0 : In(row - 1, x), shift); break;
            case TextKey.Down: MoveCaret(row == rows.Count - 1 ? text.Length : In(row + 1, x), shift); break;
            case TextKey.Home: MoveCaret(rows[row].Start, shift); break;
            case TextKey.End: MoveCaret(rows[row].End, shift); break;
            default: base.Key(key, shift); return;
        }
        Invalidate();
    }

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        if (changed) UpdateLayout();
        var area = Object.Area;
        var tint = Microsoft.Xna.Framework.Color.White * alpha;
        var foot = Counts ? 44 : Padding / 2;
        DrawCounter(batch, place, area.Max.X - Padding, area.Min.Y + foot / 2 + 4, tint);
        var room = area.Size.Y - Padding / 2 - foot;
        // Keeps the whole row of the caret in view: with 48 per row and a room of 200, row 5
        // allows 88 to 240.
        scrolled = Focused ? Math.Clamp(scrolled, Math.Max(0, (row + 1) * Lines - room), row * Lines) : 0;
        var (left, top) = (area.Min.X + Padding, area.Max.Y - Padding / 2 + scrolled);
        block.LineSpacing = Lines;
        block.Color = displayed == "" ? Color.Fade(.45f) : Color;
        batch.PushClip(new Area(new(left - CaretWidth, area.Min.Y + foot), new(area.Max.X, area.Max.Y - Padding / 4)).Transform(place));
        // Width measures with this same block and overwrites its text, so the text is set again
        // for each draw.
        block.Text = displayed == "" ? Hint : broken;
        foreach (var (at, from, to) in selectedParts) DrawSelection(batch, place, left + from, left + to, Bottom(at), alpha);
        block.Draw(batch, Matrix3x2.CreateTranslation(left, top) * place, tint);
        if (Focused) DrawCaret(batch, place, left + composedPlace, left + caretPlace, Bottom(row), Caret.Premultiplied(alpha));
        batch.PopClip();

        float Bottom(int row) => top - (row + 1) * Lines + (Lines - CaretHeight) / 2;
    }
}
