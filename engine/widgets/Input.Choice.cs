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
    int begun;
    int taps;
    double lastTap = double.NegativeInfinity;
    Vector2 tapped;

    private protected (int From, int To) Chosen => (Math.Min(begun, caret), Math.Max(begun, caret));
    private protected bool HasChoice => begun != caret;

    /// <param name="chooses">Whether to select the text between the old and the new place.</param>
    private protected void Go(int place, bool chooses = false)
    {
        caret = place;
        if (!chooses) begun = place;
    }

    void Choose(int from, int to) => (begun, caret) = (from, to);

    void ITouch.Press(Vector2 canvas) { }

    /// <summary>A double tap selects a word, a triple tap everything.</summary>
    void ITouch.Release(bool isTap)
    {
        if (!isTap) return;
        var (now, chooses) = (Pointer.Now.Position, Focused && Pointer.Now.Shift);
        taps = Frame.RealTime - lastTap < Double && Vector2.Distance(now, tapped) < Near ? taps + 1 : 1;
        (lastTap, tapped) = (Frame.RealTime, now);
        var enters = !Focused;
        Focus();
        var point = Object.ToLocal(now);
        if (enters && ReplacesNumbers && double.TryParse(text, CultureInfo.InvariantCulture, out _)) Choose(0, text.Length);
        else if (taps == 1 || chooses) Go(At(point), chooses);
        else if (taps == 2 && !Hidden) ChooseWord(At(point, letter: true));
        else Choose(0, text.Length);
        Touch();
    }

    /// <summary>A finger that moves up or down scrolls the page around the field, except in a focused field with several lines.</summary>
    bool IDrag.Takes(Vector2 way) => Math.Abs(way.X) > Math.Abs(way.Y) || this is LongInput && Focused;

    void IDrag.BeginDrag(Vector2 canvas)
    {
        var chooses = Focused && Pointer.Now.Shift;
        Focus();
        Go(At(Object.ToLocal(canvas)), chooses);
    }

    void IDrag.Drag(Vector2 canvas, Vector2 way)
    {
        Go(At(Object.ToLocal(canvas)), chooses: true);
        Touch();
    }

    void IDrag.EndDrag() { }

    /// <summary>Japanese has no spaces between words, so a change of script is taken as the end of one.</summary>
    void ChooseWord(int letter)
    {
        var letters = StringInfo.ParseCombiningCharacters(text);
        var at = Array.IndexOf(letters, letter);
        if (at < 0) return;
        var (first, last) = (at, at + 1);
        while (first > 0 && Kind(letters[first - 1]) == Kind(letter)) first--;
        while (last < letters.Length && Kind(letters[last]) == Kind(letter)) last++;
        Choose(letters[first], last == letters.Length ? text.Length : letters[last]);
    }

    int Kind(int letter) => Rune.TryGetRuneAt(text, letter, out var rune) ? rune.Value switch
    {
        >= 0x3041 and <= 0x309f => 1,
        >= 0x30a0 and <= 0x30ff => 2,
        '々' or >= 0x3400 and <= 0x9fff or >= 0x20000 => 3,
        _ => Rune.IsLetterOrDigit(rune) ? 4 : Rune.IsWhiteSpace(rune) ? 5 : 6,
    } : 0;

    private protected void DrawChosen(Batch batch, in Matrix3x2 place, float from, float to, float bottom, float alpha)
    {
        if (to > from) batch.Fill(place, new(from, bottom, to, bottom + CaretHeight), Caret.Fade(.45f).Premultiplied(alpha));
    }
}
