namespace MirelQuorin;

/// <summary>
/// A call that changes or uses up what the player has. After a no the scene learns how things are before the player goes on: perhaps it was
/// used on another device.
/// </summary>
public abstract class Order<T, TRecord> : Endpoint<T, TRecord> where T : Order<T, TRecord> where TRecord : class
{
    protected override void AfterRefusal() => Stage.Find<IScene>()?.Outdate();
}
