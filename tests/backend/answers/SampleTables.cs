namespace MirelQuorin.Tests.Backend;

/// <summary>
/// Tables with a little of everything, all in tables.txt. They stay the same while the game grows and its balance changes, so answers based on them change only
/// with the code.
/// </summary>
static class SampleTables
{
    static readonly string source = Path.Combine(GameFolder.Root, "tests/backend/answers/tables.txt");

    /// <summary>The content files that answers depend on.</summary>
    public static readonly string[] Contents =
    [
        "11/1.png", "13/10002_04000010_l.png", "14/tutorial_popup_dungeon_0.png", "14/tutorial_popup_dungeon_1.png", "21/1/harbour_battle_bg.png",
        "22/1/10001000041.bin", "22/1/stage.aba", "31/01/01000020_gacha.aba", "31/04/04000010_style.aba", "50/tutorial/pv_30s.usm",
        "90/3/CS-SE-Unit-04000010.acb", "90/3/CS-SE-UnitBattle-01000010.awb", "90/3/CS-SE-Story-10001000041.acb", "90/3/CS-BGM-Battle01.acb",
    ];

    /// <summary>Writes the tables into a folder. Tables and rules that are newer than tables.txt are taken from the game.</summary>
    public static void Write(string folder)
    {
        var files = new Dictionary<string, List<string>>();
        // The empty lines keep the line numbers of tables.txt, for error messages.
        foreach (var (line, text) in File.ReadLines(source).Index())
            if (text.StartsWith("#### ")) files[text[5..]] = [.. Enumerable.Repeat("", line + 1)];
            else files.Values.Last().Add(text);
        ShippedTables.CopyTo(folder);
        foreach (var shipped in Directory.GetFiles(folder, "*.txt", SearchOption.AllDirectories))
        {
            var name = Path.GetRelativePath(folder, shipped).Replace('\\', '/');
            if (name == "rules.txt") files[name].AddRange(File.ReadLines(shipped).Where(row => files[name].TrueForAll(known => Id(known) != Id(row))));
            else if (files.ContainsKey(Path.GetFileName(name))) File.Delete(shipped);
        }
        foreach (var (name, lines) in files) File.WriteAllLines(Path.Combine(folder, name), lines);

        static string Id(string row) => row.Split('|')[0].Trim();
    }
}
