namespace MirelQuorin;

/// <summary>Opens the next scene, and keeps the history for the back button.</summary>
public sealed class NextSceneManager : SingletonComponentFast<NextSceneManager>
{
    /// <summary>A view that was left: its scene and which of the scene's views was open.</summary>
    public record ViewInfo
    {
        public string SceneName;
        public int ViewType;

        /// <summary>The selected party, if the party screen was open over the view; it is opened again on return. Otherwise null.</summary>
        public string? Party;

        /// <summary>The Style that the Style scene showed; null for other scenes. It is shown again on return, whatever was looked at meanwhile.</summary>
        public string? Style;
    }

    public static string _nextSceneName = "";

    /// <summary>The history: the views that the back button returns to, the most recent last.</summary>
    public static List<ViewInfo> _beforeSceneList = [];

    /// <summary>The view that <see cref="SaveNowView"/> has noted. <see cref="SaveView"/> adds it to the history.</summary>
    public static ViewInfo? _beforeView;

    /// <summary>The view that is being left, and the history at that moment. Both are restored if the next scene can't be opened.</summary>
    static (ViewInfo? View, List<ViewInfo> Way)? restorePoint;

    /// <summary>The party with which the party screen opens over the next scene; null if it doesn't.</summary>
    public static string? PartyToOpen { get; set; }

    /// <summary>Opens a scene.</summary>
    public static void Go(string scene, string? partyToOpen = null)
    {
        (_nextSceneName, PartyToOpen) = (scene, partyToOpen);
        Instance.NextView();
    }

    public void NextView()
    {
        // While the curtain falls, a second call only changes which scene opens.
        if (CommonLoading.Instance.IsFalling) return;
        restorePoint = (_beforeView, [.. _beforeSceneList]);
        GameSpeed.Reset();
        Screens.Preload(_nextSceneName);
        CommonLoading.Instance.OnBeforeLoadComplete += OnLoadOutMovieComplete;
        CommonLoading.Instance.ScreenToBlackout();
    }

    public void OnLoadOutMovieComplete()
    {
        CommonLoading.Instance.OnBeforeLoadComplete -= OnLoadOutMovieComplete;
        if (_beforeView is { Party: null } view) _beforeView = view with { ViewType = Scenes.Of(view.SceneName).ReturnView(view.ViewType) };
        if (Scenes.Of(_nextSceneName).ClearsHistory) _beforeSceneList = [];
        else if (!NeedsNoEntry(_beforeView)) SaveView();
        // The next scene is also the last entry of the history, so a step back to it would lead nowhere.
        else if (IsNextView(_beforeSceneList.LastOrDefault())) _beforeSceneList.RemoveAt(_beforeSceneList.Count - 1);
        _beforeView = null;
        SceneLoadManager.NextSceneRedirect(_nextSceneName, Stage.SceneName);
    }

    /// <summary>Whether the view needs no history entry: it is the last entry already, or the next view.</summary>
    static bool NeedsNoEntry(ViewInfo? view) => view is { Party: null } && (view == _beforeSceneList.LastOrDefault() || IsNextView(view));

    static bool IsNextView(ViewInfo? view) =>
        view is { Party: null } && view.SceneName == _nextSceneName && view.ViewType == Scenes.Of(_nextSceneName).View();

    /// <summary>Adds the noted view to the history, only once: otherwise the back button would lead there twice.</summary>
    public void SaveView()
    {
        if (_beforeView == null) Log.Info("SaveView：null");
        else _beforeSceneList.Add(_beforeView);
        _beforeView = null;
    }

    /// <summary>Called when the next scene opens, or has failed: then the player stays in the old view, with its history.</summary>
    public static void EndTransition(bool succeeded)
    {
        if (!succeeded && restorePoint is var (view, history))
        {
            _beforeSceneList = history;
            if (view?.SceneName == Stage.SceneName)
            {
                Scenes.Of(view.SceneName).SelectView?.Invoke(view.ViewType);
                ApiCommonDto._styleId = view.Style ?? ApiCommonDto._styleId;
            }
        }
        restorePoint = null;
    }

    /// <summary>Removes a view and its list from the end of the history. Called when the view's data is missing, so that the list opens instead.</summary>
    public static void RemoveFromHistory(int detailView, int listView)
    {
        while (_beforeSceneList.LastOrDefault() is { Party: null } view
            && view.SceneName == Stage.SceneName && (view.ViewType == detailView || view.ViewType == listView))
            _beforeSceneList.RemoveAt(_beforeSceneList.Count - 1);
    }

    public void SaveNowView(string? nowViewSceneName = null, int nowViewType = -1) => _beforeView = nowViewSceneName != null
        ? new() { SceneName = nowViewSceneName, ViewType = nowViewType }
        : new()
        {
            SceneName = Stage.SceneName,
            ViewType = Scenes.Of(Stage.SceneName).View(),
            Party = CommonView.Exists && CommonView.Instance.IsPartyOpen ? ApiCommonDto._partyId : null,
            // The scene shows the first Style until the player chooses one.
            Style = Stage.SceneName == Scenes.Style ? ApiCommonDto._styleId ?? StyleSceneManager.CurrentStyleInfo?.style_id : null,
        };
}
