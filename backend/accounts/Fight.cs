namespace MirelQuorin.Backend;

/// <summary>The fight that a player is in, or was in last.</summary>
public class Fight
{
    public string Quest;

    /// <summary>Who fights, by their Styles.</summary>
    public List<string> Styles = [];

    /// <summary>The player who lent a member, or "".</summary>
    public string Helper = "";

    /// <summary>What was spent to make it bring more.</summary>
    public List<string> Boosts = [];
    public bool Skipped;
    public bool Continued;

    /// <summary>What came of it, as it was told. A report that comes again hears the same, and nothing is given twice.</summary>
    public string Told = "";
}
