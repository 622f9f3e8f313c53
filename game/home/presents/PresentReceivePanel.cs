/*
 * Lists the presents just received and, on top of the list, introduces the Styles among them one
 * after the other. Init fills the list and starts the first introduction; each OnClosed leads to
 * the next through CheckFirstGetChara, until none is left and the voices are unloaded. The
 * presents come from the receive_list in ApiCommonDto. LoadVoices reads the same list, so it has
 * to run after that list is set and before Init.
 */
using Manager;

namespace MirelQuorin;

/// <summary>Shows the presents that were received. New Styles introduce themselves first.</summary>
public sealed class PresentReceivePanel : SingletonComponentFast<PresentReceivePanel>, IIntroductionHost
{
    const int Columns = 4;

    Scroll _scrollView;
    Grid _Places;
    Template _objectTemplate;
    /// <summary>The background for the introduction of a new Style.</summary>
    Image _charaBackground;
    List<UserPresentDto.PresentInfo> _charaFirstInfoList = [];
    /// <summary>
    /// Index of the next Style to introduce. It equals the length of the list once all have had
    /// their turn.
    /// </summary>
    int _charaFirstCurrentIndex;

    public SceneObject CharaBackground => _charaBackground.Object;

    static List<UserPresentDto.PresentInfo> Received => ApiCommonDto.userPresentInfo?.receive_list ?? [];

    static List<UserPresentDto.PresentInfo> Styles => Received.FindAll(present => present.reward_type_id == (int)RewardType.STYLE);

    public void Init()
    {
        _charaFirstCurrentIndex = 0;
        // Keeps the list for the whole sequence, so that the voices unloaded at the end belong to
        // the Styles introduced.
        _charaFirstInfoList = Styles;
        _Places.Columns = Math.Min(Received.Count, Columns);
        _objectTemplate.Fill(Received, (RewardIcon cell, UserPresentDto.PresentInfo present) => cell.Init(present));
        // Four presents or fewer fill a single row; five or more need the normal layout.
        _scrollView.Object.State = Received.Count > Columns ? "" : "row";
        _scrollView.ToBeginning();
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_SYSTEM, SoundConstants.SYSTEM_REWARD);
        CheckFirstGetChara();
    }

    /// <summary>Loads the voices of the Styles that will introduce themselves.</summary>
    public static void LoadVoices()
    {
        foreach (var style in Styles) SoundManager.Instance.RegisterCueSheet(SoundConstants.CUESHEET_UNIT + style.reward_id);
    }

    /// <summary>Introduces the next new Style. After the last one, unloads their voices.</summary>
    public void CheckFirstGetChara()
    {
        var sound = SoundManager.Instance;
        // With two Styles, the call from Init introduces the first, the first OnClosed the second,
        // and the next OnClosed goes on to the cleanup. Without any Style, the call from Init goes
        // there directly.
        if (_charaFirstCurrentIndex < _charaFirstInfoList.Count)
        {
            // The background starts fully transparent, so the list stays visible until OnCovered
            // makes it opaque.
            _charaBackground.Color = Rgba.White.Fade(0);
            _charaBackground.Show();
            new HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL,
                ContentPath.Picture(FileType.Background, "gacha_bg", "common").Find(), _charaBackground.Object, false, null);
            // The index moves on here already, so OnClosed only has to call this method again.
            var style = _charaFirstInfoList[_charaFirstCurrentIndex++];
            sound.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_GACHA, SoundConstants.SYSTEM_GACHA_WHITE_OUT);
            sound.PlayCue((int)SoundManager.PlayType.VOICE, SoundConstants.CUESHEET_UNIT + style.reward_id, SoundConstants.STYLE_WARD);
            Resources.Load(ResourcesConstants.COMMON_FIRST_MESSAGE_CHARA_PANEL_TEMPLATE)!.Copy<SimpleCharaMessagePanel>(Object).Init(style);
            return;
        }
        foreach (var style in _charaFirstInfoList)
            // The voice of the Mirel on the home screen is still needed.
            if (style.reward_id != ApiCommonDto.userHomeInfo?.user_info.icon_image_id)
                sound.RemoveCueSheet(SoundConstants.CUESHEET_UNIT + style.reward_id);
        _charaBackground.Hide();
    }

    public void OnCovered() => _charaBackground.Color = Rgba.White;
    public void OnFaded() => _charaBackground.Hide();
    public void OnClosed() => CheckFirstGetChara();

    public void OnCloseButton()
    {
        SoundManager.Tap();
        // Rebuilds the list of presents behind this panel from the current data before the panel
        // disappears.
        PresentView.Instance.InitApiCallback();
        Hide();
    }
}
