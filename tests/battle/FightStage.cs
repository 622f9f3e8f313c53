using Engine;
using MirelQuorin.Backend;
using MirelQuorin.Desktop;
using File = System.IO.File;

namespace MirelQuorin.Tests;

/// <summary>Fights by the game's own rules, frame by frame, while nobody looks.</summary>
sealed class FightStage : IDisposable
{
    const float FrameSeconds = 1 / 30f;
    const int LongestFight = 30 * 60 * 30;

    readonly string folder = Directory.CreateTempSubdirectory("mirelquorin-fights-").FullName;
    readonly World world;

    public FightStage()
    {
        var files = Path.Combine(House.Content, "files");
        world = new(new() { AccountFolder = folder, ContentFolder = files }, new(files));
        if (!Pictures.Has("panel"))
            foreach (var archive in Directory.GetFiles(Path.Combine(House.Content, "ui"), "*.aba")) Pictures.AddTheme(archive);
        SoundManager.BuiltInFolder = House.Content;
        foreach (var file in Directory.GetFiles(Path.Combine(files, "31"), "*_style.aba", SearchOption.AllDirectories)) Bring(file, files);
        Screens.Open(House.Screens, typeof(EnvironmentManager).Assembly);
        SceneObjectManager.Forget();
        Stage.Clear();
        Log.On = false;
    }

    /// <summary>Figures have their own pace: they must be on this machine.</summary>
    static void Bring(string file, string files)
    {
        if (!ContentPath.TryParse(Path.GetRelativePath(files, file), out var content) || File.Exists(content.OnThisMachine)) return;
        Directory.CreateDirectory(Path.GetDirectoryName(content.OnThisMachine)!);
        File.CreateSymbolicLink(content.OnThisMachine, file);
    }

    public Master Master => world.Master;

    public sealed record Outcome(bool Won, int Seconds, BattleEntity.BattleLog Log);

    /// <summary>Five of the troupe by lot, no two of them the same person, as players of that level have them.</summary>
    public Player Draw(int seed, int level)
    {
        var dice = new Random(seed);
        var styles = Master.Styles.OrderBy(_ => dice.Next()).DistinctBy(style => style.chara_id).Take(5).Select(style => style.style_id);
        return new()
        {
            // Everybody is dressed once for each player: one per level, then.
            player_id = $"us{level}", user_name = "us", player_lv = level, formation_id = "1", style_lv = level, style_ids = [.. styles], battle_rank = 1, hour = 0, fights = 0,
        };
    }

    /// <summary>What the server answers when that party begins that quest.</summary>
    public UserQuestDto.UserQuestStartInfo Begin(Quest quest, Player us)
    {
        var (party, styles) = world.Records.Party(us);
        var lent = world.Records.Describe(Master.Players.MinBy(other => Math.Abs(other.style_lv - us.style_lv))!, FriendStatus.NONE, world.Now);
        var start = new FightRecords(world).Describe(quest, Master.QuestGroups[quest.quest_group_id], party, styles, lent);
        start.user_info = new() { user_name = us.user_name, tutorial_flag = "1" };
        HttpManager._userId = us.player_id;
        // A fight may write on what it is told, and what the server keeps stays as it is.
        return Json.Read<UserQuestDto.UserQuestStartInfo>(Json.Write(start))!;
    }

    /// <summary>Opens the scene and lets the first frame pass. The troupe fights by itself unless somebody taps.</summary>
    public static void Open(UserQuestDto.UserQuestStartInfo start, int seed, bool auto = true)
    {
        ApiCommonDto.userQuestStartInfo = start;
        Settings.Player.Set(PrefsConstants.BATTLE_AUTO, auto ? 1 : 0);
        Chance.BeginFight(seed);
        Frame.TimeScale = 1;
        Stage.Load("SCENE_BATTLE");
        Pass();
    }

    public static void Pass() => Frame.Step(FrameSeconds, default);

    /// <summary>Null while it goes on.</summary>
    public static Outcome? Ended => BattleSceneManager.Instance.finishTime > 0 ? new(true, BattleSceneManager.Instance.finishTime, BattleView.Instance.battleLog)
        : BattleUIView.Instance.timePaose ? new(false, 0, BattleView.Instance.battleLog) : null;

    public static Outcome Finish()
    {
        for (var i = 0; i < LongestFight; i++)
        {
            Pass();
            if (Ended is { } outcome) return outcome;
        }
        throw new InvalidOperationException("the fight has no end");
    }

    public Outcome Fight(Quest quest, Player us, int seed)
    {
        Open(Begin(quest, us), seed);
        return Finish();
    }

    public void Dispose()
    {
        Stage.Clear();
        SceneObjectManager.Forget();
        Log.On = true;
        Directory.Delete(folder, true);
    }
}
