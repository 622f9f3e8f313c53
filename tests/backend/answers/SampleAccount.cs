/*
 * Builds the account from which each block of recorded answers starts, in one object initializer.
 * AnswersTests saves it to a folder before the server starts, then logs in with the same Device
 * and replays the steps. Times are counted from the given now, so a clock that starts at the same
 * moment yields the same account. Entries refer to one another by id: Equipment and Orbs name the
 * Style that has them, and Parties name their Formation. Since the recorded answers show these
 * values, a change here can alter many rows of the table.
 */
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

/// <summary>A player in the middle of the game: something of each kind is owned, worn, begun, waiting, paid or over.</summary>
static class SampleAccount
{
    /// <summary>
    /// AnswersTests hands this constant to its TestClient, which ties the login to this account.
    /// Devices holds it as it is, while Installations holds it with a hyphen and a suffix. Both are
    /// built from the constant, so a new value needs no other change in this class.
    /// </summary>
    public const string Device = "device";

    /// <summary>
    /// Ids of rows in the tables of Styles, used both for the Styles owned and for whatever points
    /// at them, such as Wearer, IconStyle or the reward of a present. An orb names a skill as well:
    /// orb 21 has 01000010 for both Style and Skill, because the first skill of that Style bears
    /// the same id. Twin is owned twice, the second time with Copy "7", so its id alone doesn't
    /// tell the two apart.
    /// </summary>
    const string Teller = "01000010", Twin = "01000020", Lamp = "02000020", Herbs = "03000030", Drummer = "05000030";

