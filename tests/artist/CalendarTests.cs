using Engine;
using MirelQuorin.Artist;

namespace MirelQuorin.Tests.Artist;

public class CalendarTests
{
    const string OnceForNewPlayers = "3001", OneOfThese = "100010";

    /// <summary>
    /// Without the event "next" a calendar couldn't be closed, and the player would be stuck before the home screen. Each day shows its present, even one that
    /// is drawn at random.
    /// </summary>
    [Fact]
    public void Every_day_of_every_calendar_shows_its_present_and_lets_players_go_on()
    {
        var folder = Directory.CreateTempSubdirectory("mirelquorin-calendars-").FullName;
        try
        {
            foreach (var weeks in MirelQuorin.Backend.Master.Load().LoginBonuses.GroupBy(week => week.login_bonus_id))
            {
                CalendarWork.All().First(work => work.Name == "calendars/" + weeks.Key).Draw(folder);
                using var archive = Archive.Open($"{folder}/files/50/loginbonus/loginbonus_{weeks.Key}.aba")!;
                var rig = RigReader.Read(archive.Read($"loginbonus_{weeks.Key}_SkeletonData.rig.json")!, weeks.Key);

                foreach (var (day, present) in weeks.SelectMany(week => week.Days).Select(presents => presents[0].Choices).Index())
                    if (weeks.Key != OnceForNewPlayers)
                        Assert.Contains((present.Count == 1 ? present[0].Id : OneOfThese) + "_s",
                            rig.Slots.Single(slot => slot.Name == $"{(weeks.Count() > 1 ? "itemS" : "bonusitemS")}{day + 1}").Pics.Keys);
                // Pictures for the thousands are wider, since they include the comma.
                if (weeks.Key != OnceForNewPlayers) Assert.True(Digit(1000) > Digit(100));
                for (var day = 1; day <= weeks.Count() * 7; day++)
                    Assert.Single(rig.Clips["day" + day].Events, happening => happening.Name == "next");

                float Digit(int power) => rig.Slots.Single(slot => slot.Name == $"itemcount{power}_day1").Pics["count_no_0"].Width;
            }
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }
}
