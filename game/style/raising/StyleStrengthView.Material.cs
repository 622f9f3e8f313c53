/*
 * Lets the player pick books for the current Style and previews the result before the order is
 * sent. ListMaterials builds a cell for each usable book, and UpdateParam works out everything
 * else from the counts in those cells, so it has to follow each change of them. StrengthInfo must
 * belong to the current Style, which Renew checks before it opens this step again. After a
 * successful order the used books are taken off, and the animation calls Renew to show the new
 * values.
 */
namespace MirelQuorin;

// The second step of strengthening: the player chooses books and sees their effect.
public sealed partial class StyleStrengthView
{
    StyleParameterList _CurrentParamList;
    TapeMeasure _CurrentExpGauge;
    Label _StrengthMaxLabel, _CurrentExpValue, _TotalAddExpValue, _UseGoldValue, _LevelAdd;
    SceneObject _AddParamPanel, _ScrollView, _EmptyText, _StrengthMaxText;
    Button _CancelSelectButton, _StrengthSubmitButton, _AutoButton;
    Template _ItemSelectMaterial;
    List<StyleStrengthSkill> _AddSkillItemList;
    List<StyleMaterialItem> _ItemSelectMaterialList = [];
    long _UseGold, _TotalAddExp;
    /// <summary>
    /// The level that the gauge showed last; UpdateParam needs it to know how many levels the gauge
    /// has to pass.
    /// </summary>
    int _CurrentLv;
    bool _CanMaterialAdd;

    static UserStyleDto.UserStyleStrengthInfo StrengthInfo => ApiCommonDto.userStyleStrengthInfo!;
    static bool IsHighest => Style.lv == Style.max_lv;

    /// <summary>Whether one more book would still have an effect.</summary>
    public bool CanMaterialAdd => _CanMaterialAdd;

    /// <summary>
    /// Starts with no books chosen, while OpenSelectMaterial alone keeps the counts. The header is
    /// set only if the player did not come from the list of Styles.
    /// </summary>
    public void RefreshViewSelectMaterial()
    {
        if (!ChoosesStyle) CommonView.Instance.SetOverlayHeader(this, "イデア強化", true);
        ResetMaterials();
        OpenSelectMaterial();
    }

    public void OpenSelectMaterial()
    {
        OpenMaterialPanel();
        _CurrentParamList.Init(Style);
        ListMaterials();
        UpdateParam(false);
    }

    void ListMaterials()
    {
        // Only books that the server lists for this Style and of which the player has at least one
        // get a cell; at the highest level there are none.
        var owned = from material in IsHighest ? [] : StrengthInfo.material_item_list
                    let item = ApiCommonDto.userItemList?.Find(item => item.item_id == material.item_id)
                    where item is { item_count: > 0 }
                    select (Material: material, Item: item);
        // Read before Fill replaces the cells, so that a renewed list keeps the choice. The item
        // ids must differ, as ToDictionary throws on a duplicate.
        var oldCounts = _ItemSelectMaterialList.ToDictionary(cell => cell.ItemID, cell => cell.UseItemCount);
        _ItemSelectMaterialList =
            _ItemSelectMaterial.Fill(owned, (StyleMaterialItem cell, (ItemEntity.MaterialItemInfo Material, ItemEntity.ItemInfo Item) one) =>
        {
            cell.Init(Style.style_type_id, one.Item, one.Material);
            // If 5 were chosen but only 3 are left, 3 stay chosen; a book without an old cell
            // starts at 0.
            cell.SetItemCount(Math.Min(oldCounts.GetValueOrDefault(cell.ItemID), cell.HaveItemCount));
            (cell.CanAdd, cell.OnSelect) = (() => _CanMaterialAdd, () => UpdateParam(true));
        });
        _StrengthMaxText.Shown = IsHighest;
        _StrengthMaxLabel.Text = HighestLevelText(Style);
        _ScrollView.Shown = !IsHighest;
        _EmptyText.Shown = !IsHighest && _ItemSelectMaterialList.Count == 0;
        _AutoButton.Enabled = _ItemSelectMaterialList.Count > 0;
    }

