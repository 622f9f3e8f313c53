namespace MirelQuorin;

/// <summary>Draws.</summary>
public sealed class UserGachaExecApi : Endpoint<UserGachaExecApi, UserGachaDto.UserGachaExec>
{
    const float BeforeCurtain = .5f;

    protected override string ApiName => ApiConstants.API_USER_GACHA_EXEC;
    protected override string Deed => "召喚";
    protected override bool EndsWaiting => false;

    /// <summary>Whoever closes the game behind the curtain reads at the next start who came.</summary>
    protected override bool ShowsAtOnce => false;

    /// <param name="paymentId">Of a storefront, or "".</param>
    /// <param name="half">At half price.</param>
    public void PostData(string gachaId, string gachaCount, string paymentId, bool half = false)
    {
        List<(string, string)> keys = [(ApiConstants.GACHA_ID, gachaId), (ApiConstants.GACHA_COUNT, gachaCount)];
        if (half) keys.Add((ApiConstants.HALF_PRICE_FLAG, "1"));
        if (paymentId != "") keys.Add((ApiConstants.PAYMENT_ID, paymentId));
        Post([.. keys]);
        GachaView.Instance.Darken(true);
    }

    protected override void Take(UserGachaDto.UserGachaExec record)
    {
        ApiCommonDto.userGachaExec = record;
        StorefrontPayment.Close(record.gacha_info.gacha_id);
        KeepLists(record);
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.BGM, SoundConstants.CUESHEET_BGM_GACHA, SoundConstants.BGM_GACHA);
        // It is booked and paid. Whatever can't be fetched has something in its place.
        ContentsManager.Instance.ContentsDownload(record.contents_list, DownloadComplete, DownloadComplete);
    }

    /// <summary>What the player owns now stands in its files alone.</summary>
    internal static void KeepLists(UserGachaDto.UserGachaExec record)
    {
        OwnedLists.Save(record.user_chara_list, record.user_style_list, record.user_eq_list);
        (record.user_chara_list, record.user_style_list, record.user_eq_list) = (null, null, null);
    }

    /// <summary>The bell is still to be rung.</summary>
    protected override void AfterError()
    {
        GachaView.Instance.Darken(false);
        if (GachaSceneManager.Teaches) GachaSceneManager.Instance.Arrow.Show();
    }

    void DownloadComplete()
    {
        foreach (var lot in ApiCommonDto.userGachaExec?.gacha_loto_list ?? [])
            if (lot.IsNewStyle) SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_UNIT + lot.reward_info.reward_id);
        After(BeforeCurtain, () => GachaView.Instance.GachaExecApiCallBack());
    }
}
