namespace MirelQuorin.Artist;

/// <summary>What ミレルロワイヤル needs besides the theme: dressing-room mirrors, its tickets, ranks and playbills.</summary>
static class RoyaleWork
{
    public static IEnumerable<Work> All()
    {
        yield return new("royale/things", folder => SheetWork.Write($"{folder}/ui/royale.aba", DressingRoom.All()), 2);
    }
}
