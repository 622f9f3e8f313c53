namespace MirelQuorin;

// The curtains between scenes: a sheet of night, the red curtain round fights, and that of fights for a new rank.
public sealed partial class CommonLoading
{
    /// <summary>The curtain covers the whole stage.</summary>
    public event Action? OnBeforeLoadComplete;

    SceneObject _SceneChnageView;
    SceneObject _EffectBg;
    Rig SceneChnageRig;
    Rig SceneChangeRigBattle;

    enum Curtain { Open, Falling, Down, Rising }

    Curtain curtain;

    /// <summary>A curtain is falling, down or rising.</summary>
    public bool _isFeeder => curtain != Curtain.Open;

    public bool IsFalling => curtain == Curtain.Falling;

    /// <summary>The curtain of a fight for a new rank is the next to rise.</summary>
    public bool _isRankingBattle;

    /// <summary>The sheet of night lifts, no red curtain.</summary>
    public bool IsNight => _isFeeder && fallen == null;

    string from = "";

    /// <summary>The red curtain that fell last; null: the sheet of night.</summary>
    Rig? fallen;

    /// <summary>Closes the curtain that belongs to the way from this scene to the next.</summary>
    public void ScreenToBlackout()
    {
        from = Stage.SceneName;
        // A way that failed may lead elsewhere while the curtain is still down.
        if (curtain == Curtain.Down)
        {
            BlackoutFinish();
            return;
        }
        var to = NextSceneManager._nextSceneName;
        // One that is still rising has nothing to say any more: its end would tear away the one that falls.
        foreach (var rising in new[] { SceneChnageRig, SceneChangeRigBattle })
        {
            rising.Initialize();
            rising.Hide();
        }
        curtain = Curtain.Falling;
        Block();
        if (to == Scenes.Battle && (from == Scenes.Battle || from == Scenes.Royale && ApiCommonDto._directRankupBattle))
        {
            Close(SceneChangeRigBattle, BlackoutFinishRankingBattle);
            SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_BATTLE, SoundConstants.BATTLE_START);
        }
        else if (Scenes.Of(from).LeadsToFights && to == Scenes.Battle || from == Scenes.Battle && Scenes.Of(to).LeadsToFights)
            Close(SceneChnageRig, BlackoutFinish);
        else
        {
            fallen = null;
            _SceneChnageView.Show();
            _EffectBg.Show();
            _SceneChnageView.Play("cover");
            _EffectBg.Play("cover");
        }
    }

    void Close(Rig red, Action<RigTrack> end)
    {
        fallen = red;
        Play(red, "close", end);
    }

    /// <summary>Plays a curtain once, and calls when it has come to its end.</summary>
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
        fallen?.State.Play(0, "hang", true);
        BlackoutFinish();
    }

    public void BlackoutFinishRankingBattle(RigTrack track) => BlackoutFinish(track);

    /// <summary>Opens the curtain. A battle prepares itself behind it, and opens it when it is ready.</summary>
    public void BlackoutToScreen()
    {
        if (Stage.Next != Scenes.Battle) BlackoutToScreenManial();
    }

    /// <summary>Opens the curtain, if one is down.</summary>
    public void BlackoutToScreenManial()
    {
        if (curtain != Curtain.Down) return;
        curtain = Curtain.Rising;
        After(FirstFrames, Tidy);
        if (from == Scenes.Opening) ScreenOpen();
        else if (fallen != null) Play(fallen, "open", ScreenOpen);
        else
        {
            _SceneChnageView.Play("clear");
            _EffectBg.Play("clear");
        }
    }

    /// <summary>The new scene is built, and nothing is seen of it yet.</summary>
    const float FirstFrames = .06f;

    const long Much = 320L << 20;

    /// <summary>The old scene and all that it took to build the new one can go, pictures included. The game stands still for that moment.</summary>
    static void Tidy()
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
        Block();
    }
}
