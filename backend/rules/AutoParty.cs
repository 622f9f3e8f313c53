namespace MirelQuorin.Backend;

/// <summary>Suggests members for a party.</summary>
public sealed class AutoParty(ServerContext context, Account player)
{
    const int MaxPerRole = 2;

    readonly List<StyleEntity.StyleInfo> strongestFirst =
        [.. new PlayerRecords(context, player).Styles().Where(style => style.user_style_id == "0").OrderByDescending(Power)];

    static int Power(StyleEntity.StyleInfo style) => int.Parse(style.total_score);

    /// <summary>Returns the strongest party, of one colour if wanted. If that colour has too few Styles, others fill the remaining places.</summary>
    public List<StyleEntity.StyleInfo> Best(int? colour)
    {
        var best = Choose(strongestFirst.Where(style => colour == null || style.style_type_id == colour));
        var others = strongestFirst.Where(style => !best.Exists(member => member.chara_id == style.chara_id));
        return best.Count == 0 ? best : [.. best, .. Choose(others).Take(Party.Places - best.Count)];
    }

    static List<StyleEntity.StyleInfo> Choose(IEnumerable<StyleEntity.StyleInfo> strongestFirst) =>
        Choose(strongestFirst, style => style.chara_id, style => style.style_role_id);

    /// <summary>
    /// Chooses the first Style of each character, but at most two of one role while there are others: healers seem the strongest at first, but five
    /// of them can't win.
    /// </summary>
    public static List<T> Choose<T>(IEnumerable<T> strongestFirst, Func<T, string> chara, Func<T, int> role)
    {
        var all = strongestFirst.DistinctBy(chara).ToList();
        var needed = all.GroupBy(role).SelectMany(same => same.Take(MaxPerRole)).ToHashSet();
        return [.. all.OrderByDescending(needed.Contains).Take(Party.Places)];
    }
}
