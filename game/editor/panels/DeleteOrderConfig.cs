/*
 * Binds the one input of the panel, the name of the object to remove, to DeleteOrderData.
 */
namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for removing an object.</summary>
public sealed class DeleteOrderConfig : BaseConfig<DeleteOrderData>
{
    Input _deleteObjectName;

    protected override void BindFields(DeleteOrderData data)
    {
        form.Text(_deleteObjectName, ref data._deleteObjectName);
    }
}
