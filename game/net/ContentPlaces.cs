namespace MirelQuorin;

/// <summary>Where the game finds a content file.</summary>
public static class ContentPlaces
{
    extension(ContentPath path)
    {
        /// <summary>Where it is now: its path on this machine, or the address to fetch it from.</summary>
        public string Find() => HttpManager.CreateContentsPath((int)FileLoadType.LOCAL, path.FileTypeId, path.Name, path.Extension, path.SubFolder, "", false);

        /// <summary>Its address on the content host, whatever is here.</summary>
        public string FindOnHost() =>
            HttpManager.CreateContentsPath((int)FileLoadType.DOWNLOAD, path.FileTypeId, path.Name, path.Extension, path.SubFolder, "", false);

        /// <summary>The file on this machine, there or not.</summary>
        public string OnThisMachine => File.Kept(AppAssetsHelper.GetDownloadPath() + path.Local);
    }
}
