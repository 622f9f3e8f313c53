namespace MirelQuorin;

/// <summary>What lies above every scene: curtains, the sign that something is on its way, and the popup.</summary>
public sealed class CommonLoading : SingletonComponentFast<CommonLoading>
{
    /// <summary>The curtain covers the whole stage.</summary>
    public event Action? OnBeforeLoadComplete;

    SceneObject _BgCollider;
    SceneObject _SceneChnageView;
    SceneObject _EffectBg;
    Rig SceneChnageRig;
    Rig SceneChangeRigBattle;
    SceneObject _LoadingGroup;
    Label _ProgressText;
    SystemPopup _SystemPopup;

    /// <summary>A curtain is falling, down or rising.</summary>
    public bool _isFeeder;

    /// <summary>The curtain of a fight for a new rank is the next to rise.</summary>
    public bool _isRankingBattle;

    string from = "";

    static bool Quests(string scene) => scene is "SCENE_QUEST" or "SCENE_DUNGEON" or "SCENE_PVP";

    public void ScreenToBlackout()
    {
        BgColliderActive(true);
        from = Stage.SceneName;
        var to = NextSceneManager._nextSceneName;
        _isFeeder = true;
        if (from == "SCENE_BATTLE" && to == "SCENE_BATTLE" || from == "SCENE_PVP" && to == "SCENE_BATTLE" && ApiCommonDto._directRankupBattle)
        {
            Play(SceneChangeRigBattle, "close", BlackoutFinishRankingBattle);
            SoundManager.Instance.PlayCue(2, "CS-SE-Battle", 201);
        }
        else if (Quests(from) && to == "SCENE_BATTLE" || from == "SCENE_BATTLE" && Quests(to)) Play(SceneChnageRig, "close", BlackoutFinish);
        else foreach (var layer in Layers)
        {
            layer.Show();
            First(layer).Restart();
            First(layer).Play();
        }
    }

    IEnumerable<SceneObject> Layers => [_EffectBg, _SceneChnageView];
    static Fade First(SceneObject layer) => layer.Components.OfType<Fade>().First();
    static Fade Second(SceneObject layer) => layer.Components.OfType<Fade>().Last();

    /// <summary>Plays a curtain once, and calls once when it has come to its end.</summary>
    static void Play(Rig curtain, string clip, Action<RigTrack> end)
    {
        curtain.Initialize();
        void Once(RigTrack track)
        {
            curtain.State.Complete -= Once;
            end(track);
        }
        curtain.State.Complete += Once;
        curtain.State.Play(0, clip);
        curtain.Enabled = true;
        curtain.Show();
    }

    public void BlackoutFinish() => OnBeforeLoadComplete?.Invoke();
    public void BlackoutFinish(RigTrack track) => BlackoutFinish();
    public void BlackoutFinishRankingBattle(RigTrack track) => BlackoutFinish();

    /// <summary>Opens the curtain, unless a battle will do so when it is ready.</summary>
    public void BlackoutToScreen()
    {
        var to = NextSceneManager._nextSceneName;
        if (from == "SCENE_OPENING") ScreenOpen();
        else if ((Quests(from) || from == "SCENE_BATTLE") && to == "SCENE_BATTLE") return;
        else if (from == "SCENE_BATTLE" && Quests(to)) Play(SceneChnageRig, "open", ScreenOpen);
        else foreach (var layer in Layers)
        {
            Second(layer).Restart();
            Second(layer).Play();
        }
    }

    public void BlackoutToScreenManial() => Play(_isRankingBattle ? SceneChangeRigBattle : SceneChnageRig, "open", ScreenOpen);

    public void ScreenOpen()
    {
        foreach (var layer in Layers) layer.Hide();
        _isFeeder = false;
        if (!_LoadingGroup.Shown && !_SystemPopup.Shown) BgColliderActive(false);
    }

    public void ScreenOpen(RigTrack track)
    {
        (_isRankingBattle ? SceneChangeRigBattle : SceneChnageRig).Enabled = false;
        _isRankingBattle = false;
        ScreenOpen();
    }

    /// <summary>Shows that the game waits for something; meanwhile no tap counts.</summary>
    public void SetLoadingActive(bool isActive, bool isBlack)
    {
        _LoadingGroup.Shown = isActive;
        if (isActive) BgColliderActive(true);
        else if (!_isFeeder && !_SystemPopup.Shown) BgColliderActive(false);
    }

    public void SetProgressText(string text)
    {
        _ProgressText.Text = text;
        _ProgressText.Shown = text != "";
    }

    public void SystemPopup(string title, string body, Action? mainMethod, Action? subMethod = null, bool closeFlag = true)
    {
        _SystemPopup.DisplayPopup(title, body, mainMethod, subMethod, closeFlag);
        ShowPopup();
    }

    public void SystemSkipPopup(string title, string body, Action? mainMethod, Action? subMethod, bool closeFlag = true)
    {
        _SystemPopup.DisplaySkipPopup(title, body, mainMethod, subMethod, closeFlag);
        ShowPopup();
    }

    void ShowPopup()
    {
        BgColliderActive(true);
        _SystemPopup.Show();
    }

    public void BgColliderActive(bool isActive) => _BgCollider.Shown = isActive;

    /// <summary>The popup has closed; the stage stays locked while something else needs it so.</summary>
    internal void PopupClosed() => BgColliderActive(_isFeeder || _LoadingGroup.Shown);
}
