/*
 * Holds the tables and loads them in a fixed order: read the files, fill placeholders in texts,
 * link names, check values. The constructor finds the tables by reflection over the public fields,
 * so the name of a field decides which file it is read from. All steps share one list of mistakes,
 * and Load throws after the first step that adds any. Things, SkillTexts and the index by id are
 * created empty or lazy, because no rows exist yet when the constructor runs.
 */
using System.Reflection;

namespace MirelQuorin.Backend;

/// <summary>
/// The master data: everything that is the same for all players, such as characters, things and prices. Each field is a table, read from the file
/// of the same name in backend/data.
/// </summary>
public sealed partial class Master
{
    /// <summary>
    /// A new public field of this kind is enough to have a table read, linked and open to
    /// placeholders. Renaming one changes the file name and the name used in placeholders.
    /// </summary>
    public readonly Table<Chara> Characters = new();
    public readonly Table<Style> Styles = new();
    public readonly Table<Skill> Skills = new();
    public readonly Table<EffectText> Effects = new();
    public readonly Table<Enemy> Enemies = new();
    public readonly Table<Item> Items = new();
    public readonly Table<Eq> Equipment = new();
    public readonly Table<Orb> Orbs = new();
    public readonly Table<Formation> Formations = new();
    public readonly Table<Rarity> Rarities = new();
    public readonly Table<Bundle> Bundles = new();

    public readonly Table<QuestPoster> QuestPosters = new();
    public readonly Table<QuestGroup> QuestGroups = new();
    public readonly Table<Quest> Quests = new();
    public readonly Table<QuestAim> QuestAims = new();
    public readonly Table<Story> Stories = new();
    public readonly Table<QuestEvent> Events = new();
    public readonly Table<EventBoss> EventBosses = new();
    public readonly Table<Boost> Boosts = new();
    public readonly Table<Trainee> Trainees = new();
    public readonly Table<TraineeLevel> TraineeLevels = new();
    public readonly Table<Lesson> Lessons = new();
    public readonly Table<Colour> Colours = new();

    public readonly Table<GachaGroup> GachaGroups = new();
    public readonly Table<GachaButton> GachaButtons = new();
    public readonly Table<GachaPrize> GachaPrizes = new();
    public readonly Table<ShopGroup> ShopGroups = new();
    public readonly Table<Product> Products = new();
    public readonly Table<Mission> Missions = new();
    public readonly Table<PanelCell> PanelCells = new();
    public readonly Table<SerialCode> SerialCodes = new();

    public readonly Table<BattleRank> BattleRanks = new();
    public readonly Table<RankingReward> Places = new();
    public readonly Table<Player> Players = new();

    public readonly Table<Line> Lines = new();
    public readonly Table<ItemTab> ItemTabs = new();
    public readonly Table<LoginBonus> LoginBonuses = new();
    public readonly Table<Banner> Banners = new();
    public readonly Table<News> News = new();
    public readonly Table<HelpType> HelpTypes = new();
    public readonly Table<HelpPage> Help = new();

    /// <summary>
    /// This is no ITable, so the constructor passes over it and ReadRules fills it.
    /// </summary>
    public readonly Rules Rules = new();

    /// <summary>All things that can be given, by name; Styles by their id as well.</summary>
    public readonly Dictionary<string, Thing> Things = [];

    /// <summary>Describes what skills and formations do.</summary>
    public readonly SkillTexts SkillTexts;

    /// <summary>
    /// This is lazy because Things is still empty in the constructor. It must first be used after
    /// Link.
    /// </summary>
    readonly Lazy<Dictionary<(RewardType, string), Thing>> thingsById;

    /// <summary>The tables by the names of their files: "GachaGroups" is read from gacha-groups.txt.</summary>
    readonly Dictionary<string, ITable> tables;

    Master()
    {
        // GetFields returns only public fields, so a private table would never be read. The field
        // initializers have already run, so no value is null.
        tables = typeof(Master).GetFields()
            .Where(field => field.FieldType.IsAssignableTo(typeof(ITable)))
            .ToDictionary(FileName, field => (ITable)field.GetValue(this)!);
        // Effects has no rows yet. SkillTexts keeps the reference and reads it at the first use.
        SkillTexts = new(Effects);
        // Styles stand in Things twice, by name and by id. Without Distinct the second entry would
        // make ToDictionary throw for a repeated key.
        thingsById = new(() => Things.Values.Distinct().ToDictionary(thing => (thing.Type, thing.Id)));
    }

    readonly Mistakes mistakes = new();

    /// <summary>Reads and checks all tables. Throws a <see cref="MasterException"/> if they have mistakes.</summary>
    public static Master Load(string? folder = null)
    {
        var master = new Master();
        // Each step depends on the ones before.
        foreach (var step in new[] { () => master.Read(folder ?? GameFolder.Tables), master.FillTexts, master.Link, master.Check })
        {
            // A step runs to its end, so all its mistakes are listed together. Later steps are
            // left out, since they would work on broken rows.
            step();
            if (master.mistakes.All.Count > 0) throw new MasterException(master.mistakes.All);
        }
        // This changes rows, so it waits until the tables have passed every check.
        master.DelayEventNews();
        return master;
    }

    void Read(string folder)
    {
        foreach (var (name, table) in tables) table.Read(folder, name, mistakes);
        ReadRules(folder);
    }

    /// <summary>
    /// Compares rules.txt with the fields of Rules in both directions: each field needs a row, and
    /// each row needs a field. The table is local, so Link and the placeholders don't see its rows,
    /// only the finished Rules.
    /// </summary>
    void ReadRules(string folder)
    {
        var table = new Table<Rule>();
        ((ITable)table).Read(folder, "rules", mistakes);
        // Properties of Rules aren't returned here, so values that are computed or taken from
        // constants need no row.
        foreach (var field in typeof(Rules).GetFields())
            if (table.Find(field.Name) is not { } row) mistakes.Add("rules.txt", $"there is no row {field.Name}");
            // Missing cells were reported above.
            else if (row.value != null)
                try
                {
                    // The type of the field decides how the text is read. An unreadable value is
                    // recorded below, and the loop goes on to the next rule.
                    field.SetValue(Rules, Cell.Read(field.FieldType, row.value));
                }
                catch (FormatException e)
                {
                    mistakes.Add(table.LocationOf(row), nameof(Rule.value), e.Message);
                }
        // A row named after a property gets its own message, because that value exists but isn't
        // set by the table.
        foreach (var row in table.Where(row => row.rule != null && typeof(Rules).GetField(row.rule) == null))
            mistakes.Add(table.LocationOf(row), nameof(Rule.rule), typeof(Rules).GetProperty(row.rule) == null ? "there is no such rule"
                : "can't be changed here: screens are made for it, and it stands in contract/CommonConstants.cs");
    }

    /// <summary>
    /// Puts a hyphen before each capital except the first, then makes all letters small:
    /// "PanelCells" becomes "Panel-Cells" and then "panel-cells".
    /// </summary>
    static string FileName(FieldInfo field) =>
        string.Concat(field.Name.Select((letter, i) => i > 0 && char.IsUpper(letter) ? $"-{letter}" : $"{letter}")).ToLowerInvariant();
}
