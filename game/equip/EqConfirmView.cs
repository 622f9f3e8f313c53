namespace MirelQuorin;

/// <summary>Shows once more what is about to be sold or used up.</summary>
public sealed class EqConfirmView : Component
{
    Label _ConfirmTitle, _ConfirmAlertText, _ConfirmSumSellGoldText;
    Button _SendButton;
    Grid _Pieces;
    Template _confirmScrollItemBase;
    Action? send;

    /// <summary>Pieces side by side. Where there are fewer, they are larger.</summary>
    const int Row = 10;
    const float Largest = 1.6f;

    /// <summary>Letters in a line of the warning.</summary>
    const int Line = 37;

    /// <param name="deed">What the gold button does: 売る.</param>
    public void InitConfirmView(string title, string deed, EqSelectionView list, string warning, int gold, Action send)
    {
        this.send = send;
        (_ConfirmTitle.Text, _SendButton.Text, _ConfirmAlertText.Text, _ConfirmSumSellGoldText.Text) = (title, deed, warning.InTwo(Line), $"{gold:#,0}");
        Object.State = warning == "" ? "small" : "";
        InitConfirmScrollPanel(list);
        Show();
    }

    void InitConfirmScrollPanel(EqSelectionView list)
    {
        _Pieces.Columns = Math.Min(Row, list.Selection.Count);
        _Pieces.Object.Scale = new(Math.Min(Largest, (float)Row / _Pieces.Columns));
        _confirmScrollItemBase.Fill(list.Selection, (EqPanel cell, EqPanelData row) => cell.Init(row, list));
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
