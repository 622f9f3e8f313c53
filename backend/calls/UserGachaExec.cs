/*
 * Makes a draw for a gacha button and returns the results with the player's updated records.
 * Answer tries the tutorial's draw first, then chooses between a draw bought with a payment and
 * one paid from the player's own items. Both ways end in a Draw, which the records describe for
 * the client. Contents then adds the files that newly won Styles need.
 */
namespace MirelQuorin.Backend;

/// <summary>Makes a draw. Its price is taken and its results are given together, or not at all.</summary>
sealed class UserGachaExec : Call
{
    public override string Name => ApiConstants.API_USER_GACHA_EXEC;

    public override object Answer(Account player, Request request)
    {
        var master = Context.Master;
        var book = new GachaBook(Context, player, request.Platform);
        var payment = request.Text(ApiConstants.PAYMENT_ID, "");
        if (master.GachaButtons.Find(request.Text(ApiConstants.GACHA_ID)) is not { } button || book.IsOver(button))
            throw new RefusedException("この召喚は、終わりました。" + (payment == "" ? "" : PaymentBook.DeliveryNotice));
        // The tutorial's draw skips both payment and limits. Otherwise a payment id, or a price in
        // ITEM_MONEY_ID, leads to the paid way. A button without a price is a free draw and goes
        // to Draw.
        var draw = book.FindTutorialDraw(button)
            ?? (payment != "" || button.price?.Choices[0].Id == CommonConstants.ITEM_MONEY_ID
                ? DeliverPaidDraw(player, request, button, payment) : Draw(player, book, button, request.Flag(ApiConstants.HALF_PRICE_FLAG)));
        var records = RecordsOf(player);
        return new UserGachaDto.UserGachaExec
        {
            gacha_info = new() { gacha_id = button.gacha_id, gacha_group_id = button.gacha_group_id, exec_count = button.exec_count, gacha_count = "1" },
            gacha_loto_list = records.Describe(draw),
            user_chara_list = records.Charas(),
            user_style_list = records.Styles(),
            user_eq_list = records.Equipment(),
            contents_list = Contents(draw, request.PlayerType),
        };
    }

    Draw Draw(Account player, GachaBook book, GachaButton button, bool half)
    {
        if (book.IsUsedToday(button)) throw new RefusedException("今日のぶんは、もう引きました。\n明日、また引けます。");
        // Counts the pieces that this draw would add: with room for 100, 90 owned and 10 drawn
        // still fit, but 91 don't. Only groups that draw from equipment are refused for it.
        var full = Context.Master.Rules.max_eq_count.ValueAt(player.Rank(Context.Master).Level) < player.Equipment.Count + button.exec_count;
        if (full && Context.Master.GachaGroups[button.gacha_group_id].pool == "equipment")
            throw new RefusedException("装備品がいっぱいです。\n売却や強化で、数を減らしてください。");
        // Pays only after the checks above, so a draw they refuse costs nothing.
        book.Pay(button, half);
        return book.Draw(button);
    }

    /// <summary>Returns the draw for a payment: the same one if it is requested again.</summary>
    Draw DeliverPaidDraw(Account player, Request request, GachaButton button, string id)
    {
        var book = new PaymentBook(Context, player, request.Platform);
        var payment = book.Find(id, button.gacha_id);
        if (!payment.Delivered) return book.Deliver(payment, button);
        // A delivered payment never draws again. Its earlier draw is looked up by the payment id,
        // and if the account no longer holds it, the request is refused.
        return player.Draws.Find(draw => draw.Payment == id) ?? throw new RefusedException("この召喚は、もう行われました。");
    }

    /// <summary>Returns the files of the new Styles: their first scene, their figure and their voice.</summary>
    List<ContentsEntity.ContentsInfo> Contents(Draw draw, PlayerType player)
    {
        // Things with a Change are left out. Unit files are matched by the part of their name
        // before the first underscore, in upper case, and voices by what follows the cue sheet's
        // prefix.
        var styles = draw.Things.Where(thing => thing.Type == (int)RewardType.STYLE && thing.Change == null).Select(thing => thing.Id).ToHashSet();
        return Context.Contents.List(player, file => styles.Contains((FileType)file.FileTypeId switch
        {
            FileType.Unit => file.Name.Split('_')[0].ToUpperInvariant(),
            FileType.Sound when file.Name.StartsWith(SoundConstants.CUESHEET_UNIT) => file.Name[SoundConstants.CUESHEET_UNIT.Length..],
            _ => "",
        }));
    }
}
