using System.Globalization;

namespace Engine;

/// <summary>A text field of one line. Japanese is typed with the system's input method. The selection is in Input.Selection.cs.</summary>
public partial class Input : Component, ITouch, IDrag, IStated
{
    protected const float CaretWidth = 4, CaretHeight = 44;
    const float Blink = .5f;

    static Input? focused, lastFocused;

    private protected readonly TextBlock block = new();
    readonly TextBlock counter = new() { Size = 27, Weight = FontWeight.SemiBold };
    private protected string text = "", composed = "";
    double since;
    private protected float scrolled;

    // Recalculated when a letter changes, not in every frame.
    private protected bool changed = true;
    string displayed = "";
    float caretPlace, composedPlace;
    (float From, float To) selectionPlace;

    /// <summary>Raised when the player changes the text, not when code sets <see cref="Text"/>.</summary>
    [XmlName("change")] public event Action<string>? Changed;
    /// <summary>Raised when the player has finished: by Return or by a tap elsewhere.</summary>
    [XmlName("end")] public event Action? Ended;

    public string Text
    {
        get => text;
        set
        {
            text = Cut(Clean(value ?? ""), Limit);
            MoveCaret(text.Length);
            changed = true;
        }
    }

    /// <summary>Maximum number of letters as a player counts them; 0 is no limit.</summary>
    public int Limit { get; set; }
    /// <summary>Shows the number of letters and the limit.</summary>
    public bool Counts { get; set; }
    /// <summary>Shows dots in place of letters, for passwords.</summary>
    public bool Hidden { get; set; }
    /// <summary>Shown while the field is empty.</summary>
    public string Hint { get; set; } = "";

    /// <summary>Takes the focus as soon as the field is shown.</summary>
    public bool First { get; set; }

    /// <summary>Selects everything on focus if the text is a number, since numbers are usually replaced rather than edited.</summary>
    public bool ReplacesNumbers { get; set; }

    public float Font { get => block.Size; set => block.Size = value; }
    public FontWeight Weight { get => block.Weight; set => block.Weight = value; }
    public Rgba Color { get; set; } = Rgba.White;
    /// <summary>Distance between the edges and the letters.</summary>
    public float Padding { get; set; } = 28;
    public Rgba Caret { get; set; } = new(0xd9, 0x9f, 0x54);

    public bool Focused => focused == this;

    /// <summary>The focused field, or the one that was focused until the last tap. A popup returns the focus to it when it closes.</summary>
    public static Input? Last => focused ?? lastFocused;

    private protected virtual string Clean(string value) => value.Replace("\r", "").Replace('\n', ' ');
    static int Count(string letters) => new StringInfo(letters).LengthInTextElements;

    static string Cut(string value, int most)
    {
        if (most <= 0) return value;
        var letters = StringInfo.ParseCombiningCharacters(value);
        return letters.Length > most ? value[..letters[most]] : value;
    }

    public void Focus()
    {
        if (Focused) return;
        focused?.RemoveFocus();
        focused = this;
        Invalidate();
        Object.Set(WidgetState.Selected, true);
        TextInput.Typed += Type;
        TextInput.Composing += Compose;
        TextInput.Pressed += Key;
        TextInput.Start();
        PlaceWordList();
    }

    /// <summary>Tells the input method where the field is: its word list is shown below it.</summary>
    void PlaceWordList()
    {
        var area = Object.Area.Transform(Object.World);
        var (corner, size) = (Fonts.Middle + new Vector2(area.Min.X, -area.Max.Y) * Fonts.Scale, area.Size * Fonts.Scale);
        TextInput.SetRectangle((int)corner.X, (int)corner.Y, (int)size.X, (int)size.Y);
    }

    public void RemoveFocus()
    {
        if (!Focused) return;
        // People often tap the next button without finishing the last word in the input method.
        if (composed != "" && Object.Active) Type(composed);
        (focused, lastFocused) = (null, this);
        composed = "";
        MoveCaret(caret);
        Invalidate();
        Object.Set(WidgetState.Selected, false);
        TextInput.Typed -= Type;
        TextInput.Composing -= Compose;
        TextInput.Pressed -= Key;
        TextInput.Stop();
        Ended?.Invoke();
    }

