namespace MirelQuorin;

/// <summary>The camera for everything that outlives a scene.</summary>
public sealed class CommonCamera : SingletonComponentFast<CommonCamera>
{
    public SceneObject? _camera;

    protected override void OnStart()
    {
        if (_camera) Object.Destroy();
        else _camera = Object;
    }
}
