/*
 * Deletes the object that the command names, then removes itself.
 */
namespace MirelQuorin.Stories;

public sealed class ScriptDeleteOrder : ScriptControl<DeleteOrderData>
{
    public override void Init(DeleteOrderData data)
    {
        Story.SeachNameObjectAndDelete(data._deleteObjectName);
        Done();
    }
}