    protected internal override void OnShow()
    {
        if (First) Focus();
    }

    protected internal override void OnHide() => RemoveFocus();

    protected internal override void OnDestroy()
    {
        RemoveFocus();
        if (lastFocused == this) lastFocused = null;
    }

    protected internal override void OnUpdate()
    {
        // The second press of a double-click that has opened this window mustn't take the focus away.
        if (!Pointer.WentDown || Pointer.Over == Object || !Pointer.PressCounts) return;
        // Letters that were typed before this press may still be waiting, if the last frame took long.
        if (Focused) Frame.Post(RemoveFocus);
        else if (lastFocused == this) lastFocused = null;
    }

    /// <summary>Inserts text in place of the selection. Letters beyond <see cref="Limit"/> are dropped; the existing text stays.</summary>
    private protected void Type(string typed)
    {
        composed = "";
        typed = Clean(typed);
        var rest = text.Remove(Selection.From, Selection.To - Selection.From);
        if (Limit > 0) typed = Count(rest) >= Limit ? "" : Cut(typed, Limit - Count(rest));
        Change(rest.Insert(Selection.From, typed), Selection.From + typed.Length);
    }

    void Compose(string now, int start, int length)
    {
        if (now != "" && HasSelection) Type("");
        composed = now;
        // The field may have moved since it got the focus, for example while a window opens.
        PlaceWordList();
        Invalidate();
    }

    void Change(string whole, int place)
    {
        MoveCaret(place);
        Invalidate();
        if (whole == text) return;
        text = whole;
        Changed?.Invoke(text);
    }

    private protected void Invalidate() => (since, changed) = (Frame.RealTime, true);

    int Step(int direction)
    {
        var letters = StringInfo.ParseCombiningCharacters(text);
        var place = Array.FindIndex(letters, l => l >= caret);
        if (place < 0) place = letters.Length;
        place = Math.Clamp(place + direction, 0, letters.Length);
        return place == letters.Length ? text.Length : letters[place];
    }

    private protected virtual void Key(TextKey key, bool shift)
    {
        if (composed != "") return;
        switch (key)
        {
            case TextKey.Left: MoveCaret(HasSelection && !shift ? Selection.From : Step(-1), shift); break;
            case TextKey.Right: MoveCaret(HasSelection && !shift ? Selection.To : Step(1), shift); break;
            case TextKey.Home or TextKey.Up: MoveCaret(0, shift); break;
            case TextKey.End or TextKey.Down: MoveCaret(text.Length, shift); break;
            case TextKey.SelectAll: Select(0, text.Length); break;
            case TextKey.Backspace or TextKey.Delete when HasSelection: Type(""); break;
            case TextKey.Backspace when caret > 0: var before = Step(-1); Change(text.Remove(before, caret - before), before); break;
            case TextKey.Delete when caret < text.Length: Change(text.Remove(caret, Step(1) - caret), caret); break;
            // The first press has opened the window with this field, or closed a message over it.
            case TextKey.Return when PressGuard.IsSecondPress(Engine.Key.Enter): break;
            case TextKey.Return:
                RemoveFocus();
                // Return also taps the window's main button.
                Pointer.Press(Engine.Key.Enter);
                break;
            case TextKey.Escape:
                RemoveFocus();
                PressGuard.RememberTap(Object, Engine.Key.Escape);
                break;
            case TextKey.Tab: FocusNext(shift ? -1 : 1); break;
            case TextKey.Copy or TextKey.Cut when HasSelection && !Hidden:
                Clipboard.Text = text[Selection.From..Selection.To];
                if (key == TextKey.Cut) Type("");
                break;
            case TextKey.Paste when Clipboard.Text is { Length: > 0 } pasted: Type(pasted); break;
        }
        Invalidate();
    }

    /// <summary>Moves the focus to the next field of the same window, and from the last one to the first.</summary>
    void FocusNext(int direction)
    {
        var sheet = Object;
        while (sheet.Parent is { } parent && !sheet.Blocks) sheet = parent;
        var fields = sheet.FindAll<Input>(hidden: false);
        var next = fields[(fields.IndexOf(this) + direction + fields.Count) % fields.Count];
        RemoveFocus();
        if (next == this || !next.Object.Active) return;
        next.Object.FindInParents<Scroll>()?.Reveal(next.Object);
        next.Focus();
        if (next is not LongInput) next.Select(0, next.text.Length);
    }

