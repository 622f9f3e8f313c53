namespace MirelQuorin;

/// <summary>A call after which the player has other equipment. The new list is kept, and the scene shows it.</summary>
public abstract class EqChange<T, TRecord> : Order<T, TRecord> where T : EqChange<T, TRecord> where TRecord : class
{
    protected static void Keep(List<EquipmentEntity.EqInfo>? pieces)
    {
        ApiCommonDto.userEqInfo!.eq_list = pieces ?? [];
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_EQ_LIST, pieces);
        EqSceneManager.Instance.ViewType();
    }
}
