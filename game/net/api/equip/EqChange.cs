namespace MirelQuorin;

/// <summary>A call that changes the player's equipment. The new list is saved and shown.</summary>
public abstract class EqChange<T, TRecord> : ChangeEndpoint<T, TRecord> where T : EqChange<T, TRecord> where TRecord : class
{
    protected static void SaveList(List<EquipmentEntity.EqInfo>? pieces)
    {
        ApiCommonDto.userEqInfo!.eq_list = pieces ?? [];
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_EQ_LIST, pieces);
        EqSceneManager.Instance.ViewType();
    }
}
