/*
 * Lets a developer jump from the home screen to a story, battle, event page, ranking or Style
 * introduction. InitDebug runs first in Init and decides whether the button that leads here is
 * shown. Handlers that need an id get it from ReadId, put it into static fields of ApiCommonDto
 * and only then open the target. The Style introduction stays on the home screen instead:
 * OnDebugStyle starts it with an invisible background, OnCovered makes that opaque, and OnFaded
 * hides it.
 */
using Manager;

namespace MirelQuorin;

// Shortcuts for developers: open a story, a fight or a Style by its id. Only shown in development builds.
public sealed partial class HomeView
{
    SceneObject _DebugButton, _DebugView;
    Input _InputStoryId, _InputQuestId, _InputStyleId, _InputEventId;

    void InitDebug()
    {
        _DebugView.Hide();
        _DebugButton.Shown = EnvironmentManager.Environment == EnvType.Development;
    }

    public void OnDebugView()
    {
        SoundManager.Tap();
        _DebugView.Show();
    }

    public void OnDebugClose()
    {
        SoundManager.Tap();
        _DebugView.Hide();
    }

    /// <summary>Returns the id in a field. If there is none, shows a notice and returns null.</summary>
    static string? ReadId(Input input, string message)
    {
        // The tap is checked before the field, so a refused tap returns null without a notice.
        // Callers stop on null and needn't know which of the two it was.
        if (!ClickManager.TryTap()) return null;
        if (TypedText.ToHalfWidth(input.Text) is not "" and var id) return id;
        CommonLoading.Instance.Notice(message);
        return null;
    }

    public void OnDebugStory()
    {
        if (ReadId(_InputStoryId, "Set Story Id") is not { } story) return;
        (ApiCommonDto._storyId, ApiCommonDto._storyToSceneName) = (story, Scenes.Home);
        NextSceneManager.Go(Scenes.Story);
    }

    public void OnDebugQuest()
    {
        // The battle's fields are static and would keep the values of an earlier quest, so the
        // whole set is written before the scene changes.
        if (ReadId(_InputQuestId, "Set Quest Id") is not { } quest) return;
        (ApiCommonDto._questId, ApiCommonDto._totalQuestCount, ApiCommonDto._partyId) = (quest, 0, "1");
        (ApiCommonDto._friendUserId, ApiCommonDto._friendStyleId) = ("0", "0");
        (ApiCommonDto._questDebug, ApiCommonDto._storyToSceneName) = (true, Scenes.Home);
        NextSceneManager.Go(Scenes.Battle);
    }

    /// <summary>Opens event pages that can't be reached by playing.</summary>
    public void OnDebugEvent()
    {
        if (ReadId(_InputEventId, "Set Event Id") is not { } group) return;
        (ApiCommonDto._questGroupId, ApiCommonDto._questTypeId, ApiCommonDto._questViewType) = (group, (int)QuestType.EVENT, QuestViewType.LANDING_PAGE);
        EventLandingPageView.Open(Scenes.Quest);
    }

    public void OnDebugRanking()
    {
        if (ClickManager.TryTap()) EventRankingPopupPanel.Open(Scenes.Royale);
    }

    /// <summary>
    /// The id last given to OnDebugStyle, kept so that OnFaded knows which voices to remove.
    /// </summary>
    string introducedStyleId = "";

    /// <summary>Shows the introduction of a Style.</summary>
    public void OnDebugStyle()
    {
        if (ReadId(_InputStyleId, "Set Style Id") is not { } style) return;
        introducedStyleId = style;
        var voices = SoundConstants.CUESHEET_UNIT + style;
        // Registered here because a voice cue from this sheet is played below.
        SoundManager.Instance.RegisterCueSheet(voices);
        // Shown but fully transparent, so that the picture can load unseen. The Image is added on
        // the first run and reused later.
        _CharaBackground.Show();
        (_CharaBackground.Get<Image>() ?? _CharaBackground.Add<Image>()).Color = Rgba.White.Fade(0);
        var path = ContentPath.Picture(FileType.Background, "gacha" + FileConstants.FILE_OPTION_BG, "common").Find();
        new HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL, path, _CharaBackground, false, null);
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_GACHA, SoundConstants.SYSTEM_GACHA_WHITE_OUT);
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.VOICE, voices, 2);
        // The panel's Init takes a present, so the typed id is wrapped as the reward of one.
        Resources.Load(ResourcesConstants.COMMON_FIRST_MESSAGE_CHARA_PANEL_TEMPLATE)!.Copy<SimpleCharaMessagePanel>(Object)
            .Init(new UserPresentDto.PresentInfo { reward_id = style });
    }

    /// <summary>
    /// Needs an Image on the background, which OnDebugStyle makes sure of; without one this throws.
    /// </summary>
    public void OnCovered() => _CharaBackground.Get<Image>()!.Color = Rgba.White;

    public void OnFaded()
    {
        _CharaBackground.Hide();
        // The voice of the Mirel on the home screen is still needed.
        if (introducedStyleId != Home.user_info.icon_image_id) SoundManager.Instance.RemoveCueSheet(SoundConstants.CUESHEET_UNIT + introducedStyleId);
    }
}
