namespace MirelQuorin;

/// <summary>Base of the views in which several things are chosen, to be sold or used up. They are listed once more before the player confirms.</summary>
public abstract class EqMultiSelectView : Component
{
    protected EqSelectionView _List;
    Label _ChosenText;

    protected List<EqPanelData> Selection => _List.Selection;

    /// <summary>The maximum number of things that can be chosen.</summary>
    protected abstract int MaxCount { get; }

    /// <summary>Whether more materials would have no effect.</summary>
    public virtual bool IsTooMuchMaterial() => false;

    /// <summary>Updates everything that depends on the choice.</summary>
    public abstract void UpdateDisplay();

    public void Open()
    {
        OnOpen();
        Refresh();
    }

    protected virtual void OnOpen() { }

    public void Renew()
    {
        _List.Renew();
        Refresh();
    }

    /// <summary>Chooses a thing, or undoes that. Returns false at the maximum: then nothing is added, and the count on the screen shows why.</summary>
    public bool AddOrRemoveSelectMaterial(EqPanelData? row)
    {
        if (row == null) return false;
        if (!Selection.Remove(row))
        {
            if (Selection.Count >= MaxCount || IsTooMuchMaterial()) return false;
            Selection.Add(row);
        }
        UpdateSelection();
        return true;
    }

    public void ClearAllSelection()
    {
        Selection.Clear();
        UpdateSelection();
    }

    protected void UpdateSelection()
    {
        _List.InitSelectState();
        Refresh();
    }

    void Refresh()
    {
        _ChosenText.Text = Selection.Count == 0 ? "" : $"{Selection.Count} / {MaxCount}";
        _ChosenText.Object.State = Selection.Count == MaxCount ? "full" : "";
        UpdateDisplay();
    }

    public abstract void ChooseAutomatically();

    protected static int Gold => Possessions.AmountOf(CommonConstants.ITEM_GOLD_ID);

    /// <summary>Returns warnings about valuable pieces in the choice, each of them once.</summary>
    public static string Warnings(IEnumerable<EqPanelData> chosen, bool sale)
    {
        var words = new List<string>();
        foreach (var piece in chosen.Select(row => row.eqinfo).OfType<EquipmentEntity.EqInfo>())
        {
            if (piece.exp != 0 || piece.lv != "1") AddWarning("強化済みの装備品が含まれています。");
            if (piece.rarity >= (int)RarityType.SSR) AddWarning(sale ? "SSRが素材に含まれています。" : "★5以上が素材に含まれています。");
            if (!sale && piece.lock_flag == "1") AddWarning("保護中の装備が素材に含まれています。");
        }
        return words.Count == 0 ? "" : "※" + string.Concat(words);

        void AddWarning(string text)
        {
            if (!words.Contains(text)) words.Add(text);
        }
    }
}
