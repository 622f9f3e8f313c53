using System.Globalization;

namespace Engine;

/// <summary>A text field of one line. Japanese is typed with the system's input method. The selection is in Input.Choice.cs.</summary>
public partial class Input : Component, ITouch, IDrag, IStated
{
    protected const float CaretWidth = 4, CaretHeight = 44;
    const float Blink = .5f;

    static Input? focused, left;

    private protected readonly TextBlock block = new();
    readonly TextBlock counter = new() { Size = 27, Weight = FontWeight.SemiBold };
    private protected string text = "", composed = "";
    double since;
    private protected float scrolled;

    // Recalculated when a letter changes, not in every frame.
    private protected bool changed = true;
    string seen = "";
    float caretPlace, composedPlace;
    (float From, float To) chosenPlace;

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
            Go(text.Length);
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
    public static Input? Last => focused ?? left;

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
        focused?.Leave();
        focused = this;
        Touch();
        Object.Set(WidgetState.Selected, true);
        TextInput.Typed += Type;
        TextInput.Composing += Compose;
        TextInput.Pressed += Key;
        TextInput.Start();
        PlaceWords();
    }

    /// <summary>Tells the input method where the field is: its word list is shown below it.</summary>
    void PlaceWords()
    {
        var area = Object.Area.Around(Object.World);
        var (corner, size) = (Fonts.Middle + new Vector2(area.Min.X, -area.Max.Y) * Fonts.Scale, area.Size * Fonts.Scale);
        TextInput.SetRectangle((int)corner.X, (int)corner.Y, (int)size.X, (int)size.Y);
    }

    public void Leave()
    {
        if (!Focused) return;
        (focused, left) = (null, this);
        composed = "";
        Go(caret);
        Touch();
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

    protected internal override void OnHide() => Leave();

    protected internal override void OnDestroy()
    {
        Leave();
        if (left == this) left = null;
    }

    protected internal override void OnUpdate()
    {
        if (!Pointer.WentDown || Pointer.Over == Object) return;
        if (Focused) Leave();
        else if (left == this) left = null;
    }

    /// <summary>Inserts text in place of the selection. Letters beyond <see cref="Limit"/> are dropped; the existing text stays.</summary>
    private protected void Type(string typed)
    {
        composed = "";
        typed = Clean(typed);
        var rest = text.Remove(Chosen.From, Chosen.To - Chosen.From);
        if (Limit > 0) typed = Count(rest) >= Limit ? "" : Cut(typed, Limit - Count(rest));
        Change(rest.Insert(Chosen.From, typed), Chosen.From + typed.Length);
    }

    void Compose(string now, int start, int length)
    {
        if (now != "" && HasChoice) Type("");
        composed = now;
        // The field may have moved since it got the focus, for example while a window opens.
        PlaceWords();
        Touch();
    }

    void Change(string whole, int place)
    {
        Go(place);
        Touch();
        if (whole == text) return;
        text = whole;
        Changed?.Invoke(text);
    }

    private protected void Touch() => (since, changed) = (Frame.RealTime, true);

    int Step(int way)
    {
        var letters = StringInfo.ParseCombiningCharacters(text);
        var place = Array.FindIndex(letters, l => l >= caret);
        if (place < 0) place = letters.Length;
        place = Math.Clamp(place + way, 0, letters.Length);
        return place == letters.Length ? text.Length : letters[place];
    }

    private protected virtual void Key(TextKey key, bool shift)
    {
        if (composed != "") return;
        switch (key)
        {
            case TextKey.Left: Go(HasChoice && !shift ? Chosen.From : Step(-1), shift); break;
            case TextKey.Right: Go(HasChoice && !shift ? Chosen.To : Step(1), shift); break;
            case TextKey.Home or TextKey.Up: Go(0, shift); break;
            case TextKey.End or TextKey.Down: Go(text.Length, shift); break;
            case TextKey.SelectAll: Choose(0, text.Length); break;
            case TextKey.Backspace or TextKey.Delete when HasChoice: Type(""); break;
            case TextKey.Backspace when caret > 0: var before = Step(-1); Change(text.Remove(before, caret - before), before); break;
            case TextKey.Delete when caret < text.Length: Change(text.Remove(caret, Step(1) - caret), caret); break;
            case TextKey.Return:
                Leave();
                // Return also taps the window's main button.
                Pointer.Press(Engine.Key.Enter);
                break;
            case TextKey.Escape: Leave(); break;
            case TextKey.Tab: GoOn(shift ? -1 : 1); break;
            case TextKey.Copy or TextKey.Cut when HasChoice && !Hidden:
                Clipboard.Text = text[Chosen.From..Chosen.To];
                if (key == TextKey.Cut) Type("");
                break;
            case TextKey.Paste when Clipboard.Text is { Length: > 0 } pasted: Type(pasted); break;
        }
        Touch();
    }

    /// <summary>Moves the focus to the next field of the same window, and from the last one to the first.</summary>
    void GoOn(int way)
    {
        var sheet = Object;
        while (sheet.Parent is { } parent && !sheet.Blocks) sheet = parent;
        var fields = sheet.FindAll<Input>(hidden: false);
        var next = fields[(fields.IndexOf(this) + way + fields.Count) % fields.Count];
        Leave();
        if (next == this || !next.Object.Active) return;
        next.Object.Around<Scroll>()?.Reveal(next.Object);
        next.Focus();
        if (next is not LongInput) next.Choose(0, next.text.Length);
    }

    string Seen(string letters) => Hidden ? new('●', Count(letters)) : letters;

    private protected float Width(string letters)
    {
        if (letters.Length == 0) return 0;
        block.Text = Seen(letters);
        return block.Measure().X;
    }

    /// <summary>Returns the gap between two letters that is nearest to a point of the field.</summary>
    /// <param name="letter">Returns the letter at this point instead.</param>
    private protected virtual int At(Vector2 point, bool letter = false) => Nearest(text, point.X - Object.Area.Min.X - Padding + scrolled, letter);

    private protected int Nearest(string line, float x, bool letter)
    {
        var best = 0;
        foreach (var place in StringInfo.ParseCombiningCharacters(line).Append(line.Length))
            if (letter ? place < line.Length && Width(line[..place]) <= x : Math.Abs(Width(line[..place]) - x) < Math.Abs(Width(line[..best]) - x))
                best = place;
        return best;
    }

    void Lay()
    {
        changed = false;
        chosenPlace = (Width(text[..Chosen.From]), Width(text[..Chosen.To]));
        composedPlace = Width(text[..caret]);
        caretPlace = Width(text[..caret] + composed);
        seen = Seen(text.Insert(caret, composed));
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
        if (changed) Lay();
        var area = Object.Area;
        var tint = Microsoft.Xna.Framework.Color.White * alpha;
        var right = DrawCounter(batch, place, area.Max.X - Padding, area.Middle.Y, tint);
        var room = right - area.Min.X - Padding;
        scrolled = Focused ? Math.Clamp(scrolled, Math.Max(0, caretPlace - room), caretPlace) : 0;
        var left = area.Min.X + Padding - scrolled;
        block.Text = seen == "" ? Hint : seen;
        block.Color = seen == "" ? Color.Fade(.45f) : Color;
        var height = block.Measure().Y;
        batch.PushClip(new Area(new(area.Min.X + Padding - CaretWidth, area.Min.Y), new(right + CaretWidth, area.Max.Y)).Around(place));
        DrawChosen(batch, place, left + chosenPlace.From, left + chosenPlace.To, area.Middle.Y - CaretHeight / 2, alpha);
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
