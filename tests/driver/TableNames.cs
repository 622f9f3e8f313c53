using System.Text.RegularExpressions;
using MirelQuorin.Backend;

namespace MirelQuorin.Tests;

/// <summary>
/// What can be owned, learnt or played a diary calls by its row in the tables: "‹Style 01000010›". So another name changes none, and a wrong
/// one is still another row. A long one may stand there in two lines.
/// </summary>
static class TableNames
{
    static readonly Dictionary<string, string> rows = All(Master.Load()).GroupBy(row => row.Name).ToDictionary(same => same.Key, same => same.First().Row);

    /// <summary>The longest first: one may stand in another. Within a sentence they are words like others.</summary>
    static readonly Regex names = new(
        $@"(?<=\\n|\P{{L}}|^)({string.Join('|', rows.Keys.OrderByDescending(name => name.Length).Select(Wrapped))})(?![\p{{L}}。、])");

    static string Wrapped(string name) => string.Join(@"(?:\\n)?", name.Select(letter => Regex.Escape($"{letter}")));

    public static string Replace(string text) => names.Replace(text, name => rows[name.Value.Replace("\\n", "")]);

    const int Endless = 999_999_999;

    static IEnumerable<(string Name, string Row)> All(Master master) =>
    [
        .. Rows(master.Styles, style => (style.style_name, style.style_id)),
        // What is paid with is a word of every screen.
        .. Rows(master.Items.Where(item => item.max_count < Endless), item => (item.item_name, item.item_id)),
        .. Rows(master.Equipment, eq => (eq.eq_name, eq.eq_id)),
        .. Rows(master.Orbs, orb => (orb.name, orb.orb_id)),
        .. Rows(master.Skills, skill => (skill.skill_name, skill.skill_id)),
        .. Rows(master.Quests, quest => (quest.quest_name, quest.quest_id)),
    ];

    static IEnumerable<(string, string)> Rows<T>(IEnumerable<T> table, Func<T, (string Name, string Id)> row) =>
        table.Select(row).Select(row => (row.Name, $"‹{typeof(T).Name} {row.Id}›"));
}
