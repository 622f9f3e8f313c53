/*
 * Names the object to remove, which is _deleteObjectName; the inherited _objectName is the name of
 * the command's own object.
 */
using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Removes an object from the stage.</summary>
public sealed class DeleteOrderData : ScriptData<DeleteOrderData, ScriptDeleteOrder>
{
    public string _deleteObjectName = "";

    public override SCRIPT_ID Kind => SCRIPT_ID.DELETE_ORDER;

    protected override void SerializeFields(ScriptSerializer serializer) => serializer.Utf16Text(ref _deleteObjectName);
}
