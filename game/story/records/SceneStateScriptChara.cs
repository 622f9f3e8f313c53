namespace MirelQuorin.Stories;

/// <summary>Somebody or something that a scene knows by name: a speaker, the background, the place of a text.</summary>
public sealed class SceneStateScriptChara
{
    public int _typeID;

    /// <summary>The object that stands for it.</summary>
    public string _charaObjectName = "";
    public string _characterName = "";

    /// <summary>The colour of a text; for all others their picture, as TYPE/FOLDER/NAME/OPTION.</summary>
    public string _textColor = "";

    /// <summary>The sheet of the story's voices.</summary>
    public string _voiceID = "";

    /// <summary>The next of these voices.</summary>
    public int _cueID = 1;

    internal void Fields(ScriptForm form)
    {
        form.Whole(ref _typeID);
        form.Text(ref _charaObjectName);
        form.Text(ref _characterName);
        form.Text(ref _textColor);
        form.Text(ref _voiceID);
    }
}
