/*
 * Lets a character speak: writes the name and the message into the text places of the window that
 * fits, and plays the voice if the command asks for it. The speaker's type and the presence of the
 * face-to-face view decide the window. Both texts go through Write, which hands them to
 * ScriptChangeText.Change. In the face-to-face view the speaker's side is highlighted and its
 * picture updated first.
 */
using static MirelQuorin.Stories.SCENE_STATE_TYPE_ID;

namespace MirelQuorin.Stories;

public sealed class ScriptAllChangeText : ScriptControl<TextAllChangeData>
{
    const int NameSpeed = 100;
    const string NameInLog = "#724241ff";

    public override void Init(TextAllChangeData data)
    {
        // An unknown name gets type -1, which matches neither side and so leads to the default
        // window.
        var speaker = Story.GetSceneCharacterData(data._changeCharaName) ?? new() { _typeID = -1 };
        // A character of the face-to-face view may speak later in a scene with the default window.
        var faces = Story.FaceToFaceWindows;
        // The null case must come first: it keeps the face-to-face places from being chosen
        // without the view, which the next step dereferences.
        var (name, message) = (SCENE_STATE_TYPE_ID)speaker._typeID switch
        {
            _ when faces == null => (MESSAGE_FRAME_OBJECT, MESSAGE_OBJECT),
            FACE_TO_FACE_CHARA_LEFT => (FACE_TO_FACE_NAME_LEFT, FACE_TO_FACE_MESSAGE_LEFT),
            FACE_TO_FACE_CHARA_RIGHT => (FACE_TO_FACE_NAME_RIGHT, FACE_TO_FACE_MESSAGE_RIGHT),
            _ => (MESSAGE_FRAME_OBJECT, MESSAGE_OBJECT),
        };
        // This comes before the texts, because a text is only typed in a visible object.
        if (name != MESSAGE_FRAME_OBJECT) ShowSpeakerPicture(speaker, faces!.HighlightSpeaker(name == FACE_TO_FACE_NAME_LEFT));

        Write(name, speaker._characterName != "" ? speaker._characterName : data._changeCharaName, NameSpeed, NameInLog);
        // The message must be written last: a tap completes the last text.
        Write(message, data._message, data._speed, "");
        if (data._voicePlay == 1 && Story.GetSceneCharacterData(ScriptDataManager.SCENARIO_VOICE_NAME) is { } voice)
        {
            // Most people read faster than the voices speak.
            SoundManager.Instance.Stop((int)SoundManager.PlayType.Story, false, "");
            // Each voiced message moves the counter on: from _cueID 5, three messages play 5, 6
            // and 7.
            SoundManager.Instance.PlayCue((int)SoundManager.PlayType.Story, voice._voiceID, voice._cueID++);
        }
        Done();

        void Write(SCENE_STATE_TYPE_ID place, string text, int speed, string logColor)
        {
            // A place without an object is skipped. The label's present font size wins over the
            // command's, cut to a whole number: 28.5 gives 28.
            if (Story.GetSceneTypeIDObject(place) is not { } part) return;
            var shown = Story.SeachNameObject(part._charaObjectName)?.Get<Label>();
            ScriptChangeText.Change(new()
            {
                _changeObjectName = part._charaObjectName, _message = text, _speed = speed, _addLog = data._addLog,
                _fontSize = shown is { } label ? (int)label.Font : data._fontSize,
            }, logColor);
        }
    }

    /// <summary>Shows the speaker's picture, unless it is there already.</summary>
    static void ShowSpeakerPicture(SceneStateScriptChara speaker, ScriptImage picture)
    {
        // Exactly four parts are needed, as in "1/a/b/c". Anything else empties the picture, and
        // only a non-empty text is logged as an error.
        if (speaker._textColor.Split('/') is not [var type, var folder, var file, var option])
        {
            if (speaker._textColor != "") Log.Error($"{speaker._characterName} has no picture: \"{speaker._textColor}\"");
            picture.Clear();
            return;
        }
        if (picture.GetImageData() is var shown && shown._fileName == file && shown._fileOption == option) return;
        speaker._charaObjectName = picture.Name;
        ImageChangeData.SceneStateDataInit(speaker, file, type, folder, option).MainControlScript();
    }
}
