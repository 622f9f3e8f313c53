namespace MirelQuorin;

/// <summary>The locations of a content file.</summary>
public static class ContentLocations
{
    extension(ContentPath path)
    {
        /// <summary>Returns its path on this machine or, if it isn't there, the address to download it from.</summary>
        public string Find() => HttpManager.CreateContentsPath((int)FileLoadType.LOCAL, path.FileTypeId, path.Name, path.Extension, path.SubFolder, "", false);

        /// <summary>Returns its address on the content host, even if there is a local copy.</summary>
        public string FindOnHost() =>
            HttpManager.CreateContentsPath((int)FileLoadType.DOWNLOAD, path.FileTypeId, path.Name, path.Extension, path.SubFolder, "", false);

        /// <summary>Its path on this machine, whether or not it exists.</summary>
        public string OnThisMachine => File.StoredPath(AppAssetsHelper.GetDownloadPath() + path.Local);
    }
}
