namespace MirelQuorin;

/// <summary>What is shown above every scene: curtains, the loading indicator and the popup.</summary>
public sealed partial class CommonLoading : SingletonComponentFast<CommonLoading>
{
    SceneObject _BgCollider;
    SceneObject _LoadingGroup;
    Label _ProgressText;
    SystemPopup _SystemPopup;
    Template _Land;
    SceneObject? land;
    bool locked, waiting;

    /// <summary>Shows or hides the loading indicator. Taps are ignored while it is shown.</summary>
    public void SetLoadingActive(bool isActive, bool isBlack)
    {
        waiting = isActive;
        UpdateBlocking();
    }

    public void SetProgressText(string text)
    {
        _ProgressText.Text = text;
        _ProgressText.Shown = text != "";
    }

    /// <summary>Shows a message or a question. The action of a button runs after the popup has closed, so it may open the next one.</summary>
    public void SystemPopup(string title, string body, Action? mainMethod, Action? subMethod = null, bool closeFlag = true)
    {
        _SystemPopup.DisplayPopup(title, body, mainMethod, subMethod, closeFlag);
        _SystemPopup.Show();
        if (curtain == Curtain.Down && redCurtain == null) land ??= _Land.Copy();
        UpdateBlocking();
    }

    /// <summary>Shows a message that only needs to be read.</summary>
    public void Notice(string body) => SystemPopup("確認", body, ApiCommonDto.PopupCancel);

    /// <summary>
    /// Shows a message or a question that opens by itself. It waits until the player has paused: they may be tapping something else, or closing windows
    /// with Escape, and would answer without having read it.
    /// </summary>
    public void SuddenPopup(string title, string body, Action mainMethod, Action? subMethod = null)
    {
        SystemPopup(title, body, mainMethod, subMethod);
        _SystemPopup.AwaitsPause = true;
    }

    /// <summary>Asks a question to which "no" is an answer, not a cancellation. It opens after a download or while a story loads, so it waits as well.</summary>
    public void SystemQuestion(string title, string body, Action yes, Action no)
    {
        SuddenPopup(title, body, yes, no);
        _SystemPopup.Object.State = "question";
    }

    /// <summary>Asks before something that can't be undone. Quick clicks and keys never answer it.</summary>
    public void FinalQuestion(string body, Action yes, Action no)
    {
        SystemPopup("確認", body, yes, no);
        _SystemPopup.Object.State = "final";
    }

    /// <summary>Reports a failure, and lets the player retry or give up.</summary>
    public void SystemRetry(string title, string body, Action again, Action leave)
    {
        SystemPopup(title, body, again, leave);
        _SystemPopup.Object.State = "again";
    }

    public void SystemSkipPopup(string title, string body, Action? mainMethod, Action? subMethod, bool closeFlag = true)
    {
        _SystemPopup.DisplaySkipPopup(title, body, mainMethod, subMethod, closeFlag);
        _SystemPopup.Show();
        UpdateBlocking();
    }

    /// <summary>Blocks or allows taps on the scene. Curtains, the loading indicator and popups block them automatically.</summary>
    public void BgColliderActive(bool isActive)
    {
        locked = isActive;
        UpdateBlocking();
    }

    /// <summary>Gives the player some seconds to see something, and then continues. Taps are ignored meanwhile.</summary>
    public void BlockTapsFor(Component view, float seconds, Action then)
    {
        BgColliderActive(true);
        After(seconds, () =>
        {
            BgColliderActive(false);
            if (view) then();
        });
    }

    /// <summary>Whether the player can tap: nothing blocks the scene.</summary>
    public bool CanTap => !_BgCollider.Shown;

    /// <summary>Whether the player sees the scene, or a popup over it.</summary>
    public bool IsSceneVisible => CanTap || _SystemPopup.Shown;

    internal void UpdateBlocking()
    {
        // No loading indicator behind a popup or the payment page: the game waits for the player there.
        _LoadingGroup.Shown = waiting && !_SystemPopup.Shown && !PaymentPage.Exists;
        _BgCollider.Shown = locked || _isFeeder || waiting || _SystemPopup.Shown;
        if (_SystemPopup.Shown || land == null) return;
        land.Destroy();
        land = null;
    }
}
