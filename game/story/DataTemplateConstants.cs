/*
 * Resource paths of prefabs, and the names under which the editor's binary scripts are stored.
 * StoryViewManager passes the Prefab/Story paths to Resources.Load and copies what it gets, so
 * each path must match an existing prefab. The Prefab/StoryEdit paths name configuration panels.
 */
namespace MirelQuorin.Stories;

/// <summary>Templates that stories are built from, and where the editor keeps its scripts.</summary>
public static class DataTemplateConstants
{
    /// <summary>
    /// Copied anew whenever the default view is activated. The prefab needs a
    /// ScriptDefaultMessageObject, from which the places for name and message are taken.
    /// </summary>
    public const string MESSAGE_TEXT_TEMPLATE = "Prefab/Story/MessageTextPrefab";
    /// <summary>
    /// Its ScriptFaceToFaceMessageObject is initialised right after the copy, so the prefab can't
    /// do without that component.
    /// </summary>
    public const string FACE_TO_FACE_MESSAGE_TEMPLATE = "Prefab/Story/FaceToFaceMessageObject";
    /// <summary>
    /// Copied once for each choice; the copy is used through its StoryBranchMessagePanel.
    /// </summary>
    public const string BRANCH_MESSAGE_TEMPLATE = "Prefab/Story/BranchMessagePanel";

    public const string TEXT_CONFIG_TEMPLATE = "Prefab/StoryEdit/TextConfigPanel";
    public const string TEXT_CHANGE_CONFIG_TEMPLATE = "Prefab/StoryEdit/TextChangeConfigPanel";
    public const string IMAGE_CONFIG_TEMPLATE = "Prefab/StoryEdit/ImageConfigPanel";
    public const string IMAGE_CHANGE_CONFIG_TEMPLATE = "Prefab/StoryEdit/ImageChangeConfigPanel";
    public const string POSITION_MOVE_CONFIG_TEMPLATE = "Prefab/StoryEdit/PositionMoveConfigPanel";
    public const string CHANGE_SCALE_CONFIG_TEMPLATE = "Prefab/StoryEdit/ChangeScaleConfigPanel";
    public const string CHANGE_COLOR_CONFIG_TEMPLATE = "Prefab/StoryEdit/ChangeColorConfigPanel";
    /// <summary>
    /// The prefab's name lacks the "Change" that the constant has, so a path can't be derived from
    /// its constant's name.
    /// </summary>
    public const string CHANGE_DELETE_ORDER_TEMPLATE = "Prefab/StoryEdit/DeleteOrderConfigPanel";
    public const string CHANGE_FORCE_WAIT_TEMPLATE = "Prefab/StoryEdit/ForceWaitConfigPanel";
    public const string RIG_EDITOR_TEMPLATE = "Prefab/StoryEdit/RigConfigPanel";
    public const string RIG_CHANGE_ANIMATION_CONFIG_TEMPLATE = "Prefab/StoryEdit/RigChangeAnimationConfigPanel";
    public const string USM_EDITOR_TEMPLATE = "Prefab/StoryEdit/USMConfigPanel";
    public const string SOUND_EDITOR_TEMPLATE = "Prefab/StoryEdit/SoundPlayConfigPanel";
    public const string LABEL_SET_EDITOR_TEMPLATE = "Prefab/StoryEdit/LabelSetConfigPanel";
    public const string LABEL_END_EDITOR_TEMPLATE = "Prefab/StoryEdit/LabelEndConfigPanel";
    public const string LABEL_COMPARISON_EDITOR_TEMPLATE = "Prefab/StoryEdit/LabelComparisonConfigPanel";
    public const string BRANCH_MESSAGE_EDITOR_TEMPLATE = "Prefab/StoryEdit/BranchMessageConfigPanel";
    public const string TEXT_AND_COLOR_CHANGE_CONFIG_TEMPLATE = "Prefab/StoryEdit/TextAndColorChangeConfigPanel";
    public const string GROUP_CHANGE_COLOR_CONFIG_TEMPLATE = "Prefab/StoryEdit/GroupChangeColorConfigPanel";
    public const string VERTEX_ANIMATION_CONFIG_TEMPLATE = "Prefab/StoryEdit/VertexAnimationConfigPanel";
    public const string SCENE_STATE_CONFIG_TEMPLATE = "Prefab/StoryEdit/SceneStateConfigPanel";
    public const string TEXT_ALL_CHANGE_CONFIG_TEMPLATE = "Prefab/StoryEdit/TextAllChangeConfigPanel";

    /// <summary>Below the folder of the application's data.</summary>
    public const string BINARY_DATA_PATH = "Editor/BinaryDatas/";
    /// <summary>
    /// A bare file name, the form that StoryViewManager.LoadDataBinary takes: it puts the folder in
    /// front itself.
    /// </summary>
    public const string TEST_PLAY_FILE_NAME = "TestPlay.bin";
}
