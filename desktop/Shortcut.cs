using System.Collections;
using System.Globalization;
using Engine;
using File = System.IO.File;

namespace MirelQuorin.Desktop;

/// <summary>
/// The start in a scene behind the title, for those who work on it: it plays the way there by itself, for a new player too.
/// All content is there at once, since it lies on this machine.
/// </summary>
public sealed class Shortcut : Component
{
    /// <summary>Where it leads.</summary>
    public string Scene { get; init; } = "";

    protected override void OnCreate() => Run(Go());

    IEnumerator Go()
    {
        Stage.Load(Scenes.Start);
        while (Stage.SceneName != Scenes.Start) yield return null;
        // Its members say first who they are.
        if (EnvironmentManager.PlatformId == PlatformType.Niji) NijiGamesManager.Login("tabi@niji.example", "zacho");
        while (ApiCommonDto.userDeviceInfo == null) yield return null;
        BringContent();
        DownloadView.Asks = false;
        HttpManager.userName = "旅の座長";
        ApiCommonDto.sessionTime = DateTime.Now.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture);
        UserGameStartApi.Instance.PostData();
        while (!IsAt(Scenes.Home)) yield return null;
        DownloadView.Asks = true;
        if (Scene != Scenes.Home)
        {
            CommonView.Instance.OnScene(Scene);
            while (!IsAt(Scene)) yield return null;
        }
        Object.Destroy();
    }

    static bool IsAt(string scene) => Stage.SceneName == scene && !CommonLoading.Instance._isFeeder;

    /// <summary>All content is on this machine from now on.</summary>
    internal static void BringContent()
    {
        var from = Path.Combine(House.Content, "files");
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            if (!ContentPath.TryParse(Path.GetRelativePath(from, file).Replace('\\', '/'), out var content)) continue;
            if (content.FileTypeId == (int)FileType.Sound) content = content with { SubFolder = $"{(int)EnvironmentManager.PlayerType}" };
            var path = content.OnThisMachine;
            // One that was downloaded may be older.
            if (new FileInfo(path).LinkTarget == file) continue;
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.Delete(path);
            File.CreateSymbolicLink(path, file);
        }
    }
}
