/*
 * Builds a dialog under Stage.Scene, which destroys its own object on closing.
 */
using Engine;

namespace MirelQuorin.Tools;

sealed class GalleryParts : Component
{
    List<SceneObject> _Off;

    public void OnDialog() => Screens.Build("GalleryDialog", Stage.Scene);
}

sealed class GalleryDialog : Component
{
    public void OnClose() => Object.Destroy();
}
