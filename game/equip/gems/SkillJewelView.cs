namespace MirelQuorin;

/// <summary>The player's orbs, shown as the audience of a theatre. An orb can be put on a skill of a Style, or sold.</summary>
public sealed class SkillJewelView : SingletonComponentFast<SkillJewelView>, IStyleView
{
    /// <summary>The entry that takes the orb off the skill, shown as a folded seat.</summary>
    static readonly UserOrbDto.UserOrbInfo removalEntry = new() { user_orb_id = "", style_id = "0", name = "はずす" };

    /// <summary>The skill on which an orb is put.</summary>
    public static SkillEntity.SkillInfo? _currentSkillInfo;

    SceneObject _sellPanel, _equipmentPanel, _selectArrow, _noOrbText, _noChoiceText, _price;
    CellRows _sellScrollContents, _equipmentScrollContents;
    SkillJewelParameterList _sellDetailPanel, _beforeEquipmentPanel, _afterEquipmentPanel;
    CommonImage _styleIcon;
    Label _priceText;
    Button _sellButton, _toListButton, _changeEquipmentButton, _sendButton;
    UserOrbDto.UserOrbInfo? chosen, worn;

    static List<UserOrbDto.UserOrbInfo> _jewelList => ApiCommonDto.userStyleInfo?.user_orb_list ?? [];

    /// <summary>Returns the orb on a skill, or null if there is none.</summary>
    public static UserOrbDto.UserOrbInfo? OrbOf(SkillEntity.SkillInfo skill) =>
        _jewelList.Find(orb => orb.style_id == skill.style_id && orb.skill_id == skill.skill_id);

    public UserOrbDto.UserOrbInfo? GetJewelInfo(int index) => _jewelList.ElementAtOrDefault(index);

    public bool GetCurrentSelect(UserOrbDto.UserOrbInfo orb) => orb == chosen;

    public void OpenSellPanel()
    {
        Open(true);
        CommonView.Instance.ShowItemCount(CommonConstants.ITEM_GOLD_ID);
    }

    /// <summary>Opens as a view of its own, so that the back button returns to the Style.</summary>
    public void OpenEquipmentPanel()
    {
        if (ApiCommonDto._styleViewType == StyleViewType.STYLE_JEWEL_EQUIPMENT) Open(false);
        else StyleSceneManager.Instance.OpenJewelEquipment();
    }

    void Open(bool sells)
    {
        (_sellPanel.Shown, _equipmentPanel.Shown) = (sells, !sells);
        chosen = null;
        Renew();
    }

    public void Renew()
    {
        if (chosen != removalEntry) chosen = _jewelList.Find(orb => orb.user_orb_id == chosen?.user_orb_id);
        _noOrbText.Shown = _sellPanel.Shown && _jewelList.Count == 0;
        if (_sellPanel.Shown)
        {
            _sellScrollContents.Fill(_jewelList, (ListJewelItem seat, UserOrbDto.UserOrbInfo orb) => seat.Init(orb, GetCurrentSelect(orb)));
            DetailPanelReset();
            return;
        }
        worn = _currentSkillInfo is { } skill ? OrbOf(skill) : null;
        _equipmentScrollContents.Fill([removalEntry, .. _jewelList], (ListJewelItem seat, UserOrbDto.UserOrbInfo orb) => seat.Init(orb, GetCurrentSelect(orb)));
        _beforeEquipmentPanel.Init(worn, _currentSkillInfo);
        SetEquipmentPanel();
    }

    public void Choose(UserOrbDto.UserOrbInfo orb)
    {
        SoundManager.Tap();
        if (chosen == orb) return;
        chosen = orb;
        (_sellPanel.Shown ? _sellScrollContents : _equipmentScrollContents).Refresh();
        if (_sellPanel.Shown) DetailPanelReset();
        else SetEquipmentPanel();
    }

    /// <summary>Chooses to take the orb off the skill.</summary>
    public void UnSetEquipmentPanel() => Choose(removalEntry);

    public void DetailPanelReset()
    {
        var isWorn = chosen is { style_id: not "0" };
        _sellDetailPanel.Init(chosen, null);
        _styleIcon.Shown = _changeEquipmentButton.Shown = isWorn;
        if (isWorn) _styleIcon.SetImage((int)RewardType.STYLE, chosen!.style_id, FileConstants.FILE_OPTION_SS, true);
        _sellButton.Shown = _toListButton.Shown = _price.Shown = chosen != null && !isWorn;
        _noChoiceText.Shown = chosen == null && _jewelList.Count > 0;
        _priceText.Text = $"{chosen?.sell_gold.ToInt():#,0}";
    }

    void SetEquipmentPanel()
    {
        // Nothing changes if the skill keeps its orb, or if there is none to take off.
        var changes = chosen != null && chosen != worn && (chosen != removalEntry || worn != null);
        _afterEquipmentPanel.Init(chosen == removalEntry ? null : chosen, _currentSkillInfo, chosen == removalEntry);
        _selectArrow.Shown = _sendButton.Shown = changes;
        _sendButton.Text = chosen == removalEntry ? "はずす" : "つける";
    }

    public void OnSellButton()
    {
        if (chosen is { } orb && ClickManager.TryTap())
            CommonLoading.Instance.FinalQuestion($"{orb.name}\n{orb.sell_gold} GOLD\n売却しますか?", () => SellOk(orb), SoundManager.Tap);
    }

    static void SellOk(UserOrbDto.UserOrbInfo orb)
    {
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_STYLE_EQ, SoundConstants.SYSTEM_GOLD);
        UserOrbSellApi.Instance.PostData([orb.user_orb_id]);
    }

    public void OrbSellApiCallBack()
    {
        CommonView.Instance.FlyCoins(_priceText.Object);
        OpenSellPanel();
    }

    /// <summary>Opens the page of the Style whose skill has the chosen orb.</summary>
    public void OnChangeEquipmentButton()
    {
        if (chosen is not { style_id: not "0" } orb || !ClickManager.TryTap()) return;
        ApiCommonDto._styleId = orb.style_id;
        StyleSceneManager.Instance.OpenStyleDetailView();
    }

    /// <summary>Opens the list of Styles, because orbs are put on skills from the page of a Style.</summary>
    public void EquipmentToListButton()
    {
        if (ClickManager.TryTap()) StyleSceneManager.Instance.OpenStyleListAView();
    }

    public void OnEquipmentSendButton()
    {
        if (_currentSkillInfo is not { } skill || !ClickManager.TryTap()) return;
        if (chosen != removalEntry && chosen != null) UserOrbSkillApi.Instance.PostData(skill.style_id, skill.skill_id, chosen.user_orb_id);
        else if (worn != null) UserOrbSkillApi.Instance.PostData("0", "0", worn.user_orb_id);
    }

    public void OrbEquipmentApiCallBack()
    {
        if (_currentSkillInfo is { } skill)
            _currentSkillInfo = ApiCommonDto.userStyleInfo!.style_list.Find(style => style.style_id == skill.style_id && style.user_style_id == "0")
                ?.skill_list.Find(known => known.skill_id == skill.skill_id) ?? skill;
        OpenEquipmentPanel();
        if (worn != null) _beforeEquipmentPanel.Object.Play("rise");
    }

    public void CloseEquipmentPanel() => CommonView.Instance.OnBack();
}
