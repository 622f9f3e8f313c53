/*
 * Fills an overlay with one Style. Init keeps the Style, starts loading its figure and calls
 * RefreshView, which can be called again later to redraw the rest from the same Style object. The
 * status panel is given RefreshPopup as a callback, which opens the sheet for a single skill.
 */
namespace MirelQuorin;

/// <summary>The details of one Style, which can be opened in any scene.</summary>
public sealed class CommonStyleDetailView : Overlay<CommonStyleDetailView>
{
    Figure _RigChara;
    Image _Type, _StyleRank;
    Label _styleNameText, _charaNameText, _GiftLevelText, _StyleLevelText, _StyleMaxLevelText;
    Gauge _StyleExpGauge;
    StyleStatusPanel _Status;
    WornIcons _Worn;
    SceneObject _PopupPanel;
    SkillSheet _Sheet;
    StyleEntity.StyleInfo _StyleInfo = new();

    public void Init(StyleEntity.StyleInfo style)
    {
        _StyleInfo = style;
        _PopupPanel.Hide();
        // The old figure is hidden until the load reports true, so it isn't seen beside the new
        // Style's name.
        _RigChara.Hide();
        _RigChara.Load(style.image_id, style.chara_id, worn => _RigChara.Shown = worn);
        _Status.ResetFilters();
        RefreshView();
    }

    public void RefreshView()
    {
        var style = _StyleInfo;
        (_styleNameText.Text, _charaNameText.Text) = (style.style_name, style.chara_name);
        (_StyleLevelText.Text, _StyleMaxLevelText.Text, _GiftLevelText.Text) = (style.lv, style.max_lv, style.gift_lv);
        _StyleExpGauge.Fill = StyleParameterList.ExpProgress(style);
        _Type.Picture = StyleColour.PictureOf("mark", style.style_type_id);
        _StyleRank.Picture = RarityStars.Large(style.rarity);

        // The equipment of other players isn't shown.
        _Worn.Shown = style.user_id is null or "" || style.user_id == HttpManager._userId;
        // For another player's Style the status panel gets neither character nor equipment, since
        // the lists read below come from the player's own files.
        if (!_Worn.Shown)
        {
            _Status.Init(style, null, null, RefreshPopup);
            return;
        }
        // Only pieces worn by this Style are passed on; the character stays null when its list
        // doesn't have it.
        var worn = LocalTextHelper.LoadList<EquipmentEntity.EqInfo>(FileConstants.LOCAL_USER_EQ_LIST).FindAll(piece => piece.style_id == style.style_id);
        var chara = LocalTextHelper.LoadList<StyleEntity.CharaInfo>(FileConstants.LOCAL_USER_CHARA_LIST).Find(chara => chara.chara_id == style.chara_id);
        _Worn.Init(worn);
        _Status.Init(style, chara, worn, RefreshPopup);
    }

    public void RefreshPopup(SkillEntity.SkillInfo skillInfo, EquipmentEntity.EqInfo? from = null)
    {
        _PopupPanel.Show();
        _Sheet.Show(skillInfo, from);
    }

    public static string ConvertValue(int value) => StyleSceneManager.ConvertParam(value);
    public static string ConvertValue(float value) => StyleSceneManager.ConvertParam(value);

    public void OnButtonClose() => OnClose();

    public void OnButtonClosePopup()
    {
        SoundManager.Tap();
        _PopupPanel.Hide();
    }
}
