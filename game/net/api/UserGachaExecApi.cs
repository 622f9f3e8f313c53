namespace MirelQuorin;

/// <summary>Draws from the gacha.</summary>
public sealed class UserGachaExecApi : Endpoint<UserGachaExecApi, UserGachaDto.UserGachaExec>
{
    const float BeforeCurtain = .5f;

    protected override string ApiName => ApiConstants.API_USER_GACHA_EXEC;
    protected override string ActionName => "召喚";
    protected override bool HidesLoading => false;

    /// <summary>The result is revealed later. If the game is closed before, the next start tells who was drawn.</summary>
    protected override bool ShowsAtOnce => false;

    /// <param name="paymentId">The id of a payment at a storefront, or "".</param>
    /// <param name="half">Whether to draw at half price.</param>
    public void PostData(string gachaId, string gachaCount, string paymentId, bool half = false)
    {
        List<(string, string)> keys = [(ApiConstants.GACHA_ID, gachaId), (ApiConstants.GACHA_COUNT, gachaCount)];
        if (half) keys.Add((ApiConstants.HALF_PRICE_FLAG, "1"));
        if (paymentId != "") keys.Add((ApiConstants.PAYMENT_ID, paymentId));
        Post([.. keys]);
        GachaView.Instance.Darken(true);
    }

    protected override void OnAnswer(UserGachaDto.UserGachaExec record)
    {
        ApiCommonDto.userGachaExec = record;
        StorefrontPayment.MarkDelivered(record.gacha_info.gacha_id);
        SaveLists(record);
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.BGM, SoundConstants.CUESHEET_BGM_GACHA, SoundConstants.BGM_GACHA);
        // The draw is paid and saved, so it goes on even without the files: there are placeholders.
        ContentsManager.Instance.ContentsDownload(record.contents_list, DownloadComplete, DownloadComplete);
    }

    /// <summary>Moves the player's lists from the record to their files.</summary>
    internal static void SaveLists(UserGachaDto.UserGachaExec record)
    {
        OwnedLists.Save(record.user_chara_list, record.user_style_list, record.user_eq_list);
        (record.user_chara_list, record.user_style_list, record.user_eq_list) = (null, null, null);
    }

    /// <summary>Lights the scene again, so that the player can retry.</summary>
    protected override void AfterError()
    {
        GachaView.Instance.Darken(false);
        if (GachaSceneManager.IsTutorial) GachaSceneManager.Instance.Arrow.Show();
    }

    void DownloadComplete()
    {
        foreach (var lot in ApiCommonDto.userGachaExec?.gacha_loto_list ?? [])
            if (lot.IsNewStyle) SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_UNIT + lot.reward_info.reward_id);
        After(BeforeCurtain, () => GachaView.Instance.GachaExecApiCallBack());
    }
}
