namespace MirelQuorin.Stories;

// The message windows and the backlog.
public sealed partial class StoryViewManager
{
    /// <summary>The kinds of message windows that a scene can have.</summary>
    public enum UI_VIEW_ID { DEFAULT_VIEW, FACE_TO_FACE_VIEW, RIG_MOVIE_VIEW }

    /// <summary>The colour of names and texts in the default message window.</summary>
    const string TextColor = "#edededff";

    public UI_VIEW_ID _uiViewID;

    /// <summary>The part of the UI for texts that have no window.</summary>
    public SceneObject _textTransform;

    /// <summary>Each holds the windows of one view, and is shown or hidden with it.</summary>
    SceneObject _defaultMessageUIObject, _facetoFaceMessageUIObject;
    SceneObject? _defaultMessageUITemplate, _faceToFaceScriptPanelObject;

    /// <summary>The arrow that asks the reader to tap.</summary>
    public SceneObject _nextTapArrowObject;

    /// <summary>The text that the next tap completes.</summary>
    SceneObject? _currentTextScriptCheck;

    IEnumerable<ScriptText> Texts => LiveObjects.Select(thing => thing.Get<ScriptText>()).OfType<ScriptText>();

    /// <summary>Whether any text is still being typed, such as the speaker's name or the message.</summary>
    internal bool IsTyping => Texts.Any(text => text.IsTyping);

    SceneObject _textLogScrollViewObject;
    Scroll _textLogScrollRect;
    SceneObject _textLogContents;
    Template _textLogObject;
    readonly List<SceneObject> _textLogObjectList = [];

    public void SetActivateMessageDefaultUIObject()
    {
        _defaultMessageUIObject.Show();
        _facetoFaceMessageUIObject.Hide();
        _defaultMessageUITemplate?.Destroy();
        _defaultMessageUITemplate = Resources.Load(DataTemplateConstants.MESSAGE_TEXT_TEMPLATE)!.Copy(_defaultMessageUIObject);
        var window = _defaultMessageUITemplate.Get<ScriptDefaultMessageObject>()!;
        AddTextPlace(window.GetNameText(), SCENE_STATE_TYPE_ID.MESSAGE_FRAME_OBJECT, TextColor);
        AddTextPlace(window.GetMessageText(), SCENE_STATE_TYPE_ID.MESSAGE_OBJECT, TextColor);
        _nextTapArrowObject.State = "";
        _uiViewID = UI_VIEW_ID.DEFAULT_VIEW;
    }

    public void SetActivateFaceToFaceUIObject()
    {
        _defaultMessageUIObject.Hide();
        _facetoFaceMessageUIObject.Show();
        _faceToFaceScriptPanelObject?.Destroy();
        _faceToFaceScriptPanelObject = Resources.Load(DataTemplateConstants.FACE_TO_FACE_MESSAGE_TEMPLATE)!.Copy(_facetoFaceMessageUIObject);
        _faceToFaceScriptPanelObject.Get<ScriptFaceToFaceMessageObject>()!.Init();
        _uiViewID = UI_VIEW_ID.FACE_TO_FACE_VIEW;
    }

    void ClearWindows()
    {
        _defaultMessageUITemplate?.Destroy();
        _faceToFaceScriptPanelObject?.Destroy();
        (_defaultMessageUITemplate, _faceToFaceScriptPanelObject, _uiViewID) = (null, null, UI_VIEW_ID.DEFAULT_VIEW);
        _nextTapArrowObject.Hide();
    }

    /// <summary>Hides the message windows, for scenes in which only figures play.</summary>
    public void SetRigOnlyMovieUI()
    {
        _defaultMessageUIObject.Hide();
        _facetoFaceMessageUIObject.Hide();
    }

    /// <summary>Registers a text of a window under its part in the scene, so that commands can find and fill it.</summary>
    internal void AddTextPlace(SceneObject text, SCENE_STATE_TYPE_ID part, string color = "")
    {
        text.Get<ScriptText>()!.InitDataOnly(new());
        AddSceneCharacter(new() { _typeID = (int)part, _charaObjectName = text.Name, _textColor = color });
    }

    public SceneObject? GetFaceToFaceScriptPanelObject() => _faceToFaceScriptPanelObject;

    /// <summary>The windows of the face-to-face view; null in all other views.</summary>
    internal ScriptFaceToFaceMessageObject? FaceToFaceWindows =>
        _uiViewID == UI_VIEW_ID.FACE_TO_FACE_VIEW ? _faceToFaceScriptPanelObject?.Get<ScriptFaceToFaceMessageObject>() : null;

    public void SetCurrentTextScriptCheckObject(SceneObject text) => _currentTextScriptCheck = text;

    public void SetNextObjectActive(bool flag) => _nextTapArrowObject.Show();

    public void AddTextLog(string message, string log_text_color)
    {
        var line = _textLogObject.Copy();
        var text = line.Get<Label>()!;
        text.Text = message;
        if (StoryColor.TryParse(log_text_color, out var color))
        {
            text.Color = color;
            // Only names have a colour. An empty name means that the next text has no speaker.
            line.State = message != "" ? "name" : "gap";
        }
        _textLogObjectList.Add(line);
    }

    public void ClearTextLog()
    {
        foreach (var line in _textLogObjectList) line.Destroy();
        _textLogObjectList.Clear();
        _textLogScrollViewObject.Hide();
        _logOnButton.Hide();
    }
}
