namespace MirelQuorin.Stories.Editor;

/// <summary>The row for one character or object of a scene.</summary>
public sealed class SceneStateConfigPanel : Component
{
    /// <summary>The parts that an author can choose. They have the same names as in <see cref="SCENE_STATE_TYPE_ID"/>.</summary>
    public enum SCENE_STATE_CONFIG_SET_ID { CHARA, FACE_TO_FACE_CHARA_LEFT, FACE_TO_FACE_CHARA_RIGHT, BACK_GROUND, RIG_MOVIE_OBJECT }

    static readonly string[] choices = Enum.GetNames<SCENE_STATE_CONFIG_SET_ID>(), parts = Enum.GetNames<SCENE_STATE_TYPE_ID>();

    DropDown _typeIDDropDownSelect;
    Input _charaObjectNameInput, _characterNameInput, _textColorInput, _voiceIDInput;

    /// <summary>The part of this entry, if it can't be chosen and only comes from files. Only then the list offers it, too.</summary>
    int? own;

    protected override void OnCreate() => _typeIDDropDownSelect.SetOptions(choices);

    internal void BindFields(SceneStateScriptChara chara, ConfigForm form)
    {
        if (form.IsReading) chara._typeID = _typeIDDropDownSelect.Value is var chosen && chosen < choices.Length ? GetStateTypeID(chosen) : own!.Value;
        else Choose(chara._typeID);
        form.Text(_charaObjectNameInput, ref chara._charaObjectName);
        form.Text(_characterNameInput, ref chara._characterName);
        form.Text(_textColorInput, ref chara._textColor);
        form.Text(_voiceIDInput, ref chara._voiceID);
    }

    void Choose(int type)
    {
        var choice = GetStateTypeIDFromName(type);
        own = choice < 0 ? type : null;
        _typeIDDropDownSelect.SetOptions(own == null ? choices : [.. choices, $"{(SCENE_STATE_TYPE_ID)type}"]);
        _typeIDDropDownSelect.Value = own == null ? choice : choices.Length;
    }

    /// <summary>Returns the <see cref="SCENE_STATE_TYPE_ID"/> of a choice; −1 if there is none.</summary>
    public static int GetStateTypeID(int id) => id >= 0 && id < choices.Length ? Array.IndexOf(parts, choices[id]) : -1;

    /// <summary>Returns the choice for a <see cref="SCENE_STATE_TYPE_ID"/>; −1 if there is none.</summary>
    public static int GetStateTypeIDFromName(int id) => id >= 0 && id < parts.Length ? Array.IndexOf(choices, parts[id]) : -1;
}
