using System.Numerics;

namespace MirelQuorin;

/// <summary>
/// Shows a Style, or a piece of equipment with its effect on the current Style. Fills those of the fields that exist on its screen; stats are
/// <see cref="StatLabel"/>s.
/// </summary>
public sealed class StyleParameterList : Component
{
    /// <summary>Values of skill_org_id for skills that come from equipment: weapons, protectors, accessories.</summary>
    static readonly string[] ofEquipment = ["1", "2", "3"];

    Figure? _RigChara;
    CommonImage? _Icon;
    Image? _StyleRank, _Type, _Glass;
    Label? _NameText, _StyleNameText, _StyleLevel, _StyleOnlyMaxLevel, _StyleGiftLevel, _CharaNameText, _Total;
    Label? _RevolutionInfo3, _RevolutionInfo4, _RevolutionInfo5;
    AnimatedNumber? _StyleOnlyLevel;
    SceneObject? _StyleGiftImage, _RevolutionIcon;
    Gauge? _StyleExpGauge;
    StyleDetailViewSkillItem? _SkillSingleItem;
    List<StyleDetailViewSkillItem> _SkillItemList = [];

    /// <summary>Whether a Style has reached its highest level and can be remade with one star more.</summary>
    public static bool CanRevolve(StyleEntity.StyleInfo style) =>
        ApiCommonDto._styleRevolutionFlag == "1" && style is { skill_flag: "0", revo_flag: "1" };

    public void Init(StyleEntity.StyleInfo style)
    {
        if (_Icon) _Icon!.SetImage((int)FileType.Unit, style.image_id, style.chara_id, FileConstants.FILE_OPTION_XS, true);
        if (_RigChara) _RigChara!.Load(style.image_id, style.chara_id, ShowFigure);
        _CharaNameText.SetText(style.chara_name);
        _StyleNameText.SetText(style.style_name);
        _StyleLevel.SetText($"{style.lv}<size=36>/{style.max_lv}</size>");
        if (_StyleOnlyLevel) _StyleOnlyLevel!.Show(style.lv.ToInt());
        _StyleOnlyMaxLevel.SetText(style.max_lv);
        _Total.SetText(style.total_score.WithCommas());
        if (_Type) _Type!.Picture = StyleColour.PictureOf("mark", style.style_type_id);
        if (_Glass) _Glass!.Picture = StyleColour.PictureOf("glass", style.style_type_id);
        if (_StyleRank) _StyleRank!.Picture = RarityStars.Large(style.rarity);
        if (_StyleExpGauge) _StyleExpGauge!.Fill = ExpProgress(style);
        ShowRevolution(style);
        ShowGifts(style);
        StatLabel.ShowAll(Object, style.total_param_info);
        ShowSkills(style.skill_list ?? []);
    }

    /// <summary>Puts the neck at the origin of the figure's parent. The window shows only the upper part, and the characters differ in height.</summary>
    void ShowFigure(bool worn)
    {
        _RigChara!.Shown = worn;
        // The shown rig may be in motion, so a second one at rest is measured.
        if (worn && new RigPlayer(_RigChara.Data).BonePosition("head", Matrix3x2.CreateScale(_RigChara.Object.Scale)) is { } neck)
            _RigChara.Object.Position = new(0, -neck.Y);
    }

    /// <summary>The progress within the level, from 0 to 1; always 1 at the highest level.</summary>
    public static float ExpProgress(StyleEntity.StyleInfo style) =>
        style.lv == style.max_lv || style.exp + style.need_exp == 0 ? 1 : (float)style.exp / (style.exp + style.need_exp);

    void ShowRevolution(StyleEntity.StyleInfo style)
    {
        _RevolutionIcon.Show(CanRevolve(style));
        // Only the view that raises levels tells what is possible at the highest one.
        var isPossible = ApiCommonDto._styleViewType == StyleViewType.STYLE_STR && ApiCommonDto._styleRevolutionFlag == "1"
            && style.skill_flag == "0" && style.rarity < style.max_rarity.ToInt();
        foreach (var (info, rarity) in new[] { (_RevolutionInfo3, RarityType.R), (_RevolutionInfo4, RarityType.SR), (_RevolutionInfo5, RarityType.SSR) })
        {
            var needs = CanRevolve(style) ? "" : $"{(style.max_lv == style.comp_lv ? "" : "覚醒して")}Lv{style.comp_lv}になると、";
            info.SetText($"{needs}★{style.rarity + 1}に仕立て直せます");
            info.Show(isPossible && style.rarity == (int)rarity);
        }
    }

    void ShowGifts(StyleEntity.StyleInfo style)
    {
        var own = style.user_style_id == "0";
        _StyleGiftLevel.SetText(style.gift_lv);
        _StyleGiftLevel.Show(own);
        _StyleGiftImage.Show(own);
    }

    /// <summary>Shows two skills, then two abilities.</summary>
    void ShowSkills(List<SkillEntity.SkillInfo> all)
    {
        foreach (var cell in _SkillItemList) cell.Hide();
        var own = all.FindAll(skill => !ofEquipment.Contains(skill.skill_org_id));
        for (var i = 0; i < _SkillItemList.Count; i++)
        {
            var type = i < 2 ? SkillType.SKILL : SkillType.ABILITY;
            if (own.Where(skill => skill.skill_type_id == (int)type).ElementAtOrDefault(i % 2) is { } skill) Show(_SkillItemList[i], skill);
        }
    }

    static void Show(StyleDetailViewSkillItem cell, SkillEntity.SkillInfo skill, EquipmentEntity.EqInfo? from = null)
    {
        cell.Show();
        cell.Init(skill, from, false);
        cell.OnSelect = () => StyleSkillPopUp.Instance.Open(skill, from);
    }

    public static string ConvertValue(int value) => StyleSceneManager.ConvertParam(value);
    public static string ConvertValue(float value) => StyleSceneManager.ConvertParam(value);

    public void Init(EquipmentEntity.EqInfo eq)
    {
        if (_Icon) _Icon!.SetImage((int)FileType.Equipment, eq.image_id, $"{eq.eq_type_id}", FileConstants.FILE_OPTION_SS, true);
        _NameText.SetText(eq.eq_name);
        var worth = StyleSceneManager.CurrentStyleInfo is { } style ? StyleStats.GetFactors(eq, style, ApiCommonDto._styleTypeRate) : (1, 1);
        StatLabel.ShowAll(Object, stat => StyleStats.GetBonus(stat, eq, worth));
        if (!_SkillSingleItem) return;
        _SkillSingleItem!.Hide();
        if (eq.skill_list is [var skill, ..]) Show(_SkillSingleItem, skill, eq);
    }
}
