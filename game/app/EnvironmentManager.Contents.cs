namespace MirelQuorin;

// The locations of content files, on the content host and on this machine.
public sealed partial class EnvironmentManager
{
    /// <summary>Returns the address of the content host.</summary>
    public static string ContentsURI() => BuildSettings.Current.ContentAddress(Environment);

    public static string AppLocalPath(int fileTypeId, string fileName, string extention, string subFolder) =>
        AppAssetsHelper.GetDownloadPath() + new ContentPath(fileTypeId, subFolder, fileName, extention).Local;

    public static string WebGlContentURI(int fileTypeId, string fileName, string extention, string subFolder) =>
        ContentsURI() + new ContentPath(fileTypeId, subFolder, fileName, extention).Address;

    /// <summary>
    /// Returns where the file of a content address is stored, which is where <see cref="AppLocalPath"/> looks for it; "" for other addresses.
    /// </summary>
    public static string UrlToLocalPath(string url)
    {
        var path = Uri.UnescapeDataString(url.Replace(ContentsURI(), ""));
        var query = path.IndexOf(FileConstants.CONTENT_VERSION, StringComparison.Ordinal);
        if (query < 0) query = path.IndexOf(FileConstants.CONTENT_RELEASE, StringComparison.Ordinal);
        if (query >= 0) path = path[..query];
        return ContentPath.IsSafePath(path) ? AppAssetsHelper.GetDownloadPath() + path : "";
    }
}
