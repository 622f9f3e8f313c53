using Engine;
using MirelQuorin.Backend;
using MirelQuorin.Desktop;
using File = System.IO.File;

namespace MirelQuorin.Tests;

/// <summary>Runs fights by the game's own rules, frame by frame, without drawing them.</summary>
sealed class FightStage : IDisposable
{
    const float FrameSeconds = 1 / 30f;
    const int LongestFight = 30 * 60 * 30;
    const int Five = 5, FirstStyles = 7, Accessories = 3, LastLevel = 80;
    const float EquipmentShare = .65f;
    const string Us = "us";

    static int frames;

    readonly string folder = Directory.CreateTempSubdirectory("mirelquorin-fights-").FullName;
    readonly ServerContext context;

    public FightStage()
    {
        frames = 0;
        var files = Path.Combine(Installation.Content, "files");
        context = new(new() { AccountFolder = folder, ContentFolder = files });
        if (!Pictures.Has("panel"))
            foreach (var archive in Directory.GetFiles(Path.Combine(Installation.Content, "ui"), "*.aba")) Pictures.AddTheme(archive);
        SoundManager.BuiltInFolder = Installation.Content;
        LinkContent();
        Screens.Open(Installation.Screens, typeof(EnvironmentManager).Assembly);
        SceneObjectManager.Reset();
        Stage.Clear();
        Log.Enabled = false;
    }

    /// <summary>
    /// Makes the content available on this machine, since clips decide how long actions take, and a fight would wait for ever for a missing file. Sounds aren't
    /// needed.
    /// </summary>
    public static void LinkContent()
    {
        var files = Path.Combine(Installation.Content, "files");
        foreach (var file in Directory.GetFiles(files, "*", SearchOption.AllDirectories).Where(file => Path.GetExtension(file) is ".aba" or ".png"))
        {
            if (!ContentPath.TryParse(Path.GetRelativePath(files, file), out var content) || File.Exists(content.OnThisMachine)) continue;
            Directory.CreateDirectory(Path.GetDirectoryName(content.OnThisMachine)!);
            File.CreateSymbolicLink(content.OnThisMachine, file);
        }
    }

    public Master Master => context.Master;

    /// <summary>The first quest with three waves.</summary>
    public Quest ThreeWaves => Master.Quests.First(quest => quest.waves.Count == 3);

    public sealed record Outcome(bool Won, int Seconds, BattleEntity.BattleLog Log);

    /// <summary>Five random Styles of different characters, as players of that level have them.</summary>
    public Player Draw(int seed, int level)
    {
        var random = new Random(seed);
        return Troupe(level, "1", Master.Styles.OrderBy(_ => random.Next()).DistinctBy(style => style.chara_id).Take(Five));
    }

    /// <summary>The strongest five, as the automatic selection finds them among the Styles that a player of that level owns.</summary>
    public Player Select(int seed, int level)
    {
        var random = new Random(seed);
        var owned = Master.Styles.OrderByDescending(style => Math.Pow(random.NextDouble(), 1 / OddsOf(style.rarity))).Take(FirstStyles + level / 3);
        return Troupe(level, "1", AutoParty.Choose(owned.OrderByDescending(style => Power(style, level)), style => style.chara_id, style => style.style_role_id));
    }

    static double OddsOf(int rarity) => rarity switch { 3 => 60, 4 => 28, 5 => 9, _ => 3 };

    int Power(Style style, int level) => int.Parse(context.Records.Party(Troupe(level, "1", Enumerable.Repeat(style, Five))).Styles[0].total_score);

    /// <summary>Each player id gets its equipment once, so there is one id per level.</summary>
    public static Player Troupe(int level, string formation, IEnumerable<Style> styles) => new()
    {
        player_id = $"us{level}", user_name = "us", player_lv = level, formation_id = formation, style_lv = level,
        style_ids = [.. styles.Select(style => style.style_id)], battle_rank = 1, hour = 0, fights = 0,
    };

    /// <summary>Returns the server's answer when this party begins this quest.</summary>
    public UserQuestDto.UserQuestStartInfo Begin(Quest quest, Player us)
    {
        var (party, styles) = WithEquipment(us);
        var lent = context.Records.Describe(Master.Players.MinBy(other => Math.Abs(other.style_lv - us.style_lv))!, FriendStatus.NONE, context.Now);
        return PrepareStart(new FightRecords(context).Describe(quest, Master.QuestGroups[quest.quest_group_id], party, styles, lent), us);
    }

    /// <summary>Returns the server's answer for a fight against another troupe.</summary>
    public UserQuestDto.UserQuestStartInfo Begin(Player opponent, Player us)
    {
        var (party, styles) = WithEquipment(us);
        return PrepareStart(new FightRecords(context).Describe(BattleType.BATTLE_PVP, party, styles, opponent), us);
    }

