namespace MirelQuorin.Stories;

/// <summary>A story is told: brings its script, and the player tells the rest.</summary>
public sealed class StorySceneManager : SceneManager<StorySceneManager>
{
    protected override void Begin() => Load();

    /// <summary>Reads the script of the story that was entered, and again if the reader asks for it.</summary>
    public void Load()
    {
        if (ApiCommonDto.userStoryInfo is not { } story) return;
        var path = new ContentPath(story.file_type_id, story.sub_folder ?? "", story.story_id, FileConstants.EXTENTION_BIN).Find();
        HttpManager.BinaryLoad((int)FileLoadType.LOCAL, path, script =>
        {
            if (Alive) StoryViewManager.Instance.StorySceneStartLoadBinary(script);
        });
    }
}
