namespace MirelQuorin.Backend;

/// <summary>Returns the large lists that the client stores in files: the master data, and what the player has.</summary>
sealed class DownloadData : Call
{
    public override string Name => ApiConstants.API_DOWNLOAD_DATA;

    public override object Answer(Account player, Request request)
    {
        var records = RecordsOf(player);
        return new UserDownloadDto.DownloadDataInfo
        {
            chara_list = records.Charas(),
            style_list = Context.Records.Styles,
            eq_list = Context.Records.Equipment,
            user_chara_list = records.Charas(),
            user_style_list = records.Styles(),
            user_eq_list = records.Equipment(),
            help_type_list = Context.Records.Help,
        };
    }
}
