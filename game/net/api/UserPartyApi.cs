/*
 * Joins two sources in one record: the server's answer and the player's characters, styles and
 * equipment from local files. PostData starts reading them before it sends the call, and OnAnswer
 * merges both before PartyView uses them.
 */
namespace MirelQuorin;

/// <summary>Requests all parties and formations when the party screen opens.</summary>
public sealed class UserPartyApi : Endpoint<UserPartyApi, UserPartyDto.UserPartyInfo>
{
    protected override string ApiName => ApiConstants.API_USER_PARTY;
    protected override int Retries => 0;

    /// <summary>The player's lists, which are read from disk while the server answers.</summary>
    Task<UserPartyDto.UserPartyInfo>? lists;

    public void PostData()
    {
        lists = Task.Run(() => new UserPartyDto.UserPartyInfo
        {
            chara_list = LocalTextHelper.LoadList<StyleEntity.CharaInfo>(FileConstants.LOCAL_USER_CHARA_LIST),
            style_list = LocalTextHelper.LoadList<StyleEntity.StyleInfo>(FileConstants.LOCAL_USER_STYLE_LIST),
            eq_list = LocalTextHelper.LoadList<EquipmentEntity.EqInfo>(FileConstants.LOCAL_USER_EQ_LIST),
        });
        Post();
    }

    protected override void OnAnswer(UserPartyDto.UserPartyInfo record)
    {
        // If the files take longer than the server, Result waits for them here, and a failed read
        // throws. The task can't be null, since PostData sets it before the call.
        var own = lists!.Result;
        (record.chara_list, record.style_list, record.eq_list) = (own.chara_list, own.style_list, own.eq_list);
        ApiCommonDto.userPartyInfo = record;
        PartyView.Instance.ViewType();
    }
}
