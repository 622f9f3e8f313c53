namespace MirelQuorin.Stories;

/// <summary>The scene of a story. It loads the script, which <see cref="StoryViewManager"/> then plays.</summary>
public sealed class StorySceneManager : SceneManager<StorySceneManager>
{
    protected override void Begin() => Load();

    /// <summary>Loads the script of the chosen story. Called again if the reader retries after an error.</summary>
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
