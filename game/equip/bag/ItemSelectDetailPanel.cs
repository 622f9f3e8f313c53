namespace MirelQuorin;

/// <summary>The details of an item, and a balance on which the player chooses how many to sell.</summary>
public sealed class ItemSelectDetailPanel : SingletonComponentFast<ItemSelectDetailPanel>
{
    CommonImage _iconObject;
    Label _itemNameText, _itemCountMin, _itemCountMax, _itemDescriptionText, _setCountText, _sellGoldText;
    SceneObject _sale, _noPrice, _goods, _coins, _SellButton;
    LongTapCheck _upButton, _downButton;
    List<CommonImage> goods = [];
    ItemEntity.ItemInfo? _itemInfo;

    public int Chosen { get; private set; }

    StepAccumulator steps;

    /// <summary>The coins in the right pan of the balance.</summary>
    public SceneObject Coins => _coins;

    protected override void OnCreate() => goods = _goods.FindAll<CommonImage>(hidden: true);

    /// <param name="count">How many are chosen for the sale already.</param>
    public void Init(ItemEntity.ItemInfo item, int count = 0)
    {
        _itemInfo = item;
        (_itemNameText.Text, _itemDescriptionText.Text) = (item.item_name, item.description.BreakSentences());
        (_itemCountMin.Text, _itemCountMax.Text) = ($"{item.item_count:#,0}", $"/{item.max_count:#,0}");
        _iconObject.SetImage((int)FileType.Item, item.item_id, $"{item.item_type_id}", FileConstants.FILE_OPTION_SS, true);
        foreach (var one in goods) one.SetImage((int)FileType.Item, item.item_id, $"{item.item_type_id}", FileConstants.FILE_OPTION_S, true);
        (_upButton._longTapDelegate, _downButton._longTapDelegate) = (UpCount, DownCount);
        _upButton.Most = _downButton.Most = item.item_count;
        (_sale.Shown, _noPrice.Shown) = (item.sell_gold > 0, item.sell_gold <= 0);
        Chosen = Math.Min(count, item.item_count);
        ShowSale();
    }

    /// <param name="delta">Less than 0, since the button counts down.</param>
    public void DownCount(float delta) => UpCount(delta);

    public void UpCount(float delta)
    {
        if (_itemInfo == null) return;
        var before = Chosen;
        Chosen = Math.Clamp(Chosen + steps.Add(delta), 0, Math.Min(_itemInfo.max_count, _itemInfo.item_count));
        if (Chosen == before) return;
        SoundManager.Tap();
        ShowSale();
        // The pan doesn't move while the button is held down.
        if (delta >= 1) Object.Play("dip");
    }

    public void ClearSellGoldAndCountAndDisableSellButton()
    {
        Chosen = 0;
        ShowSale();
    }

    void ShowSale()
    {
        var gold = (long)Chosen * (_itemInfo?.sell_gold ?? 0);
        (_setCountText.Text, _sellGoldText.Text) = ($"{Chosen:#,0}", $"{gold:#,0}");
        _SellButton.Shown = Chosen > 0;
        // The first item lies in the middle, on top of the others.
        for (var i = 0; i < goods.Count; i++) goods[i].Shown = Chosen > (i + 1) % goods.Count;
        _coins.Shown = Chosen > 0;
        _coins.State = gold < 1000 ? "" : gold < 10000 ? "some" : "many";
    }

    public void SellButton()
    {
        if (_itemInfo != null && ClickManager.TryTap()) ItemView.Instance.ConfirmPanelInit(_itemInfo);
    }
}
