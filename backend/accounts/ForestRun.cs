namespace MirelQuorin.Backend;

/// <summary>A climb through the deep forest.</summary>
public class ForestRun
{
    /// <summary>What counts the runs of a day.</summary>
    public const string Tries = "forest try";

    public string Group;
    public DateTime Started;

    /// <summary>The stamina that it has cost.</summary>
    public int Paid;

    public HashSet<string> Floors = [];

    /// <summary>What those who have fought have left of their HP; the others are fresh.</summary>
    public Dictionary<string, int> Hp = [];

    /// <summary>The same for the enemies of the next floor, by their ids, after somebody has given up there.</summary>
    public Dictionary<string, int> Foes = [];

    /// <summary>Who is out fighting. If the game is closed meanwhile, they are still there and begin that fight anew.</summary>
    public ForestParty? Out;
}

/// <summary>A party as it went to a floor: a Style for each place, or null.</summary>
public class ForestParty
{
    public string Formation = "";
    public List<string?> Styles = [];
}
