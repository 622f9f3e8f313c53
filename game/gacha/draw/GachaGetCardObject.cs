namespace MirelQuorin;

/// <summary>A little theatre with one seat for whatever was drawn. All curtains are alike until they part.</summary>
public sealed class GachaGetCardObject : Component
{
    /// <summary>Cards come down one after the other.</summary>
    const float Between = .03f;

    /// <summary>The light knows it first: the rarer it is, the longer the shadow stands still, and the music with it.</summary>
    const int Rare = 5;
    const float HoldsItsBreath = .45f;

    static readonly Ink shadow = Ink.Parse("#5a1c33");

    Image _rarityImageObject, _frame, _ground;
    CommonImage _cardImageForExplosionAnimationObject, _getRewardImageObject;

    /// <summary>The whole figure in one dark colour: who is it?</summary>
    CommonImage _shadow;

    /// <summary>Whoever is in the troupe already sends something, and is seen beside it.</summary>
    CommonImage _sender;
    Label _getRewardCountText;

    /// <summary>A Style is known by its face, a thing isn't.</summary>
    Label _thingName;
    Movie _explosionEffectUSM;
    SceneObject _strip;
    bool _isStartAnimationEnd, _isFirstCharacterAnimation = true, _hasColours, _isNextCancel;
    UserGachaDto.GachaLotoInfo _gachaExecInfo;

    public UserGachaDto.GachaLotoInfo Lot => _gachaExecInfo;

    /// <summary>Its curtain hasn't moved yet.</summary>
    public bool WaitsForItsTurn => _isFirstCharacterAnimation;

    RewardEntity.RewardInfo Reward => _gachaExecInfo.reward_info;

    int Stars => int.TryParse(Reward.rarity, out var stars) ? stars : 0;

    /// <summary>Nobody asks who it is after her poster.</summary>
    bool IsKnown => _gachaExecInfo.IsNewStyle;
    bool HoldsBreath => Stars >= Rare && !IsKnown;

    public void Init(UserGachaDto.GachaLotoInfo lot, int number)
    {
        _gachaExecInfo = lot;
        var style = Reward.reward_type_id == (int)RewardType.STYLE;
        // The figure itself stands behind the curtain; its small picture holds the place if it can't come.
        _getRewardImageObject.SetImage(Reward.reward_type_id, Reward.reward_id, FileConstants.FILE_OPTION_SS, true);
        _cardImageForExplosionAnimationObject.SetCallbackAction(good => _getRewardImageObject.Shown = !good);
        _cardImageForExplosionAnimationObject.SetImage(Reward.reward_type_id, Reward.reward_id, style
            ? FileConstants.FILE_OPTION_XS : FileConstants.FILE_OPTION_S, true);
        _cardImageForExplosionAnimationObject.Object.State = style ? "" : "thing";
        if (style) _shadow.SetImage(Reward.reward_type_id, Reward.reward_id, FileConstants.FILE_OPTION_M, true);
        _ground.Picture = Ground(style ? Reward.reward_id[6] : '0');
        _rarityImageObject.Picture = RarityStars.Small(Reward.rarity);
        Count(Reward.reward_count);
        if (!style) Tell(Reward);

        foreach (var tween in Object.FindAll<Tween>())
            if (tween.Clip == "StartAnimation") tween.Delay += number * Between;
            else if (HoldsBreath && tween is { Clip: "ExplosionEffectAnimation", Delay: > 0 }) tween.Delay += HoldsItsBreath * (Stars - Rare + 1);
        Object.Play("StartAnimation");
    }

    void Count(int count)
    {
        _getRewardCountText.Text = $"×{count:#,0}";
        _getRewardCountText.Shown = count > 1;
    }

    void Tell(RewardEntity.RewardInfo thing)
    {
        _strip.State = "thing";
        _thingName.Text = thing.reward_name;
    }

    /// <param name="colour">That of a Style, as its id tells it; 0 for things.</param>
    static Picture? Ground(char colour) => Resources.LoadSprite("", $"draw_ground_{colour}");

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
        if (!IsKnown) _cardImageForExplosionAnimationObject.Object.Look.Flash = _shadow.Object.Look.Flash = shadow.Premultiplied();
        _shadow.Shown = !IsKnown && _shadow.IsSeen;
        _cardImageForExplosionAnimationObject.Shown = !_shadow.Shown;
        Object.Play("ExplosionEffectAnimation");
        GachaResultView.Instance.Shine(this, Reward.rarity);
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_GACHA, SoundConstants.SYSTEM_GACHA_CARD);
        if (HoldsBreath) Hush(true);
    }

    /// <summary>The music holds its breath, or goes on.</summary>
    internal static void Hush(bool on) => SoundManager.Instance.Pause((int)SoundManager.PlayType.BGM, on, "");

    /// <summary>The shadow turns out to be somebody.</summary>
    public void TakeColours()
    {
        if (_hasColours) return;
        _hasColours = true;
        if (HoldsBreath) Hush(false);
        _explosionEffectUSM.Show();
        _explosionEffectUSM.Play();
        _shadow.Hide();
        _cardImageForExplosionAnimationObject.Show();
        if (!IsKnown) _cardImageForExplosionAnimationObject.Get<Flash>()!.Play();
        _frame.Picture = Resources.LoadSprite("", $"frame_{Math.Clamp(Stars, 3, 6)}");
        _strip.Show();
    }

    /// <summary>Opens at once. What has begun is finished, or it would go on below whatever comes next.</summary>
    public void Skip()
    {
        Object.Finish("ExplosionEffectAnimation");
        TakeColours();
        OpenAnimationEnd();
    }

    public void OpenAnimationEnd()
    {
        _explosionEffectUSM.Hide();
        if (_isNextCancel) return;
        _isNextCancel = true;
        GachaResultView.Instance.NextObjectCheck();
    }

    /// <summary>Closes its curtain once more, and opens it on something else.</summary>
    public void Change() => Object.Play("ScaleQuake");

    public void ImageChangeCallBack()
    {
        if (_gachaExecInfo.change_reward_info is not { } changed) return;
        _cardImageForExplosionAnimationObject.Hide();
        _getRewardImageObject.SetImage(changed.reward_type_id, changed.reward_id, FileConstants.FILE_OPTION_S, true);
        _getRewardImageObject.Show();
        _ground.Picture = Ground('0');
        _sender.SetImage(Reward.reward_type_id, Reward.reward_id, FileConstants.FILE_OPTION_SS, true);
        _sender.Object.Parent!.Show();
        Count(changed.reward_count);
        Tell(changed);
    }
}
