namespace MirelQuorin;

/// <summary>What lies above every scene: curtains, the sign that something is on its way, and the popup.</summary>
public sealed partial class CommonLoading : SingletonComponentFast<CommonLoading>
{
    SceneObject _BgCollider;
    SceneObject _LoadingGroup;
    Label _ProgressText;
    SystemPopup _SystemPopup;
    Template _Land;
    SceneObject? land;
    bool locked, waiting;

    /// <summary>Shows that the game waits for something; meanwhile no tap counts.</summary>
    public void SetLoadingActive(bool isActive, bool isBlack)
    {
        waiting = isActive;
        Block();
    }

    public void SetProgressText(string text)
    {
        _ProgressText.Text = text;
        _ProgressText.Shown = text != "";
    }

    /// <summary>Reports or asks. The button runs its action after the popup has closed, so an action may open the next one.</summary>
    public void SystemPopup(string title, string body, Action? mainMethod, Action? subMethod = null, bool closeFlag = true)
    {
        _SystemPopup.DisplayPopup(title, body, mainMethod, subMethod, closeFlag);
        _SystemPopup.Show();
        if (curtain == Curtain.Down && fallen == null) land ??= _Land.Copy();
        Block();
    }

    /// <summary>Says something that only wants to be read.</summary>
    public void Notice(string body) => SystemPopup("確認", body, ApiCommonDto.PopupCancel);

    /// <summary>Asks something to which "no" is an answer, not a retreat.</summary>
    public void SystemQuestion(string title, string body, Action yes, Action no)
    {
        SystemPopup(title, body, yes, no);
        _SystemPopup.Object.State = "question";
    }

    /// <summary>Tells of a failure that can be tried again, or given up.</summary>
    public void SystemRetry(string title, string body, Action again, Action leave)
    {
        SystemPopup(title, body, again, leave);
        _SystemPopup.Object.State = "again";
    }

    public void SystemSkipPopup(string title, string body, Action? mainMethod, Action? subMethod, bool closeFlag = true)
    {
        _SystemPopup.DisplaySkipPopup(title, body, mainMethod, subMethod, closeFlag);
        _SystemPopup.Show();
        Block();
    }

    /// <summary>Locks the scene for whoever asks. A curtain, the indicator and a popup lock it by themselves.</summary>
    public void BgColliderActive(bool isActive)
    {
        locked = isActive;
        Block();
    }

    /// <summary>Goes on when something in a scene has been seen. No tap counts until then.</summary>
    public void LetSee(Component view, float seconds, Action then)
    {
        BgColliderActive(true);
        After(seconds, () =>
        {
            BgColliderActive(false);
            if (view) then();
        });
    }

    /// <summary>Nothing happens, and nothing is said: the player may tap.</summary>
    public bool IsFree => !_BgCollider.Shown;

    /// <summary>Whatever the scene shows is seen, or spoken of.</summary>
    public bool IsSeen => IsFree || _SystemPopup.Shown;

    internal void Block()
    {
        // Whoever is asked isn't to wait.
        _LoadingGroup.Shown = waiting && !_SystemPopup.Shown;
        _BgCollider.Shown = locked || _isFeeder || waiting || _SystemPopup.Shown;
        if (_SystemPopup.Shown || land == null) return;
        land.Destroy();
        land = null;
    }
}
