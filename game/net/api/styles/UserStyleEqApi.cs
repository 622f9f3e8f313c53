/*
 * Sends a manual or automatic equipment change, then brings memory and disk up to date. In the
 * Style scene the shared record is updated; elsewhere the saved Styles are patched on disk and the
 * equipment scene is refreshed.
 */
namespace MirelQuorin;

/// <summary>Changes the equipment of a Style. The equipment scene uses it, too.</summary>
public sealed class UserStyleEqApi : StyleChange<UserStyleEqApi, UserStyleDto.UserStyleEqInfo>
{
    public enum EditType { SET_MANUAL = 1, SET_AUTO = 2 }

    int _editTypeId;

    protected override string ApiName => ApiConstants.API_USER_STYLE_EQ;
    protected override string ActionName => "";

    public void PostData(string styleId, string editTypeId, string? slotId = null, string? eqTypeId = null, string? userEqId = null)
    {
        _editTypeId = editTypeId.ToInt();
        // Types other than manual send just the Style and the type. Manual also needs slot,
        // equipment type and piece; if one is null, an error is logged and nothing is sent.
        if (_editTypeId != (int)EditType.SET_MANUAL) Post((ApiConstants.STYLE_ID, styleId), (ApiConstants.EDIT_TYPE_ID, editTypeId));
        else if (slotId == null || eqTypeId == null || userEqId == null) Log.Error("Post data not enough");
        else Post((ApiConstants.STYLE_ID, styleId), (ApiConstants.EDIT_TYPE_ID, editTypeId), (ApiConstants.SLOT_ID, slotId),
            (ApiConstants.EQ_TYPE_ID, eqTypeId), (ApiConstants.USER_EQ_ID, userEqId));
    }

    protected override void OnAnswer(UserStyleDto.UserStyleEqInfo record)
    {
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_EQ_LIST, record.user_eq_list);
        if (Stage.SceneName == Scenes.Style)
        {
            var room = ApiCommonDto.userStyleInfo!;
            // Must run before room.eq_list is replaced, since the old list tells who wore each
            // piece. If a piece moves from Style 5 to Style 7, WearerOf gives 5, which differs
            // from 7, so taken is true.
            var taken = record.user_eq_list.Exists(piece => piece.style_id == record.style_info.style_id
                && WearerOf(piece, room) is { } other && other != piece.style_id);
            room.eq_list = record.user_eq_list;
            Replace(record.style_info);
            StyleEquipView.Instance.ResultEquipApi();
            // The Style that wore the piece until now has become weaker, so the list of Styles is outdated.
            if (taken) StyleSceneManager.Instance.MarkOutdated();
            return;
        }
        var styles = LocalTextHelper.LoadList<StyleEntity.StyleInfo>(FileConstants.LOCAL_USER_STYLE_LIST);
        // Compares style_id alone, while Replace also compares user_style_id.
        var index = styles.FindIndex(style => style.style_id == record.style_info.style_id);
        if (index >= 0) styles[index] = record.style_info;
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_STYLE_LIST, styles);
        ApiCommonDto.userEqInfo!.eq_list = record.user_eq_list;
        EqSceneManager.Instance.ViewType();
    }

    /// <summary>
    /// Null if the piece wasn't listed or its wearer isn't among the Styles.
    /// </summary>
    static string? WearerOf(EquipmentEntity.EqInfo piece, UserStyleDto.LocalStyleInfo room)
    {
        var wearer = room.eq_list.Find(known => known.user_eq_id == piece.user_eq_id)?.style_id;
        return room.style_list.Exists(style => style.style_id == wearer) ? wearer : null;
    }
}
