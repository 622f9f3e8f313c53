using System.Globalization;

namespace Engine;

/// <summary>A line that the player types: Japanese through the system's input method, with a limit of letters.</summary>
public sealed class Input : Component, ITouch, IStated
{
    const float Padding = 28, CaretWidth = 4, Blink = .5f;

    static Input? focused;

    readonly TextBlock block = new();
    readonly TextBlock counter = new() { Size = 27, Weight = FontWeight.SemiBold };
    string text = "", composed = "";
    int caret;
    double since;
    float scrolled;

    /// <summary>The player changed the text. Code that sets <see cref="Text"/> hears nothing.</summary>
    [Word("change")] public event Action<string>? Changed;
    /// <summary>The player is done: Return, or a tap elsewhere.</summary>
    [Word("end")] public event Action? Ended;

    /// <summary>What is typed, in letters as a player counts them.</summary>
    public string Text
    {
        get => text;
        set
        {
            text = Short(value ?? "");
            caret = text.Length;
        }
    }

    /// <summary>Most letters, 0 for any number.</summary>
    public int Limit { get; set; }
    public bool Counts { get; set; }
    /// <summary>Shows dots in place of letters.</summary>
    public bool Hidden { get; set; }
    /// <summary>Stands there while nothing is typed.</summary>
    public string Hint { get; set; } = "";
    public float Font { get => block.Size; set => block.Size = value; }
    public FontWeight Weight { get => block.Weight; set => block.Weight = value; }
    public Ink Color { get; set; } = Ink.White;
    public Ink Caret { get; set; } = new(0xd9, 0x9f, 0x54);

    public bool Focused => focused == this;

    string Short(string value)
    {
        value = value.Replace("\r", "").Replace('\n', ' ');
        if (Limit <= 0) return value;
        var letters = StringInfo.ParseCombiningCharacters(value);
        return letters.Length > Limit ? value[..letters[Limit]] : value;
    }

    void ITouch.Press(Vector2 canvas) { }

    void ITouch.Release(bool tapped)
    {
        if (!tapped) return;
        Focus();
        caret = Nearest(Object.ToLocal(Pointer.Now.Position).X - Object.Area.Min.X - Padding + scrolled);
    }

    public void Focus()
    {
        if (Focused) return;
        focused?.Leave();
        focused = this;
        since = Frame.RealTime;
        Object.Set(WidgetState.Selected, true);
        TextInput.Typed += Type;
        TextInput.Composing += Compose;
        TextInput.Pressed += Key;
        TextInput.Start();
    }

    public void Leave()
    {
        if (!Focused) return;
        focused = null;
        composed = "";
        Object.Set(WidgetState.Selected, false);
        TextInput.Typed -= Type;
        TextInput.Composing -= Compose;
        TextInput.Pressed -= Key;
        TextInput.Stop();
        Ended?.Invoke();
    }

    protected internal override void OnHide() => Leave();
    protected internal override void OnDestroy() => Leave();

    protected internal override void OnUpdate()
    {
        if (Focused && Pointer.WentDown && Pointer.Over != Object) Leave();
    }

    void Type(string typed)
    {
        composed = "";
        var whole = Short(text[..caret] + typed + text[caret..]);
        Change(whole, Math.Min(caret + typed.Length, whole.Length));
    }

    void Compose(string now, int start, int length) => composed = now;

    void Change(string whole, int place)
    {
        since = Frame.RealTime;
        caret = place;
        if (whole == text) return;
        text = whole;
        Changed?.Invoke(text);
    }

    int Step(int way)
    {
        var letters = StringInfo.ParseCombiningCharacters(text);
        var place = Array.FindIndex(letters, l => l >= caret);
        if (place < 0) place = letters.Length;
        place = Math.Clamp(place + way, 0, letters.Length);
        return place == letters.Length ? text.Length : letters[place];
    }

    void Key(TextKey key, bool shift)
    {
        if (composed != "") return;
        switch (key)
        {
            case TextKey.Left: caret = Step(-1); break;
            case TextKey.Right: caret = Step(1); break;
            case TextKey.Home or TextKey.Up: caret = 0; break;
            case TextKey.End or TextKey.Down: caret = text.Length; break;
            case TextKey.Backspace when caret > 0: var before = Step(-1); Change(text.Remove(before, caret - before), before); break;
            case TextKey.Delete when caret < text.Length: Change(text.Remove(caret, Step(1) - caret), caret); break;
            case TextKey.Return or TextKey.Escape or TextKey.Tab: Leave(); break;
            case TextKey.Copy when !Hidden: Clipboard.Text = text; break;
            case TextKey.Cut when !Hidden: Clipboard.Text = text; Change("", 0); break;
            case TextKey.Paste: Type(Clipboard.Text); break;
        }
        since = Frame.RealTime;
    }

    string Seen(string letters) => Hidden ? new('●', new StringInfo(letters).LengthInTextElements) : letters;

    float Width(string letters)
    {
        if (letters.Length == 0) return 0;
        block.Text = Seen(letters);
        return block.Measure().X;
    }

    int Nearest(float x)
    {
        var best = 0;
        foreach (var place in StringInfo.ParseCombiningCharacters(text).Append(text.Length))
            if (Math.Abs(Width(text[..place]) - x) < Math.Abs(Width(text[..best]) - x)) best = place;
        return best;
    }

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        var area = Object.Area;
        var tint = Microsoft.Xna.Framework.Color.White * alpha;
        var right = area.Max.X - Padding;
        if (Counts && Limit > 0)
        {
            counter.Text = $"{new StringInfo(text).LengthInTextElements}/{Limit}";
            counter.Color = Color.Fade(.55f);
            var size = counter.Measure();
            right -= size.X;
            counter.Draw(batch, Matrix3x2.CreateTranslation(right, area.Middle.Y + size.Y / 2) * place, tint);
            right -= Padding / 2;
        }
        var whole = text[..caret] + composed + text[caret..];
        var at = Width(text[..caret] + composed);
        var room = right - area.Min.X - Padding;
        scrolled = Focused ? Math.Clamp(scrolled, Math.Max(0, at - room), at) : 0;
        var left = area.Min.X + Padding - scrolled;
        block.Text = whole == "" && !Focused ? Hint : Seen(whole);
        block.Color = whole == "" ? Color.Fade(.45f) : Color;
        var height = block.Measure().Y;
        batch.PushClip(new Area(new(area.Min.X + Padding - CaretWidth, area.Min.Y), new(right, area.Max.Y)).Around(place));
        block.Draw(batch, Matrix3x2.CreateTranslation(left, area.Middle.Y + height / 2) * place, tint);
        if (Focused)
        {
            if (composed != "")
                batch.Fill(place, new(left + at - Width(composed), area.Middle.Y - 22, left + at, area.Middle.Y - 20), Caret.Premultiplied(alpha));
            if ((Frame.RealTime - since) % (2 * Blink) < Blink)
                batch.Fill(place, new(left + at, area.Middle.Y - 22, left + at + CaretWidth, area.Middle.Y + 22), Caret.Premultiplied(alpha));
        }
        batch.PopClip();
    }
}
