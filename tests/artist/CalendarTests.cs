using Engine;
using MirelQuorin.Artist;
using Archive = Engine.Archive;

namespace MirelQuorin.Tests.Artist;

public class CalendarTests
{
    /// <summary>Players can only go on once "next" was told: without it they would be stuck before the home screen.</summary>
    [Fact]
    public void Every_day_of_every_calendar_lets_players_go_on()
    {
        var folder = Directory.CreateTempSubdirectory("mirelquorin-calendars-").FullName;
        try
        {
            foreach (var weeks in MirelQuorin.Backend.Master.Load().LoginBonuses.GroupBy(week => week.login_bonus_id))
            {
                CalendarWork.All().First(work => work.Name == "calendars/" + weeks.Key).Draw(folder);
                using var archive = Archive.Open($"{folder}/files/50/loginbonus/loginbonus_{weeks.Key}.aba")!;
                var rig = RigReader.Read(archive.Read($"loginbonus_{weeks.Key}_SkeletonData.rig.json")!, weeks.Key);

                for (var day = 1; day <= weeks.Count() * 7; day++)
                    Assert.Single(rig.Clips["day" + day].Events, happening => happening.Name == "next");
            }
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }
}
