using System.Reflection;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>Everything that is seen is written in files below one folder, and built from here by its name.</summary>
public static class Screens
{
    static readonly Dictionary<string, Type> classes = [];
    static readonly Dictionary<string, XElement?> files = [];
    static readonly Dictionary<string, Plan?> plans = [];
    static readonly List<FileSystemWatcher> watchers = [];
    static readonly Lock door = new();
    static int noticed;

    internal static Dictionary<string, string> Files { get; } = [];
    static readonly List<string> folders = [];

    /// <summary>The folder of the game's screens.</summary>
    public static string Folder => folders.Count > 0 ? folders[0] : "";

    /// <summary>Opens a folder of screens. The assemblies hold the classes that they name.</summary>
    public static void Open(string folder, params Assembly[] assemblies)
    {
        foreach (var watcher in watchers) watcher.Dispose();
        watchers.Clear();
        Stage.Builder = (name, scene) => Build(name, scene);
        // One that was expected may still be read.
        lock (door)
        {
            folders.Clear();
            folders.Add(Path.GetFullPath(folder));
            foreach (var assembly in assemblies.Prepend(typeof(Screens).Assembly))
                foreach (var type in assembly.GetTypes())
                    if (type is { IsAbstract: false, IsGenericType: false } && typeof(Component).IsAssignableFrom(type)) classes[type.Name] = type;
            ReadFolders();
        }
    }

    /// <summary>Adds a folder whose files use the same theme.</summary>
    public static void Include(string folder)
    {
        lock (door)
        {
            folders.Add(Path.GetFullPath(folder));
            ReadFolders();
        }
    }

    static void ReadFolders()
    {
        Files.Clear();
        files.Clear();
        plans.Clear();
        Plan.Word.Forget();
        foreach (var folder in folders)
            if (!Directory.Exists(folder)) Fault(folder, "no folder of screens here");
            else foreach (var path in Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
                if (!Files.TryAdd(Path.GetFileNameWithoutExtension(path), path)) Fault(Path.GetRelativePath(folder, path), "two files share this name");
        Files.Remove("theme", out var theme);
        Theme.Read(theme == null ? null : Read(theme));
    }

    /// <summary>From now on a changed file is read again while the game runs, and the scene is built anew.</summary>
    public static void Watch()
    {
        foreach (var folder in folders)
        {
            var watcher = new FileSystemWatcher(folder, "*.xml") { IncludeSubdirectories = true, EnableRaisingEvents = true };
            watcher.Changed += (_, _) => Notice();
            watcher.Created += (_, _) => Notice();
            watcher.Renamed += (_, _) => Notice();
            watchers.Add(watcher);
        }
    }

    // An editor may write a file in several steps.
    static void Notice()
    {
        if (Interlocked.Exchange(ref noticed, 1) == 0) Task.Delay(150).ContinueWith(_ => Frame.Post(static () =>
        {
            noticed = 0;
            lock (door) ReadFolders();
            Stage.Load(Stage.SceneName);
        }));
    }

    public static bool Has(string name) => Files.ContainsKey(name);

    /// <summary>Builds a file in a parent, on top of what is there.</summary>
    public static SceneObject? Build(string name, SceneObject parent) => PlanOf(name) is { } plan ? new ScreenBuilder().Build(plan, parent) : null;

    /// <summary>A file as a template, found by the last name of a path.</summary>
    public static Template? Template(string path) => PlanOf(path[(path.LastIndexOf('/') + 1)..]) is { } plan ? new(plan, null) : null;

    /// <summary>Reads a screen that will be wanted soon, while the game goes on.</summary>
    public static void Expect(string name)
    {
        if (Has(name)) Task.Run(() => PlanOf(name)?.Settle());
    }

    static Plan? PlanOf(string name)
    {
        lock (door)
        {
            if (plans.TryGetValue(name, out var known)) return known;
            if (!Files.ContainsKey(name)) Log.Error($"no screen {name}");
            return plans[name] = PlanReader.Read(name);
        }
    }

    /// <summary>The first element of a file, read once; null if it is damaged.</summary>
    internal static XElement? Read(string path)
    {
        if (files.TryGetValue(path, out var known)) return known;
        try
        {
            return files[path] = XDocument.Load(path, LoadOptions.SetLineInfo | LoadOptions.PreserveWhitespace).Root;
        }
        catch (Exception fault) when (fault is XmlException or IOException or UnauthorizedAccessException)
        {
            Fault(fault is XmlException { LineNumber: var line } ? $"{NameOf(path)}:{line}" : NameOf(path), fault.Message);
            return files[path] = null;
        }
    }

    /// <summary>A file as the log calls it.</summary>
    internal static string NameOf(string path) => Path.GetRelativePath(Folder, path);

    internal static Type? ClassOf(string name) => classes.GetValueOrDefault(name);

    /// <summary>Tells of a wrong name with its file and line. The game plays on without that word.</summary>
    internal static void Fault(string where, string what) => Log.Error($"{where}: {what}");
}
