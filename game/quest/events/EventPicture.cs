using static MirelQuorin.FileConstants;

namespace MirelQuorin;

/// <summary>
/// Everything that is seen of an event lies in its archive. A picture that it lacks leaves its place empty, but a button there can be
/// tapped all the same.
/// </summary>
static class EventPicture
{
    public static ContentPath Archive(string group) => ContentPath.Archive(FileType.Animation, group + FILE_OPTION_QUEST, SUB_FOLDER_QUEST);

    /// <summary>Shows the first of these that there is.</summary>
    public static bool Show(Image image, Archive? archive, params ReadOnlySpan<string> names)
    {
        foreach (var name in names)
            if (archive?.Has(name + EXTENTION_PNG) == true)
            {
                image.Picture = Pictures.Load(archive, name);
                return true;
            }
        image.Picture = null;
        return false;
    }
}
