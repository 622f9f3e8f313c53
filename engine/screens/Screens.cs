using System.Reflection;
using System.Xml;
using System.Xml.Linq;

namespace Engine;

/// <summary>Loads the screen files of a folder and builds them by name.</summary>
public static class Screens
{
    static readonly Dictionary<string, Type> classes = [];
    static readonly Dictionary<string, XElement?> files = [];
    static readonly Dictionary<string, Plan?> plans = [];
    static readonly List<FileSystemWatcher> watchers = [];
    static readonly Lock sync = new();
    static int reloadPending;

    internal static Dictionary<string, string> Files { get; } = [];
    static readonly List<string> folders = [];

    /// <summary>The folder of the game's screens.</summary>
    public static string Folder => folders.Count > 0 ? folders[0] : "";

    /// <summary>Opens a folder of screen files. The assemblies contain the classes that the files name.</summary>
    public static void Open(string folder, params Assembly[] assemblies)
    {
        foreach (var watcher in watchers) watcher.Dispose();
        watchers.Clear();
        Stage.Builder = (name, scene) => Build(name, scene);
        // A file that was requested by Preload may still be being read.
        lock (sync)
        {
            folders.Clear();
            folders.Add(Path.GetFullPath(folder));
            foreach (var assembly in assemblies.Prepend(typeof(Screens).Assembly))
                foreach (var type in assembly.GetTypes())
                    if (type is { IsAbstract: false, IsGenericType: false } && typeof(Component).IsAssignableFrom(type)) classes[type.Name] = type;
            ReadFolders();
        }
    }

    /// <summary>Adds a folder of screen files that use the same theme.</summary>
    public static void AddFolder(string folder)
    {
        lock (sync)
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
        Plan.Attribute.ClearCache();
        foreach (var folder in folders)
            if (!Directory.Exists(folder)) LogError(folder, "no folder of screens here");
            else foreach (var path in Directory.EnumerateFiles(folder, "*.xml", SearchOption.AllDirectories).Order(StringComparer.Ordinal))
                if (!Files.TryAdd(Path.GetFileNameWithoutExtension(path), path)) LogError(Path.GetRelativePath(folder, path), "two files share this name");
        Files.Remove("theme", out var theme);
        Theme.Read(theme == null ? null : Read(theme));
    }

    /// <summary>Reloads changed files while the game runs, and rebuilds the scene.</summary>
    public static void Watch()
    {
        foreach (var folder in folders)
        {
            var watcher = new FileSystemWatcher(folder, "*.xml") { IncludeSubdirectories = true, EnableRaisingEvents = true };
            watcher.Changed += (_, _) => ScheduleReload();
            watcher.Created += (_, _) => ScheduleReload();
            watcher.Renamed += (_, _) => ScheduleReload();
            watchers.Add(watcher);
        }
    }

    // Waits a moment, since an editor may write a file in several steps.
    static void ScheduleReload()
    {
        if (Interlocked.Exchange(ref reloadPending, 1) == 0) Task.Delay(150).ContinueWith(_ => Frame.Post(static () =>
        {
            reloadPending = 0;
            // Opening other folders in the meantime has stopped the watching.
            if (watchers.Count == 0) return;
            lock (sync) ReadFolders();
            Stage.Load(Stage.SceneName);
        }));
    }

    public static bool Has(string name) => Files.ContainsKey(name);

    /// <summary>Builds a file inside <paramref name="parent"/>, above the children already there.</summary>
    public static SceneObject? Build(string name, SceneObject parent) => PlanOf(name) is { } plan ? new ScreenBuilder().Build(plan, parent) : null;

    /// <summary>Returns a file as a template; its name is the last part of the path.</summary>
    public static Template? Template(string path) => PlanOf(path[(path.LastIndexOf('/') + 1)..]) is { } plan ? new(plan, null) : null;

    /// <summary>Reads a screen file in the background, ahead of its first use.</summary>
    public static void Preload(string name)
    {
        if (Has(name)) Task.Run(() => PlanOf(name)?.ResolveMembers());
    }

    static Plan? PlanOf(string name)
    {
        lock (sync)
        {
            if (plans.TryGetValue(name, out var known)) return known;
            if (!Files.ContainsKey(name)) Log.Error($"no screen {name}");
            return plans[name] = PlanReader.Read(name);
        }
    }

    /// <summary>Returns the root element of a file, which is read only once; null if the file is damaged.</summary>
    internal static XElement? Read(string path)
    {
        if (files.TryGetValue(path, out var known)) return known;
        try
        {
            return files[path] = XDocument.Load(path, LoadOptions.SetLineInfo | LoadOptions.PreserveWhitespace).Root;
        }
        catch (Exception fault) when (fault is XmlException or IOException or UnauthorizedAccessException)
        {
            LogError(fault is XmlException { LineNumber: var line } ? $"{NameOf(path)}:{line}" : NameOf(path), fault.Message);
            return files[path] = null;
        }
    }

    /// <summary>The file's path as the log shows it.</summary>
    internal static string NameOf(string path) => Path.GetRelativePath(Folder, path);

    internal static Type? ClassOf(string name) => classes.GetValueOrDefault(name);

    /// <summary>Logs an error in a screen file with its file and line. The game goes on without the wrong attribute.</summary>
    internal static void LogError(string where, string what) => Log.Error($"{where}: {what}");
}
