using System.Text.Json.Nodes;

namespace MirelQuorin.Tests.Backend;

/// <summary>
/// Writes answers down as briefly as possible. Empty values are left out. A record is written in full once, as "id{all}"; from then on it is "id", with the
/// differences in brackets. A list that was written before is "…", with the differences.
/// </summary>
sealed class AnswerFormatter
{
    /// <summary>The fields that may name a record, in order of preference.</summary>
    static readonly string[] idFields =
    [
        "user_eq_id", "eq_id", "user_orb_id", "present_id", "news_id", "quest_id", "shop_id", "mission_id", "gacha_id", "gacha_group_id", "shop_group_id", "monster_id",
        "skill_id", "item_id", "banner_id", "quest_group_id", "org_name", "party_id", "formation_id", "user_name", "style_id", "chara_id",
    ];

    const int MaxTextLength = 60, LongestList = 200;

    readonly Dictionary<string, JsonObject> records = [];
    readonly Dictionary<string, JsonArray> lists = [];

    public IEnumerable<string> Lines(JsonObject answer) =>
        answer.Where(part => part.Key is not ("api_name" or "user_id")).SelectMany(part => Lines(part.Key, part.Value));

    /// <summary>A long list takes a line for each record.</summary>
    IEnumerable<string> Lines(string name, JsonNode? value)
    {
        var parts = value is JsonArray list ? FormatList(name, list, null) : [Format(name, value)];
        var text = string.Join(' ', parts);
        return text == "" ? [] : parts.Length == 1 || text.Length <= LongestList ? [$"  {name}: {text}"] : [$"  {name}:", .. parts.Select(part => "    " + part)];
    }

    /// <param name="before">The value at the same place of a record that was written before.</param>
    string Format(string name, JsonNode? value, JsonNode? before = null) => value switch
    {
        null => "",
        JsonObject record => FormatRecord(record, before as JsonObject),
        JsonArray list => string.Join(' ', FormatList(name, list, before as JsonArray)),
        _ => IsNothing(value) ? "" : FormatScalar(value),
    };

    string[] FormatList(string name, JsonArray list, JsonArray? before)
    {
        // The order of files in a folder differs from machine to machine.
        if (name is "contents_list" or "file_type_list") return [.. list.Select(file => file is JsonObject info ? NameOf(info) : $"{file}").Order()];
        before ??= lists.GetValueOrDefault(name);
        lists.TryAdd(name, list);
        var (was, now) = (ById(before), ById(list));
        if (was == null || now == null || !was.Keys.Where(now.ContainsKey).SequenceEqual(now.Keys.Where(was.ContainsKey))
            || now.Keys.Count(was.ContainsKey) <= now.Count / 2) return [.. list.Select(part => Format(name, part))];
        return ["…", .. was.Keys.Where(id => !now.ContainsKey(id)).Select(id => "-" + id),
            .. now.Where(part => !was.ContainsKey(part.Key)).Select(part => "+" + Format(name, part.Value)),
            .. now.Where(part => was.TryGetValue(part.Key, out var known) && !JsonNode.DeepEquals(known, part.Value))
                .Select(part => Format(name, part.Value, was[part.Key]))];
    }

    /// <summary>Returns null if some of them have the same name, or none.</summary>
    static Dictionary<string, JsonNode>? ById(JsonArray? list) =>
        list is { Count: > 0 } && list.Select(part => part is JsonObject record ? NameOf(record) : "").ToList() is var ids && !ids.Contains("")
            && ids.Distinct().Count() == ids.Count ? ids.Zip(list).ToDictionary(part => part.First, part => part.Second!) : null;

    static string? KeyOf(JsonObject record) => Array.Find(idFields, name => !IsNothing(record[name]));

    static string NameOf(JsonObject record) => KeyOf(record) is { } key ? $"{record[key]}" : "";

