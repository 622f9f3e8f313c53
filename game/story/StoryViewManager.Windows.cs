namespace MirelQuorin.Stories;

// The windows that show what is said, and the backlog that keeps it.
public sealed partial class StoryViewManager
{
    /// <summary>Which windows the scene has.</summary>
    public enum UI_VIEW_ID { DEFAULT_VIEW, FACE_TO_FACE_VIEW, RIG_MOVIE_VIEW }

    /// <summary>The scene's own windows carry their names and words in this colour.</summary>
    const string TextColor = "#edededff";

    public UI_VIEW_ID _uiViewID;

    /// <summary>On the surface: texts that stand alone.</summary>
    public SceneObject _textTransform;

    /// <summary>Each holds the windows of one view. They come and go with it, and with the surface.</summary>
    SceneObject _defaultMessageUIObject, _facetoFaceMessageUIObject;
    SceneObject? _defaultMessageUITemplate, _faceToFaceScriptPanelObject;

    /// <summary>Asks the reader to go on.</summary>
    public SceneObject _nextTapArrowObject;

    /// <summary>What the next tap completes.</summary>
    SceneObject? _currentTextScriptCheck;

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

    /// <summary>Nobody speaks any more.</summary>
    void ClearWindows()
    {
        _defaultMessageUITemplate?.Destroy();
        _faceToFaceScriptPanelObject?.Destroy();
        (_defaultMessageUITemplate, _faceToFaceScriptPanelObject, _uiViewID) = (null, null, UI_VIEW_ID.DEFAULT_VIEW);
        _nextTapArrowObject.Hide();
    }

    /// <summary>The figures tell the scene alone.</summary>
    public void SetRigOnlyMovieUI()
    {
        _defaultMessageUIObject.Hide();
        _facetoFaceMessageUIObject.Hide();
    }

    /// <summary>A text that commands reach by its part in the scene. It is filled when somebody speaks.</summary>
    internal void AddTextPlace(SceneObject text, SCENE_STATE_TYPE_ID part, string color = "")
    {
        text.Get<ScriptText>()!.InitDataOnly(new());
        AddSceneCharacter(new() { _typeID = (int)part, _charaObjectName = text.Name, _textColor = color });
    }

    public SceneObject? GetFaceToFaceScriptPanelObject() => _faceToFaceScriptPanelObject;

    /// <summary>The windows of two who face each other, while that is the view.</summary>
    internal ScriptFaceToFaceMessageObject? Faces =>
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
            // Somebody begins to speak, or what follows is said by nobody.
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