    /// <summary>Returns the server's answer for a floor of the forest, with members of any levels.</summary>
    public UserQuestDto.UserQuestStartInfo Begin(Quest floor, List<(Style Style, int Level)> members)
    {
        var styles = members.ConvertAll(member => context.Records.Party(Troupe(member.Level, "1", [member.Style, .. Enumerable.Repeat(member.Style, Five - 1)]))
            .Styles[0]);
        foreach (var style in styles)
        {
            style.user_id = Us;
            context.Records.FillTotals(style, null, [EquipmentOf(int.Parse(style.lv))]);
        }
        var places = styles.Concat(Enumerable.Repeat<StyleEntity.StyleInfo?>(null, Five - styles.Count)).ToList();
        var party = context.Records.Describe("1", Master.Formations["1"], Us, places);
        var start = PrepareStart(new FightRecords(context).Describe(floor, Master.QuestGroups[floor.quest_group_id], party, styles, null), Troupe(1, "1", []));
        start.battle_type_id = (int)BattleType.BATTLE_DUNGEON;
        HttpManager._userId = Us;
        return start;
    }

    (UserPartyDto.PartyInfo Party, List<StyleEntity.StyleInfo> Styles) WithEquipment(Player us)
    {
        var (party, styles) = context.Records.Party(us);
        foreach (var style in styles) context.Records.FillTotals(style, null, [EquipmentOf(us.style_lv)]);
        return (party, styles);
    }

    /// <summary>
    /// The equipment of each own member, as a single piece. No player has ten complete outfits: at the last level it reaches two thirds of the best.
    /// </summary>
    EquipmentEntity.EqInfo EquipmentOf(int level)
    {
        var best = Master.Equipment.Where(eq => eq.style_target_id == "").OrderByDescending(eq => eq.rarity).GroupBy(eq => eq.eq_type_id)
            .SelectMany(kind => kind.Take(kind.Key == (int)SlotType.ACCESSORY_A / 10 ? Accessories : 1)).ToList();
        int Share(Func<Eq, int> figure) => (int)(best.Sum(figure) * EquipmentShare * level / LastLevel);
        return new() { hp = Share(eq => eq.hp), atk = Share(eq => eq.atk), def = Share(eq => eq.def), skt = Share(eq => eq.skt) };
    }

    static UserQuestDto.UserQuestStartInfo PrepareStart(UserQuestDto.UserQuestStartInfo start, Player us)
    {
        start.user_info = new() { user_name = us.user_name, tutorial_flag = "1" };
        // A defeat then ends with the offer to continue, and no call is made.
        start.battle_info.continue_flag = "1";
        HttpManager._userId = us.player_id;
        // A fight may change its record, which the server still needs.
        return Json.Read<UserQuestDto.UserQuestStartInfo>(Json.Write(start))!;
    }

    /// <summary>Opens the scene and lets the first frame pass. The troupe fights on auto, or waits for taps.</summary>
    public static void Open(UserQuestDto.UserQuestStartInfo start, int seed, bool auto = true)
    {
        frames = 0;
        Possessions.Update(start, true);
        ApiCommonDto.userQuestStartInfo = start;
        Settings.Player.Set(PrefsConstants.BATTLE_AUTO, auto ? 1 : 0);
        GameRandom.UseForFight(new(seed));
        GameSpeed.Reset();
        Stage.Load(Scenes.Battle);
        Pass();
    }

    /// <summary>Lets a frame pass. Fails a test that waits for something that never comes, so that the others can run.</summary>
    public static void Pass()
    {
        if (++frames > LongestFight) throw new InvalidOperationException("the fight doesn't end, or the test waits for something that never happens");
        Frame.Step(FrameSeconds, default);
        // Pictures that were loaded but not taken would keep their fight in memory.
        Pictures.Update();
    }

    /// <summary>The result of the fight, or null while it goes on.</summary>
    public static Outcome? Ended =>
        BattleSceneManager.Instance.finishTime > 0 ? new(true, BattleSceneManager.Instance.finishTime, BattleView.Instance.battleLog)
        : BattleUIView.Instance.timePaose ? new(false, 0, BattleView.Instance.battleLog) : null;

    /// <param name="hand">The player who taps, if any.</param>
    public static Outcome Finish(Thinker? hand = null)
    {
        while (true)
        {
            hand?.Look();
            Pass();
            if (Ended is { } outcome) return outcome;
        }
    }

    public Outcome Fight(Quest quest, Player us, int seed, bool thinks = false) => Fight(Begin(quest, us), seed, thinks);

    public static Outcome Fight(UserQuestDto.UserQuestStartInfo start, int seed, bool thinks)
    {
        Open(start, seed, auto: !thinks);
        return Finish(thinks ? new() : null);
    }

    public void Dispose()
    {
        Stage.Clear();
        SceneObjectManager.Reset();
        Log.Enabled = true;
        Directory.Delete(folder, true);
    }
}
