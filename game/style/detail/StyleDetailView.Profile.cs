/*
 * Fills the profile panel and runs what it offers: voices, the introduction, and the jumps to the
 * story and quest scenes. The voices lie in two cue sheets per Style, named by a prefix plus
 * image_id; ChangeVoices swaps them, and OnButtonVoice and IsSpeaking build the same names to play
 * and query them. The introduction leads from OnFirstStoryConfirm through a popup to OnFirstStory,
 * and OnFaded clears it away. The jumps hand over their target in static fields of ApiCommonDto,
 * which are set before the scene changes.
 */
using Manager;

namespace MirelQuorin;

// The profile: texts, voices and stories of the Style.
public sealed partial class StyleDetailView : IIntroductionHost
{
    const string Unit = SoundConstants.CUESHEET_UNIT, Fight = SoundConstants.CUESHEET_UNIT_BATTLE;

    /// <summary>The voice cues in the order of their buttons.</summary>
    static readonly (string Sheet, int Cue)[] voices =
    [
        (Unit, 1), (Unit, 2), (Unit, 4), (Unit, 8), (Unit, 3), (Unit, 9), (Fight, 16), (Fight, 20), (Unit, 5), (Fight, 17), (Fight, 22), (Unit, 11),
        (Unit, 6), (Fight, 18), (Fight, 24), (Fight, 23), (Unit, 7), (Unit, 10), (Fight, 21), (Unit, 12), (Fight, 25), (Fight, 28), (Unit, 13),
        (Fight, 19), (Unit, 14), (Fight, 27), (Fight, 29), (Unit, 15),
    ];

    Label _IdeaProfileText;
    Button _StoryButton, _QuestButton;
    List<StyleVoiceStoryItem> _GiftList;
    Scroll _GiftScroll;
    SceneObject _FirstStoryView;
    Image _FirstStoryBg;
    /// <summary>
    /// Number of the voice button last played, counted from 1, and 0 once the sheets have been
    /// swapped. IsSpeaking needs it because many cues share a sheet, so the state of the sheet
    /// alone does not tell which button is playing.
    /// </summary>
    int playingVoice;

    /// <summary>The place where the Style introduces itself, and its background.</summary>
    public SceneObject FirstStoryView => _FirstStoryView;
    public Image FirstStoryBg => _FirstStoryBg;

    /// <summary>
    /// The scroll position stays at 1 up to closeness 2 and then falls to 0. With 28 items the
    /// divisor is 23, so closeness 10 gives 1 - 8/23, about 0.65, and closeness 25 or more gives 0.
    /// </summary>
    public void UpdateStoryVoicePanel()
    {
        if (Style is not { } style) return;
        var closeness = style.gift_lv.ToInt();
        _IdeaProfileText.Text = style.story_text;
        var hasStory = !string.IsNullOrEmpty(style.story_id);
        // A Style without a story has the button disabled but not locked; one with a story shows
        // it as locked until closeness reaches GIFT_STORY_LV.
        _StoryButton.Enabled = hasStory && closeness >= CommonConstants.GIFT_STORY_LV;
        _StoryButton.Object.State = hasStory && closeness < CommonConstants.GIFT_STORY_LV ? "locked" : "";
        // The first argument is true for items still out of reach: at closeness 3, items 0 to 2
        // get false and the rest get true.
        for (var i = 0; i < _GiftList.Count; i++) _GiftList[i].Init(i >= closeness, hasStory);
        // Scrolls to the voices that were unlocked last.
        _GiftScroll.NormalizedPosition = new(0, 1 - Math.Clamp((closeness - 2f) / (_GiftList.Count - 5), 0, 1));
    }

