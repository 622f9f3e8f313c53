/*
 * Presents a new Style before its card opens. Init loads the backgrounds, then Appear opens the
 * rig's archive and plays the animation, whose event adds the splash. Closing is blocked until
 * EnableClose runs. A tap then plays the fade-out, and CloseAnimationEndCallback removes the
 * poster and starts the card's own animation.
 */
using Manager;

namespace MirelQuorin;

/// <summary>Presents a new Style on a poster that fills the screen.</summary>
public sealed class GachaFirstGetCharacterUSMPanel : Component
{
    const float CloseDelay = 1.5f;

    Movie _explosionUSMObject;
    Button _backgroundPanel;
    SceneObject _Picture, _Sheet, _rigObjectTrans, _NextSpark;
    Template _rigObjectTemplate;
    RewardEntity.RewardInfo _info;
    bool _isClose;

    static void PlaySound(int cue) => SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_GACHA, cue);

    public void Init(RewardEntity.RewardInfo reward)
    {
        _info = reward;
        _backgroundPanel.Enabled = false;
        // All posters of a colour share this background.
        new HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL,
            ContentPath.Picture(FileType.Background, "poster_" + StyleColour.Name(StyleColour.OfStyle(reward.reward_id)), "common").Find(), _Sheet, true, null);
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.VOICE, SoundConstants.CUESHEET_UNIT + reward.reward_id, SoundConstants.STYLE_INTRO);
        // Only this picture is waited for: its callback starts Appear, while the coloured sheet
        // above has no callback.
        new HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL,
            ContentPath.Picture(FileType.Background, "gacha_bg", "common").Find(), _Picture, false, _ => Appear());
    }

    void Appear()
    {
        var archive = ContentPath.Style(_info.reward_id, _info.reward_id[..2], FileConstants.FILE_OPTION_GACHA);
        var mustDownload = HttpManager.IsAddress(archive.Find());
        // A download delays the rig, so the sound plays before it. Otherwise it plays once the
        // animation has started, and not at all if the rig is missing.
        if (mustDownload) PlaySound(SoundConstants.SYSTEM_GACHA_CHARA_TEXT);
        Archives.Open(this, archive, opened =>
        {
            var data = opened == null ? null : RigModel.Load(opened, _info.reward_id + FileConstants.FILE_OPTION_GACHA + FileConstants.FILE_RIG_DATA);
            Object.Play("FirstGetCharaFadeIn");
            if (data == null)
            {
                Log.Error($"there is no poster of {_info.reward_id}");
                if (_Picture.Get<Image>() is { } picture) picture.Color = Rgba.White;
                // Without a rig there is neither an event nor an end of the animation, so the
                // player would be stuck here without this call.
                EnableClose();
                return;
            }
            var rig = _rigObjectTemplate.Copy<Rig>(_rigObjectTrans);
            rig.Data = data;
            rig.State.Event += HandleEvent;
            // The end of the animation and the splash event both lead to EnableClose. The earlier
            // one lets the player go on, and the later one only repeats the same settings.
            rig.State.Play(0, "gacha_newstyle").Then(EnableClose);
            if (!mustDownload) PlaySound(SoundConstants.SYSTEM_GACHA_CHARA_TEXT);
        });
    }

    public void HandleEvent(RigTrack track, string name)
    {
        if (name != "gacha_splash_add") return;
        _explosionUSMObject.Source = GachaResultView.MovieOf("gacha_splash_add");
        _explosionUSMObject.Show();
        _explosionUSMObject.Play();
        _rigObjectTrans.Play("landing");
        PlaySound(SoundConstants.SYSTEM_GACHA_CHARA);
        After(CloseDelay, EnableClose);
    }

    /// <summary>Lets the player go on with a tap.</summary>
    void EnableClose()
    {
        _backgroundPanel.Enabled = true;
        _NextSpark.Show();
    }

    public void OnTapCloseButton()
    {
        // The button stays enabled during the fade-out, so this flag keeps a second tap from
        // starting it again.
        if (_isClose) return;
        _isClose = true;
        Object.Play("FirstGetCharaFadeOut");
    }

    public void CloseAnimationEndCallback()
    {
        Object.Destroy();
        // Calls the explosion directly, since OpenAnimation would create a poster again for a new
        // Style.
        GachaResultView.Instance.GetCurrentRewardObject().StartExplosionAnimation();
    }
}
