using System.Reflection;
using System.Xml.Linq;

namespace Engine;

/// <summary>Everything that is seen is written in files below one folder, and built from here by its name.</summary>
public static class Screens
{
    static readonly Dictionary<string, Type> classes = [];
    static readonly Dictionary<string, XDocument> documents = [];
    static readonly Dictionary<string, Plan?> plans = [];
    static FileSystemWatcher? watcher;

    internal static Dictionary<string, string> Files { get; } = [];
    static readonly List<string> folders = [];

    /// <summary>The folder of the game's screens.</summary>
    public static string Folder => folders.Count > 0 ? folders[0] : "";

    /// <summary>Wrong names, each with its file and line. The game plays on without that word.</summary>
    public static event Action<string>? Faulty;

    /// <summary>Opens a folder of screens. The assemblies hold the classes that they name.</summary>
    public static void Open(string folder, params Assembly[] assemblies)
    {
        folders.Clear();
        folders.Add(Path.GetFullPath(folder));
        foreach (var assembly in assemblies.Prepend(typeof(Screens).Assembly))
            foreach (var type in assembly.GetTypes())
                if (type is { IsAbstract: false, IsGenericType: false } && typeof(Component).IsAssignableFrom(type)) classes[type.Name] = type;
        Stage.Builder = (name, scene) => Build(name, scene);
        Reread();
    }

    /// <summary>Adds a folder whose files use the same theme.</summary>
    public static void Include(string folder)
    {
        folders.Add(Path.GetFullPath(folder));
        Reread();
    }

    static void Reread()
    {
        Files.Clear();
        documents.Clear();
        plans.Clear();
        foreach (var folder in folders)
            if (!Directory.Exists(folder)) Fault(folder, "no folder of screens here");
            else foreach (var path in Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
                if (!Files.TryAdd(Path.GetFileNameWithoutExtension(path), path)) Fault(Path.GetRelativePath(folder, path), "two files share this name");
        Files.Remove("theme", out var theme);
        Theme.Read(theme ?? "");
    }

    /// <summary>Reads changed files again while the game runs.</summary>
    public static void Watch(Action changed)
    {
        watcher = new(Folder, "*.xml") { IncludeSubdirectories = true, EnableRaisingEvents = true };
        var waiting = 0;
        void Later()
        {
            if (Interlocked.Exchange(ref waiting, 1) == 0) Task.Delay(150).ContinueWith(_ => Frame.Post(() =>
            {
                waiting = 0;
                Reread();
                changed();
            }));
        }
        watcher.Changed += (_, _) => Later();
        watcher.Created += (_, _) => Later();
        watcher.Renamed += (_, _) => Later();
    }

    public static bool Has(string name) => Files.ContainsKey(name);

    /// <summary>Builds a file in a parent, on top of what is there.</summary>
    public static SceneObject? Build(string name, SceneObject parent) => PlanOf(name) is { } plan ? new ScreenBuilder().Build(plan, parent) : null;

    /// <summary>A file as a template, found by the last name of a path.</summary>
    public static Template? Template(string path) => PlanOf(path[(path.LastIndexOf('/') + 1)..]) is { } plan ? new(plan, null) : null;

    static Plan? PlanOf(string name)
    {
        if (plans.TryGetValue(name, out var known)) return known;
        if (!Files.ContainsKey(name)) Log.Error($"no screen {name}");
        return plans[name] = PlanReader.Read(name);
    }

    internal static XDocument Document(string path) =>
        documents.TryGetValue(path, out var known) ? known : documents[path] = XDocument.Load(path, LoadOptions.SetLineInfo | LoadOptions.PreserveWhitespace);

    internal static Type? ClassOf(string name) => classes.GetValueOrDefault(name);

    internal static void Fault(string where, string what)
    {
        Log.Error($"{where}: {what}");
        Faulty?.Invoke($"{where}: {what}");
    }
}
