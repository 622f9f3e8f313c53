namespace MirelQuorin.Stories;

/// <summary>Something that a scene knows by name: a character, the background or a text in a window.</summary>
public sealed class SceneStateScriptChara
{
    public int _typeID;

    /// <summary>The name of its object on the stage.</summary>
    public string _charaObjectName = "";
    public string _characterName = "";

    /// <summary>The colour of a text. For all others their picture, as TYPE/FOLDER/NAME/OPTION.</summary>
    public string _textColor = "";

    /// <summary>The cue sheet of the story's voices.</summary>
    public string _voiceID = "";

    /// <summary>The number of the next voice.</summary>
    public int _cueID = 1;

    /// <summary>A copy whose voices begin with the first one again.</summary>
    internal SceneStateScriptChara Copy()
    {
        var copy = (SceneStateScriptChara)MemberwiseClone();
        copy._cueID = 1;
        return copy;
    }

    internal void SerializeFields(ScriptSerializer serializer)
    {
        serializer.Int(ref _typeID);
        serializer.Utf8Text(ref _charaObjectName);
        serializer.Utf8Text(ref _characterName);
        serializer.Utf8Text(ref _textColor);
        serializer.Utf8Text(ref _voiceID);
    }
}