    /// <summary>Loads the voices of the Style that is shown and unloads those of the one before.</summary>
    void ChangeVoices(string imageId)
    {
        var sound = SoundManager.Instance;
        foreach (var sheet in new[] { Unit, Fight })
        {
            // The field still holds the previous id here and is replaced only after the loop; set
            // earlier, it would make this remove the wrong sheets.
            if (_ShowCommonImageId != "") sound.RemoveCueSheet(sheet + _ShowCommonImageId);
            if (imageId != "") sound.RegisterCueSheet(sheet + imageId);
        }
        (_ShowCommonImageId, playingVoice) = (imageId, 0);
    }

    public void OnButtonVoice(int index)
    {
        if (index < 1 || index > voices.Length || !ClickManager.Instance.isClickEvent()) return;
        var (sheet, cue) = voices[index - 1];
        sheet += Style!.image_id;
        // Refuses a sheet that is not registered, or one that has finished loading without this
        // cue. A sheet that is still loading is let through to PlayCue.
        if (CueSheet.Find(sheet) is not { } found || !found.Loading && found[cue] == null)
        {
            CommonLoading.Instance.Notice("このボイスを読みこめませんでした。");
            return;
        }
        playingVoice = index;
        // Has to come before PlayCue, or it would silence the new voice as well.
        SoundManager.Instance.VoiceStopAll();
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.VOICE, sheet, cue);
    }

    /// <summary>Whether the voice of this button is playing.</summary>
    public bool IsSpeaking(int index) => index == playingVoice && Style != null
        && SoundManager.Instance.GetSoundSource((int)SoundManager.PlayType.VOICE, voices[index - 1].Sheet + Style.image_id)?.State == SoundState.Playing;

    public void OnFirstStoryConfirm()
    {
        SoundManager.Tap();
        // Loaded already here, so that the sheet is ready when the player confirms.
        SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_GACHA);
        CommonLoading.Instance.SystemPopup("確認", "登場ストーリーを閲覧しますか？", OnFirstStory, ApiCommonDto.PopupCancel);
    }

    void OnFirstStory()
    {
        if (!ClickManager.TryTap()) return;
        _FirstStoryView.Show();
        // Transparent at first, so that the picture does not hide the page until OnCovered makes
        // it opaque.
        _FirstStoryBg.Color = Rgba.White.Fade(0);
        new HttpTextureManager(this).LoadTexture(
            (int)FileLoadType.LOCAL, ContentPath.Picture(FileType.Background, "gacha_bg", "common").Find(), _FirstStoryBg.Object, false, null);
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_GACHA, SoundConstants.SYSTEM_GACHA_WHITE_OUT);
        var panel = Resources.Load(ResourcesConstants.COMMON_FIRST_MESSAGE_CHARA_PANEL_TEMPLATE)!.Copy<SimpleCharaMessagePanel>(_FirstStoryView);
        panel.Owner = this;
        panel.Init(new UserPresentDto.PresentInfo { reward_id = Style!.image_id });
    }

    void IIntroductionHost.OnCovered() => _FirstStoryBg.Color = Rgba.White;

    void IIntroductionHost.OnFaded()
    {
        _FirstStoryView.Hide();
        // Its own end never comes while it is hidden.
        _FirstStoryView.Find<SimpleCharaMessagePanel>()?.Object.Destroy();
    }

    public void OnButtonIdeaStory()
    {
        if (string.IsNullOrEmpty(Style?.story_id)) return;
        SoundManager.Tap();
        (ApiCommonDto._storyId, ApiCommonDto._storyToSceneName) = (Style.story_id, Scenes.Style);
        NextSceneManager.Instance.SaveNowView();
        NextSceneManager.Go(Scenes.Story);
    }

    public void OnButtonIdeaQuest()
    {
        if (string.IsNullOrEmpty(Style?.style_id)) return;
        SoundManager.Tap();
        ApiCommonDto._questGroupId = Style.image_id;
        NextSceneManager.Instance.SaveNowView();
        ApiCommonDto._questViewType = QuestViewType.STYLE_LIST;
        NextSceneManager.Go(Scenes.Quest);
    }
}
