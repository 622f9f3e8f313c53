using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Lets the player choose.</summary>
public sealed class BranchMessageData : ScriptData<BranchMessageData, ScriptBranchMessage>
{
    public List<BranchMessagePanelData> _branchList = [];

    public override SCRIPT_ID Kind => SCRIPT_ID.BRANCH_MESSAGE;

    protected override void Fields(ScriptForm form) => form.List(_branchList, choice => choice.Fields(form));
}
