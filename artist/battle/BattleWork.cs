namespace MirelQuorin.Artist;

/// <summary>Pictures that only fights and their results use: tickets, lifts, threads, and the audience.</summary>
static class BattleWork
{
    public static IEnumerable<Work> All()
    {
        yield return new("battle/pictures", folder => SheetWork.Write(Path.Combine(folder, "ui", "battle.aba"), Results.All()), 2);
        yield return new("battle/rigs", folder =>
        {
            using var archive = new DrawnArchive(Path.Combine(folder, "ui", "battle_rigs.aba"));
            FrontRow.Save(archive);
            Punches.Save(archive);
            Waves.Save(archive);
        }, 2);
    }
}
