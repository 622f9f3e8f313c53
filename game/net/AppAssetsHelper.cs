namespace MirelQuorin;

/// <summary>Where downloaded content is kept.</summary>
public static class AppAssetsHelper
{
    /// <summary>Set once by the start scene on platforms that give the application a folder of its own.</summary>
    public static string downloadPath = "";

    /// <summary>
    /// What every content path and list file begins with. It is put straight in front of them, with no separator between:
    /// a root ending in "files" keeps type 31 in the folder "files31" beside it, and players' files lie there.
    /// </summary>
    public static string GetDownloadPath() => downloadPath != "" ? downloadPath : PlayerFolder.Of("data") + "/../Library/";
}
