/*
 * Has the story view open the branch message window, then removes itself.
 */
namespace MirelQuorin.Stories;

public sealed class ScriptBranchMessage : ScriptControl<BranchMessageData>
{
    public override void Init(BranchMessageData data)
    {
        Story.OpenBranchMessageWindow(data);
        Done();
    }
}
