namespace MirelQuorin.Stories;

/// <summary>The kinds of story commands, and an empty one of each.</summary>
public static class ScriptDataManager
{
    /// <summary>The number with which each command of a file begins.</summary>
    public enum SCRIPT_ID
    {
        TEXT_NORMAL,
        TEXT_CHANGE,
        IMAGE_NORMAL,
        IMAGE_CHANGE,
        POSITION_MOVE,
        CHANGE_SCALE,
        CHANGE_COLOR,
        DELETE_ORDER,
        FORCE_WAIT,
        RIG_OBJECT,
        RIG_CHANGE_ANIMATION,
        USM_OBJECT,
        SOUND_PLAY_ORDER,
        LABEL_SET,
        LABEL_END,
        LABEL_COMPARISON,
        BRANCH_MESSAGE,
        TEXT_AND_COLOR_CHANGE,
        GROUP_CHANGE_COLOR,
        VERTEX_ANIMATION,
        SCENE_STATE,
        TEXT_ALL_CHANGE,
        CHARA_VOICE_COUNT_CHANGE,
    }

    /// <summary>The size of a picture object that has no picture.</summary>
    public const int NULL_IMAGE_DEFAULT_WIDTH = 1920, NULL_IMAGE_DEFAULT_HEIGHT = 1080;

    /// <summary>The entry of a scene that holds the cue sheet of the story's voices and the number of the next one.</summary>
    public const string SCENARIO_VOICE_NAME = "シナリオボイス";

    static readonly List<ScriptBaseData> _prototypeScriptDataList =
    [
        new TextData(), new TextChangeData(), new ImageData(), new ImageChangeData(), new PositionMoveData(), new ChangeScaleData(),
        new ChangeColorData(), new DeleteOrderData(), new ForceWaitData(), new RigData(), new RigChangeAnimationData(), new USMData(),
        new SoundPlayData(), new LabelSetData(), new LabelEndData(), new LabelComparisonData(), new BranchMessageData(),
        new TextAndColorChangeData(), new GroupChangeColorData(), new VertexAnimationImageData(), new SceneStateData(),
        new TextAllChangeData(), new SoundVoiceCountChangeData(),
    ];

    public static bool IsKind(int id) => id >= 0 && id < _prototypeScriptDataList.Count;

    /// <summary>A new empty command of a kind.</summary>
    public static ScriptBaseData GetClone(int id) => _prototypeScriptDataList[id].Clone();
}
