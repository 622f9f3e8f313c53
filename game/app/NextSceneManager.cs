namespace MirelQuorin;

/// <summary>Where the player goes next, and the way back.</summary>
public sealed class NextSceneManager : SingletonComponentFast<NextSceneManager>
{
    /// <summary>A view that was left: its scene and which of the scene's views was open.</summary>
    public record ViewInfo
    {
        public string SceneName;
        public int ViewType;

        /// <summary>The party that lay open over it: whoever returns finds it so.</summary>
        public string? Party;
    }

    public static string _nextSceneName = "";

    /// <summary>The views that the back button returns to, the nearest last.</summary>
    public static List<ViewInfo> _beforeSceneList = [];
    public static ViewInfo? _beforeView;

    /// <summary>The view that is being left, and the way back from it. Both hold again if the next scene can't be opened.</summary>
    static (ViewInfo? View, List<ViewInfo> Way)? left;

    /// <summary>The party that opens over the next scene.</summary>
    public static string? OpensParty { get; set; }

    /// <summary>Names the next scene and goes there.</summary>
    public static void Go(string scene, string? opensParty = null)
    {
        (_nextSceneName, OpensParty) = (scene, opensParty);
        Instance.NextView();
    }

    public void NextView()
    {
        // A second call while the curtain falls only changes where it rises.
        if (CommonLoading.Instance.IsFalling) return;
        left = (_beforeView, [.. _beforeSceneList]);
        Tempo.Reset();
        Screens.Expect(_nextSceneName);
        CommonLoading.Instance.OnBeforeLoadComplete += OnLoadOutMovieComplete;
        CommonLoading.Instance.ScreenToBlackout();
    }

    public void OnLoadOutMovieComplete()
    {
        CommonLoading.Instance.OnBeforeLoadComplete -= OnLoadOutMovieComplete;
        if (_beforeView is { Party: null } view) _beforeView = view with { ViewType = Scenes.Of(view.SceneName).WayBack(view.ViewType) };
        if (Scenes.Of(_nextSceneName).IsBeginning) _beforeSceneList = [];
        else if (!IsThere(_beforeView)) SaveView();
        // From a table to the list that it was laid from: the step back to that list would lead nowhere.
        else if (LeadsThere(_beforeSceneList.LastOrDefault())) _beforeSceneList.RemoveAt(_beforeSceneList.Count - 1);
        _beforeView = null;
        SceneLoadManager.NextSceneRedirect(_nextSceneName, Stage.SceneName);
    }

    /// <summary>Whoever goes where they are, or back to where they were, leaves no step behind.</summary>
    static bool IsThere(ViewInfo? view) => view is { Party: null } && (view == _beforeSceneList.LastOrDefault() || LeadsThere(view));

    static bool LeadsThere(ViewInfo? view) =>
        view is { Party: null } && view.SceneName == _nextSceneName && view.ViewType == Scenes.Of(_nextSceneName).View();

    /// <summary>What was noted holds for one step. On the way back it would be visited again.</summary>
    public void SaveView()
    {
        if (_beforeView == null) Log.Info("SaveView：null");
        else _beforeSceneList.Add(_beforeView);
        _beforeView = null;
    }

    /// <summary>The next scene is here, or else the player is still where they were.</summary>
    public static void Arrive(bool there)
    {
        if (!there && left is var (view, way))
        {
            _beforeSceneList = way;
            if (view?.SceneName == Stage.SceneName) Scenes.Of(view.SceneName).Return?.Invoke(view.ViewType);
        }
        left = null;
    }

    /// <summary>Nothing lies on a table any more, and its list opens in its place: the way back needn't lead to either of them again.</summary>
    public static void StepOver(int table, int list)
    {
        while (_beforeSceneList.LastOrDefault() is { Party: null } view
            && view.SceneName == Stage.SceneName && (view.ViewType == table || view.ViewType == list))
            _beforeSceneList.RemoveAt(_beforeSceneList.Count - 1);
    }

    public void SaveNowView(string? nowViewSceneName = null, int nowViewType = -1) => _beforeView = nowViewSceneName != null
        ? new() { SceneName = nowViewSceneName, ViewType = nowViewType }
        : new()
        {
            SceneName = Stage.SceneName,
            ViewType = Scenes.Of(Stage.SceneName).View(),
            Party = CommonView.Exists && CommonView.Instance.IsPartyOpen ? ApiCommonDto._partyId : null,
        };
}
