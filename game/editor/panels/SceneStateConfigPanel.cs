namespace MirelQuorin.Stories.Editor;

/// <summary>Somebody or something that a scene knows by name.</summary>
public sealed class SceneStateConfigPanel : Component
{
    /// <summary>The parts that an author can choose, by the names that the scene has for them.</summary>
    public enum SCENE_STATE_CONFIG_SET_ID { CHARA, FACE_TO_FACE_CHARA_LEFT, FACE_TO_FACE_CHARA_RIGHT, BACK_GROUND, RIG_MOVIE_OBJECT }

    static readonly string[] choices = Enum.GetNames<SCENE_STATE_CONFIG_SET_ID>(), parts = Enum.GetNames<SCENE_STATE_TYPE_ID>();

    DropDown _typeIDDropDownSelect;
    Input _charaObjectNameInput, _characterNameInput, _textColorInput, _voiceIDInput;

    /// <summary>A part that can't be chosen, and only comes from files. It is offered to those who have it.</summary>
    int? own;

    protected override void OnCreate() => _typeIDDropDownSelect.SetOptions(choices);

    internal void Fields(SceneStateScriptChara chara, ConfigForm form)
    {
        if (form.Reads) chara._typeID = _typeIDDropDownSelect.Value is var chosen && chosen < choices.Length ? GetStateTypeID(chosen) : own!.Value;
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

    /// <summary>What a choice is to the scene.</summary>
    public static int GetStateTypeID(int id) => Array.IndexOf(parts, choices[id]);

    /// <summary>The choice for what somebody is to the scene; −1: there is none.</summary>
    public static int GetStateTypeIDFromName(int id) => id >= 0 && id < parts.Length ? Array.IndexOf(choices, parts[id]) : -1;
}
