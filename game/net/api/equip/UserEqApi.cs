namespace MirelQuorin;

public sealed class UserEqApi : SceneEndpoint<UserEqApi, UserEqDto.LocalEqInfo>
{
    Task<List<EquipmentEntity.EqInfo>> pieces;

    protected override string ApiName => ApiConstants.API_USER_EQ;

    /// <summary>Reads the equipment from disk while the server answers, since a thousand pieces take a while.</summary>
    public void PostData()
    {
        pieces = Task.Run(() => LocalTextHelper.LoadList<EquipmentEntity.EqInfo>(FileConstants.LOCAL_USER_EQ_LIST));
        Post();
    }

    protected override void Store(UserEqDto.LocalEqInfo record)
    {
        record.eq_list = pieces.Result;
        ApiCommonDto.userEqInfo = record;
    }
}
