namespace MirelQuorin;

/// <summary>A card with a drawn reward, shown as a small theatre. All cards look the same until their curtain opens.</summary>
public sealed class GachaGetCardObject : Component
{
    /// <summary>Seconds between two cards that appear.</summary>
    const float CardDelay = .03f;

    /// <summary>From this rarity on, the silhouette is shown longer, and the music is paused meanwhile.</summary>
    const int Rare = 5;
    /// <summary>The seconds by which the silhouette is shown longer, for each star from <see cref="Rare"/> on.</summary>
    const float ExtraSilhouetteSeconds = .45f;

    static readonly Rgba silhouetteColor = Rgba.Parse("#5a1c33");

    Image _rarityImageObject, _frame, _ground;
    CommonImage _cardImageForExplosionAnimationObject, _getRewardImageObject;

    /// <summary>The silhouette of a Style, which is shown first.</summary>
    CommonImage _shadow;

    /// <summary>The Style that the player already has, shown beside the reward that replaces it.</summary>
    CommonImage _replacedStyle;
    Label _getRewardCountText;

    /// <summary>The name of the reward. Not shown for Styles.</summary>
    Label _thingName;
    Movie _explosionEffectUSM;
    SceneObject _strip;
    bool _isStartAnimationEnd, _isFirstCharacterAnimation = true, _hasColours, _isNextCancel;
    UserGachaDto.GachaLotoInfo _gachaExecInfo;

    public UserGachaDto.GachaLotoInfo Lot => _gachaExecInfo;

    /// <summary>Whether the card hasn't begun to open.</summary>
    public bool IsUnopened => _isFirstCharacterAnimation;

    RewardEntity.RewardInfo Reward => _gachaExecInfo.reward_info;

    int Stars => Reward.rarity.ToInt();

    /// <summary>Whether the player has already seen the Style on its poster, so that no silhouette is needed.</summary>
    bool WasShownOnPoster => _gachaExecInfo.IsNewStyle;
    bool PausesMusic => Stars >= Rare && !WasShownOnPoster;

    public void Init(UserGachaDto.GachaLotoInfo lot, int number = 0)
    {
        _gachaExecInfo = lot;
        var style = Reward.reward_type_id == (int)RewardType.STYLE;
        // The small picture is only shown if the large one can't be loaded.
        _getRewardImageObject.SetImage(Reward.reward_type_id, Reward.reward_id, FileConstants.FILE_OPTION_SS, true);
        _cardImageForExplosionAnimationObject.SetCallbackAction(good => _getRewardImageObject.Shown = !good);
        _cardImageForExplosionAnimationObject.SetImage(Reward.reward_type_id, Reward.reward_id, style
            ? FileConstants.FILE_OPTION_XS : FileConstants.FILE_OPTION_S, true);
        _cardImageForExplosionAnimationObject.Object.State = style ? "" : "thing";
        if (style) _shadow.SetImage(Reward.reward_type_id, Reward.reward_id, FileConstants.FILE_OPTION_M, true);
        _ground.Picture = GroundPicture(style ? Reward.reward_id[6] : '0');
        _rarityImageObject.Picture = RarityStars.Small(Reward.rarity);
        ShowCount(Reward.reward_count);
        if (!style) ShowName(Reward);

        foreach (var tween in Object.FindAll<Tween>())
            if (tween.Clip == "StartAnimation") tween.Delay += number * CardDelay;
            else if (PausesMusic && tween is { Clip: "ExplosionEffectAnimation", Delay: > 0 }) tween.Delay += ExtraSilhouetteSeconds * (Stars - Rare + 1);
        Object.Play("StartAnimation");
    }

    void ShowCount(int count)
    {
        _getRewardCountText.Text = $"×{count:#,0}";
        _getRewardCountText.Shown = count > 1;
    }

    void ShowName(RewardEntity.RewardInfo thing)
    {
        _strip.State = "thing";
        _thingName.Text = thing.reward_name;
    }

    /// <param name="colour">The character for the colour in a Style's id; '0' for other rewards.</param>
    static Picture? GroundPicture(char colour) => Resources.LoadSprite("", $"draw_ground_{colour}");

    public bool IsStartAnimationEnd() => _isStartAnimationEnd;
    public void StartAnimationEndCallBack() => _isStartAnimationEnd = true;

    public void OpenAnimation()
    {
        if (_gachaExecInfo.IsNewStyle)
            Resources.Load(ResourcesConstants.GACHA_FIRST_GET_CHARA_PANEL_TEMPLATE)!
                .Copy<GachaFirstGetCharacterUSMPanel>(GachaResultView.Instance.Object).Init(Reward);
        else StartExplosionAnimation();
    }

    public void StartExplosionAnimation()
    {
        Show();
        _isFirstCharacterAnimation = false;
        _explosionEffectUSM.Source = GachaResultView.MovieOf("gacha_hit_add");
        if (!WasShownOnPoster) _cardImageForExplosionAnimationObject.Object.Effects.Flash = _shadow.Object.Effects.Flash = silhouetteColor.Premultiplied();
        _shadow.Shown = !WasShownOnPoster && _shadow.IsSeen;
        _cardImageForExplosionAnimationObject.Shown = !_shadow.Shown;
        Object.Play("ExplosionEffectAnimation");
        GachaResultView.Instance.ShowLight(this, Reward.rarity);
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_GACHA, SoundConstants.SYSTEM_GACHA_CARD);
        if (PausesMusic) PauseMusic(true);
    }

    /// <summary>Pauses or resumes the music.</summary>
    internal static void PauseMusic(bool on) => SoundManager.Instance.Pause((int)SoundManager.PlayType.BGM, on, "");

    /// <summary>Replaces the silhouette with the coloured picture.</summary>
    public void RevealColours()
    {
        if (_hasColours) return;
        _hasColours = true;
        if (PausesMusic) PauseMusic(false);
        _explosionEffectUSM.Show();
        _explosionEffectUSM.Play();
        _shadow.Hide();
        _cardImageForExplosionAnimationObject.Show();
        if (!WasShownOnPoster) _cardImageForExplosionAnimationObject.Get<Flash>()!.Play();
        _frame.Picture = Resources.LoadSprite("", $"frame_{Math.Clamp(Stars, 3, 6)}");
        _strip.Show();
    }

    /// <summary>Opens the card at once. Finishes animations that have begun, because they would go on below the next view.</summary>
    public void Skip()
    {
        Object.Finish("ExplosionEffectAnimation");
        RevealColours();
        OpenAnimationEnd();
    }

    public void OpenAnimationEnd()
    {
        Log.Info("OpenAnimationEnd");
        _explosionEffectUSM.Hide();
        if (_isNextCancel) return;
        _isNextCancel = true;
        GachaResultView.Instance.NextObjectCheck();
    }

    /// <summary>Closes the curtain and opens it again on the reward that replaces the Style.</summary>
    public void ShowReplacement() => Object.Play("ScaleQuake");

    public void ImageChangeCallBack()
    {
        if (_gachaExecInfo.change_reward_info is not { } changed) return;
        _cardImageForExplosionAnimationObject.Hide();
        _getRewardImageObject.SetImage(changed.reward_type_id, changed.reward_id, FileConstants.FILE_OPTION_S, true);
        _getRewardImageObject.Show();
        _ground.Picture = GroundPicture('0');
        _replacedStyle.SetImage(Reward.reward_type_id, Reward.reward_id, FileConstants.FILE_OPTION_SS, true);
        _replacedStyle.Object.Parent!.Show();
        ShowCount(changed.reward_count);
        ShowName(changed);
    }
}
