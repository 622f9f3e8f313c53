namespace MirelQuorin.Backend;

/// <summary>Raises Styles, and checks the cost. <see cref="PlayerRecords.Levels"/> shows players the same numbers in advance.</summary>
public sealed class StyleRaising(ServerContext context, Account player)
{
    readonly Master master = context.Master;
    readonly PlayerRecords records = new(context, player);

    /// <summary>Returns the Style to raise. Further copies can't be raised.</summary>
    public OwnedStyle Style(Request request) => request.Text(ApiConstants.USER_STYLE_ID, "0") == "0"
        ? Style(request.Text(ApiConstants.STYLE_ID)) : throw new RefusedException("控えは、スキルを教えるためのものです。\n育てることはできません。");

    public OwnedStyle Style(string id, string copy = "0") =>
        player.Styles.Find(style => style.Id == id && style.Copy == copy) ?? throw new RefusedException("このイデアは、手もとにありません。");

    public Rarity Rarity(OwnedStyle style) => master.Rarities[style.Rarity];

    public int Level(OwnedStyle style) => master.Rules.style_need_exp.At(style.Exp, style.LevelCap(Rarity(style))).Level;

    /// <summary>Returns the materials of a request, after checking them: each only once, of the given kind, and no more than the player has.</summary>
    public List<(Item Item, int Count)> Materials(Request request, ItemType kind)
    {
        var order = request.Read<List<ItemEntity.ItemInfo>>(ApiConstants.ITEM_LIST);
        var materials = order.Where(one => one.item_count > 0).Select(one => (master.Items.Find(one.item_id), one.item_count)).ToList();
        if (order.Exists(one => one.item_count < 0) || materials.Exists(one => one.Item1?.item_type_id != (int)kind)
            || materials.DistinctBy(one => one.Item1).Count() < materials.Count)
            throw new RefusedException("この素材は、使えません。");
        if (materials.Exists(one => player.Count(one.Item1!.item_id) < one.item_count)) throw new RefusedException("素材が足りません。");
        return materials!;
    }

    public void Strengthen(OwnedStyle style, List<(Item Item, int Count)> books)
    {
        var cap = style.LevelCap(Rarity(style));
        if (books.Count == 0) throw new RefusedException("素材を選んでください。");
        if (Level(style) >= cap) throw LevelCapReached(cap < Rarity(style).comp_lv);
        var colour = master.Styles[style.Id].style_type_id;
        long gained = 0, gold = 0;
        foreach (var (book, count) in books)
        {
            gained += (long)count * (book.style_type_id == colour ? book.exp_add : book.exp_default);
            gold += (long)count * book.exp_gold;
        }
        Pay(gold);
        foreach (var (book, count) in books) player.Pay(master, book.item_id, count);
        style.Exp = (int)Math.Min(master.Rules.style_need_exp.Total(cap), style.Exp + gained);
        player.CountAction("strength");
    }

    /// <param name="awakens">Whether an awakening would allow higher levels.</param>
    internal static RefusedException LevelCapReached(bool awakens) => new("レベルは、もう上限です。" + (awakens ? "\n覚醒すると、まだ上がります。" : ""));

    void Pay(long gold)
    {
        if (gold > player.Count(CommonConstants.ITEM_GOLD_ID)) throw new RefusedException("GOLDが足りません。");
        player.Pay(master, CommonConstants.ITEM_GOLD_ID, (int)gold);
    }

    /// <summary>Returns the ids of the items that awaken a Style: the pattern of its own colour, then the white one.</summary>
    public List<string> Patterns(OwnedStyle style) =>
    [
        .. from item in master.Items
        where item.item_type_id == (int)ItemType.STYLE_AWAKE
        where item.style_type_id == 0 || item.style_type_id == master.Styles[style.Id].style_type_id
        orderby item.style_type_id descending
        select item.item_id,
    ];