    /// <summary>Shows the level and stats that the chosen books would give the Style.</summary>
    void UpdateParam(bool animated)
    {
        (_UseGold, _TotalAddExp) = (_ItemSelectMaterialList.Sum(cell => cell.UseGold), _ItemSelectMaterialList.Sum(cell => cell.GetExp));
        // The plan is made from the total of all cells each time, so taking a book away needs no
        // special case.
        var plan = StrengthPlan.Of(Style, StrengthInfo.style_lv_list, _TotalAddExp);
        _CanMaterialAdd = !plan.IsFull;
        var (level, rise) = (plan.Level.lv.ToInt(), plan.Level.lv.ToInt() - Style.lv.ToInt());
        _UseGoldValue.Text = $"{_UseGold:#,0}";
        _UseGoldValue.Color = Rgba.Parse(_UseGold > Gold ? CommonConstants.COLORCODE_DARKRED : CommonConstants.COLORCODE_WHITESMOKE);
        // Gold that is exactly enough is accepted, but an order without any experience is not.
        _StrengthSubmitButton.Enabled = _TotalAddExp > 0 && _UseGold <= Gold;
        _CancelSelectButton.Shown = _TotalAddExp > 0;
        (_TotalAddExpValue.Text, _TotalAddExpValue.Object.State) = _TotalAddExp > 0 ? ($"{_TotalAddExp:#,0}", "") : ("0", "none");
        _CurrentExpValue.Text = plan.IsFull ? "" : $"{plan.Exp:#,0}/{plan.ExpOfLevel:#,0}";
        // From level 12 to 15 the gauge passes 3 levels, and after books are taken away the number
        // is negative. A full plan passes 1 instead.
        if (animated) _CurrentExpGauge.AnimateTo(plan.Progress, plan.IsFull ? 1 : level - _CurrentLv);
        else _CurrentExpGauge.JumpTo(plan.Progress);
        // Set only after the gauge has used the old value.
        _CurrentLv = level;

        // The rise counts from the Style's real level, not from the last preview: 10 to 13 gives
        // "(+3)".
        _AddParamPanel.Shown = rise > 0;
        _LevelAdd.Text = rise > 0 ? $"(+{rise})" : "";
        StatLabel.ShowAll(_AddParamPanel, stat => stat.Read(plan.Level) - stat.Read(Style.base_param_info));
        ShowSkills(rise > 0 ? plan.Skills : []);
    }

    void ShowSkills(List<SkillEntity.SkillInfo> risen)
    {
        foreach (var cell in _AddSkillItemList) cell.Hide();
        var own = Style.skill_list.FindAll(skill => skill.skill_org_id == Style.style_id);
        // Zip stops at the shorter list, so spare cells stay hidden and skills beyond the last
        // cell are not shown.
        foreach (var (cell, skill) in _AddSkillItemList.Zip(own))
        {
            cell.Show();
            // The list may hold a skill more than once, and the last entry wins. Without an entry
            // the cell gets null and shows the skill unchanged.
            cell.Init(skill, risen.FindLast(other => other.skill_id == skill.skill_id));
        }
    }

    public void OnButtonAutoSelectMaterial()
    {
        SoundManager.Tap();
        if (IsHighest) return;
        var chosen = StrengthPlan.ChooseMaterials(Style, StrengthInfo.style_lv_list, StrengthInfo.material_item_list, ApiCommonDto.userItemList!);
        // Books that were not picked get 0, so the automatic choice replaces the player's own
        // instead of adding to it.
        foreach (var cell in _ItemSelectMaterialList) cell.SetItemCount(chosen.GetValueOrDefault(cell.ItemID));
        UpdateParam(true);
    }

    public void OnButtonCancelSelect()
    {
        SoundManager.Tap();
        ResetMaterials();
        UpdateParam(true);
    }

    /// <summary>
    /// Changes only the counts; the sums and labels stay old until UpdateParam runs.
    /// </summary>
    protected override void ResetMaterials()
    {
        foreach (var cell in _ItemSelectMaterialList) cell.SetItemCount(0);
    }

    public void OnButtonSubmitStrength()
    {
        if (!ClickManager.TryTap()) return;
        var order = _ItemSelectMaterialList.Where(cell => cell.UseItemCount > 0)
            .Select(cell => ApiCommonDto.userItemList!.Find(item => item.item_id == cell.ItemID)!.Of(cell.UseItemCount)).ToList();
        UserStyleStrengthApi.Instance.PostData(Style.style_id, Style.user_style_id, order);
    }

    public void ResultStrengthApi()
    {
        // Stops a second order until UpdateParam decides anew.
        _StrengthSubmitButton.Enabled = false;
        // The player may choose others before the new values are shown.
        foreach (var cell in _ItemSelectMaterialList) cell.RemoveUsed();
        PlaySuccess("strength", SoundConstants.SYSTEM_STR_EFFECT, SoundConstants.STYLE_STRENGTH);
    }

    public void OnButtonCloseStrengthMaterial()
    {
        SoundManager.Tap();
        CloseMaterial();
    }

    protected override void OpenList()
    {
        if (ChoosesStyle)
        {
            CloseMaterial();
            return;
        }
        // Remembered first, so that the list can start with the Style the player was just looking
        // at.
        Remember(Style);
        StyleSceneManager.Instance.OpenStyleStrength();
    }

    /// <summary>Goes back to the list, or to the page from which the materials were opened.</summary>
    void CloseMaterial()
    {
        // Must be hidden first, because Renew and StepBack tell from this panel which step is
        // open.
        _MaterialSelectPanel.Hide();
        if (ChoosesStyle)
        {
            BuildSelectPanel();
            return;
        }
        Hide();
        CommonView.Instance.MenuSetting();
        StyleDetailView.Instance.RefreshView(true);
    }
}
