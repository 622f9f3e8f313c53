/*
 * Builds the shop screens, from groups down to single products. Shop makes one ShopBook and hands
 * it down, and Describe sends the products of a group to Exchanged if the group has an item as
 * currency, or to Paid if it costs money. Exchanged uses the Use methods to explain what is sold,
 * and these rely on Changes and Lines to leave out empty parts.
 */
using System.Globalization;

namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    const string PictureOfPrice = CommonConstants.ITEM_MONEY_ID;

    /// <summary>Returns a shop with everything that it offers the player now.</summary>
    public UserShopDto.UserShopInfo Shop(BuyType type)
    {
        var book = new ShopBook(context, player);
        return new()
        {
            shop_group_list = [.. book.Groups(type).Select(group => Describe(group, book))],
            payment_list = [],
        };
    }

    UserShopDto.ShopGroupInfo Describe(ShopGroup group, ShopBook book)
    {
        // Null means that the group is paid with money. Otherwise the first choice of the currency
        // must be an item in the master table.
        var currency = group.currency == null ? null : master.Items[group.currency.Choices[0].Id];
        return new()
        {
            shop_group_id = group.shop_group_id,
            shop_group_name = group.shop_group_name,
            item_type_id = currency?.item_type_id ?? 0,
            item_id = currency?.item_id ?? "",
            item_name = currency?.item_name ?? "",
            item_count = Text(player.Count(currency?.item_id ?? "")),
            shop_list = [.. book.Products(group).Select(product => currency == null ? Paid(product, book) : Exchanged(product, currency, book))],
        };
    }

    UserShopDto.ShopInfo Exchanged(Product product, Item currency, ShopBook book)
    {
        // The first choice of the first thing stands for the whole product: name, text and picture
        // come from it unless the product has its own name or description. A product in an
        // exchange group therefore needs at least one thing in sold.
        var sold = product.sold[0].Choices[0];
        // A count is added to the name only above 1, so 1000 pieces end in "×1,000". limit_count
        // stays empty when the book gives no number.
        return new()
        {
            shop_id = product.shop_id,
            shop_type_id = (int)(product.limit_count > 0 ? ShopType.LIMIT : ShopType.NONORMAL),
            item_name = product.item_name != "" ? product.item_name : sold.Name + (product.sold[0].Count > 1 ? $"×{product.sold[0].Count:#,0}" : ""),
            description = product.description != "" ? product.description : Use(sold),
            period_text = product switch
            {
                { limit_every: "day" } => $"毎日{product.limit_count}個まで",
                { limit_every: "week" } => $"毎週{product.limit_count}個ずつ入荷します",
                _ => "",
            },
            limit_count = book.Left(product)?.ToString(CultureInfo.InvariantCulture) ?? "",
            buy_flag = "1",
            new_flag = "0",
            item_type_id = currency.item_type_id,
            item_id = currency.item_id,
            item_count = Text(player.Count(currency.item_id)),
            price = Text(product.price),
            file_type_id = (int)PictureType(sold.Type),
            target_type_id = PictureFolder(sold),
            image_id = sold.Id,
            image_flag = "0",
            product_id = "",
        };
    }

    /// <summary>Returns what a thing does, so that players know it before they buy.</summary>
    string Use(Thing sold) => sold.Type switch
    {
        RewardType.SKILL_ORB => Use(master.Orbs[sold.Id]),
        RewardType.EQ => Use(masterRecords.Describe(master.Equipment[sold.Id], 1)),
        _ when master.Items.Find(sold.Id) is { } item => (item.item_type_id == (int)ItemType.GIFT ? "贈ると、なじみ度が上がる。" : "") + item.description,
        _ => "プレゼントに届きます。",
    };

    string Use(Orb orb) => Lines(
        master.SkillTexts.Describe(orb),
        Changes(("追加MP", orb.add_mp, ""), ("消費MP", orb.cost_mp, ""), ("待ち時間", orb.cool_time, "秒")),
        orb.description);

    /// <summary>
    /// Accessories show their stats without a level; other pieces get the level in front. The last
    /// line appears only if the piece has a target Style, whose name is then looked up.
    /// </summary>
    string Use(EquipmentEntity.EqInfo piece)
    {
        var stats = Changes([.. Stat.All.Select(stat => (stat.Label, stat.Read(piece), stat.IsWhole ? "" : "%"))]);
        return Lines(
            piece.eq_type_id == (int)EqType.ACCESSORY ? stats : $"Lv.{piece.lv}　{stats}",
            string.Concat(piece.skill_list.Select(skill => $"{skill.skill_name}：{skill.description}")),
            piece.style_target_id == "" ? "" : master.Styles[piece.style_target_id].style_name + StyleStats.DescribeFactor(piece));
    }

    static string Changes(params (string Name, float By, string Unit)[] changes) =>
        string.Join('　', changes.Where(change => change.By != 0)
            .Select(change => $"{change.Name}{change.By:+0.#;-0.#}{change.Unit}"));

    /// <summary>
    /// Empty parts are dropped before joining, so a missing description leaves no blank line.
    /// </summary>
    static string Lines(params string[] lines) => string.Join('\n', lines.Where(line => line != ""));

    /// <summary>Describes a product for money: a pack or a pass. A pass can be bought if it gives more than one that is still valid.</summary>
    UserShopDto.ShopInfo Paid(Product product, ShopBook book)
    {
        // Any product with pass_days above 0 is a pass; the rest are packs.
        var pass = product.pass_days > 0;
        // With 3 as the book's MostSkips, a pass of 3 can't be bought but one of 5 can; packs
        // always can. limit_count carries a text here, not a number. item_count falls back to 1 if
        // sold is empty, which Exchanged doesn't allow.
        return new()
        {
            shop_id = product.shop_id,
            shop_type_id = (int)(pass ? ShopType.PERIOD : ShopType.NONORMAL),
            item_name = product.item_name,
            description = pass ? $"{product.pass_days}日間、時間加速を一度に{product.pass_skips}回まで使えます。" : product.description,
            period_text = pass ? $"{product.pass_days}日間" : "無期限",
            limit_count = pass ? "リミテッドボーナス　期限後に、また買えます" : product.bonus > 0 ? $"おまけ +{product.bonus}個" : "",
            buy_flag = Flag(!pass || product.pass_skips > book.MostSkips),
            new_flag = "0",
            item_type_id = (int)ItemType.OTHER,
            item_id = PictureOfPrice,
            item_count = Text(product.sold.FirstOrDefault()?.Count ?? 1),
            price = Text(product.price),
            file_type_id = (int)FileType.Shop,
            target_type_id = "1",
            image_id = product.product_id,
            image_flag = Flag(pass),
            product_id = product.product_id,
        };
    }

    static FileType PictureType(RewardType type) => type switch
    {
        RewardType.STYLE => FileType.Unit,
        RewardType.EQ => FileType.Equipment,
        RewardType.FORMATION => FileType.Formation,
        RewardType.SKILL_ORB => FileType.SkillOrb,
        _ => FileType.Item,
    };

    /// <summary>
    /// The folder is the start of the id: two characters for Styles and event items, otherwise one.
    /// Items that start with "41" are the exception and must be matched before the default, which
    /// would give "4" instead of "8".
    /// </summary>
    static string PictureFolder(Thing thing) => thing.Type switch
    {
        RewardType.STYLE or RewardType.EVENT_ITEM => thing.Id[..2],
        RewardType.ITEM when thing.Id.StartsWith("41") => "8",
        _ => thing.Id[..1],
    };
}
