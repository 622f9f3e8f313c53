namespace MirelQuorin;

/// <summary>Shows once more what is about to be sold or used up.</summary>
public sealed class EqConfirmView : Component
{
    Label _ConfirmTitle, _ConfirmAlertText, _ConfirmSumSellGoldText;
    Button _SendButton;
    Template _confirmScrollItemBase;
    Action? send;

    /// <param name="deed">What the gold button does: 売る.</param>
    public void Open(string title, string deed, List<EqPanelData> chosen, string warning, int gold, Action send)
    {
        this.send = send;
        (_ConfirmTitle.Text, _SendButton.Text, _ConfirmAlertText.Text, _ConfirmSumSellGoldText.Text) = (title, deed, warning, $"{gold:#,0}");
        _confirmScrollItemBase.Fill(chosen, (EqPanel cell, EqPanelData row) => cell.Init(row));
        Show();
    }

    public void OnEqSellCancelButton()
    {
        SoundManager.Tap();
        Hide();
    }

    public void OnEqSellSendButton()
    {
        if (!ClickManager.Tapped()) return;
        Hide();
        send?.Invoke();
    }
}
