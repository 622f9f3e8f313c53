namespace MirelQuorin.Artist;

/// <summary>All Styles by their ids: character, colour.</summary>
static class Cast
{
    public static readonly Dictionary<string, Func<Doll>> Styles = new()
    {
        ["01000010"] = Tilne.Red,
    };
}
