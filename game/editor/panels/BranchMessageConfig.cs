/*
 * Supplies the count input, row template and list object from which RowsConfig builds one row per
 * choice, and lets each row bind its own entry of _branchList through the shared form.
 */
namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for a choice of the player.</summary>
public sealed class BranchMessageConfig : RowsConfig<BranchMessageData, BranchMessageConfigPanel>
{
    Input _messageNumberInput;
    Template _branchMessageInputPanelTemplate;
    SceneObject _branchMessageListContents;

    protected override Input Count => _messageNumberInput;
    protected override Template Row => _branchMessageInputPanelTemplate;
    protected override SceneObject List => _branchMessageListContents;

    protected override void BindFields(BranchMessageData data) => Entries(data._branchList, (row, choice) => row.BindFields(choice, form));
}
