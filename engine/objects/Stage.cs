namespace Engine;

/// <summary>All that stands before the player: the scene, and above it what outlives every scene.</summary>
public static class Stage
{
    static readonly List<Component> buried = [];
    static string? next;

    public static SceneObject Root { get; private set; } = MakeRoot();
    public static SceneObject Scene { get; private set; } = Root.Add("Scene");
    public static SceneObject Kept { get; private set; } = Root.Add("Kept");

    /// <summary>The name of the scene that plays. A scene that was asked for counts from the next frame on.</summary>
    public static string SceneName { get; private set; } = "";

    /// <summary>What timers of this scene go by unless they say otherwise. Each scene begins with real time.</summary>
    public static Clock Clock { get; set; }

    /// <summary>The screen doesn't go dark although nobody touches anything. Each scene begins without that.</summary>
    public static bool StaysLit { get; set; }

    /// <summary>Builds what a scene's name stands for. The screens set this.</summary>
    public static Action<string, SceneObject> Builder { get; set; } = (_, _) => { };
    public static event Action? SceneLeft;
    public static event Action<string>? SceneLoaded;

    static SceneObject MakeRoot() => new("Root") { Size = new(Canvas.Width, Canvas.Height) };

    /// <summary>The scene that was asked for and stands from the next frame on.</summary>
    public static string? Next => next;

    public static void Load(string scene) => next = scene;

    /// <summary>Lets an object outlive its scene.</summary>
    public static void Keep(SceneObject thing)
    {
        if (thing.Parent != Kept) thing.MoveTo(Kept);
    }

    /// <summary>The first living component of a class, wherever it stands.</summary>
    public static T? Find<T>(bool hidden = true) where T : class => Root.Find<T>(hidden);

    internal static void Bury(Component component) => buried.Add(component);

    /// <summary>Ends a frame: last hooks of what was destroyed, then the new scene.</summary>
    internal static void EndFrame()
    {
        EndBuried();
        if (next is not { } name) return;
        next = null;
        Scene.Destroy();
        EndBuried();
        SceneLeft?.Invoke();
        Scene = Root.Add("Scene");
        Scene.Index = 0;
        (SceneName, Clock, StaysLit) = (name, Clock.Real, false);
        Frame.Guard(name, static name => Builder(name, Scene));
        SceneLoaded?.Invoke(name);
    }

    static void EndBuried()
    {
        for (var i = 0; i < buried.Count; i++)
        {
            Frame.Guard(buried[i], static c => c.OnDestroy());
            buried[i].Forget();
        }
        buried.Clear();
    }

    /// <summary>An empty stage, for tests and for a new start.</summary>
    public static void Clear()
    {
        foreach (var child in Root.Children.ToArray()) child.Destroy();
        EndBuried();
        next = null;
        (SceneName, Clock, StaysLit) = ("", Clock.Real, false);
        Scene = Root.Add("Scene");
        Kept = Root.Add("Kept");
    }
}
