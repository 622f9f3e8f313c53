namespace MirelQuorin;

/// <summary>Content that was fetched to be looked at and isn't kept in files. It is forgotten when a battle begins.</summary>
public static class ContentsSaveManager
{
    static readonly int maxSaveSize = 5 << 20;
    const int FreedAtOnce = 1 << 20;

    // The one that was saved last stands last.
    static readonly OrderedDictionary<string, byte[]> cacheDataList = [];
    static readonly Dictionary<string, Picture> cacheTextureList = [];

    public static void ContentsSave(string saveKey, byte[] data)
    {
        cacheDataList.Remove(saveKey);
        cacheDataList.Add(saveKey, data);
        var tooMuch = cacheDataList.Values.Sum(kept => (long)kept.Length) - maxSaveSize;
        if (tooMuch <= 0) return;
        // A little more goes than must, so that the next one has room.
        for (tooMuch += FreedAtOnce; tooMuch >= 0 && cacheDataList.Count > 0; cacheDataList.RemoveAt(0))
            tooMuch -= cacheDataList.GetAt(0).Value.Length;
    }

    public static byte[]? ContentsLoad(string saveKey) => cacheDataList.GetValueOrDefault(saveKey);

    public static void TextureSave(string saveKey, Picture data) => cacheTextureList[saveKey] = data;
    public static Picture? TextureLoad(string saveKey) => cacheTextureList.GetValueOrDefault(saveKey);

    /// <summary>The file behind it was replaced.</summary>
    public static void TextureForget(string saveKey) => cacheTextureList.Remove(saveKey);

    public static void CleanCache()
    {
        cacheDataList.Clear();
        CleanCacheTexture();
    }

    public static void CleanCacheTexture() => cacheTextureList.Clear();
}
