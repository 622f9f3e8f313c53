namespace MirelQuorin;

/// <summary>The call that a scene opens with: when its answer is stored the scene is loaded, when it fails the player stays.</summary>
public abstract class SceneEndpoint<T, TRecord> : Endpoint<T, TRecord> where T : SceneEndpoint<T, TRecord> where TRecord : class
{
    protected override bool EndsWaiting => false;

    /// <summary>Stores the record for the scene's views.</summary>
    protected abstract void Keep(TRecord record);

    protected sealed override void Take(TRecord record)
    {
        Keep(record);
        SceneLoadManager.ApiToLoadScene(true);
    }

    protected override void AfterError() => SceneLoadManager.ApiToLoadScene(false);
}
