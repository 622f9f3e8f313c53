namespace MirelQuorin.Stories;

/// <summary>Finds the pictures that scripts name.</summary>
static class StoryPicture
{
    /// <summary>Tells the picture in a later frame, when it can be drawn; null: it can't be had.</summary>
    /// <param name="name">With "_story" the busts of a Style, which lie in an archive of their own.</param>
    public static void Load(Component owner, string typeID, string name, string folder, string option, Action<Picture?> done)
    {
        if (!int.TryParse(typeID, out var type))
        {
            Log.Error($"\"{typeID}\" is no type of a picture: {name}{option}");
            done(null);
            return;
        }
        var story = name.Contains(FileConstants.FILE_OPTION_STORY);
        if (story) name = name.Replace(FileConstants.FILE_OPTION_STORY, "");
        var archive = (FileType)type switch
        {
            FileType.StoryQuest or FileType.StoryUnit or FileType.StoryEvent => "",
            FileType.Unit => story ? FileConstants.FILE_OPTION_STORY : FileConstants.FILE_OPTION_STYLE,
            _ => null,
        };
        if (archive == null) StoryContent.Find(owner, type, name, FileConstants.EXTENTION_PNG, folder, option, path => Take(path, path => Pictures.Load(path, Tell)));
        else StoryContent.Find(owner, type, name.ToLowerInvariant(), FileConstants.EXTENTION_ASSET_BUNDLE, folder, archive, path =>
            Take(path == null ? null : Resources.LoadArchive(path), archive => Pictures.Load(archive, type == (int)FileType.Unit ? name + option : option, Tell)));

        void Take<T>(T? found, Action<T> next) where T : class
        {
            if (found != null) next(found);
            else done(null);
        }

        void Tell(Picture picture)
        {
            if (owner.Alive) done(picture.Width > 0 ? picture : null);
        }
    }
}
