/*
 * Connects each button to a fixed SCRIPT_ID, which Add turns into a panel through CommandKind. The
 * buttons hold no state and insert nothing into the script themselves. A new kind that writers may
 * add needs a button here as well as a row with a panel name in CommandKind.
 */
using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories.Editor;

// A button for each kind of command: it opens an empty panel.
public sealed partial class EditorToolsManager
{
    public void TextEditConfigButton() => Add(SCRIPT_ID.TEXT_NORMAL);
    public void TextChangeEditConfigButton() => Add(SCRIPT_ID.TEXT_CHANGE);
    public void ImageEditConfigButton() => Add(SCRIPT_ID.IMAGE_NORMAL);
    public void ImageChangeEditConfigButton() => Add(SCRIPT_ID.IMAGE_CHANGE);
    public void PositionMoveEditConfigButton() => Add(SCRIPT_ID.POSITION_MOVE);
    public void ChangeScaleEditConfigButton() => Add(SCRIPT_ID.CHANGE_SCALE);
    public void ChangeColorEditConfigButton() => Add(SCRIPT_ID.CHANGE_COLOR);
    public void DeleteOrderEditConfigButton() => Add(SCRIPT_ID.DELETE_ORDER);
    public void ForceWaitEditConfigButton() => Add(SCRIPT_ID.FORCE_WAIT);
    public void RigEditConfigButton() => Add(SCRIPT_ID.RIG_OBJECT);
    public void RigAnimationChangeEditConfigButton() => Add(SCRIPT_ID.RIG_CHANGE_ANIMATION);
    public void USMEditConfigButton() => Add(SCRIPT_ID.USM_OBJECT);
    public void SoundEditConfigButton() => Add(SCRIPT_ID.SOUND_PLAY_ORDER);
    public void LabelSetEditConfigButton() => Add(SCRIPT_ID.LABEL_SET);
    public void LabelEndEditConfigButton() => Add(SCRIPT_ID.LABEL_END);
    public void LabelComparisonEditConfigButton() => Add(SCRIPT_ID.LABEL_COMPARISON);
    public void BranchMessageEditConfigButton() => Add(SCRIPT_ID.BRANCH_MESSAGE);
    public void TextAndColorChangeEditConfigButton() => Add(SCRIPT_ID.TEXT_AND_COLOR_CHANGE);
    public void ChangeGroupColorEditConfigButton() => Add(SCRIPT_ID.GROUP_CHANGE_COLOR);
    public void VertexAnimationEditConfigButton() => Add(SCRIPT_ID.VERTEX_ANIMATION);
    public void SceneStateConfigButton() => Add(SCRIPT_ID.SCENE_STATE);
    public void TextAllChangeConfigButton() => Add(SCRIPT_ID.TEXT_ALL_CHANGE);

    /// <summary>
    /// A kind whose panel name is empty gives null, and then nothing opens. The panel gets Init(-1)
    /// because there is no command to fill it from yet, and -1 can't be the index of a row; an
    /// existing command goes through CommandEditing.Edit, which passes the command and its index.
    /// </summary>
    static void Add(SCRIPT_ID kind) => CommandKind.Of(kind).OpenPanel()?.Init(-1);
}
