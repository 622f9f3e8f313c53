using Manager;

namespace MirelQuorin.Stories;

/// <summary>Loads the pictures that scripts name.</summary>
static class StoryPicture
{
    /// <summary>Loads a picture into an image, and then reports (usually in a later frame) whether that succeeded.</summary>
    /// <param name="name">With "_story" it means the bust pictures of a Style, which are in an archive of their own.</param>
    public static void Load(Component owner, SceneObject image, string typeID, string name, string folder, string option, Action<bool> done)
    {
        if (!int.TryParse(typeID, out var type))
        {
            Log.Error($"\"{typeID}\" isn't a type of picture: {name}{option}");
            done(false);
            return;
        }
        var isBust = type == (int)FileType.Unit && name.Contains(FileConstants.FILE_OPTION_STORY);
        if (isBust) name = name.Replace(FileConstants.FILE_OPTION_STORY, "");
        var archive = (FileType)type switch
        {
            FileType.StoryQuest or FileType.StoryUnit or FileType.StoryEvent => "",
            FileType.Unit => isBust ? FileConstants.FILE_OPTION_STORY : FileConstants.FILE_OPTION_STYLE,
            _ => null,
        };
        var loader = new HttpTextureManager(owner);
        if (archive == null)
            loader.LoadTexture((int)FileLoadType.LOCAL, ContentPath.Picture((FileType)type, name + option, folder).Find(), image, false, done);
        else loader.LoadArchiveTexture(ContentPath.Archive((FileType)type, name + archive, folder),
            type == (int)FileType.Unit ? name + option : option, image, false, done);
    }
}
