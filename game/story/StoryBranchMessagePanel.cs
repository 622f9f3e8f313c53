namespace MirelQuorin.Stories;

/// <summary>One of the answers that the reader can choose.</summary>
public sealed class StoryBranchMessagePanel : Component
{
    Label _message;
    BranchMessagePanelData _branchData;

    public void Init(BranchMessagePanelData data)
    {
        _branchData = data;
        _message.Text = ScriptText.Named(data._message);
    }

    /// <summary>The choice is made: this one glows for a moment, the others are gone before it.</summary>
    internal void Leave(BranchMessagePanelData? chosen) => Object.Play(_branchData == chosen ? "chosen" : "left");

    public void OnSelectPanel()
    {
        SoundManager.Tap();
        StoryViewManager.Instance.CloseBranchMessageWindow(_branchData);
    }
}
