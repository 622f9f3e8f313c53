/*
 * Runs the two-sided conversation window. Init names the sides and registers pictures and texts,
 * so it must come before commands address them. ScriptAllChangeText then calls HighlightSpeaker
 * for each message of a left or right character and fills the picture it returns, while
 * ScriptChangeColor shows or hides a side through SetActiveFromName.
 */
using static MirelQuorin.Stories.SCENE_STATE_TYPE_ID;

namespace MirelQuorin.Stories;

/// <summary>The face-to-face view: two characters, each with a window of their own. The one who listens is grey.</summary>
public sealed class ScriptFaceToFaceMessageObject : ScriptBaseControl
{
    static readonly Rgba grey = new(128, 128, 128);

    /// <summary>
    /// Both sets must be filled before Init, which uses them without a null check.
    /// </summary>
    SceneObject _leftCharaObject, _leftCharaImage, _leftCharaFrame, _leftCharaNameText, _leftCharaMessageText;
    SceneObject _rightCharaObject, _rightCharaImage, _rightCharaFrame, _rightCharaNameText, _rightCharaMessageText;

    public SceneObject GetLeftCharaImageObject() => _leftCharaImage;
    public SceneObject GetRightCharaImageObject() => _rightCharaImage;
    public SceneObject GetLeftCharaFrameObject() => _leftCharaFrame;
    public SceneObject GetLeftCharaNameObject() => _leftCharaNameText;
    public SceneObject GetLeftCharaMessageObject() => _leftCharaMessageText;
    public SceneObject GetRightCharaFrameObject() => _rightCharaFrame;
    public SceneObject GetRightCharaNameObject() => _rightCharaNameText;
    public SceneObject GetRightCharaMessageObject() => _rightCharaMessageText;

    public void Init()
    {
        // Scripts use these names, followed by a number.
        (_leftCharaObject.Name, _rightCharaObject.Name) = ("FaceToFaceLeftChara", "FaceToFaceRightChara");
        // ScriptAllChangeText addresses the four texts by these type IDs.
        Side(_leftCharaImage, _leftCharaNameText, FACE_TO_FACE_NAME_LEFT, _leftCharaMessageText, FACE_TO_FACE_MESSAGE_LEFT);
        Side(_rightCharaImage, _rightCharaNameText, FACE_TO_FACE_NAME_RIGHT, _rightCharaMessageText, FACE_TO_FACE_MESSAGE_RIGHT);
        SetToScriptSceneObjectList();

        static void Side(
            SceneObject image, SceneObject name, SCENE_STATE_TYPE_ID nameID, SceneObject message, SCENE_STATE_TYPE_ID messageID)
        {
            // InitDataOnly is used because Init would add another Image and move the picture out
            // of its window. The data must exist before Clear or ChangeImage writes to it. A _size
            // of 1 shows a loaded picture at its own size.
            image.Get<ScriptImage>()!.InitDataOnly(new() { _id = 2, _x = (int)image.Position.X, _y = (int)image.Position.Y, _size = 1 });
            Story.AddTextPlace(name, nameID);
            Story.AddTextPlace(message, messageID);
        }
    }

    public void SetLeftObjectActive(bool flag) => _leftCharaObject.Shown = flag;
    public void SetRightObjectActive(bool flag) => _rightCharaObject.Shown = flag;
    public void LeftCharaMessageHighLight() => HighLight(_leftCharaFrame, _rightCharaFrame);
    public void RightCharaMessageHighLight() => HighLight(_rightCharaFrame, _leftCharaFrame);

    /// <summary>
    /// Sets both frames at once, so that one is white and the other grey whoever spoke before. Only
    /// the frames are coloured here.
    /// </summary>
    static void HighLight(SceneObject speaks, SceneObject listens) =>
        (speaks.Get<Image>()!.Color, listens.Get<Image>()!.Color) = (Rgba.White, grey);

    /// <summary>Highlights the side that speaks, and returns its picture.</summary>
    internal ScriptImage HighlightSpeaker(bool left)
    {
        // Only the speaker's side is switched on; the other stays as it was, so a listener who is
        // hidden remains hidden.
        if (left)
        {
            SetLeftObjectActive(true);
            LeftCharaMessageHighLight();
        }
        else
        {
            SetRightObjectActive(true);
            RightCharaMessageHighLight();
        }
        // The arrow that asks for a tap follows the speaker's side.
        Story._nextTapArrowObject.State = left ? "left" : "right";
        return (left ? _leftCharaImage : _rightCharaImage).Get<ScriptImage>()!;
    }

    /// <summary>Shows or hides the side of that name; scripts may number it.</summary>
    public void SetActiveFromName(string name, bool flag)
    {
        // ASCII digits are dropped wherever they stand: "FaceToFaceLeftChara12" becomes
        // "FaceToFaceLeftChara". Names that match neither side change nothing, so callers may pass
        // the name of any object.
        var side = string.Concat(name.Where(letter => !char.IsAsciiDigit(letter)));
        if (side == _leftCharaObject.Name) SetLeftObjectActive(flag);
        if (side == _rightCharaObject.Name) SetRightObjectActive(flag);
    }
}
