namespace MirelQuorin;

/// <summary>The memory cache for downloaded content that isn't stored in files. It is cleared when a battle begins.</summary>
public static class ContentsSaveManager
{
    static readonly int maxSaveSize = 5 << 20;
    const int FreedAtOnce = 1 << 20;

    // In the order in which they were saved, oldest first.
    static readonly OrderedDictionary<string, byte[]> cacheDataList = [];
    static readonly Dictionary<string, Picture> cacheTextureList = [];

    public static void ContentsSave(string saveKey, byte[] data)
    {
        cacheDataList.Remove(saveKey);
        cacheDataList.Add(saveKey, data);
        var tooMuch = cacheDataList.Values.Sum(kept => (long)kept.Length) - maxSaveSize;
        if (tooMuch <= 0) return;
        // Frees a little more than necessary, so that there is room for the next entry.
        for (tooMuch += FreedAtOnce; tooMuch >= 0 && cacheDataList.Count > 0; cacheDataList.RemoveAt(0))
            tooMuch -= cacheDataList.GetAt(0).Value.Length;
    }

    public static byte[]? ContentsLoad(string saveKey) => cacheDataList.GetValueOrDefault(saveKey);

    public static void TextureSave(string saveKey, Picture data) => cacheTextureList[saveKey] = data;
    public static Picture? TextureLoad(string saveKey) => cacheTextureList.GetValueOrDefault(saveKey);

    /// <summary>Must be called when the file was replaced.</summary>
    public static void TextureForget(string saveKey) => cacheTextureList.Remove(saveKey);

    public static void CleanCache()
    {
        cacheDataList.Clear();
        CleanCacheTexture();
    }

    public static void CleanCacheTexture() => cacheTextureList.Clear();
}
