namespace MirelQuorin.Backend;

/// <summary>Who should stand on stage.</summary>
public sealed class Casting(World world, Account player)
{
    const int OfOneRole = 2;

    readonly List<StyleEntity.StyleInfo> strongestFirst =
        [.. new PlayerRecords(world, player).Styles().Where(style => style.user_style_id == "0").OrderByDescending(Power)];

    static int Power(StyleEntity.StyleInfo style) => int.Parse(style.total_score);

    /// <summary>The strongest party, perhaps of one colour. Places for which that has nobody are filled with others.</summary>
    public List<StyleEntity.StyleInfo> Best(int? colour)
    {
        var best = Choose(strongestFirst.Where(style => colour == null || style.style_type_id == colour));
        var others = strongestFirst.Where(style => !best.Exists(member => member.chara_id == style.chara_id));
        return best.Count == 0 ? best : [.. best, .. Choose(others).Take(Party.Places - best.Count)];
    }

    static List<StyleEntity.StyleInfo> Choose(IEnumerable<StyleEntity.StyleInfo> strongestFirst) =>
        Choose(strongestFirst, style => style.chara_id, style => style.style_role_id);

    /// <summary>
    /// The first of each Mirel, but of one role two at most while others wait: healers look strongest at first, and five of them win nothing.
    /// </summary>
    public static List<T> Choose<T>(IEnumerable<T> strongestFirst, Func<T, string> chara, Func<T, int> role)
    {
        var all = strongestFirst.DistinctBy(chara).ToList();
        var needed = all.GroupBy(role).SelectMany(same => same.Take(OfOneRole)).ToHashSet();
        return [.. all.OrderByDescending(needed.Contains).Take(Party.Places)];
    }
}
