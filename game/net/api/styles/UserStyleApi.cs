/*
 * Loads the Style scene's data. The answer's lists go to disk, what it lacks is read from there,
 * and the completed record is shared.
 */
namespace MirelQuorin;

public sealed class UserStyleApi : SceneEndpoint<UserStyleApi, UserStyleDto.LocalStyleInfo>
{
    protected override string ApiName => ApiConstants.API_USER_STYLE;

    public void PostData() => Post();

    /// <summary>Adds the list of all characters from this machine, and the equipment too if the answer contains none.</summary>
    protected override void Store(UserStyleDto.LocalStyleInfo record)
    {
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_CHARA_LIST, record.user_chara_list);
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_STYLE_LIST, record.style_list);
        record.chara_list = LocalTextHelper.LoadList<StyleEntity.CharaInfo>(FileConstants.LOCAL_MST_CHARA_LIST);
        // Only null means that the disk has the equipment; an empty list overwrites the file.
        if (record.eq_list != null) LocalTextHelper.SaveList(FileConstants.LOCAL_USER_EQ_LIST, record.eq_list);
        else record.eq_list = LocalTextHelper.LoadList<EquipmentEntity.EqInfo>(FileConstants.LOCAL_USER_EQ_LIST);
        ApiCommonDto.userStyleInfo = record;
        // The equipment scene's record, if loaded, gets the same list.
        ApiCommonDto.userEqInfo?.eq_list = record.eq_list;
    }
}
