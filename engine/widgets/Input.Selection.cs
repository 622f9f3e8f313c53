using System.Globalization;
using System.Text;

namespace Engine;

// The selection: from where it began to the caret. The next letter typed replaces it.
public partial class Input
{
    /// <summary>The longest time in seconds and the largest distance in canvas points between two taps of a double tap.</summary>
    const double Double = .4;
    const float Near = 16;

    private protected int caret;
    int selectionStart;
    int taps;
    double lastTap = double.NegativeInfinity;
    Vector2 tapped;

    private protected (int From, int To) Selection => (Math.Min(selectionStart, caret), Math.Max(selectionStart, caret));
    private protected bool HasSelection => selectionStart != caret;

    /// <param name="extendsSelection">Whether to select the text between the old and the new place.</param>
    private protected void MoveCaret(int place, bool extendsSelection = false)
    {
        caret = place;
        if (!extendsSelection) selectionStart = place;
    }

    void Select(int from, int to) => (selectionStart, caret) = (from, to);

    void ITouch.Press(Vector2 canvas) { }

    /// <summary>A double tap selects a word, a triple tap everything.</summary>
    void ITouch.Release(bool isTap)
    {
        if (!isTap) return;
        var (now, extendsSelection) = (Pointer.Now.Position, Focused && Pointer.Now.Shift);
        taps = Frame.RealTime - lastTap < Double && Vector2.Distance(now, tapped) < Near ? taps + 1 : 1;
        (lastTap, tapped) = (Frame.RealTime, now);
        var enters = !Focused;
        Focus();
        var point = Object.ToLocal(now);
        if (enters && ReplacesNumbers && double.TryParse(text, CultureInfo.InvariantCulture, out _)) Select(0, text.Length);
        else if (taps == 1 || extendsSelection) MoveCaret(At(point), extendsSelection);
        else if (taps == 2 && !Hidden) SelectWord(At(point, letter: true));
        else Select(0, text.Length);
        Invalidate();
    }

    /// <summary>A finger that moves up or down scrolls the page around the field, except in a focused field with several lines.</summary>
    bool IDrag.CanDrag(Vector2 delta) => Math.Abs(delta.X) > Math.Abs(delta.Y) || this is LongInput && Focused;

    void IDrag.BeginDrag(Vector2 canvas)
    {
        var extendsSelection = Focused && Pointer.Now.Shift;
        Focus();
        MoveCaret(At(Object.ToLocal(canvas)), extendsSelection);
    }

    void IDrag.Drag(Vector2 canvas, Vector2 delta)
    {
        MoveCaret(At(Object.ToLocal(canvas)), extendsSelection: true);
        Invalidate();
    }

    void IDrag.EndDrag() { }

    /// <summary>Japanese has no spaces between words, so a change of script is taken as the end of one.</summary>
    void SelectWord(int letter)
    {
        var letters = StringInfo.ParseCombiningCharacters(text);
        var at = Array.IndexOf(letters, letter);
        if (at < 0) return;
        var (first, last) = (at, at + 1);
        while (first > 0 && Kind(letters[first - 1]) == Kind(letter)) first--;
        while (last < letters.Length && Kind(letters[last]) == Kind(letter)) last++;
        Select(letters[first], last == letters.Length ? text.Length : letters[last]);
    }

    int Kind(int letter) => Rune.TryGetRuneAt(text, letter, out var rune) ? rune.Value switch
    {
        >= 0x3041 and <= 0x309f => 1,
        >= 0x30a0 and <= 0x30ff => 2,
        '々' or >= 0x3400 and <= 0x9fff or >= 0x20000 => 3,
        _ => Rune.IsLetterOrDigit(rune) ? 4 : Rune.IsWhiteSpace(rune) ? 5 : 6,
    } : 0;

    private protected void DrawSelection(Batch batch, in Matrix3x2 place, float from, float to, float bottom, float alpha)
    {
        if (to > from) batch.Fill(place, new(from, bottom, to, bottom + CaretHeight), Caret.Fade(.45f).Premultiplied(alpha));
    }
}
