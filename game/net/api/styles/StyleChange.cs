/*
 * Lets calls that change one Style swap it into the shared list and save it.
 */
namespace MirelQuorin;

/// <summary>A call that changes a Style.</summary>
public abstract class StyleChange<T, TRecord> : ChangeEndpoint<T, TRecord> where T : StyleChange<T, TRecord> where TRecord : class
{
    protected static void Replace(StyleEntity.StyleInfo style)
    {
        var styles = ApiCommonDto.userStyleInfo!.style_list;
        // Both IDs must match. Without a match, the list is saved unchanged.
        var index = styles.FindIndex(known => known.style_id == style.style_id && known.user_style_id == style.user_style_id);
        if (index >= 0) styles[index] = style;
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_STYLE_LIST, styles);
    }
}
