/*
 * Raises one piece of equipment by using up others. The constructor finds the target and its
 * materials and refuses unsuitable ones; after that, either Strengthen adds experience or Awaken
 * tries to lift the level cap. Both take gold and materials through UseUp. The checks aren't
 * repeated later, so an instance serves for one raise only.
 */
namespace MirelQuorin.Backend;

/// <summary>A piece of equipment to be raised, and its materials: other pieces and items, which are used up.</summary>
sealed class EquipmentRaising
{
    readonly ServerContext context;
    readonly Account player;
    readonly List<OwnedEquipment> pieces;
    readonly List<Item> items;

    public OwnedEquipment Target { get; }
    Eq Kind => context.Master.Equipment[Target.Id];
    Rules Rules => context.Master.Rules;
    int Cap => Rules.eq_max_lv + Target.Awakenings;

    /// <summary>Refuses materials that the player doesn't have, that are worn, or that don't suit the piece.</summary>
    public EquipmentRaising(ServerContext context, Account player, Request request, ItemType use, int most)
    {
        (this.context, this.player) = (context, player);
        Target = Find(player, request.Text(ApiConstants.USER_EQ_ID));
        pieces = [.. request.Ids(ApiConstants.USER_EQ_IDS).Select(id => Find(player, id))];
        // The list has one entry per unit, so an id that occurs three times means three of that
        // item. The last check below compares these numbers with the bag.
        items = [.. request.Read<List<string>>(ApiConstants.ITEM_IDS).Select(id => context.Master.Items.Find(id) ?? throw NotOwned())];
        if (Kind.eq_type_id == (int)EqType.ACCESSORY) throw new RefusedException("アクセサリーは、はじめから力を出しきっています。\nこれ以上は強くなりません。");
        if (pieces.Count + items.Count is 0 || pieces.Count + items.Count > most) throw new RefusedException("素材を選びなおしてください。");
        // Materials must be of the target's own equipment type, and the target can't be its own
        // material. It may be worn itself, though.
        if (pieces.Exists(piece => piece == Target || piece.Wearer != null || context.Master.Equipment[piece.Id].eq_type_id != Kind.eq_type_id)
            || items.Exists(item => item.item_type_id != (int)use || item.eq_type_id != Kind.eq_type_id)) throw new RefusedException("この素材は使えません。");
        if (items.GroupBy(item => item.item_id).Any(units => player.Count(units.Key) < units.Count())) throw NotOwned();
    }

    public static OwnedEquipment Find(Account player, string id) => player.Equipment.Find(piece => piece.UserEqId == id) ?? throw NotOwned();

    static RefusedException NotOwned() => new("この装備品は、もう手もとにありません。");

    /// <summary>
    /// Gold is paid first, so if that payment throws, the materials are still there.
    /// </summary>
    void UseUp(int gold)
    {
        player.Pay(context.Master, CommonConstants.ITEM_GOLD_ID, gold);
        foreach (var piece in pieces) player.Equipment.Remove(piece);
        foreach (var item in items) player.Pay(context.Master, item.item_id, 1);
    }

    public void Strengthen()
    {
        // The experience at which the current cap is reached. Anything beyond it is lost: with
        // 1000 as the limit, a piece at 900 that gains 300 ends at 1000, and the full price is
        // paid.
        var most = Rules.eq_need_exp.Total(Cap);
        if (Target.Exp >= most) throw StyleRaising.LevelCapReached(Cap < Rules.eq_comp_lv);
        var (exp, gold) = (0, 0);
        foreach (var piece in pieces.Select(piece => context.Master.Equipment[piece.Id]))
        {
            var worth = context.Master.Rarities[piece.rarity];
            // Materials of the target's colour give a different amount. A piece counts by its
            // rarity and colour; experience it has gained itself adds nothing.
            exp += piece.style_type_id == Kind.style_type_id ? worth.eq_exp_add : worth.eq_exp_default;
            gold += worth.eq_exp_gold;
        }
        foreach (var item in items)
        {
            exp += item.style_type_id == Kind.style_type_id ? item.exp_add : item.exp_default;
            gold += item.exp_gold;
        }
        UseUp(gold);
        Target.Exp = Math.Min(most, Target.Exp + exp);
    }

    /// <summary>Returns whether the piece was awakened. The materials are used up in any case.</summary>
    public bool Awaken()
    {
        if (Cap >= Rules.eq_comp_lv) throw new RefusedException("これ以上は覚醒できません。");
        // The percentages of all materials add up. A piece that has reached eq_max_lv uses the
        // second entry of its rarity's list, others the first, and items use the last.
        var rate = pieces.Sum(piece => Rate(context.Master.Equipment[piece.Id], Rules.eq_need_exp.At(piece.Exp, Rules.eq_comp_lv).Level >= Rules.eq_max_lv))
            + items.Sum(item => Rates(item.rarity, item.style_type_id)[^1]);
        UseUp(Price(context.Master, Target));
        // Next gives 0 to 99, so a rate of 30 succeeds for 0 to 29, and 100 or more can't fail.
        if (context.Random.Next(100) >= rate) return false;
        Target.Awakenings++;
        return true;
    }

    int Rate(Eq piece, bool grown) => Rates(piece.rarity, piece.style_type_id)[grown ? 1 : 0];

    List<int> Rates(int rarity, int colour) =>
        colour == Kind.style_type_id ? context.Master.Rarities[rarity].same_colour : context.Master.Rarities[rarity].other_colour;

    /// <summary>
    /// The price grows with each awakening: at 500 gold, a piece awakened twice costs 1500 for the
    /// third. Awaken therefore pays before it raises the count.
    /// </summary>
    public static int Price(Master master, OwnedEquipment piece) =>
        master.Rarities[master.Equipment[piece.Id].rarity].eq_use_gold * (piece.Awakenings + 1);
}
