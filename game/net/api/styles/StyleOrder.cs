/*
 * Lets calls swap one changed Style into the shared list and write it to disk.
 */
namespace MirelQuorin;

/// <summary>A call that changes a Style.</summary>
public abstract class StyleOrder<T, TRecord> : ChangeEndpoint<T, TRecord> where T : StyleOrder<T, TRecord> where TRecord : class
{
    protected static void Replace(StyleEntity.StyleInfo style)
    {
        var styles = ApiCommonDto.userStyleInfo!.style_list;
        // Gives -1 unless both IDs match; then the list is saved unchanged.
        var place = styles.FindIndex(known => known.style_id == style.style_id && known.user_style_id == style.user_style_id);
        if (place >= 0) styles[place] = style;
        LocalTextHelper.SaveList(FileConstants.LOCAL_USER_STYLE_LIST, styles);
    }
}
