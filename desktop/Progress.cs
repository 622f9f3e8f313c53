namespace MirelQuorin.Desktop;

/// <summary>How many works (parts of the content) the artist has finished, and their total: of those that the title needs, and of all.</summary>
public readonly record struct Progress((int Done, int Due) Title, (int Done, int Due) All)
{
    public bool CanOpen => Title.Done == Title.Due;

    public float Share => (float)All.Done / Math.Max(1, All.Due);

    public override string ToString() => $"{Title.Done} {Title.Due} {All.Done} {All.Due}";

    /// <summary>Returns null if the text is invalid.</summary>
    public static Progress? Parse(string text)
    {
        var numbers = text.Split(' ').Select(word => int.TryParse(word, out var number) ? number : -1).ToList();
        return numbers.Count == 4 && !numbers.Contains(-1) ? new((numbers[0], numbers[1]), (numbers[2], numbers[3])) : null;
    }
}
