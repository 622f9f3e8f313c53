using static MirelQuorin.FileConstants;

namespace MirelQuorin;

/// <summary>Loads the pictures of an event from its archive. If a picture is missing, its place stays empty, but a button there still works.</summary>
static class EventPicture
{
    public static ContentPath Archive(string group) => ContentPath.Archive(FileType.Animation, group + FILE_OPTION_QUEST, SUB_FOLDER_QUEST);

    /// <summary>Shows the first of these pictures that exists.</summary>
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
