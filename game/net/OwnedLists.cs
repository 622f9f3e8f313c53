namespace MirelQuorin;

/// <summary>
/// The lists of the player's characters, Styles and equipment on this machine. Nothing is lost if the disk is full: the next start downloads them
/// again.
/// </summary>
public static class OwnedLists
{
    /// <summary>The lists as they are in an answer. Every answer that changes them uses these names.</summary>
    sealed class ChangedLists
    {
        public List<StyleEntity.CharaInfo>? user_chara_list;
        public List<StyleEntity.StyleInfo>? user_style_list;
        public List<EquipmentEntity.EqInfo>? user_eq_list;
    }

    /// <summary>Saves the lists from an answer that came too late for its screen.</summary>
    public static void SaveFrom(string record)
    {
        if (Json.ReadOrNull<ChangedLists>(record) is { user_chara_list: not null, user_style_list: not null, user_eq_list: not null } lists)
            Save(lists.user_chara_list, lists.user_style_list, lists.user_eq_list);
    }

    public static void Save(List<StyleEntity.CharaInfo>? charas, List<StyleEntity.StyleInfo>? styles, List<EquipmentEntity.EqInfo>? equipment)
    {
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_CHARA_LIST, charas);
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_STYLE_LIST, styles);
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_EQ_LIST, equipment);
    }
}
