namespace MirelQuorin.Backend;

/// <summary>Changes the equipment of a Style: a piece by hand, or all of it to the strongest available.</summary>
sealed class UserStyleEq : Call
{
    const int ByHand = 1, BySuggestion = 2;

    public override string Name => ApiConstants.API_USER_STYLE_EQ;

    public override object Answer(Account player, Request request)
    {
        var style = new StyleRaising(Context, player).Style(request.Text(ApiConstants.STYLE_ID));
        var outfitter = new Outfitter(Context, player);
        if (request.Number(ApiConstants.EDIT_TYPE_ID, ByHand, BySuggestion) == BySuggestion) outfitter.EquipBest(style);
        else outfitter.Equip(style, (SlotType)request.Number(ApiConstants.SLOT_ID, 0, 99), request.Text(ApiConstants.USER_EQ_ID));
        var records = RecordsOf(player);
        return new UserStyleDto.UserStyleEqInfo { user_eq_list = records.Equipment(), style_info = records.Describe(style) };
    }
}
