/*
 * Fills a panel with one Style: pictures and texts first, then scores and skills, and finally the
 * figure, which appears only once its load has answered. Init is the way in and sets the panel's
 * contents anew for the Style it is given. It calls two overloads named Show, told apart by their
 * arguments: one writes the battle values, the other spreads the skills over the skill panels.
 * Closing is left to GachaView.
 */
using System.Globalization;

namespace MirelQuorin;

/// <summary>The details of a Style that can be drawn, shown beside the list of rewards.</summary>
public sealed class GachaStyleDetailView : Component
{
    Image _Background, _styleRairytyText, _mark;
    Figure _rigCharaTemplate;
    Label _styleNameText, _charaNameText, _totalBattleScoreText, _hpText, _atkText, _defText, _mindText, _agiText;
    Label _avoidRateText, _crRateText, _crValueText, _gdRateText, _gdValueText, _descriptionText;
    Scroll _scrollDescriptionText;
    List<StyleSkillPanel> _activeSkillPanelList = [], _passiveSkillPanelList = [];

    /// <summary>Covers the scene below, if the list isn't open.</summary>
    SceneObject _Backdrop;

    public void Init(StyleEntity.StyleInfo style, bool besideTheList = false)
    {
        _Backdrop.Shown = !besideTheList;
        _Background.Picture = Resources.LoadSprite("", $"book_window_{style.style_type_id}");
        _mark.Picture = StyleColour.PictureOf("mark", style.style_type_id);
        _scrollDescriptionText.ToBeginning();
        (_styleNameText.Text, _charaNameText.Text, _descriptionText.Text) = (style.style_name, style.chara_name, style.story_text);
        _styleRairytyText.Picture = RarityStars.Large(style.rarity);
        Show(style.total_score, style.total_param_info);
        // A missing list is treated as an empty one, so that the panels are still cleared and
        // don't keep the skills of the Style shown before.
        Show(style.skill_list ?? []);

        // Hidden until the load answers, or the figure of the previous Style would stand beside
        // the new texts.
        _rigCharaTemplate.Enabled = false;
        _rigCharaTemplate.Load(style.style_id, style.chara_id, good =>
        {
            if (!good) Log.Error($"there is no figure of {style.style_id}");
            _rigCharaTemplate.Enabled = good;
            _rigCharaTemplate.Object.Play("next");
        });
    }

    void Show(string score, StyleEntity.TotalParamInfo total)
    {
        _totalBattleScoreText.Text = score.WithCommas();
        // Whole numbers with grouped digits, so 12345 reads 12,345 where the culture groups with
        // commas, and 0 stays 0.
        foreach (var (label, value) in new[] { (_hpText, total.hp), (_atkText, total.atk),
            (_defText, total.def), (_mindText, total.skt), (_agiText, total.agi) })
            label.Text = $"{value:#,0}";
        // One decimal place, with a point whatever the device's language is: 12.34 becomes 12.3.
        foreach (var (label, value) in new[]
        {
            (_avoidRateText, total.avd), (_crRateText, total.cri_rate), (_crValueText, total.cri_dmg), (_gdRateText, total.guard_rate),
            (_gdValueText, total.guard_dmg),
        }) label.Text = value.ToString("f1", CultureInfo.InvariantCulture);
    }

    /// <summary>Shows two skills and then the abilities. Unused places stay empty.</summary>
    void Show(List<SkillEntity.SkillInfo> skills)
    {
        // The active panels come first, so the position in the skill list alone decides the panel.
        // With two active panels, the third skill lands in the first passive one.
        var panels = _activeSkillPanelList.Concat(_passiveSkillPanelList).ToList();
        for (var i = 0; i < panels.Count; i++)
        {
            panels[i].Object.Alpha = i < skills.Count ? 1 : 0;
            // Past the end of the list this passes null, so Init of a skill panel has to accept
            // null. Skills beyond the last panel are left out.
            panels[i].Init(skills.ElementAtOrDefault(i), false);
        }
    }

    public void OnButtonClose()
    {
        if (ClickManager.TryTap()) GachaView.Instance.CloseGachaStylePanel();
    }
}
