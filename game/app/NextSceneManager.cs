namespace MirelQuorin;

/// <summary>Where the player goes next, and the way back.</summary>
public partial class NextSceneManager
{
    /// <summary>A view that was left: its scene and which of the scene's views was open.</summary>
    public class ViewInfo
    {
        public string SceneName;
        public int ViewType;
    }

    public static string _nextSceneName = "";

    /// <summary>The views that the back button returns to, the nearest last.</summary>
    public static List<ViewInfo> _beforeSceneList = [];
}
