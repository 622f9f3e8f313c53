using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

/// <summary>The text must fit into a box with this many lines, and this many letters in each line.</summary>
sealed class FitsAttribute(int lines, int letters) : ValidationAttribute
{
    public override bool IsValid(object? value)
    {
        var written = ((string)value!).Split('\n');
        return written.Length <= lines && written.All(line => line.Length <= letters);
    }

    public override string FormatErrorMessage(string name) => $"the text has room for {lines} lines of {letters} letters";
}
