namespace MirelQuorin;

/// <summary>A reference to another object of the same screen.</summary>
public sealed class SceneObjectComponent : Component
{
    public SceneObject? SceneObject;

    public SceneObject? GetSceneObject() => SceneObject;
}
