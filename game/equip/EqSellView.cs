/*
 * Collects up to 20 pieces for a sale and shows the gold they bring. The base class handles single
 * taps and calls UpdateDisplay after each change, while ChooseAutomatically replaces the whole
 * choice. The confirm button hands EqSellApiSend to _ConfirmView as a callback, and that posts the
 * ids of the chosen pieces.
 */
namespace MirelQuorin;

/// <summary>The sale of pieces that are neither worn nor protected.</summary>
public sealed class EqSellView : EqMultiSelectView
{
    Label _SumSellGoldText;
    SceneObject _EqSellOpenConfirmButton;
    EqConfirmView _ConfirmView;

    public static EqSellView Instance => EqSceneManager.Instance.SellView;

    protected override int MaxCount => 20;

    int TotalGold => Selection.Sum(row => row.eqinfo?.sell_gold ?? 0);

    protected override void OnOpen() => _List.Init(EqViewType.EQ_SELL);

    public override void UpdateDisplay()
    {
        _SumSellGoldText.Text = $"{TotalGold:#,0}";
        _EqSellOpenConfirmButton.Shown = Selection.Count > 0;
    }

    /// <summary>Chooses pieces of low rarity first.</summary>
    public override void ChooseAutomatically()
    {
        _List.ShowAll(EqSelectionView.SORT_ID.RARITY_ASCENDING);
        // ShowAll has just refilled this list without the type and colour filters. If it is empty,
        // the earlier choice stays.
        if (_List._sortFilterList.Count == 0) return;
        SoundManager.Tap();
        Selection.Clear();
        Selection.AddRange(_List._sortFilterList.Take(MaxCount));
        UpdateSelection();
    }

    public void OnEqSellOpenConfirmButton()
    {
        if (ClickManager.TryTap()) _ConfirmView.InitConfirmView("装備品を売る", "売る", _List, Warnings(Selection, true), TotalGold, EqSellApiSend);
    }

    public void EqSellApiSend()
    {
        if (Selection.Count == 0) return;
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_STYLE_EQ, SoundConstants.SYSTEM_GOLD);
        // Every chosen row must hold a piece here, whereas TotalGold counts a row without one as
        // 0.
        UserEqSellApi.Instance.PostData([.. Selection.Select(row => row.eqinfo!.user_eq_id)]);
    }

    public void OnSold() => CommonView.Instance.FlyCoins(_SumSellGoldText.Object);
}
