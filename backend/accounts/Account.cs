using System.Security.Cryptography;

namespace MirelQuorin.Backend;

/// <summary>
/// Everything that the server saves about a player: actions and possessions. Levels, stats and names are computed from this and the master data
/// for each answer, so a changed table affects every player at once. All fields are saved, in this order. A field that is missing in an older file
/// keeps its initial value.
/// </summary>
public partial class Account
{
    public string UserId;

    /// <summary>Ids of the installations, or of the storefront members, that open this account.</summary>
    public List<string> Installations = [];

    /// <summary>Devices whose requests are accepted.</summary>
    public List<string> Devices = [];

    /// <summary>
    /// The number of the transfer that brought this account to its device, or 0. If another account was played there before, it still lists the
    /// device; the one with the higher number is played.
    /// </summary>
    public int Moves;

    /// <summary>The code by which friends find the player.</summary>
    public string UserCode = RandomNumberGenerator.GetString("0123456789", 9);

    /// <summary>
    /// With this id and the password, an account can be taken to another device, so it must be hard to guess. It has no characters that look alike.
    /// </summary>
    public string TransferId = RandomNumberGenerator.GetString("ACDEFGHJKLMNPQRTUVWXY34679", 12);

    /// <summary>Encrypted, because it allows anyone to take over the account.</summary>
    public string TransferPass = "";

    /// <summary>Empty until the first game start.</summary>
    public string Name = "";
    public bool TutorialDone;
    public int TutorialStep = 1;

    public int Exp;
    public Stamina Stamina = new();

    /// <summary>Number of each item, by its id, including gold and both kinds of money.</summary>
    public Dictionary<string, int> Items = [];

    /// <summary>Number of fights won with each character. The character's level depends on it.</summary>
    public Dictionary<string, int> Wins = [];
    public List<OwnedStyle> Styles = [];
    public List<OwnedEquipment> Equipment = [];
    public List<OwnedOrb> Orbs = [];
    public List<string> Formations = [];
    public List<Party> Parties = [];
    public string? IconStyle;
    public string? SupportStyle;

    public Dictionary<string, QuestRecord> Quests = [];
    public List<Present> Presents = [];

    /// <summary>Lessons of the characters that events train: by event, then by teacher.</summary>
    public Dictionary<string, Dictionary<string, int>> Lessons = [];

    /// <summary>The latest draws, the newest first.</summary>
    public List<Draw> Draws = [];

    /// <summary>All payments at storefronts, the newest last.</summary>
    public List<Payment> Payments = [];

    /// <summary>When each pass ends, by its id in the shop.</summary>
    public Dictionary<string, DateTime> Passes = [];

    /// <summary>Campaign codes that the player has entered.</summary>
    public HashSet<string> Codes = [];

    /// <summary>The player's relations with other players, by their ids.</summary>
    public Dictionary<string, FriendStatus> Friends = [];

    public Fight? Fight;
    public RoyaleRecord Royale = new();

    /// <summary>The current season of each event, by event.</summary>
    public Dictionary<string, RankingRecord> Rankings = [];

    /// <summary>Other seasons of these rankings in which the player has points.</summary>
    public List<RankingRecord> OtherRankings = [];

    /// <summary>The current run through the forest, or null.</summary>
    public ForestRun? Forest;

    /// <summary>News that the player has read, with the date.</summary>
    public Dictionary<string, DateTime> News = [];

    /// <summary>Counters for missions, from "login" to "royale": for today, for this week, and in all.</summary>
    public Counters Today = new(), ThisWeek = new(), Ever = new();

    /// <summary>
    /// Counters of other days and weeks, the one that was left last at the end. If a wrong clock leads back into one of them, counting continues
    /// there.
    /// </summary>
    public List<Counters> OtherDays = [], OtherWeeks = [];

    /// <summary>Number of days on which the player came. Calendars and events depend on it, not on the date, so players miss nothing by staying away.</summary>
    public int Visits;
    public DateTime LastVisit;

    /// <summary>The number for the next thing that the player receives, which distinguishes it from others of its kind.</summary>
    public int NextId = 1;

    public string NewId() => Text(NextId++);

    public bool HasDevice(string device) => Devices.Contains(device);

    public Growth.LevelProgress Rank(Master master) => master.Rules.player_need_exp.At(Exp);

    /// <summary>Adds experience. Each new rank adds the maximum stamina to what is left.</summary>
    public void AddExperience(Master master, int exp)
    {
        var rank = Rank(master).Level;
        Exp += exp;
        for (var risen = Rank(master).Level; risen > rank; risen--) Stamina.Points += master.Rules.stamina_max.ValueAt(risen);
    }

    /// <summary>Takes stamina, after adding what has been restored by now.</summary>
    public void SpendStamina(Master master, int stamina, DateTime now)
    {
        var full = master.Rules.stamina_max.ValueAt(Rank(master).Level);
        Stamina.Refill(full, master.Rules.stamina_seconds, now);
        Stamina.Spend(stamina, full, now);
    }
}
