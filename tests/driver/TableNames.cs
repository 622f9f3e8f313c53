using System.Text.RegularExpressions;
using MirelQuorin.Backend;

namespace MirelQuorin.Tests;

/// <summary>
/// Replaces names by their rows in the tables, as "‹Style 01000010›", so that renaming something changes no diary, while a wrong name still does. Long names
/// may be broken into two lines.
/// </summary>
static class TableNames
{
    static readonly Dictionary<string, string> rows = All(Master.Load()).GroupBy(row => row.Name).ToDictionary(same => same.Key, same => same.First().Row);

    /// <summary>The longest names first, since one may be part of another. Names within a sentence aren't matched: they may be ordinary words.</summary>
    static readonly Regex names = new(
        $@"(?<=\\n|\P{{L}}|^)({string.Join('|', rows.Keys.OrderByDescending(name => name.Length).Select(Wrapped))})(?![\p{{L}}。、])");

    static string Wrapped(string name) => string.Join(@"(?:\\n)?", name.Select(letter => Regex.Escape($"{letter}")));

    public static string Replace(string text) => names.Replace(text, name => rows[name.Value.Replace("\\n", "")]);

    const int Unlimited = 999_999_999;

    static IEnumerable<(string Name, string Row)> All(Master master) =>
    [
        .. Rows(master.Styles, style => (style.style_name, style.style_id)),
        // Currencies are mentioned on every screen, so they keep their names.
        .. Rows(master.Items.Where(item => item.max_count < Unlimited), item => (item.item_name, item.item_id)),
        .. Rows(master.Equipment, eq => (eq.eq_name, eq.eq_id)),
        .. Rows(master.Orbs, orb => (orb.name, orb.orb_id)),
        .. Rows(master.Skills, skill => (skill.skill_name, skill.skill_id)),
        .. Rows(master.Quests, quest => (quest.quest_name, quest.quest_id)),
    ];

    static IEnumerable<(string, string)> Rows<T>(IEnumerable<T> table, Func<T, (string Name, string Id)> row) =>
        table.Select(row).Select(row => (row.Name, $"‹{typeof(T).Name} {row.Id}›"));
}
