using Manager;

namespace MirelQuorin;

/// <summary>A picture of the content that belongs to a screen, such as its background. It is loaded when it is first shown.</summary>
public sealed class ContentPicture : Component
{
    bool isLoaded;

    /// <summary>The readable name of the file: "40/common/common_bg.png".</summary>
    public string File { get; set; } = "";

    protected override void OnShow()
    {
        if (isLoaded) return;
        if (!ContentPath.TryParse(File, out var content)) throw new FormatException($"{File} isn't a content file");
        new HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL, content.Find(), Object, false, good => isLoaded = good);
    }
}
