namespace MirelQuorin;

/// <summary>Points to another object of its screen.</summary>
public sealed class SceneObjectComponent : Component
{
    public SceneObject? SceneObject;

    public SceneObject? GetSceneObject() => SceneObject;
}
