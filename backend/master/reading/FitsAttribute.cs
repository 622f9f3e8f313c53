using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>The text is shown in a box of so many lines, each of so many letters.</summary>
sealed class FitsAttribute(int lines, int letters) : ValidationAttribute
{
    public override bool IsValid(object? value)
    {
        var written = ((string)value!).Split('\n');
        return written.Length <= lines && written.All(line => line.Length <= letters);
    }

    public override string FormatErrorMessage(string name) => $"the text has room for {lines} lines of {letters} letters";
}
