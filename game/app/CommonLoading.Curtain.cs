namespace MirelQuorin;

// The curtains between scenes: a dark sheet, the red curtain before and after fights, and another one for fights for a new rank.
public sealed partial class CommonLoading
{
    /// <summary>Raised when the curtain covers the whole screen.</summary>
    public event Action? OnBeforeLoadComplete;

    SceneObject _SceneChnageView;
    SceneObject _EffectBg;
    Rig SceneChnageRig;
    Rig SceneChangeRigBattle;

    enum Curtain { Open, Falling, Down, Rising }

    Curtain curtain;

    /// <summary>Whether a curtain is falling, down or rising.</summary>
    public bool _isFeeder => curtain != Curtain.Open;

    public bool IsFalling => curtain == Curtain.Falling;

    /// <summary>Set while the curtain of a fight for a new rank rises. Never read here: <see cref="redCurtain"/> decides which curtain rises.</summary>
    public bool _isRankingBattle;

    /// <summary>Whether the curtain is the dark sheet, not a red one.</summary>
    public bool IsDarkCurtain => _isFeeder && redCurtain == null;

    string previousScene = "";

    /// <summary>The red curtain that fell last; null if it was the dark sheet.</summary>
    Rig? redCurtain;

    /// <summary>Closes the curtain that is used between the current scene and the next.</summary>
    public void ScreenToBlackout()
    {
        previousScene = Stage.SceneName;
        // If a scene couldn't be opened, another one may follow while the curtain is still down.
        if (curtain == Curtain.Down)
        {
            BlackoutFinish();
            return;
        }
        var to = NextSceneManager._nextSceneName;
        // Stops a curtain that is still rising: at its end it would remove the one that falls now.
        foreach (var rising in new[] { SceneChnageRig, SceneChangeRigBattle })
        {
            rising.Initialize();
            rising.Hide();
        }
        curtain = Curtain.Falling;
        UpdateBlocking();
        if (to == Scenes.Battle && (previousScene == Scenes.Battle || previousScene == Scenes.Royale && ApiCommonDto._directRankupBattle))
        {
            Close(SceneChangeRigBattle, BlackoutFinishRankingBattle);
            SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_BATTLE, SoundConstants.BATTLE_START);
        }
        else if (Scenes.Of(previousScene).LeadsToFights && to == Scenes.Battle || previousScene == Scenes.Battle && Scenes.Of(to).LeadsToFights)
            Close(SceneChnageRig, BlackoutFinish);
        else
        {
            redCurtain = null;
            _SceneChnageView.Show();
            _EffectBg.Show();
            _SceneChnageView.Play("cover");
            _EffectBg.Play("cover");
        }
    }

    void Close(Rig red, Action<RigTrack> end)
    {
        redCurtain = red;
        Play(red, "close", end);
    }

    /// <summary>Plays a clip of a curtain once, and then calls <paramref name="end"/>.</summary>
    static void Play(Rig red, string clip, Action<RigTrack> end)
    {
        red.Initialize();
        var track = red.Perform(clip);
        track.Then(() => end(track));
    }

    public void BlackoutFinish()
    {
        curtain = Curtain.Down;
        OnBeforeLoadComplete?.Invoke();
    }

    public void BlackoutFinish(RigTrack track)
    {
        // The cloth goes on moving while the new scene is built.
        redCurtain?.State.Play(0, "hang", true);
        BlackoutFinish();
    }

    public void BlackoutFinishRankingBattle(RigTrack track) => BlackoutFinish(track);

    /// <summary>Opens the curtain, except for a battle, which opens it itself when it is ready.</summary>
    public void BlackoutToScreen()
    {
        if (Stage.Next != Scenes.Battle) BlackoutToScreenManial();
    }

    /// <summary>Opens the curtain, if one is down.</summary>
    public void BlackoutToScreenManial()
    {
        if (curtain != Curtain.Down) return;
        curtain = Curtain.Rising;
        After(FirstFrames, FreeMemory);
        if (previousScene == Scenes.Opening) ScreenOpen();
        else if (redCurtain != null) Play(redCurtain, "open", ScreenOpen);
        else
        {
            _SceneChnageView.Play("clear");
            _EffectBg.Play("clear");
        }
    }

    /// <summary>After this time the new scene is built, but not visible yet.</summary>
    const float FirstFrames = .06f;

    const long Much = 320L << 20;

    /// <summary>Frees the memory of the old scene, pictures included. The game freezes for a moment, which isn't visible now.</summary>
    static void FreeMemory()
    {
        if (Environment.WorkingSet > Much) GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, true, true);
    }

    public void ScreenOpen(RigTrack track)
    {
        _isRankingBattle = false;
        ScreenOpen();
    }

    public void ScreenOpen()
    {
        if (curtain == Curtain.Falling) return;
        _SceneChnageView.Hide();
        _EffectBg.Hide();
        SceneChnageRig.Hide();
        SceneChangeRigBattle.Hide();
        curtain = Curtain.Open;
        UpdateBlocking();
    }
}