    string FormatRecord(JsonObject record, JsonObject? before)
    {
        if (record.ContainsKey("reward_id") && record.ContainsKey("reward_count"))
        {
            var rest = record.Where(part => part.Key is not ("reward_type_id" or "reward_id" or "reward_count"));
            return $"{record["reward_type_id"]}/{record["reward_id"]}×{record["reward_count"]}" + Brackets('(', FormatFields(rest), ')');
        }
        var id = NameOf(record);
        // Records with the same fields are of one kind. Two players may have the same thing, and one of them several of it.
        var kind = $"{id} {string.Join(' ', record.Select(part => part.Key))}";
        var own = $"{record["user_id"]} {record["user_style_id"]} {kind}";
        var known = before ?? records.GetValueOrDefault(own) ?? records.GetValueOrDefault(kind);
        records.TryAdd(own, record);
        records.TryAdd(kind, record);
        if (known == null) return id + Brackets('{', FormatFields(record.Where(part => part.Key != KeyOf(record))), '}');
        var changes = record.Where(part => !JsonNode.DeepEquals(part.Value, known[part.Key]))
            .Select(part => $"{part.Key}={Format(part.Key, part.Value, known[part.Key])}");
        return id + Brackets('(', string.Join(' ', changes), ')') is { Length: > 0 } text ? text : "=";
    }

    string FormatFields(IEnumerable<KeyValuePair<string, JsonNode?>> parts) =>
        string.Join(' ', parts.Select(part => (part.Key, Text: Format(part.Key, part.Value))).Where(part => part.Text != "").Select(part => $"{part.Key}={part.Text}"));

    static string Brackets(char open, string text, char close) => text == "" ? "" : open + text + close;

    /// <summary>Returns the differences between two states of an account.</summary>
    public static IEnumerable<string> Changes(JsonNode? before, JsonNode? after, string place = "") => (before, after) switch
    {
        (JsonObject old, JsonObject now) => CompareFields(old.ToDictionary(), now.ToDictionary(), name => $"{place}.{name}".TrimStart('.')),
        (JsonArray old, JsonArray now) => CompareFields(ByEntryId(old), ByEntryId(now), name => $"{place}[{name}]"),
        _ => JsonNode.DeepEquals(before, after) ? [] : [$"  * {place} {FormatFull(before)} → {FormatFull(after)}"],
    };

    static IEnumerable<string> CompareFields(Dictionary<string, JsonNode?> before, Dictionary<string, JsonNode?> after, Func<string, string> place) =>
        before.Keys.Union(after.Keys).SelectMany(name => Changes(before.GetValueOrDefault(name), after.GetValueOrDefault(name), place(name)));

    /// <summary>Names the entries of a list by their ids, so that they keep their names when others are added or removed.</summary>
    static Dictionary<string, JsonNode?> ByEntryId(JsonArray list) => list.Select((part, i) => (Name: EntryId(part) ?? $"{i}", Part: part))
        .GroupBy(part => part.Name).ToDictionary(same => same.Key, same => same.First().Part);

    static string? EntryId(JsonNode? thing) => thing is not JsonObject record ? null
        : (record["UserEqId"] ?? record["UserOrbId"])?.ToString() ?? (record["Copy"] != null ? $"{record["Id"]}/{record["Copy"]}" : record["Id"]?.ToString());

    static string FormatFull(JsonNode? value) => value switch
    {
        null => "-",
        JsonObject record => $"{{{string.Join(' ', record.Where(part => !IsNothing(part.Value)).Select(part => $"{part.Key}={FormatFull(part.Value)}"))}}}",
        JsonArray list => $"[{string.Join(' ', list.Select(FormatFull))}]",
        _ => FormatScalar(value),
    };

    /// <summary>Cuts an answer that is stored or repeated within another one.</summary>
    static string FormatScalar(JsonNode value) =>
        value.ToString() is ['{', ..] and { Length: > MaxTextLength } answer ? answer[..MaxTextLength] + "…" : value.ToString().Replace("\n", "/");

    static bool IsNothing(JsonNode? value) => value?.ToString() is null or "" or "0" or "false" or "[]" or "{}" or "0001-01-01T00:00:00";
}
