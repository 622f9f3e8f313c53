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

    /// <summary>
    /// A choice appears where readers may be tapping quickly through the lines. It can be tapped half a second after the last tap that came too early.
    /// </summary>
    protected override void OnUpdate()
    {
        if (Pointer.WentDown && Pointer.Over == _message.Object && !Pointer.Accepts(Pointer.Now.Position)) _message.Object.MarkAsNew();
    }

    /// <summary>Called after the choice: the chosen button grows for a moment, the others disappear before it.</summary>
    internal void Leave(BranchMessagePanelData? chosen) => Object.Play(_branchData == chosen ? "chosen" : "left");

    public void OnSelectPanel()
    {
        SoundManager.Tap();
        StoryViewManager.Instance.CloseBranchMessageWindow(_branchData);
    }
}
