/*
 * Posts the id of the current story, stores the answer and downloads the listed contents, after
 * which SoundSetting decides about the voices. Each of its paths ends in Begin, which sets
 * StoryVoice before the scene opens. If the player wants voices, a timer first waits for their cue
 * sheet.
 */
namespace MirelQuorin;

/// <summary>Requests a story, downloads its files, and asks the player whether to play the voices. The story scene opens with it.</summary>
public sealed class UserStoryApi : Endpoint<UserStoryApi, UserStoryDto.UserStoryInfo>
{
    const float PollInterval = .2f;

    Timer? _soundLoadObject;

    protected override string ApiName => ApiConstants.API_USER_STORY;
    protected override string ActionName => "";
    /// <summary>
    /// The download follows the answer, so the call itself doesn't hide the loading sign.
    /// </summary>
    protected override bool HidesLoading => false;

    public void PostData() => Post((ApiConstants.STORY_ID, ApiCommonDto._storyId ?? ""));

    protected override void OnAnswer(UserStoryDto.UserStoryInfo record)
    {
        ApiCommonDto.userStoryInfo = record;
        UserQuestApi.SaveNextMap(record.next_map_flag, record.next_map_text);
        ContentsManager.Instance.ContentsDownload(record.contents_list, SoundSetting, CallbackError, toTitle: HasNoWayBack);
    }

    void SoundSetting()
    {
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_BGM_STORY);
        // The question is asked only with a sound_flag of "1" and an apply_flag of "0". With other
        // values, or if either record is null, the story starts without voices.
        if (ApiCommonDto.userStoryInfo?.sound_flag == "1" && ApiCommonDto.userDeviceInfo?.apply_flag == "0")
            CommonLoading.Instance.SystemQuestion("確認", "ストーリーの音声を再生しますか？", VoiceOnStartInit, VoiceOffStartInit);
        else VoiceOff();
    }

    static void VoiceOff() => Begin(false);

    static void Begin(bool voices)
    {
        SoundManager.Instance.StoryVoice = voices;
        SceneLoadManager.ApiToLoadScene(true);
    }

    public void VoiceOffStartInit()
    {
        SoundManager.Tap();
        VoiceOff();
    }

    public void VoiceOnStartInit()
    {
        SoundManager.Tap();
        var sheet = SoundConstants.CUESHEET_STORY + ApiCommonDto.userStoryInfo!.story_id;
        SoundManager.Instance.RegisterCueSheet(sheet);
        // Looks for the sheet every 0.2 seconds, so one that is ready after 0.5 seconds is noticed
        // at about 0.6.
        _soundLoadObject = Every(PollInterval, () =>
        {
            if (!SoundManager.Instance.IsCueSheet(sheet)) return;
            // The timer repeats, so without this stop the next tick would call Begin again.
            _soundLoadObject!.Stop();
            Begin(true);
        });
    }

    /// <summary>In the tutorial there is no scene to return to.</summary>
    static bool HasNoWayBack => Stage.SceneName == Scenes.Download;

    protected override void AfterError()
    {
        if (HasNoWayBack) NextSceneManager.Go(Scenes.Start);
        else SceneLoadManager.ApiToLoadScene(false);
    }
}
