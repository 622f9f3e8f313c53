namespace MirelQuorin;

/// <summary>Vertical text, written from top to bottom. Long names are set closer together.</summary>
public sealed class VerticalText : Component
{
    const string SmallLetters = "ぁぃぅぇぉっゃゅょゎァィゥェォッャュョヮ", RotatedLetters = "ー～…―";

    /// <summary>How far small letters are moved off the middle, as a fraction of a letter.</summary>
    const float SmallLetterOffset = .11f;

    Template _Letter;
    string text = "";

    /// <summary>The distance from one letter to the next.</summary>
    public float Pitch { get; set; } = 70;

    /// <summary>The maximum length of the text.</summary>
    public float Longest { get; set; } = 560;

    /// <summary>The current length of the text.</summary>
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
        var aside = SmallLetters.Contains(letter) ? label.Font * SmallLetterOffset : 0;
        label.Object.Anchor = new(.5f, 1);
        label.Object.Position = new(aside, -(number + .5f) * pitch + aside);
        label.Object.Scale = new(Math.Min(1, pitch / Pitch * 1.04f));
        if (RotatedLetters.Contains(letter)) label.Object.Turn = -90;
    }
}
