namespace MirelQuorin.Stories;

/// <summary>The part that a character or an object has in a scene. The editor shows these names.</summary>
public enum SCENE_STATE_TYPE_ID
{
    CHARA,
    FACE_TO_FACE_CHARA_LEFT,
    FACE_TO_FACE_CHARA_RIGHT,
    BACK_GROUND,
    MESSAGE_OBJECT,
    MESSAGE_FRAME_OBJECT,
    FACE_TO_FACE_NAME_LEFT,
    FACE_TO_FACE_MESSAGE_LEFT,
    FACE_TO_FACE_NAME_RIGHT,
    FACE_TO_FACE_MESSAGE_RIGHT,
    /// <summary>Only the figures play: no window is shown.</summary>
    RIG_MOVIE_OBJECT,
}
