namespace MirelQuorin;

/// <summary>A call after which the player has other equipment. The new list is kept, and the scene shows it.</summary>
public abstract class EqChange<T, TRecord> : Endpoint<T, TRecord> where T : EqChange<T, TRecord> where TRecord : class
{
    protected override void AfterRefusal() => UserEqAgainApi.Instance.PostData();

    protected static void Keep(List<EquipmentEntity.EqInfo>? pieces, UserInfoEntity.UserInfo player)
    {
        var known = ApiCommonDto.userEqInfo!;
        (known.eq_list, known.user_info) = (pieces ?? [], player);
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_EQ_LIST, known.eq_list);
        CommonView.Instance.SetHeader(player);
        EqSceneManager.Instance.ViewType();
    }
}
