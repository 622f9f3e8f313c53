namespace MirelQuorin;

/// <summary>Asks whether a draw that was used up today still is: a new day may have begun since the scene opened.</summary>
public sealed class UserGachaAgainApi : Endpoint<UserGachaAgainApi, UserGachaDto.UserGachaInfo>
{
    UserGachaDto.GachaInfo used = new();
    bool half;

    protected override string ApiName => ApiConstants.API_USER_GACHA;

    public void PostData(UserGachaDto.GachaInfo gacha, bool atHalfPrice)
    {
        (used, half) = (gacha, atHalfPrice);
        Post();
    }

    protected override void Take(UserGachaDto.UserGachaInfo record)
    {
        var group = record.gacha_group_list.Find(group => group.gacha_group_id == used.gacha_group_id);
        var draw = group?.gacha_list.Find(draw => draw.gacha_id == used.gacha_id);
        if (draw?.disable_flag == "1") CommonLoading.Instance.Notice(draw.disable_message);
        else if (half && group?.harf_ticket_count < 1) CommonLoading.Instance.Notice("今日の半額は、もう使いました。\n明日、また半額で引けます。");
        else
        {
            GachaView._gachaGroupId = used.gacha_group_id;
            NextSceneManager.Go(Scenes.Gacha);
        }
    }
}