    public void Awaken(OwnedStyle style, int steps, List<(Item Item, int Count)> patterns)
    {
        var rarity = Rarity(style);
        if (style.Awakenings + steps > rarity.use_gold.Count) throw new RefusedException("これ以上は、覚醒できません。");
        if (patterns.Exists(one => !Patterns(style).Contains(one.Item.item_id))) throw new RefusedException("この素材は、使えません。");
        var asked = Enumerable.Range(style.Awakenings, steps).ToList();
        if (patterns.Sum(one => one.Count) != asked.Sum(step => rarity.item_count[step])) throw new RefusedException("必要な型紙の数が変わりました。\nもう一度、選んでください。");
        Pay(asked.Sum(step => rarity.use_gold[step]));
        foreach (var (pattern, count) in patterns) player.Pay(master, pattern.item_id, count);
        style.Awakenings += steps;
        player.CountAction("awake", steps);
    }

    /// <summary>Each character has a favourite, and some presents please all of them.</summary>
    public bool Loves(OwnedStyle style, Item gift) => gift.chara_id == "" || gift.chara_id == master.Styles[style.Id].chara_id;

    public int ExpOfGift(OwnedStyle style, Item gift) => Loves(style, gift) ? gift.exp_add : gift.exp_default;

    public void Give(OwnedStyle style, string id)
    {
        if (master.Items.Find(id) is not { item_type_id: (int)ItemType.GIFT } gift) throw new RefusedException("これは、贈れません。");
        if (master.Rules.Closeness(style.GiftExp).Level >= master.Rules.gift_max_lv) throw new RefusedException("なじみ度は、もういっぱいです。");
        player.Pay(master, id, 1);
        style.GiftExp = Math.Min(master.Rules.gift_need_exp.Total(master.Rules.gift_max_lv + 1), style.GiftExp + ExpOfGift(style, gift));
        player.CountAction("gift");
    }

    /// <summary>
    /// Returns the Style with one more star, at the highest level that it can have with all awakenings but one, or with all if
    /// <paramref name="grown"/> is true.
    /// </summary>
    public OwnedStyle WithNextRarity(OwnedStyle style, bool grown = false)
    {
        var next = new OwnedStyle
        {
            Id = style.Id, Copy = style.Copy, GiftExp = style.GiftExp, Since = style.Since, Inherited = style.Inherited, InheritedFrom = style.InheritedFrom,
            InheritedAwakenings = style.InheritedAwakenings, Rarity = style.Rarity + 1,
        };
        var rarity = Rarity(next);
        next.Awakenings = rarity.use_gold.Count - (grown ? 0 : 1);
        next.Exp = master.Rules.style_need_exp.Total(next.LevelCap(rarity));
        return next;
    }

    public OwnedStyle FindRaisable(string id)
    {
        var style = Style(id);
        return records.Describe(style).revo_flag == "1" ? style : throw new RefusedException("まだ、仕立て直せません。");
    }

    public void RaiseRarity(OwnedStyle style)
    {
        player.Styles[player.Styles.IndexOf(style)] = WithNextRarity(style);
        player.CountAction("revolution");
    }

    /// <summary>
    /// Passes a skill on to another Style of the same character, if that one doesn't have it or has a weaker version. A further copy of a Style is
    /// used up by this.
    /// </summary>
    public void InheritSkill(OwnedStyle receiver, OwnedStyle giver, string id)
    {
        var (to, from) = (master.Styles[receiver.Id], master.Styles[giver.Id]);
        var known = from.skill_ids.Contains(id) && master.Skills[id].Type == SkillType.SKILL
            && (giver.Copy != "0" || Level(giver) >= master.Skills[id].open_lv);
        if (!known || to.chara_id != from.chara_id || to.skill_ids.Contains(id)) throw new RefusedException("このスキルは、継承できません。");
        if ((receiver.Inherited, receiver.InheritedFrom) == (id, from.style_id) && records.SkillAwakenings(giver) <= records.InheritedSkillAwakenings(receiver))
            throw new RefusedException("このスキルは、もう継承しています。");
        if (giver.Copy == "0") player.Pay(master, CommonConstants.ITEM_COPYBOOK_ID, 1);
        else player.Styles.Remove(giver);
        // Orbs on the old skill return to the box.
        if (receiver.Inherited != id)
            foreach (var orb in player.Orbs.Where(orb => orb.Style == receiver.Id && orb.Skill == receiver.Inherited)) (orb.Style, orb.Skill) = (null, null);
        (receiver.Inherited, receiver.InheritedFrom, receiver.InheritedAwakenings) = (id, from.style_id, records.SkillAwakenings(giver));
        player.CountAction("skill");
    }
}
