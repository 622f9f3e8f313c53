namespace MirelQuorin;

/// <summary>Writes from top to bottom, as on the boards outside a playhouse. Long names move closer together.</summary>
public sealed class UprightText : Component
{
    const string Small = "ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮ", Lying = "ー～…―";

    /// <summary>How far small letters stand out of the middle, in parts of a letter.</summary>
    const float Aside = .11f;

    Template _Letter;
    string text = "";

    /// <summary>From one letter to the next.</summary>
    public float Pitch { get; set; } = 70;

    /// <summary>The most that all letters together take.</summary>
    public float Longest { get; set; } = 560;

    /// <summary>What the letters take now.</summary>
    public float Length => Math.Min(Longest, text.Length * Pitch);

    public string Text
    {
        get => text;
        set
        {
            if (text == value) return;
            text = value;
            var (number, pitch) = (0, text == "" ? 0 : Length / text.Length);
            _Letter.Fill(text, (Label label, char letter) => Place(label, letter, pitch, number++), Object);
        }
    }

    void Place(Label label, char letter, float pitch, int number)
    {
        label.Text = $"{letter}";
        var aside = Small.Contains(letter) ? label.Font * Aside : 0;
        label.Object.Anchor = new(.5f, 1);
        label.Object.Position = new(aside, -(number + .5f) * pitch + aside);
        label.Object.Scale = new(Math.Min(1, pitch / Pitch * 1.04f));
        if (Lying.Contains(letter)) label.Object.Turn = -90;
    }
}
