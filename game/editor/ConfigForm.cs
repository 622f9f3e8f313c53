using System.Globalization;
using System.Text;

namespace MirelQuorin.Stories.Editor;

/// <summary>
/// Copies the fields of a command into the inputs of its panel, and back. An unchanged input returns the value that
/// it was filled with, so that nothing is lost that it can't show.
/// </summary>
public sealed class ConfigForm
{
    readonly Dictionary<Input, (string Text, object Value)> filled = [];
    readonly Dictionary<Toggle, int> switched = [];
    readonly Dictionary<Input, string> wrong = [];

    readonly HashSet<Input> hiddenInputs = [];

    /// <summary>Whether values are copied from the inputs into the command.</summary>
    public bool IsReading { get; private set; }

    /// <summary>Fills the inputs. <paramref name="fields"/> must pass all fields to the form.</summary>
    public bool Fill(Action fields) => Go(false, fields);

    /// <summary>Reads the inputs. Returns false if some values are invalid, and marks their inputs.</summary>
    public bool Read(Action fields) => Go(true, fields);

    bool Go(bool reads, Action fields)
    {
        foreach (var input in wrong.Keys) input.Object.State = "";
        wrong.Clear();
        IsReading = reads;
        fields();
        return wrong.Count == 0;
    }

    /// <summary>Removes the mark from inputs whose text has changed.</summary>
    public void UnmarkEditedInputs()
    {
        foreach (var (input, text) in wrong)
            if (input.Text != text) input.Object.State = "";
    }

    public void MarkInvalid(Input input)
    {
        wrong[input] = input.Text;
        input.Object.State = "wrong";
    }

    /// <summary>Tells the form whether an input is visible. If a hidden one is invalid, the writer can't correct it, so the command keeps its value.</summary>
    public void SetVisible(Input input, bool visible)
    {
        if (visible) hiddenInputs.Remove(input);
        else hiddenInputs.Add(input);
    }

    delegate bool Reader<T>(string text, out T value);

    void Bind<T>(Input input, ref T value, Func<T, string> show, Reader<T> read)
    {
        if (!IsReading)
        {
            input.Text = show(value);
            filled[input] = (input.Text, value!);
        }
        else if (filled.TryGetValue(input, out var before) && before.Text == input.Text) value = (T)before.Value;
        else if (read(input.Text, out var typed)) value = typed;
        else if (!hiddenInputs.Contains(input)) MarkInvalid(input);
    }

    public void Text(Input input, ref string value) => Bind(input, ref value, text => text, ReadText);

    /// <summary>A text with line breaks, which are typed as "|", as in tables.</summary>
    public void Message(Input input, ref string value) => Bind(input, ref value, text => text.Replace('\n', '|'), (string text, out string message) =>
    {
        message = text.Replace('|', '\n');
        return ReadText(text, out _);
    });

    static bool ReadText(string text, out string value)
    {
        value = text;
        return Math.Max(Encoding.UTF8.GetByteCount(text), text.Length * 2) <= ScriptSerializer.LongestText;
    }

    public void Int(Input input, ref int value) =>
        Bind(input, ref value, number => number.ToString(CultureInfo.InvariantCulture), ReadInt);

    public void Float(Input input, ref float value) =>
        Bind(input, ref value, number => number.ToString(CultureInfo.InvariantCulture), ReadFloat);

    /// <summary>A number without a fraction, though the command could keep one.</summary>
    public void WholeFloat(Input input, ref float value)
    {
        var whole = (int)value;
        Int(input, ref whole);
        value = whole;
    }

    /// <summary>The type of a content file: a number, though commands hold it as a text. Without a file it may be missing.</summary>
    public void FileType(Input input, ref string value, bool needed = true) => Bind(input, ref value, type => type, (string text, out string type) =>
    {
        type = TypedText.ToHalfWidth(text);
        return ReadInt(text, out _) || text == "" && !needed;
    });

    public void Switch(Toggle toggle, ref int value)
    {
        if (!IsReading) toggle.On = (switched[toggle] = value) == 1;
        else if (switched.TryGetValue(toggle, out var before) && toggle.On == (before == 1)) value = before;
        else value = toggle.On ? 1 : 0;
    }

    public void Flag(Toggle toggle, ref bool value)
    {
        if (IsReading) value = toggle.On;
        else toggle.On = value;
    }

    internal static bool ReadInt(string text, out int value) =>
        int.TryParse(TypedText.ToHalfWidth(text), NumberStyles.Integer, CultureInfo.InvariantCulture, out value);

    static bool ReadFloat(string text, out float value) =>
        float.TryParse(TypedText.ToHalfWidth(text), NumberStyles.Float, CultureInfo.InvariantCulture, out value) && float.IsFinite(value);

    /// <summary>The number in an input; null while it isn't a complete number.</summary>
    public static float? Typed(Input input) => ReadFloat(input.Text, out var number) ? number : null;
}
