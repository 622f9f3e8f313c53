/*
 * Fetches the parties, completes the record with the lists stored on this machine and opens the
 * parties' view.
 */
namespace MirelQuorin;

/// <summary>All parties and formations, when the parties open.</summary>
public sealed class UserPartyApi : Endpoint<UserPartyApi, UserPartyDto.UserPartyInfo>
{
    protected override string ApiName => ApiConstants.API_USER_PARTY;
    protected override int Retries => 0;

    public void PostData() => Post();

    protected override void Take(UserPartyDto.UserPartyInfo record)
    {
        // These lists come from the files that OwnedLists writes, not from the answer. They must
        // be in place before ViewType shows the record.
        record.chara_list = LocalTextHelper.LoadList<StyleEntity.CharaInfo>(FileConstants.LOCAL_USER_CHARA_LIST);
        record.style_list = LocalTextHelper.LoadList<StyleEntity.StyleInfo>(FileConstants.LOCAL_USER_STYLE_LIST);
        record.eq_list = LocalTextHelper.LoadList<EquipmentEntity.EqInfo>(FileConstants.LOCAL_USER_EQ_LIST);
        ApiCommonDto.userPartyInfo = record;
        PartyView.Instance.ViewType();
    }
}
