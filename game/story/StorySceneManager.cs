namespace MirelQuorin.Stories;

/// <summary>A story is told: brings its script, and the player tells the rest.</summary>
public sealed class StorySceneManager : SceneManager<StorySceneManager>
{
    PresentReceivePanel _ReceivedPanel;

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

    /// <summary>What the story has brought is unpacked before the player goes on. The first evening has no time for it.</summary>
    public void ShowReceived(Action goOn)
    {
        if (_ReceivedPanel.Shown) return;
        HttpManager.Appears();
        if (ApiCommonDto.userStoryInfo?.receive_list is { Count: > 0 } received && ApiCommonDto._storyToSceneName != Scenes.Download)
        {
            _ReceivedPanel.Show();
            _ReceivedPanel.Init(received, goOn);
        }
        else goOn();
    }
}
