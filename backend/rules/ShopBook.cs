namespace MirelQuorin.Backend;

/// <summary>What the shops offer a player, and how much of it is left.</summary>
public sealed class ShopBook(ServerContext context, Account player)
{
    readonly Master master = context.Master;

    public IEnumerable<ShopGroup> Groups(BuyType type) => master.ShopGroups.Where(group => group.buy_type_id == (int)type);

    /// <summary>
    /// Returns the products of a group. Ticket stubs can buy every Style that the player lacks, and copies of those that can teach a skill to
    /// another Style.
    /// </summary>
    public IEnumerable<Product> Products(ShopGroup group)
    {
        var products = master.Products.Where(product => product.shop_group_id == group.shop_group_id);
        if (group.currency?.Choices[0].Id != Account.Stub) return products;
        return
        [
            .. master.Styles.Where(Lacks).Select(style => OfStyle(group, style)),
            .. products,
            .. master.Styles.Where(CanTeach).Select(style => CopyOf(group, style)),
        ];
    }

    public (ShopGroup Group, Product Product)? Find(BuyType type, string shopId) =>
        (from ShopGroup? @group in Groups(type)
         from product in Products(@group!)
         where product.shop_id == shopId
         select ((ShopGroup, Product)?)(@group!, product)).FirstOrDefault();

    bool Owns(string style) => player.Styles.Exists(owned => owned.Id == style);

    bool CanTeach(Style style) =>
        Owns(style.style_id) && player.Styles.Exists(other => other.Id != style.style_id && master.Styles[other.Id].chara_id == style.chara_id);

    bool Lacks(Style style) =>
        !Owns(style.style_id)
        && !player.Presents.Exists(present => !present.Received && present.RewardId == style.style_id);

    Product OfStyle(ShopGroup group, Style style) => new()
    {
        shop_id = style.style_id,
        shop_group_id = group.shop_group_id,
        sold = [Reward.Of(master.Things[style.style_id], 1)],
        price = master.Rarities[style.rarity].stubs,
        limit_count = 1,
        description = $"{master.Characters[style.chara_id].chara_name}の★{style.rarity}のイデアです。\nプレゼントに届きます。",
    };

    /// <summary>A copy can only teach other Styles of the same character, so it costs half.</summary>
    Product CopyOf(ShopGroup group, Style style) => new()
    {
        shop_id = "again " + style.style_id,
        shop_group_id = group.shop_group_id,
        item_name = style.style_name + "・控え",
        sold = [Reward.Of(master.Things[style.style_id], 1)],
        price = master.Rarities[style.rarity].stubs / 2,
        description = "同じミレルのほかのイデアに、\nスキルをひとつ教えると、なくなります。\n強化や覚醒はできません。",
    };

    /// <summary>Returns how many more the player can buy now; null if there is no limit.</summary>
    public int? Left(Product product)
    {
        if (product.limit_count == 0) return null;
        var key = Key(product);
        return Math.Max(0, product switch
        {
            { limit_keeps: true } => product.limit_count * Weeks - player.Ever[key],
            { limit_every: "day" } => product.limit_count - player.Today[key],
            { limit_every: "week" } => product.limit_count - player.ThisWeek[key],
            _ => product.limit_count - player.Ever[key],
        });
    }

    /// <summary>The number of weeks since the player began, including this one.</summary>
    int Weeks
    {
        get
        {
            var first = player.Styles.Select(style => style.Since).DefaultIfEmpty(context.Now).Min();
            return 1 + Math.Max(0, (Account.Monday(context.Now) - Account.Monday(first)).Days / 7);
        }
    }

    /// <summary>Gives the player what was paid for.</summary>
    /// <param name="sends">Sends it to the present box, because the player isn't there to see it.</param>
    public void Deliver(Product product, int count, bool sends = false)
    {
        player.CountAction(Key(product), count);
        if (product.pass_days > 0)
        {
            var last = player.Passes.GetValueOrDefault(product.shop_id);
            player.Passes[product.shop_id] = (last > context.Now ? last : context.Now).AddDays(product.pass_days);
        }
        foreach (var reward in product.sold)
        {
            var thing = reward.Draw(context.Random);
            thing.reward_count *= count;
            if (thing.reward_type_id == (int)RewardType.STYLE && Owns(thing.reward_id))
            {
                for (var i = 0; i < thing.reward_count; i++) player.AddStyle(master.Styles[thing.reward_id], context);
                continue;
            }
            if (sends) player.Send(thing, "お支払い済みの品", context.Now);
            else player.Give(thing, "交換した品", context.Now);
        }
    }

    /// <summary>Returns the remaining days of a pass, rounded up; 0 if there is none.</summary>
    public int DaysOfPass(string shopId) =>
        (int)Math.Ceiling(Math.Max(0, (player.Passes.GetValueOrDefault(shopId) - context.Now).TotalDays));

    /// <summary>How many runs can be skipped at once.</summary>
    public int MostSkips => master.Products.Where(product => product.pass_skips > 0 && DaysOfPass(product.shop_id) > 0)
        .Select(product => product.pass_skips).Append(master.Rules.max_skip_count).Max();

    static string Key(Product product) => "sold " + product.shop_id;
}
