using Engine;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tools;

/// <summary>A picture of the game's content, set by its path below out/content/files.</summary>
sealed class ContentImage : Image
{
    public string File { set => Picture = Pictures.Load(Path.Combine(Installation.Content, "files", value)); }
}
