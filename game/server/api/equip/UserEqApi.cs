/*
 * Fetches the equipment record and fills its eq_list from the list stored on this machine before
 * keeping it.
 */
namespace MirelQuorin;

public sealed class UserEqApi : SceneEndpoint<UserEqApi, UserEqDto.LocalEqInfo>
{
    protected override string ApiName => ApiConstants.API_USER_EQ;

    public void PostData() => Post();

    protected override void Keep(UserEqDto.LocalEqInfo record)
    {
        record.eq_list = LocalTextHelper.LoadList<EquipmentEntity.EqInfo>(FileConstants.LOCAL_USER_EQ_LIST);
        ApiCommonDto.userEqInfo = record;
    }
}
