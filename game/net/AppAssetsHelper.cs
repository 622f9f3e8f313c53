namespace MirelQuorin;

/// <summary>Where downloaded content is kept.</summary>
public static class AppAssetsHelper
{
    /// <summary>Set once by the start scene on platforms that give the application a folder of its own.</summary>
    public static string downloadPath = "";

    /// <summary>
    /// Returns the prefix of every content path and list file. No separator is added after it: with a root that ends in "files", content of type 31
    /// is in the folder "files31" beside it, where existing players have their files.
    /// </summary>
    public static string GetDownloadPath() => downloadPath != "" ? downloadPath : PlayerFolder.Of("data") + "/../Library/";
}
