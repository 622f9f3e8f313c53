/*
 * Holds the choices offered to the player, each of which serializes its own fields.
 */
using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Lets the player choose.</summary>
public sealed class BranchMessageData : ScriptData<BranchMessageData, ScriptBranchMessage>
{
    public List<BranchMessagePanelData> _branchList = [];

    public override SCRIPT_ID Kind => SCRIPT_ID.BRANCH_MESSAGE;

    protected override void SerializeFields(ScriptSerializer serializer) => serializer.List(_branchList, choice => choice.SerializeFields(serializer));
    /// <summary>
    /// A new list alone would still share the choices with the original, so each is copied too.
    /// </summary>
    protected override void CopyLists() => _branchList = _branchList.ConvertAll(choice => choice.Copy());
}