    string ToDisplayed(string letters) => Hidden ? new('●', Count(letters)) : letters;

    private protected float Width(string letters)
    {
        if (letters.Length == 0) return 0;
        // A text block doesn't count spaces at the end of a line, but the caret stands behind them.
        if (!Hidden && letters[^1] is ' ' or '　') return Width(letters + '.') - Width(".");
        block.Text = ToDisplayed(letters);
        return block.Measure().X;
    }

    /// <summary>Returns the gap between two letters that is nearest to a point of the field.</summary>
    /// <param name="letter">Returns the letter at this point instead.</param>
    private protected virtual int At(Vector2 point, bool letter = false) => Nearest(text, point.X - Object.Area.Min.X - Padding + scrolled, letter);

    private protected int Nearest(string line, float x, bool letter)
    {
        int[] places = [.. StringInfo.ParseCombiningCharacters(line), line.Length];
        // Measuring every beginning of a very long line would take minutes.
        var (best, end) = (0, letter ? Math.Max(1, places.Length - 1) : places.Length);
        while (end - best > 1)
        {
            var middle = (best + end) / 2;
            if (WidthTo(middle) <= x) best = middle;
            else end = middle;
        }
        if (!letter && best + 1 < places.Length && Math.Abs(WidthTo(best + 1) - x) < Math.Abs(WidthTo(best) - x)) best++;
        return places[best];

        float WidthTo(int place) => Width(line[..places[place]]);
    }

    void UpdateLayout()
    {
        changed = false;
        selectionPlace = (Width(text[..Selection.From]), Width(text[..Selection.To]));
        composedPlace = Width(text[..caret]);
        caretPlace = Width(text[..caret] + composed);
        displayed = ToDisplayed(text.Insert(caret, composed));
        CountLetters();
    }

    private protected void CountLetters() => counter.Text = $"{Count(text)}/{Limit}";

    /// <summary>Draws the number of letters and returns its left edge.</summary>
    private protected float DrawCounter(Batch batch, in Matrix3x2 place, float right, float middle, Color tint)
    {
        if (!Counts || Limit <= 0) return right;
        counter.Color = Color.Fade(.55f);
        var size = counter.Measure();
        counter.Draw(batch, Matrix3x2.CreateTranslation(right - size.X, middle + size.Y / 2) * place, tint);
        return right - size.X - Padding / 2;
    }

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        if (changed) UpdateLayout();
        var area = Object.Area;
        var tint = Microsoft.Xna.Framework.Color.White * alpha;
        var right = DrawCounter(batch, place, area.Max.X - Padding, area.Middle.Y, tint);
        var room = right - area.Min.X - Padding;
        scrolled = Focused ? Math.Clamp(scrolled, Math.Max(0, caretPlace - room), caretPlace) : 0;
        var left = area.Min.X + Padding - scrolled;
        block.Text = displayed == "" ? Hint : displayed;
        block.Color = displayed == "" ? Color.Fade(.45f) : Color;
        var height = block.Measure().Y;
        batch.PushClip(new Area(new(area.Min.X + Padding - CaretWidth, area.Min.Y), new(right + CaretWidth, area.Max.Y)).Transform(place));
        DrawSelection(batch, place, left + selectionPlace.From, left + selectionPlace.To, area.Middle.Y - CaretHeight / 2, alpha);
        block.Draw(batch, Matrix3x2.CreateTranslation(left, area.Middle.Y + height / 2) * place, tint);
        if (Focused) DrawCaret(batch, place, left + composedPlace, left + caretPlace, area.Middle.Y - CaretHeight / 2, Caret.Premultiplied(alpha));
        batch.PopClip();
    }

    /// <param name="from">Start of the text that is still being composed in the input method.</param>
    private protected void DrawCaret(Batch batch, in Matrix3x2 place, float from, float at, float bottom, Color color)
    {
        if (composed != "") batch.Fill(place, new(from, bottom, at, bottom + 2), color);
        if ((Frame.RealTime - since) % (2 * Blink) < Blink) batch.Fill(place, new(at, bottom, at + CaretWidth, bottom + CaretHeight), color);
    }
}
