namespace MirelQuorin;

/// <summary>
/// A call that changes or uses up something that the player owns. If the server refuses it, the scene reloads its data: the player may have used the
/// item on another device.
/// </summary>
public abstract class ChangeEndpoint<T, TRecord> : Endpoint<T, TRecord> where T : ChangeEndpoint<T, TRecord> where TRecord : class
{
    protected override void AfterRefusal() => Stage.Find<IScene>()?.MarkOutdated();
}
