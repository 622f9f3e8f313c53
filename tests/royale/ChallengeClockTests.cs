/*
 * Checks how many challenges the royale panel shows and how long the player waits for the next
 * ones. Play sets the server's time and the count in the shared ApiCommonDto, builds the panel,
 * lets a test pass time in its own way and compares count and countdown as one text. Time passes
 * by ticks, by a missed span or by a jump of the server's clock.
 */
using Engine;

namespace MirelQuorin.Tests;

/// <summary>Two challenges are added at 0:00, 12:00 and 18:00, up to six.</summary>
public class ChallengeClockTests
{
    /// <summary>
    /// The countdown is in minutes and seconds: from 12:00 to 18:00 it is 360:00. Without a next
    /// time it shows dashes, as with a full count or an unreadable time.
    /// </summary>
    static void Play(string time, int count, Action<PvpRoyalPanel> test, string shown) => GameScreens.Play(stage =>
    {
        ApiCommonDto.userBattle = new() { battle_time = time, battle_count = count, battle_max_count = 6, battle_recovery_count = 2 };
        var panel = stage.Build<PvpRoyalPanel>("PvpRoyalPanel");
        panel.SetBattlerecoverTime();
        test(panel);
        Assert.Equal(shown, $"{panel._battlerecover} {panel.Object.Find("_ChallengeRecoverTimeText")!.Get<Label>()!.Text}");
    });

    [Theory]
    [InlineData("2026-04-01 11:59:30", 2, 0, "2 00:30")]
    [InlineData("2026-04-01 11:59:30", 2, 30, "4 360:00")]
    [InlineData("2026-04-01 12:00:00", 2, 0, "2 360:00")]
    [InlineData("2026-04-01 19:00:00", 2, 1, "2 299:59")]
    [InlineData("2026-04-01 23:59:59", 5, 1, "6 -- : --")]
    [InlineData("2026-04-01 23:59:59", 8, 1, "8 -- : --")]
    [InlineData("soon", 2, 1, "2 -- : --")]
    public void Challenges_come_while_the_player_looks(string time, int count, int seconds, string shown) => Play(time, count, panel =>
    {
        // One call is one second. From 23:59:59 with 5 challenges it reaches midnight, where two
        // more are cut to the limit of 6. A count of 8 is above the limit and is kept.
        for (var i = 0; i < seconds; i++)
            if (panel.IsCountingDown) panel.UpdateBattleRecoverTime();
    }, shown);

    /// <summary>
    /// Eight hours from 11:00 pass 12:00 and 18:00, so 1 becomes 5, and midnight is 300 minutes
    /// away. A negative span takes nothing away and leaves the 60 minutes to noon.
    /// </summary>
    [Theory]
    [InlineData(8, "5 300:00")]
    [InlineData(24 * 40, "6 -- : --")]
    [InlineData(-24, "1 60:00")]
    public void Challenges_come_while_the_game_stands_still(int hours, string shown) =>
        Play("2026-04-01 11:00:00", 1, panel => panel.AddMissedTime(TimeSpan.FromHours(hours)), shown);

    /// <summary>The party of an opponent is open when the next challenges come.</summary>
    [Fact]
    public void Without_a_challenge_the_player_waits_for_the_next() => Play("2026-04-01 11:59:59", 0, panel =>
    {
        var button = Stage.Scene.Build<PvpPartyPanel>("PvpPartyPanel").Object.Find("_BattleButton")!.Get<Button>()!;
        PvpPartyPanel.Instance.Init();
        Assert.False(button.Enabled);
        // This second reaches noon. The open party panel must learn of it from the royale panel,
        // without another Init.
        panel.UpdateBattleRecoverTime();
        Assert.True(button.Enabled);
    }, "2 360:00");

    /// <summary>The game isn't notified when its machine has slept.</summary>
    [Fact]
    public void Challenges_come_while_the_machine_sleeps()
    {
        // The clock is shared by all tests, so it is put back even if this one fails.
        var (real, now) = (ServerClock.Source, new DateTime(2026, 4, 1, 11, 0, 0));
        ServerClock.Source = () => now;
        try
        {
            Play("2026-04-01 11:00:00", 1, panel =>
            {
                now = now.AddHours(8);
                // Just over a second, so that the panel's own tick runs and notices the eight
                // hours.
                Simulation.Pass(1.01f);
            }, "5 300:00");
        }
        finally
        {
            ServerClock.Source = real;
        }
    }
}
