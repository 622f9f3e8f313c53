using System.Reflection;
using Engine;
using MirelQuorin.Desktop;
using File = System.IO.File;

namespace MirelQuorin.Tests;

public class PanelTests
{
    const string Table = "tests/app/panels.txt";

    /// <summary>
    /// What all panels show of their records stands in one table, and what comes of a tap on each of their buttons and of
    /// each answer. Whoever changes it on purpose takes over the new one.
    /// </summary>
    [Fact]
    public void A_panel_shows_what_its_record_says_and_a_button_does_what_it_says() => GameScreens.Play(_ =>
    {
        using var player = new AnotherPlayer();
        Settings.Player = Settings.Open(Path.Combine(player.Folder, "settings.json"));
        Settings.Player.Set(PrefsConstants.QUEST_DECK_ID, 0);
        var state = typeof(ApiCommonDto).GetFields(BindingFlags.Static | BindingFlags.Public).Where(field => !field.IsLiteral).ToList();
        var (before, user) = (state.ConvertAll(field => field.GetValue(null)), HttpManager._userId);
        var (first, other, answered) = (new PanelWalk(new(false)), new PanelWalk(new(true)), new PanelWalk(new(false)));
        try
        {
            first.GoRound();
            other.GoRound();
            answered.GoRound(true);
        }
        finally
        {
            foreach (var (field, value) in state.Zip(before)) field.SetValue(null, value);
            HttpManager._userId = user;
        }
        var rows = first.Told.Concat(answered.Told).Select(panel => $"{panel.Key}  {panel.Value}")
            .Concat(other.Told.Except(first.Told).Select(panel => $"other {panel.Key}  {panel.Value}")).ToList();
        File.WriteAllLines(Path.Combine(House.Root, "out/panels.txt"), rows);
        var known = File.ReadAllLines(Path.Combine(House.Root, Table));
        Assert.True(rows.SequenceEqual(known), $"If players shall see that: cp out/panels.txt {Table}\n"
            + string.Join('\n', known.Except(rows).Select(row => "- " + row).Concat(rows.Except(known).Select(row => "+ " + row))));
    });
}
