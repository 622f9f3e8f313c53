namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for shading all objects whose name contains a word, except for one.</summary>
public sealed class GroupChangeColorConfig : BaseConfig<GroupChangeColorData>
{
    Input _changeSearchName, _changeSearchExceptName, _ChangeColor;

    protected override void BindFields(GroupChangeColorData data)
    {
        form.Text(_changeSearchName, ref data._changeSearchName);
        form.Text(_changeSearchExceptName, ref data._changeSearchExceptName);
        form.Text(_ChangeColor, ref data._changeColor);
    }
}
