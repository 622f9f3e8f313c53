namespace MirelQuorin.Backend;

/// <summary>Opens the Style scene.</summary>
sealed class UserStyle : Call
{
    public override string Name => ApiConstants.API_USER_STYLE;

    public override object Answer(Account player, Request request)
    {
        var records = RecordsOf(player);
        return new UserStyleDto.LocalStyleInfo
        {
            // The client reads the list of all characters from its files.
            chara_list = [],
            user_chara_list = records.Charas(),
            style_list = records.Styles(),
            user_orb_list = records.Orbs(),
            eq_list = records.Equipment(),
            contents_list = [],
        };
    }
}
