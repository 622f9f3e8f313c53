namespace MirelQuorin;

/// <summary>A downloaded picture that belongs to a screen, such as its background. It is read when it is first seen.</summary>
public sealed class ContentPicture : Component
{
    /// <summary>Its readable name: "40/common/common_bg.png".</summary>
    public string File { get; set; } = "";

    protected override void OnShow()
    {
        if (Get<Image>() != null) return;
        if (!ContentPath.TryParse(File, out var content)) throw new FormatException($"{File} is no content file");
        Object.Add<Image>().Picture = System.IO.File.Exists(content.OnThisMachine) ? Pictures.Load(content.OnThisMachine) : null;
    }
}
