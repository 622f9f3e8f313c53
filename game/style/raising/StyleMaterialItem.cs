namespace MirelQuorin;

/// <summary>An item that is used on a Style: a book to strengthen it, a pattern to awaken it, or a present.</summary>
public sealed class StyleMaterialItem : Component
{
    const string ExpFormat = "{0}<size=23>EXP</size>", CountFormat = "{0:#,0}<size=23>/{1:#,0}</size>";

    CommonImage? _Icon;
    SceneObject? _Picture, _Select, _MinusButton, _Bonus, _HeartIcon, _HeartBonusIcon;
    Label? _NameText, _ExpText, _ItemCountText, _UseItemCountText;
    string _ItemID = "";
    int _ItemTypeID, _HaveItemCount, _UseItemCount, _ItemGold, _ItemExp;
    StepAccumulator steps;

    /// <summary>Whether the Style is at the highest closeness and takes no more presents.</summary>
    bool isFull;

    public string ItemID => _ItemID;
    public int UseItemCount => _UseItemCount;
    public int HaveItemCount => _HaveItemCount;
    public long UseGold => (long)_UseItemCount * _ItemGold;
    public long GetExp => (long)_UseItemCount * _ItemExp;
    public Action? OnSelect { private get; set; }

    /// <summary>Whether one more would still have an effect.</summary>
    public Func<bool> CanAdd { private get; set; } = () => true;

    protected override void OnCreate()
    {
        foreach (var check in Object.FindAll<LongTapCheck>()) check._longTapDelegate = value => ChangeCount(steps.Add(value));
    }

    /// <summary>Shows a book.</summary>
    public void Init(int current_style_type_id, ItemEntity.ItemInfo itemInfo, ItemEntity.MaterialItemInfo materialInfo)
    {
        Fill(itemInfo);
        (_ItemGold, _ItemExp) = (materialInfo.exp_gold, StrengthPlan.ExpOf(materialInfo, current_style_type_id));
        var own = materialInfo.style_type_id == current_style_type_id;
        _ExpText.SetText(string.Format(ExpFormat, $"{_ItemExp:#,0}"));
        if (_ExpText && own) _ExpText!.Color = Rgba.Parse(CommonConstants.COLORCODE_DARKORANGE);
        _Bonus.Show(own);
        SetItemCount(0);
    }

    /// <summary>Shows a pattern, of which the player may have none.</summary>
    /// <param name="style_id">Ignored: patterns look the same for all Styles.</param>
    public void Init(string style_id, ItemEntity.ItemInfo itemInfo, string item_id)
    {
        Fill(itemInfo);
        _ItemID = item_id;
        _ItemCountText.SetText($"{_HaveItemCount:#,0}");
        UpdateUseCount(0);
    }

    void Fill(ItemEntity.ItemInfo item)
    {
        (_ItemID, _ItemTypeID, _HaveItemCount) = (item.item_id, item.item_type_id, item.item_count);
        _NameText.SetText(item.item_name);
        LoadIcon();
    }

    public void LoadIcon()
    {
        if (_Icon) _Icon!.SetImage((int)FileType.Item, _ItemID, $"{_ItemTypeID}", FileConstants.FILE_OPTION_SS, true);
    }

    /// <summary>Shows a present. It can't be given at the highest closeness.</summary>
    public void InitGift(ItemEntity.GiftItemInfo giftItem, int haveItemCount, bool isCountStop)
    {
        (_ItemID, _HaveItemCount, _UseItemCount, isFull) = (giftItem.item_id, haveItemCount, 0, isCountStop);
        var loved = giftItem.favorite_flag == "1";
        _ExpText.SetText($"{giftItem.exp:#,0}");
        _ItemCountText.SetText($"{haveItemCount:#,0}");
        _HeartBonusIcon.Show(loved);
        _HeartIcon.Show(!loved);
        if (_Picture) (_Picture!.Grey, _Picture.Alpha) = (isCountStop, haveItemCount > 0 ? 1 : .35f);
        Object.State = haveItemCount == 0 || isCountStop ? "none" : loved ? "loved" : "";
    }

    public void OnButtonItemCount(int addValue)
    {
        SoundManager.Tap();
        ChangeCount(addValue);
    }

    void ChangeCount(int add)
    {
        var count = Math.Clamp(_UseItemCount + add, 0, _HaveItemCount);
        if (count == _UseItemCount || add > 0 && !CanAdd()) return;
        // While the button is held down, each step is counted with its own sound.
        SoundManager.Tap();
        if (add > 0)
            for (count = _UseItemCount; add > 0 && count < _HaveItemCount && CanAdd(); add--) SelectCount(++count);
        else SelectCount(count);
    }

    void SelectCount(int count)
    {
        SetItemCount(count);
        OnSelect?.Invoke();
    }

    public void SetItemCount(int value)
    {
        _UseItemCount = value;
        _MinusButton.Show(value > 0);
        _Select.Show(value > 0);
        _ItemCountText.SetText(string.Format(CountFormat, value, _HaveItemCount));
    }

    /// <summary>Subtracts what was used up, and chooses none.</summary>
    public void RemoveUsed()
    {
        _HaveItemCount -= _UseItemCount;
        SetItemCount(0);
    }

    public void UpdateUseCount(int use_count)
    {
        _UseItemCount = use_count;
        _UseItemCountText.SetText($"{use_count:#,0}");
        _Select.Show(use_count > 0);
    }

    public void OnButtonGiftSubmit()
    {
        if (!isFull && ClickManager.TryTap() && _HaveItemCount > 0) StyleGiftView.Instance.PostGift(_ItemID);
    }
}
