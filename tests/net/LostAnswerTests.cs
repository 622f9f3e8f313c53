using MirelQuorin.Backend;

namespace MirelQuorin.Tests;

/// <summary>Players of all platforms who have opened today's calendar, and have a bad connection.</summary>
public sealed class PlatformPlayers : IDisposable
{
    readonly Dictionary<string, string> folders = [];

    public Account Player(string platform) => new SavedAccount(Directory.GetFiles(Path.Combine(folders[platform], "server"), "*.json").Single()).Account;

    public void Play(string platform, string steps)
    {
        if (!folders.TryGetValue(platform, out var folder))
        {
            folder = folders[platform] = Directory.CreateTempSubdirectory("mirelquorin-line-").FullName;
            Play(platform, "wait _LoginBonusView 60\n");
        }
        var script = Path.Combine(folder, "steps.txt");
        System.IO.File.WriteAllText(script, steps);
        DrivenGame.Play($"\"{script}\" --data \"{folder}\" --scene SCENE_HOME --platform {platform} --size 640x360 --speed 6");
    }

    public void Dispose()
    {
        foreach (var folder in folders.Values) Directory.Delete(folder, true);
    }
}

/// <summary>
/// The answer to a tap is lost, and the game is closed: the next start reports the result. Then the same tap is repeated and its answer lost again; this time
/// the result is shown on its own screen. Each tap must have counted once.
/// </summary>
public class LostAnswerTests(PlatformPlayers players) : IClassFixture<PlatformPlayers>
{
    const string Riches = "backend give \"ジェム×3000, GOLD×10000, 召喚の半券×200, 赤の書き抜き×9, 迷兎の懐中時計×9\"\n";
    const string Lost = "wait データの取得に失敗しました 200\nwait 0.6\n";
    const string Home = "wait クエスト 60\nwait 1\n";

    /// <summary>Stands for the step that loses the answer to the next tap. Each test inserts its own.</summary>
    const string Lose = "lose\n";

    const string Draw = $"""
        link 11 10002
        wait GachaLabelObject 60
        gone _SceneChnageView
        wait 0.6
        {Lose}
        tap 10連召喚
        wait 召喚しますか？
        wait 0.6
        tap はい

        """;

    const string Exchange = $"""
        {Home}
        tap 交換所
        wait TapThis
        wait 1
        tap TapThis
        wait 0.6
        {Lose}
        tap OnBuyButton
        wait 交換しますか？
        wait 0.6
        tap OKButton

        """;

    /// <summary>
    /// The answer is lost only once the player is asked to pay: a phone's store may deliver an earlier purchase again before that, and that call must get its
    /// answer.
    /// </summary>
    const string Gems = $"""
        {Home}
        tap CommonView.OnBuyMoney
        wait ジェム500個
        wait 1
        tap 610
        wait 購入する
        wait 0.6
        tap 購入する
        wait お支払い
        wait 0.5
        {Lose}
        tap 支払う

        """;

    const string Book = $"""
        {Home}
        tap CommonView.OnSettingMenu
        wait 0.6
        tap OnStyleMenu
        wait 0.6
        tap OnStyle(3)
        wait OnButtonSelect 60
        wait 0.6
        tap OnButtonOpenDetail
        wait 戦闘力
        wait 0.6
        tap OnButtonStrength
        wait 素材
        wait 0.6
        tap take
        wait 0.6
        {Lose}
        tap OnButtonSubmitStrength

        """;

    const string Skip = $"""
        {Home}
        tap OnQuest
        wait 物語 60
        wait 0.6
        tap 物語
        wait 1
        tap OnButtonSubmitMap(0)
        wait 支度する 60
        wait 0.6
        tap 5
        wait 止まった花火
        tap 支度する
        wait _SupportSelectButton
        wait 0.6
        tap _SupportSelectButton
        wait 出発する
        wait 0.6
        tap _QuestSkipGroup
        wait 何回
        wait 0.6
        tap _countUpButton
        wait 0.3
        tap _countUpButton
        wait 0.3
        {Lose}
        tap 進める

        """;

