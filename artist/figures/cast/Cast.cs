/*
 * Maps style ids to the methods that build the dolls, and lists the usual ids and those that can
 * appear face to face. An id starts with two hexadecimal digits for the character and ends in 10,
 * 20 or 30 for red, blue or green, so "0C000020" leads to Corn.Blue. FaceToFace is spread from
 * DefaultStyles and must stay below it, because static fields are initialised in textual order.
 */
namespace MirelQuorin.Artist;

/// <summary>All Styles by their ids: character, colour.</summary>
static class Cast
{
    /// <summary>The usual Style of each of the thirteen.</summary>
    public static readonly string[] DefaultStyles =
    [
        "01000010", "02000020", "03000030", "04000010", "05000030", "06000020", "07000030", "08000010", "09000010", "0A000020", "0B000030", "0C000010",
        "0D000020",
    ];

    /// <summary>Styles that can talk face to face in stories. One character also has a second costume.</summary>
    public static readonly string[] FaceToFace = [.. DefaultStyles, "06000030"];

    /// <summary>
    /// Builds a fresh dictionary on each read, so keep the result when looking up many ids. The
    /// values are method groups: a doll is built when its Func is invoked, not when the table is
    /// read. With these index initialisers a repeated key silently overwrites the earlier entry.
    /// </summary>
    public static Dictionary<string, Func<Doll>> Styles => new()
    {
        ["01000010"] = Tilne.Red,
        ["01000020"] = Tilne.Blue,
        ["01000030"] = Tilne.Green,
        ["02000010"] = Kagaro.Red,
        ["02000020"] = Kagaro.Blue,
        ["02000030"] = Kagaro.Green,
        ["03000010"] = Morshe.Red,
        ["03000020"] = Morshe.Blue,
        ["03000030"] = Morshe.Green,
        ["04000010"] = Lazel.Red,
        ["04000020"] = Lazel.Blue,
        ["04000030"] = Lazel.Green,
        ["05000010"] = Pokoto.Red,
        ["05000020"] = Pokoto.Blue,
        ["05000030"] = Pokoto.Green,
        ["06000010"] = Yuena.Red,
        ["06000020"] = Yuena.Blue,
        ["06000030"] = Yuena.Green,
        ["07000010"] = Hauro.Red,
        ["07000020"] = Hauro.Blue,
        ["07000030"] = Hauro.Green,
        ["08000010"] = Nejika.Red,
        ["08000020"] = Nejika.Blue,
        ["08000030"] = Nejika.Green,
        ["09000010"] = Boldan.Red,
        ["09000020"] = Boldan.Blue,
        ["09000030"] = Boldan.Green,
        ["0A000010"] = Canarie.Red,
        ["0A000020"] = Canarie.Blue,
        ["0A000030"] = Canarie.Green,
        ["0B000010"] = Mugiro.Red,
        ["0B000020"] = Mugiro.Blue,
        ["0B000030"] = Mugiro.Green,
        ["0C000010"] = Corn.Red,
        ["0C000020"] = Corn.Blue,
        ["0C000030"] = Corn.Green,
        ["0D000010"] = Siorna.Red,
        ["0D000020"] = Siorna.Blue,
        ["0D000030"] = Siorna.Green,
    };
}
