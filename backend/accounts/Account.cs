using System.Security.Cryptography;

namespace MirelQuorin.Backend;

/// <summary>
/// Everything that the server knows of a player: what was done and what is owned. What follows from that and the master data
/// (levels, figures, names) is worked out for each answer, so a changed table reaches every player at once.
/// All fields are saved, in this order; one that an older file lacks keeps its first value.
/// </summary>
public partial class Account
{
    public string UserId;

    /// <summary>Installations, or members of a storefront, that open this account.</summary>
    public List<string> Installations = [];

    /// <summary>Devices whose requests are believed.</summary>
    public List<string> Devices = [];

    /// <summary>
    /// Which of all moves between devices brought this account to its own, or 0. Where another one was played before, that one still names the
    /// device: who came last plays there.
    /// </summary>
    public int Moves;

    /// <summary>Under this code friends find the player.</summary>
    public string UserCode = RandomNumberGenerator.GetString("0123456789", 9);

    /// <summary>
    /// Whoever knows this one and the password takes the account along, so it must not be guessed. No letters that look alike.
    /// </summary>
    public string TransferId = RandomNumberGenerator.GetString("ACDEFGHJKLMNPQRTUVWXY34679", 12);

    /// <summary>Encrypted, as whoever knows it can take the account along.</summary>
    public string TransferPass = "";

    /// <summary>Empty until the first game start.</summary>
    public string Name = "";
    public bool TutorialDone;
    public int TutorialStep = 1;

    public int Exp;
    public Stamina Stamina = new();

    /// <summary>Everything that is counted, by item id: gold and both kinds of money too.</summary>
    public Dictionary<string, int> Items = [];

    /// <summary>Fights won with each character, by which its level rises.</summary>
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

    /// <summary>How many lessons those have had whom events raise: by event, then by teacher.</summary>
    public Dictionary<string, Dictionary<string, int>> Lessons = [];

    /// <summary>The last draws, the latest first.</summary>
    public List<Draw> Draws = [];

    /// <summary>All that was ever paid at a storefront, the latest last.</summary>
    public List<Payment> Payments = [];

    /// <summary>Until when each pass holds, by its number in the shop.</summary>
    public Dictionary<string, DateTime> Passes = [];

    /// <summary>Codes of campaigns that were entered.</summary>
    public HashSet<string> Codes = [];

    /// <summary>What there is between this player and others, by their ids.</summary>
    public Dictionary<string, FriendStatus> Friends = [];

    public Fight? Fight;
    public RoyaleRecord Royale = new();

    /// <summary>By event.</summary>
    public Dictionary<string, RankingRecord> Rankings = [];

    /// <summary>Other seasons of the same in which the player has points.</summary>
    public List<RankingRecord> OtherRankings = [];

    /// <summary>The climb that is under way, or null.</summary>
    public ForestRun? Forest;

    /// <summary>The news that were read, with the day.</summary>
    public Dictionary<string, DateTime> News = [];

    /// <summary>What missions count, from "login" to "royale": today, this week, and ever.</summary>
    public Counters Today = new(), ThisWeek = new(), Ever = new();

    /// <summary>
    /// The same of other days and weeks, the one that was left last at the end. A clock that was wrong leads back into them, and there everything
    /// goes on.
    /// </summary>
    public List<Counters> OtherDays = [], OtherWeeks = [];

    /// <summary>By these older accounts tell which day was the last, and which doors a key has opened on it.</summary>
    public List<DateTime> Days = [];
    public HashSet<string> OpenedToday = [];

    /// <summary>Days on which the player came. Calendars and events open by them, so nobody misses a thing by staying away.</summary>
    public int Visits;
    public DateTime LastVisit;

    /// <summary>The number that the next owned thing gets.</summary>
    public int NextId = 1;

    public bool Knows(string device) => Devices.Contains(device);

    public Growth.Reached Rank(Master master) => master.Rules.player_need_exp.At(Exp);

    /// <summary>Each new rank brings a full tank on top of what is left.</summary>
    public void Learn(Master master, int exp)
    {
        var rank = Rank(master).Level;
        Exp += exp;
        for (var risen = Rank(master).Level; risen > rank; risen--) Stamina.Points += master.Rules.stamina_max.Of(risen);
    }

    /// <summary>Takes stamina, after what has come back until now.</summary>
    public void Tire(Master master, int stamina, DateTime now)
    {
        var full = master.Rules.stamina_max.Of(Rank(master).Level);
        Stamina.Refill(full, master.Rules.stamina_seconds, now);
        Stamina.Spend(stamina, full, now);
    }
}
