namespace MirelQuorin;

/// <summary>
/// The call that a scene opens with. The scene is loaded once the answer is stored; if the call fails, the player stays in the current scene.
/// </summary>
public abstract class SceneEndpoint<T, TRecord> : Endpoint<T, TRecord> where T : SceneEndpoint<T, TRecord> where TRecord : class
{
    protected override bool HidesLoading => false;

    /// <summary>Stores the record for the scene's views.</summary>
    protected abstract void Store(TRecord record);

    protected sealed override void OnAnswer(TRecord record)
    {
        Store(record);
        SceneLoadManager.ApiToLoadScene(true);
    }

    protected override void AfterError() => SceneLoadManager.ApiToLoadScene(false);
}
