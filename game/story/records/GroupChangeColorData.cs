using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Shades all objects whose name contains a word, except for one: usually the speaker.</summary>
public sealed class GroupChangeColorData : ScriptData<GroupChangeColorData, ScriptGroupChangeColor>
{
    public const string DISABLE_FOCUS_OBJECT_COLOR = "#888888ff";

    public string _changeSearchName = "";
    /// <summary>If there are any, these are shaded instead of those found by name. They aren't stored.</summary>
    public List<SceneObject> _changeSeachList = [];
    public string _changeSearchExceptName = "", _changeColor = "";

    public override SCRIPT_ID Kind => SCRIPT_ID.GROUP_CHANGE_COLOR;

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        serializer.Utf16Text(ref _changeSearchName);
        serializer.Utf16Text(ref _changeSearchExceptName);
        serializer.Utf16Text(ref _changeColor);
    }

    protected override void CopyLists() => _changeSeachList = [];
}
