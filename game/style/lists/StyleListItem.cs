namespace MirelQuorin;

/// <summary>A cell of a list: the card of a Style, or a piece of equipment with the icon of the Style that wears it.</summary>
public sealed class StyleListItem : Component
{
    const int HighestRarity = 6;

    Image? _Back, _Frame, _Rank, _Type;
    SceneObject? _Crest;
    CommonImage _CharaImage;
    Label? _NameText, _LevelText, _GiftLvText, _CountText;
    SceneObject? _Select;
    CommonImage? _EqStyleIcon;
    int _SelectIndex;
    Action? _OnSelect;

    public Action? OnSelect { set => _OnSelect = value; }

    /// <summary>The index of a piece of equipment in its list.</summary>
    public int SelectIndex => _SelectIndex;

    public void Init(StyleEntity.StyleInfo style, string iconOption)
    {
        Reset();
        _NameText.SetText(style.style_name);
        _LevelText.SetText(style.lv);
        _GiftLvText.SetText(style.gift_lv);
        _CharaImage.SetImage((int)FileType.Unit, style.style_id, style.chara_id, iconOption, true);
        if (_Back) _Back!.Picture = StyleColour.PictureOf("card", style.style_type_id);
        if (_Type) _Type!.Picture = StyleColour.PictureOf("mark", style.style_type_id);
        ShowRarity(style.rarity);
    }

    public void Init(EquipmentEntity.EqInfo eq, int selectIndex)
    {
        Reset();
        _SelectIndex = selectIndex;
        _CharaImage.SetImage((int)FileType.Equipment, eq.image_id, $"{eq.eq_type_id}", FileConstants.FILE_OPTION_SS, true);
        _LevelText.SetText(eq.lv);
        _EqStyleIcon.Show(false);
        if (!_EqStyleIcon || ApiCommonDto.userStyleInfo?.style_list?.Find(style => style.style_id == eq.style_id) is not { } wearer) return;
        _EqStyleIcon!.Show();
        _EqStyleIcon.SetImage((int)FileType.Unit, wearer.style_id, wearer.chara_id, FileConstants.FILE_OPTION_ICON, true);
    }

    public void Init(StyleEntity.CharaInfo chara)
    {
        Reset();
        _NameText.SetText(chara.chara_name);
    }

    public void Init(ItemEntity.ItemInfo item, int count)
    {
        Reset();
        _CountText.SetText($"{count}");
    }

    void Reset()
    {
        SelectImageActive(false);
        Object.Grey = false;
        Object.Alpha = 1;
    }

    /// <summary>Shows frame and stars for a rarity.</summary>
    void ShowRarity(int rarity)
    {
        if (_Frame) _Frame!.Picture = Resources.GetSprite(ResourcesConstants.TEXTURE_ATLAS_PARTS, $"frame_{rarity}");
        if (_Rank) _Rank!.Picture = RarityStars.Small($"{rarity}");
        _Crest.Show(rarity == HighestRarity);
    }

    public void SelectImageActive(bool isActive) => _Select.Show(isActive);

    /// <summary>Shows the card in grey: its Style can be viewed, but has nothing to gain in the current view.</summary>
    public void SetMonoToneMaterial()
    {
        Object.Grey = true;
        Object.Alpha = .7f;
    }

    public void OnButtonSelect()
    {
        if (_Select is { Shown: true }) return;
        SoundManager.Tap();
        SelectImageActive(true);
        _OnSelect?.Invoke();
    }
}
