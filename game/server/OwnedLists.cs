namespace MirelQuorin;

/// <summary>
/// The player's characters, Styles and equipment, as they are kept on this machine. A full disk costs nobody what a quest brought:
/// the next start asks for the lists anew.
/// </summary>
public static class OwnedLists
{
    public static void Save(List<StyleEntity.CharaInfo>? charas, List<StyleEntity.StyleInfo>? styles, List<EquipmentEntity.EqInfo>? equipment)
    {
        LocalTextHelper.TrySaveList(FileConstants.LOCAL_USER_CHARA_LIST, charas);
        LocalTextHelper.TrySaveList(FileConstants.LOCAL_USER_STYLE_LIST, styles);
        LocalTextHelper.TrySaveList(FileConstants.LOCAL_USER_EQ_LIST, equipment);
    }
}
