namespace MirelQuorin.Artist;

/// <summary>The pictures of ミレルロワイヤル besides the theme: dressing-room mirrors, tickets, ranks and playbills.</summary>
static class RoyaleWork
{
    public static IEnumerable<Work> All()
    {
        yield return new("royale/things", folder => SheetWork.Write($"{folder}/ui/royale.aba", DressingRoom.All()), 2);
    }
}
