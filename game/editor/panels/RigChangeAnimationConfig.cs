namespace MirelQuorin.Stories.Editor;

/// <summary>A figure does something else from now on.</summary>
public sealed class RigChangeAnimationConfig : BaseConfig<RigChangeAnimationData>
{
    Input _changeObjectName, _changeAnimationName;

    protected override void Fields(RigChangeAnimationData data)
    {
        form.Text(_changeObjectName, ref data._changeObjectName);
        form.Text(_changeAnimationName, ref data._changeAnimationName);
    }
}
