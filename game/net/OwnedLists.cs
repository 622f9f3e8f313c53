namespace MirelQuorin;

/// <summary>
/// The player's characters, Styles and equipment, as they are kept on this machine. A full disk costs nobody what a quest brought:
/// the next start asks for the lists anew.
/// </summary>
public static class OwnedLists
{
    /// <summary>All answers that change them have them under the same names.</summary>
    sealed class Told
    {
        public List<StyleEntity.CharaInfo>? user_chara_list;
        public List<StyleEntity.StyleInfo>? user_style_list;
        public List<EquipmentEntity.EqInfo>? user_eq_list;
    }

    /// <summary>Keeps what an answer says of them that comes too late for its screen.</summary>
    public static void SaveFrom(string record)
    {
        if (Json.ReadOrNull<Told>(record) is { user_chara_list: not null, user_style_list: not null, user_eq_list: not null } told)
            Save(told.user_chara_list, told.user_style_list, told.user_eq_list);
    }

    public static void Save(List<StyleEntity.CharaInfo>? charas, List<StyleEntity.StyleInfo>? styles, List<EquipmentEntity.EqInfo>? equipment)
    {
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_CHARA_LIST, charas);
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_STYLE_LIST, styles);
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_EQ_LIST, equipment);
    }
}
