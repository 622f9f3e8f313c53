namespace MirelQuorin;

/// <summary>Lists what is about to be sold or used up, and asks for confirmation.</summary>
public sealed class EqConfirmView : Component
{
    Label _ConfirmTitle, _ConfirmAlertText, _ConfirmSumSellGoldText;
    Button _SendButton;
    Grid _Pieces;
    Template _confirmScrollItemBase;
    Action? send;

    /// <summary>The number of pieces side by side. If there are fewer, they are shown larger.</summary>
    const int Columns = 10;
    const float MaxScale = 1.6f;

    /// <summary>The number of letters in a line of the warning.</summary>
    const int LineLength = 37;

    /// <param name="actionName">The text of the button that confirms: 売る.</param>
    public void InitConfirmView(string title, string actionName, EqSelectionView list, string warning, int gold, Action send)
    {
        this.send = send;
        (_ConfirmTitle.Text, _SendButton.Text, _ConfirmAlertText.Text, _ConfirmSumSellGoldText.Text) = (title, actionName, warning.BreakInTwo(LineLength), $"{gold:#,0}");
        Object.State = warning == "" ? "small" : "";
        InitConfirmScrollPanel(list);
        Show();
    }

    void InitConfirmScrollPanel(EqSelectionView list)
    {
        _Pieces.Columns = Math.Min(Columns, list.Selection.Count);
        _Pieces.Object.Scale = new(Math.Min(MaxScale, (float)Columns / _Pieces.Columns));
        _confirmScrollItemBase.Fill(list.Selection, (EqPanel cell, EqPanelData row) => cell.Init(row, list));
    }

    public void OnEqSellCancelButton()
    {
        SoundManager.Tap();
        Hide();
    }

    public void OnEqSellSendButton()
    {
        if (!ClickManager.TryTap()) return;
        Hide();
        send?.Invoke();
    }
}
