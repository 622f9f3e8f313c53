namespace MirelQuorin;

/// <summary>Several things are chosen at once, to be sold or used up. Before that a sheet shows them all once more.</summary>
public abstract class EqChoice : Component
{
    Label _ChosenText;

    protected EqSelectionView List { get; private set; }
    protected List<EqPanelData> Selection => List.Selection;

    /// <summary>So many things at most.</summary>
    protected abstract int Most { get; }

    /// <summary>Nothing more would help.</summary>
    protected virtual bool IsTooMuchMaterial => false;

    /// <summary>Shows all that follows from the choice.</summary>
    public abstract void UpdateDisplay();

    public void Open(EqSelectionView list)
    {
        List = list;
        Opened();
        Refresh();
    }

    protected virtual void Opened() { }

    public void Renew()
    {
        List.Renew();
        Refresh();
    }

    /// <summary>One too many is refused without a word: the count says why.</summary>
    public void AddOrRemoveSelectMaterial(EqPanelData row)
    {
        if (!Selection.Remove(row))
        {
            if (Selection.Count >= Most || IsTooMuchMaterial) return;
            Selection.Add(row);
        }
        Changed();
    }

    public void ClearAllSelection()
    {
        Selection.Clear();
        Changed();
    }

    protected void Changed()
    {
        List.InitSelectState();
        Refresh();
    }

    void Refresh()
    {
        _ChosenText.Text = Selection.Count == 0 ? "" : $"{Selection.Count} / {Most}";
        _ChosenText.Object.State = Selection.Count == Most ? "full" : "";
        UpdateDisplay();
    }

    public abstract void ChooseAutomatically();

    protected static int Gold => Possessions.Held(CommonConstants.ITEM_GOLD_ID);

    /// <summary>What a player might regret, once each, in the order in which it is met.</summary>
    public static string Warnings(IEnumerable<EqPanelData> chosen, bool sale)
    {
        var words = new List<string>();
        foreach (var piece in chosen.Select(row => row.eqinfo).OfType<EquipmentEntity.EqInfo>())
        {
            if (piece.exp != 0 || piece.lv != "1") Say("強化済みの装備品が含まれています。");
            if (piece.rarity >= (int)RarityType.SSR) Say(sale ? "SSRが素材に含まれています。" : "★5以上が素材に含まれています。");
            if (!sale && piece.lock_flag == "1") Say("保護中の装備が素材に含まれています。");
        }
        return words.Count == 0 ? "" : "※" + string.Concat(words);

        void Say(string text)
        {
            if (!words.Contains(text)) words.Add(text);
        }
    }
}
