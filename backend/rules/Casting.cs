namespace MirelQuorin.Backend;

/// <summary>Who should stand on stage, and what helps a party that has lost.</summary>
public sealed class Casting(World world, Account player)
{
    const int OfOneRole = 2;

    /// <summary>Less isn't worth a word.</summary>
    const float Stronger = 1.05f;

    /// <summary>What is quickest stands first: more would be read by nobody who has just lost.</summary>
    const int MostAdvice = 3;

    readonly List<StyleEntity.StyleInfo> strongestFirst =
        [.. new PlayerRecords(world, player).Styles().Where(style => style.user_style_id == "0").OrderByDescending(Power)];

    static int Power(StyleEntity.StyleInfo style) => int.Parse(style.total_score);

    /// <summary>The strongest party, perhaps of one colour. Places for which that has nobody are filled with others.</summary>
    public List<StyleEntity.StyleInfo> Best(int? colour = null)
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

    /// <summary>What would have helped in a lost fight: only what this player can do now, or at last what everybody can.</summary>
    public string Advise(Fight fight)
    {
        var party = strongestFirst.FindAll(style => fight.Styles.Contains(style.style_id));
        var best = Best();
        var hasRoom = party.Count < Party.Places;
        List<string> advice = [];
        if (hasRoom && best.Count > party.Count) advice.Add("パーティの空いた場所にイデアを入れる");
        else if (best.Sum(Power) > party.Sum(Power) * Stronger) advice.Add("「おまかせ」で、もっと強いパーティにする");
        if (fight.Helper == "") advice.Add("サポートを連れていく");
        if (party.Exists(style => int.Parse(style.lv) < int.Parse(style.max_lv)) && HasBooks) advice.Add("台本や書き抜きで、イデアを強化する");
        if (hasRoom && player.Presents.Exists(present => !present.Received && present.RewardType == (int)RewardType.STYLE))
            advice.Add("プレゼントに届いたイデアを受け取る");
        if (hasRoom && HasFreeDraw) advice.Add("無料の召喚で、イデアを呼ぶ");
        if (advice.Count == 0) advice.Add("七曜の大扉で素材を集めて、イデアを育てる");
        return "次は、こうすると楽になります。\n\n" + string.Join('\n', advice.Take(MostAdvice));
    }

    bool HasFreeDraw => new GachaBook(world, player).Buttons().Any(button => button.price == null);

    bool HasBooks => world.Master.Items.Any(item => item.item_type_id == (int)ItemType.STYLE_STR && player.Count(item.item_id) > 0);
}
