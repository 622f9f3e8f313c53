namespace MirelQuorin;

/// <summary>The player's characters, Styles and equipment, as they are kept on this machine.</summary>
public static class OwnedLists
{
    public static void Save(List<StyleEntity.CharaInfo>? charas, List<StyleEntity.StyleInfo>? styles, List<EquipmentEntity.EqInfo>? equipment)
    {
        Save(FileConstants.LOCAL_USER_CHARA_LIST, charas);
        Save(FileConstants.LOCAL_USER_STYLE_LIST, styles);
        Save(FileConstants.LOCAL_USER_EQ_LIST, equipment);
    }

    /// <summary>A full disk costs nobody the rewards: the next start brings the lists anew.</summary>
    static void Save<T>(string name, List<T>? list)
    {
        try
        {
            LocalTextHelper.SaveList(name, list);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error(fault.Message);
        }
    }
}
