/*
 * Opens the story editor for a test and offers its fields, list, panels and files. Play runs a
 * test off screen with a new stage and disposes it afterwards. Load and Save take the writer's
 * way: they fill in a field and call the button's handler. Scene, editor and list are reached
 * through static members, so the constructor clears what an earlier test left there.
 */
using Engine;
using MirelQuorin.Desktop;
using MirelQuorin.Stories;
using MirelQuorin.Stories.Editor;
using File = System.IO.File;

namespace MirelQuorin.Tests;

/// <summary>The story editor, with a folder of its own.</summary>
sealed class EditorStage : IDisposable
{
    /// <summary>
    /// Initialized before the constructor's body runs, so the editor opens with this player in
    /// place.
    /// </summary>
    readonly AnotherPlayer writer = new();

    public EditorStage()
    {
        Simulation.ClearStage();
        // The pictures are static and outlast a stage, so a later stage needn't add them again.
        if (!Pictures.Has("editor_row"))
            foreach (var archive in Directory.GetFiles(Path.Combine(Installation.Content, "ui"), "*.aba")) Pictures.AddTheme(archive);
        SoundManager.BuiltInFolder = Installation.Content;
        Screens.Open(Installation.Screens, typeof(EnvironmentManager).Assembly);
        SceneObjectManager.Reset();
        ApiCommonDto.userStoryInfo = null;
        Stage.Load(EditorToolsManager.SceneName);
        Simulation.Pass(.1f);
        List.ClearAllScriptDataList();
    }

    /// <summary>Copies a file of the content to this machine, by its readable name.</summary>
    public static void CopyContent(string file)
    {
        ContentPath.TryParse(file, out var content);
        // An earlier test may still be reading the picture.
        if (File.Exists(content.OnThisMachine)) return;
        Directory.CreateDirectory(Path.GetDirectoryName(content.OnThisMachine)!);
        File.Copy(Path.Combine(Installation.Content, "files", file), content.OnThisMachine);
    }

    public static void Play(Action<EditorStage> test) => Offscreen.Do(_ =>
    {
        using var stage = new EditorStage();
        test(stage);
    });

    public void Dispose()
    {
        // Clearing can still write an unsaved script to the player's folder, so the writer is
        // disposed last.
        Stage.Clear();
        SceneObjectManager.Reset();
        writer.Dispose();
    }

    public EditorToolsManager Editor => EditorToolsManager.Instance;
    public ScriptPanelManager List => ScriptPanelManager.Instance;
    public List<ScriptBaseData> Script => List.GetScriptDataList();

    static string PathOf(string name) => Path.Combine(PlayerFolder.Of(DataTemplateConstants.BINARY_DATA_PATH), name);

    /// <summary>A file of the editor's folder.</summary>
    public byte[]? this[string name]
    {
        // A missing file gives null, so tests can check that nothing was written.
        get => File.Exists(PathOf(name)) ? File.ReadAllBytes(PathOf(name)) : null;
        set => File.WriteAllBytes(PathOf(name), value!);
    }

    public void MakeOlder(params string[] names)
    {
        // A whole day, so that the order of two files doesn't depend on how fast the test writes
        // them.
        foreach (var name in names) File.SetLastWriteTimeUtc(PathOf(name), DateTime.UtcNow.AddDays(-1));
    }

    public void Write(string name, string text) => File.WriteAllText(PathOf(name), text);
    public string Read(string name) => File.ReadAllText(PathOf(name));

    public static Input Field(string name) => Stage.Scene.Find(name)!.Get<Input>()!;

    public void Load(string name)
    {
        Field("_loadFilePath").Text = name;
        Editor.LoadBinaryFileButton();
    }

    public void Save(string name)
    {
        Field("_saveFilePath").Text = name;
        Editor.SaveFileButton();
    }

    /// <summary>The panel that is open now.</summary>
    public BaseConfig Panel
    {
        get
        {
            // The frame lets a panel open or close first. The result is null, despite its type,
            // when none is open.
            Simulation.Pass();
            return Stage.Find<BaseConfig>()!;
        }
    }
}
