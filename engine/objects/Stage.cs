namespace Engine;

/// <summary>The root of the scene tree: the current scene and, above it, objects that outlive scenes.</summary>
public static class Stage
{
    static readonly List<Component> destroyed = [];
    static string? next;

    public static SceneObject Root { get; private set; } = MakeRoot();
    public static SceneObject Scene { get; private set; } = Root.Add("Scene");
    public static SceneObject Kept { get; private set; } = Root.Add("Kept");

    /// <summary>Name of the current scene. A requested scene becomes the current one in the next frame.</summary>
    public static string SceneName { get; private set; } = "";

    /// <summary>Default clock of the scene's timers. Reset to real time for each scene.</summary>
    public static Clock Clock { get; set; }

    /// <summary>Prevents the screen saver. Reset for each scene.</summary>
    public static bool KeepScreenOn { get; set; }

    /// <summary>Builds the scene of a given name. Set by <see cref="Screens"/>.</summary>
    public static Action<string, SceneObject> Builder { get; set; } = (_, _) => { };

    static SceneObject MakeRoot() => new("Root") { Size = new(Canvas.Width, Canvas.Height) };

    /// <summary>Name of the requested scene, which is built in the next frame; null if there is none.</summary>
    public static string? Next => next;

    public static void Load(string scene) => next = scene;

    /// <summary>Returns the first component of this type anywhere on the stage.</summary>
    public static T? Find<T>(bool hidden = true) where T : class => Root.Find<T>(hidden);

    internal static void QueueDestroyed(Component component) => destroyed.Add(component);

    /// <summary>Runs the last hooks of destroyed components, then builds the requested scene.</summary>
    internal static void EndFrame()
    {
        RunDestroyHooks();
        if (next is not { } name) return;
        next = null;
        Scene.Destroy();
        RunDestroyHooks();
        Scene = Root.Add("Scene");
        Scene.Index = 0;
        (SceneName, Clock, KeepScreenOn) = (name, Clock.Real, false);
        Frame.Guard(name, static name => Builder(name, Scene));
    }

    static void RunDestroyHooks()
    {
        for (var i = 0; i < destroyed.Count; i++)
        {
            Frame.Guard(destroyed[i], static c => c.OnDestroy());
            destroyed[i].Forget();
        }
        destroyed.Clear();
    }

    /// <summary>Empties the stage, for tests and for a restart.</summary>
    public static void Clear()
    {
        foreach (var child in Root.Children.ToArray()) child.Destroy();
        RunDestroyHooks();
        next = null;
        (SceneName, Clock, KeepScreenOn) = ("", Clock.Real, false);
        Scene = Root.Add("Scene");
        Kept = Root.Add("Kept");
    }
}
