namespace MirelQuorin;

public partial class HttpManager
{
    /// <summary>
    /// Where a screen finds a content file: the path of the copy on this machine, or, when there is none, the address to fetch it from.
    /// Only an address contains "http://" or "https://".
    /// </summary>
    public static string CreateContentsPath(
        int fileLoadType, int fileTypeId, string targetId, string extention, string subFolder, string option, bool forceLocalPath)
    {
        // Folders may come from the server, and a local path is made of them.
        if (subFolder != "" && !ContentPath.IsSafePath(subFolder)) return "";
        var name = targetId + option;
        if (fileLoadType == (int)FileLoadType.LOCAL)
        {
            var local = EnvironmentManager.AppLocalPath(fileTypeId, name, extention, subFolder);
            if (File.Exists(local)) return local;
            // The download that follows writes into this folder and doesn't make it.
            Directory.CreateDirectory(EnvironmentManager.AppLocalPath(fileTypeId, "", "", subFolder));
            if (forceLocalPath) return local;
        }
        else if (fileLoadType != (int)FileLoadType.DOWNLOAD) return "";
        var address = EnvironmentManager.WebGlContentURI(fileTypeId, name, extention, subFolder);
        return address + FileConstants.CONTENT_VERSION + ApiCommonDto.contentsTime;
    }

    /// <summary>Where a listed file is kept; "" for an entry without a path, or with one that leads out of the download folders.</summary>
    public static string GetLocalPath(ContentsEntity.ContentsInfo contents)
    {
        var path = contents.directory + contents.file_name;
        return contents.file_name != "" && ContentPath.IsSafePath(path) ? AppAssetsHelper.GetDownloadPath() + path : "";
    }

    public static string GetDownloadUrl(ContentsEntity.ContentsInfo? contents) =>
        contents == null ? "" : contents.file_url + FileConstants.CONTENT_RELEASE + contents.release_id;
}