    [Theory]
    [InlineData("user_gacha_exec", "draw 100023", "召喚", Draw, "wait _tapScreenObject", "Apple")]
    [InlineData("user_shop_buy", "exchange", "お買いもの", Exchange, "wait 交換が完了しました。")]
    [InlineData("user_shop_buy", "sold 200002", "お買いもの", Gems, "wait 購入処理が完了しました。", "DMM")]
    [InlineData("user_shop_buy", "sold 200002", "お買いもの", Gems, "wait 購入処理が完了しました。", "Niji")]
    [InlineData("user_shop_buy", "sold 200002", "お買いもの", Gems, "wait 購入処理が完了しました。", "Google")]
    [InlineData("user_style_strength", "strength", "強化", Book, "gone _Select")]
    public void A_tap_whose_answer_is_lost_counts_once_and_is_shown(string call, string counted, string name, string steps, string seen, string platform = "Google")
    {
        steps = steps.Replace(Lose, $"backend drop {call}\n");
        players.Play(platform, Riches + steps + Lost);
        var once = players.Player(platform).Ever[counted];
        players.Play(platform, Told($"{name}は、無事に") + steps + Lost + $"tap OK\n{seen} 60\n");
        Assert.Equal((1, 2), (once, players.Player(platform).Ever[counted]));
    }

    /// <summary>This time the call itself is lost. Nothing has happened, but the money is paid: another tap doesn't ask for it again.</summary>
    [Theory]
    [InlineData("Google")]
    [InlineData("DMM")]
    [InlineData("Niji")]
    public void A_lost_purchase_is_not_paid_for_again(string platform)
    {
        using var own = new PlatformPlayers();
        var buy = Gems[Gems.IndexOf("tap 610", StringComparison.Ordinal)..];
        own.Play(platform, Gems.Replace(Lose, "backend swallow user_shop_buy\n") + Lost + $"""
            wait お支払いは、済んでいます
            tap OK
            wait 0.6
            {buy[..buy.IndexOf("wait お支払い", StringComparison.Ordinal)]}
            wait 購入処理が完了しました。 60
            wait 0.6
            """);
        Assert.True(Assert.Single(own.Player(platform).Payments).Delivered);
    }

    /// <summary>The steps that confirm a message after the start.</summary>
    static string Told(string words) => $"wait {words} 60\nwait 0.6\ntap OK\nwait 0.6\n";

    /// <summary>A fight that never opened costs nothing, a won fight stays won, and a row of skipped fights continues where it was.</summary>
    [Fact]
    public void A_fight_is_paid_for_once_and_its_victory_stays()
    {
        const string cast = "backend cast 60 \"火の鳥の歌姫, 月灯りの占い師, 氷上の決闘者\"\n";
        players.Play("Google", $"{Riches}{Home}{cast}backend drop user_quest_start\nquest 10000105\n{Lost}");
        players.Play("Google", Told("前回のクエストは、始まりませんでした"));
        Assert.Null(players.Player("Google").Fight);
        players.Play("Google", $"""
            {Home}
            backend drop user_quest_start
            quest 10000105
            {Lost}
            tap OK
            wait _QuestGroup 60
            wait 8
            tap OnAutoButton(true)
            wait _ResultPlayerView 200
            """);
        // The answer has arrived, but the player hasn't seen the page with the rewards. If the game is closed before that, the next start tells of them again.
        players.Play("Google", "wait クエストは、無事に 60\n");
        players.Play("Google", Told("クエストは、無事に") + Skip.Replace(Lose, "backend drop user_quest_skip\n") + Lost + "tap OK\nwait 2戦目 60\nwait 2\n");
        Assert.Equal((2, 3), (players.Player("Google").Ever["skip"], players.Player("Google").Quests["10000105"].Clears));
        // The list of rewards comes after all fights of the row. A fight that fails ends the row, and there is no list. The chapter that was open last opens at
        // once.
        var row = Skip.Replace("tap OnButtonSubmitMap(0)\n", "").Replace(Lose, "") + "wait 1戦目 60\n";
        const string first = "時間加速の1戦は、無事に済んでいます。GOLD×200";
        players.Play("Google", Told("時間加速の2戦は、無事に済んでいます。GOLD×400") + row + "backend fail user_quest_skip 1000\n"
            + Told("通信に問題が起きました。") + Told(first) + row[row.IndexOf("tap 物語", StringComparison.Ordinal)..] + "backend swallow user_quest_skip\n" + Lost);
        players.Play("Google", Told(first));
    }
}
