/*
 * Writes each screen given in a collection initializer to an XML file in a temporary folder and
 * builds screens from there. Build opens the folder first, so a test adds its files before calling
 * it. Dispose clears the stage and deletes the folder.
 */
using System.Collections;
using Engine;

namespace MirelQuorin.Tests;

/// <summary>Some screens for a test, in a folder of their own: <c>new ScreenFolder { { "Shop", "&lt;Shop/&gt;" } }</c>.</summary>
sealed class ScreenFolder : IEnumerable, IDisposable
{
    readonly string folder = Directory.CreateTempSubdirectory("screens").FullName;

    public ScreenFolder()
    {
        Simulation.ClearStage();
        Faults = [];
    }

    public Faults Faults { get; }

    public void Add(string name, string text) => File.WriteAllText(Path.Combine(folder, name + ".xml"), text);

    public void Open() => Screens.Open(folder, typeof(ScreenFolder).Assembly);

    public SceneObject Build(string name)
    {
        Open();
        return Screens.Build(name, Stage.Scene)!;
    }

    public T Build<T>(string name) where T : Component => Build(name).Get<T>()!;

    public void Dispose()
    {
        Faults.Dispose();
        Stage.Clear();
        Directory.Delete(folder, true);
    }

    /// <summary>
    /// C# accepts a collection initializer only on a type that implements IEnumerable.
    /// </summary>
    IEnumerator IEnumerable.GetEnumerator() => Directory.GetFiles(folder).GetEnumerator();
}
