namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for changing the animation of a figure.</summary>
public sealed class RigChangeAnimationConfig : BaseConfig<RigChangeAnimationData>
{
    Input _changeObjectName, _changeAnimationName;

    protected override void BindFields(RigChangeAnimationData data)
    {
        form.Text(_changeObjectName, ref data._changeObjectName);
        form.Text(_changeAnimationName, ref data._changeAnimationName);
    }
}