    /// <summary>
    /// Keep related entries in step when changing one. Equipment 11 and 18 share the Id 1001 and
    /// differ by UserEqId. The numbers from 11 to 35 given to equipment, orbs and presents stay
    /// below NextId, 100. Payment p5 has TooLittle set with a price of 100, where p1 paid 120 for
    /// the same product. The counts of ThisWeek don't exceed those of Ever, as with 4 wins of 9.
    /// Stamina.Seen is marked as UTC because AnswersTests passes DateTimeOffset.DateTime, whose
    /// kind is unspecified. Season starts use now.Date and so fall on midnight, while most other
    /// times keep the hour.
    /// </summary>
    public static Account Create(DateTime now) => new()
    {
        UserId = "10001",
        Installations = [Device + "-20260101000000"],
        Devices = [Device],
        UserCode = "123456789",
        TransferId = "ACDEFGHJKLMN",
        Name = "座長",
        TutorialDone = true,
        TutorialStep = 9,
        Exp = 100,
        Stamina = new() { Points = 60, Seen = DateTime.SpecifyKind(now.AddMinutes(-1), DateTimeKind.Utc) },
        Items = new()
        {
            ["100001"] = 30, ["100002"] = 1500, ["100003"] = 50_000, ["100005"] = 3, ["100007"] = 1, ["100008"] = 1, ["100009"] = 300, ["110003"] = 5,
            ["110101"] = 120, ["110102"] = 300, ["120001"] = 3, ["120002"] = 1, ["120011"] = 1, ["120012"] = 2, ["200001"] = 2,
            ["300011"] = 9, ["300012"] = 4, ["300021"] = 9, ["400000"] = 40, ["400001"] = 20, ["400003"] = 3, ["410001"] = 2,
            ["500001"] = 3, ["500014"] = 2, ["600001"] = 5, ["700001"] = 1,
        },
        Wins = new() { ["01"] = 12, ["02"] = 3 },
        Styles =
        [
            new() { Id = Teller, Rarity = 3, Exp = 4000, Awakenings = 1, GiftExp = 95, Since = now.AddDays(-20), Inherited = Twin, InheritedFrom = Twin,
                InheritedAwakenings = 2 },
            new() { Id = Lamp, Rarity = 3, Exp = 900, Since = now.AddDays(-20) },
            new() { Id = Drummer, Rarity = 4, Exp = 9000, Awakenings = 2, Since = now.AddDays(-19) },
            new() { Id = Twin, Rarity = 5, Exp = 48_500, Awakenings = 1, GiftExp = 10, Since = now.AddDays(-9) },
            new() { Id = Twin, Copy = "7", Rarity = 5, Since = now.AddDays(-2) },
            new() { Id = Herbs, Rarity = 4, Exp = 9_999_999, Awakenings = 4, Since = now.AddDays(-8) },
        ],
        Equipment =
        [
            new() { UserEqId = "11", Id = "1001", Exp = 700, Awakenings = 1, Wearer = Teller, Slot = "11", Since = now.AddDays(-20) },
            new() { UserEqId = "12", Id = "1007", Since = now.AddDays(-3) },
            new() { UserEqId = "13", Id = "1003", Exp = 15_600, Locked = true, Since = now.AddDays(-3) },
            new() { UserEqId = "14", Id = "2002", Wearer = Lamp, Slot = "21", Since = now.AddDays(-10) },
            new() { UserEqId = "15", Id = "2005", Since = now.AddDays(-1) },
            new() { UserEqId = "16", Id = "3001", Wearer = Teller, Slot = "31", Since = now.AddDays(-10) },
            new() { UserEqId = "17", Id = "3006", Since = now.AddDays(-1) },
            new() { UserEqId = "18", Id = "1001", Exp = 15_600, Since = now.AddDays(-1) },
        ],
        Orbs =
        [
            new() { UserOrbId = "21", Id = "1", Style = Teller, Skill = Teller }, new() { UserOrbId = "22", Id = "3" },
            new() { UserOrbId = "23", Id = "12", Style = Drummer, Skill = Drummer }, new() { UserOrbId = "24", Id = "10" },
        ],
        Formations = ["1", "2"],
        Parties =
        [
            new() { Formation = "1", Styles = [Teller, Lamp, Drummer, null, null], KeptFree = 1 },
            // The player no longer has the third one, as after damage.
            new() { Formation = "2", Styles = [null, Twin, "04000010", Herbs, null] },
        ],
        IconStyle = Teller,
        SupportStyle = Drummer,
        Quests = new()
        {
            ["10000101"] = new() { Clears = 1 }, ["10000102"] = new() { Plays = 3, Clears = 2, Missions = [0, 1] }, ["10000103"] = new() { Clears = 1 },
            ["30000101"] = new() { Clears = 1 }, ["30000102"] = new() { Plays = 1, Clears = 1, Missions = [2] }, ["30000109"] = new() { IsThere = true },
            ["30000201"] = new() { Clears = 1 }, ["30000301"] = new() { Clears = 1 }, ["30000302"] = new() { Plays = 2, Clears = 1, Missions = [1] },
            ["40000301"] = new() { Plays = 1, Clears = 1, Missions = [0, 1, 2] },
        },
        Presents =
        [
            new() { Id = "31", Title = "七夜　1日め", RewardType = 1, RewardId = "100002", Count = 50, Since = now.AddDays(-4), Received = true,
                Taken = now.AddDays(-1) },
            new() { Id = "32", Title = "七夜　2日め", RewardType = 1, RewardId = "100006", Count = 2, Since = now.AddDays(-3) },
            new() { Id = "33", Title = "止まった花火", RewardType = 4, RewardId = "1003", Count = 1, Since = now.AddDays(-2) },
            new() { Id = "34", Title = "まばたき", RewardType = 3, RewardId = "05000010", Count = 1, Since = now.AddDays(-1) },
            new() { Id = "35", Title = "まばたき", RewardType = 3, RewardId = Lamp, Count = 1, Since = now.AddDays(-1) },
        ],
        Lessons = new() { ["300003"] = new() { ["02"] = 30 } },
        Draws = [new() { Group = "10002", Since = now.AddDays(-2), Things = [new() { Type = 3, Id = Twin, Rarity = 5, Change = "400002", ChangeCount = 8 }] }],
        Payments =
        [
            new() { Id = "p1", Sold = "200001", Price = 120, Platform = PlatformType.DMM, Since = now.AddDays(-9), Delivered = true },
            new() { Id = "p2", Sold = "200002", Price = 610, Platform = PlatformType.DMM, Since = now.AddDays(-1) },
            new() { Id = "p3", Sold = "500011", Price = 1000, Platform = PlatformType.DMM, Since = now.AddDays(-1) },
            new() { Id = "p4", Sold = "200012", Price = 1220, Platform = PlatformType.DMM, Since = now.AddDays(-1) },
            new() { Id = "p5", Sold = "200001", Price = 100, Platform = PlatformType.DMM, Since = now.AddDays(-1), TooLittle = true },
        ],
        Passes = new() { ["200011"] = now.AddDays(2.5) },
        Codes = ["SOUP"],
        Friends = new() { ["90019"] = FriendStatus.EACH, ["90006"] = FriendStatus.EACH, ["90021"] = FriendStatus.SEND, ["90014"] = FriendStatus.RECEIVE },
        Royale = new()
        {
            Exp = 200, Challenges = 3, Opponents = ["90019", "90021", "90014", "90025"], SeasonStart = now.Date.AddDays(-10), Seen = now.AddHours(-1),
        },
        Rankings = new()
        {
            ["300001"] = new() { Points = 1500, FirstPoints = 1200, SeasonStart = now.Date.AddDays(-20), Halves = true, FirstPlace = 8, PaidFirstPoints = 1200 },
        },
        News = new() { ["1"] = now.Date.AddDays(-9) },
        ThisWeek = new() { Since = Account.Monday(now), Counts = new() { ["login"] = 2, ["win"] = 4, ["gift"] = 2 } },
        Ever = new()
        {
            Counts = new() { ["login"] = 8, ["win"] = 9, ["story"] = 3, ["draw"] = 11, ["strength"] = 1, ["party"] = 1, ["equip"] = 1, ["gift"] = 2, ["medal"] = 45 },
            Paid = ["3021", "1-2"],
        },
        Visits = 8,
        LastVisit = now.AddDays(-1),
        NextId = 100,
    };
}
