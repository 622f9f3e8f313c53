namespace MirelQuorin.Backend;

/// <summary>A run through the deep forest.</summary>
public class ForestRun
{
    /// <summary>Name of the counter of runs per day.</summary>
    public const string Tries = "forest try";

    public string Group;
    public DateTime Started;

    /// <summary>Stamina that was paid for the run.</summary>
    public int Paid;

    public HashSet<string> Floors = [];

    /// <summary>HP that remain to the Styles that have fought. All others have full HP.</summary>
    public Dictionary<string, int> Hp = [];

    /// <summary>HP that remain to the enemies of the next floor, by their ids, after the player has given up there.</summary>
    public Dictionary<string, int> Foes = [];

    /// <summary>The party that is fighting. If the game is closed meanwhile, the same party begins that fight again.</summary>
    public ForestParty? Out;
}

/// <summary>A party as it went to a floor: a Style for each place, or null.</summary>
public class ForestParty
{
    public string Formation = "";
    public List<string?> Styles = [];
}
