namespace MirelQuorin.Stories;

/// <summary>One of the choices that the reader has.</summary>
public sealed class StoryBranchMessagePanel : Component
{
    Label _message;
    BranchMessagePanelData _branchData;

    public void Init(BranchMessagePanelData data)
    {
        _branchData = data;
        _message.Text = ScriptText.InsertUserName(data._message);
    }

    /// <summary>Called after the choice: the chosen button grows for a moment, the others disappear before it.</summary>
    internal void Leave(BranchMessagePanelData? chosen) => Object.Play(_branchData == chosen ? "chosen" : "left");

    public void OnSelectPanel()
    {
        SoundManager.Tap();
        StoryViewManager.Instance.CloseBranchMessageWindow(_branchData);
    }
}
