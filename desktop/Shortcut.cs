using System.Collections;
using System.Globalization;
using Engine;
using File = System.IO.File;

namespace MirelQuorin.Desktop;

/// <summary>
/// Starts the game in any scene, for developers: passes the title, the login and the download automatically, also for a new player.
/// Instead of being downloaded, all content is linked from this machine.
/// </summary>
public sealed class Shortcut : Component
{
    public string Scene { get; init; } = "";

    protected override void OnCreate() => Run(Go());

    IEnumerator Go()
    {
        Stage.Load(Scenes.Start);
        while (Stage.SceneName != Scenes.Start) yield return null;
        // On this platform players must log in first.
        if (EnvironmentManager.PlatformId == PlatformType.Niji) NijiGamesManager.Login("tabi@niji.example", "zacho");
        while (ApiCommonDto.userDeviceInfo == null) yield return null;
        LinkContent();
        DownloadView.ConfirmsDownload = false;
        HttpManager.userName = "旅の座長";
        ApiCommonDto.sessionTime = DateTime.Now.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture);
        UserGameStartApi.Instance.PostData();
        while (!IsAt(Scenes.Home)) yield return null;
        DownloadView.ConfirmsDownload = true;
        if (Scene != Scenes.Home)
        {
            CommonView.Instance.OnScene(Scene);
            while (!IsAt(Scene)) yield return null;
        }
        Object.Destroy();
    }

    static bool IsAt(string scene) => Stage.SceneName == scene && !CommonLoading.Instance._isFeeder;

    /// <summary>Links all generated content into the player's folder, as if it were downloaded.</summary>
    internal static void LinkContent()
    {
        var from = Path.Combine(Installation.Content, "files");
        foreach (var file in Directory.GetFiles(from, "*", SearchOption.AllDirectories))
        {
            if (!ContentPath.TryParse(Path.GetRelativePath(from, file), out var content)) continue;
            if (content.FileTypeId == (int)FileType.Sound) content = content with { SubFolder = $"{(int)EnvironmentManager.PlayerType}" };
            var path = content.OnThisMachine;
            // A file that was downloaded may be older, so only a link to this one is kept.
            if (new FileInfo(path).LinkTarget == file) continue;
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.Delete(path);
            File.CreateSymbolicLink(path, file);
        }
    }
}
