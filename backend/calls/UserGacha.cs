using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>Opens the gacha scene or the omikuji: what can be drawn, with which chances, and at what price.</summary>
sealed class UserGacha : Call
{
    public override string Name => ApiConstants.API_USER_GACHA;

    public override object Answer(Account player, Request request)
    {
        var omikuzi = request.Text(ApiConstants.GACHA_TYPE_ID, missing: "") == Text(CommonConstants.GACHA_TYPE_ID_OMIKUJI);
        var book = new GachaBook(Context, player, request.Platform);
        // Listed only once, because reading the folder takes a moment.
        var posters = Context.Contents.Names(FileType.GachaBanner).ToList();
        return new UserGachaDto.UserGachaInfo
        {
            gacha_group_list = [.. book.Groups(omikuzi).Select(draw => Describe(draw, book, player, posters))],
            // The client reads all Styles from its file.
            style_list = [],
            eq_list = Context.Records.Equipment,
            contents_list = [],
        };
    }

    UserGachaDto.GachaGroupInfo Describe(GachaGroup draw, GachaBook book, Account player, List<string> posters) => new()
    {
        gacha_group_id = draw.gacha_group_id,
        tab_id = draw.tab_id,
        gacha_type_id = draw.gacha_type_id,
        gacha_title = draw.gacha_title,
        open_schedule = "いつでも",
        option_image = draw.option_image,
        harf_price_flag = Flag(draw.half_price),
        harf_ticket_count = book.HalfPriceDraws(draw),
        item_list =
        [
            .. from price in book.Buttons(draw).Select(button => button.price).OfType<Reward>().DistinctBy(price => price.Name)
            let item = Context.Master.Items[price.Choices[0].Id]
            select new ItemEntity.ItemInfo
            {
                item_id = item.item_id,
                item_type_id = item.item_type_id,
                rarity = item.rarity,
                item_name = item.item_name,
                max_count = item.max_count,
                item_count = player.Count(item.item_id),
                description = item.description,
            },
        ],
        gacha_list = [.. book.Buttons(draw).Where(button => !book.IsOver(button)).Select(button => Describe(button, book))],
        gacha_rarity_list =
        [
            .. from rate in draw.Rates
            where rate.Rate > 0
            select new UserGachaDto.GachaRarityInfo { rarity = Text(rate.Rarity), rate = Percent(rate.Rate) },
        ],
        gacha_loto_list =
        [
            .. from rate in draw.Rates.Reverse()
            where rate.Rate > 0
            let entries = book.Entries(draw, rate.Rarity)
            from entry in entries
            select new UserGachaDto.GachaLotoInfo { reward_info = entry, new_flag = "0", rate = Percent(rate.Rate / entries.Count) },
        ],
        pickup_list = [.. FeaturedStyles(draw, posters)],
        banner_list = draw.banner_list,
        description = draw.description,
    };

    UserGachaDto.GachaInfo Describe(GachaButton button, GachaBook book)
    {
        var price = Context.Master.Items[button.price?.Choices[0].Id ?? CommonConstants.ITEM_FREE_MONEY_ID];
        var used = book.IsUsedToday(button);
        return new()
        {
            gacha_id = button.gacha_id,
            gacha_group_id = button.gacha_group_id,
            exec_count = button.exec_count,
            gacha_count = "1",
            item_id = price.item_id,
            item_type_id = price.item_type_id,
            item_name = price.item_name,
            price = button.price?.Count ?? 0,
            button_file = button.button_file,
            gacha_text = "",
            counter = Counter(button, book),
            disable_flag = Flag(used),
            disable_message = used ? "今日のぶんは、もう引きました。\n明日、また引けます。" : "",
        };
    }

    /// <summary>
    /// Returns how often the daily draw can still be made today, or its price if the player can't pay it. All buttons of a group get the same text,
    /// because the client shows only the last one's.
    /// </summary>
    static string Counter(GachaButton button, GachaBook book)
    {
        var daily = book.Buttons(button).FirstOrDefault(other => other.limit == "daily");
        if (daily?.price is { } price && !book.IsUsedToday(daily) && !book.CanPay(price)) return $"{price}が必要";
        return daily == null ? "" : $"{(daily.price == null ? "無料召喚　" : "")}本日あと{(book.IsUsedToday(daily) ? 0 : 1)}回";
    }

    /// <summary>Returns the featured Styles of a draw: those that have a poster of their own for it.</summary>
    IEnumerable<RewardEntity.RewardInfo> FeaturedStyles(GachaGroup draw, List<string> posters) =>
        from poster in posters
        let parts = poster.Split('_')
        where parts.Length == 3 && parts[0] == draw.gacha_group_id && Context.Master.Styles.Find(parts[1]) != null
        orderby parts[1]
        select Context.Master.ThingOf((int)RewardType.STYLE, parts[1]).ToReward(1);

    static string Percent(float rate) => rate.ToString("0.00", CultureInfo.InvariantCulture);
}
