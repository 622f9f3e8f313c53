namespace MirelQuorin;

// The second step of awakening: how many awakenings, and what they cost. Each is a button on the Style's coat.
public sealed partial class StyleAwakeView
{
    /// <summary>The kinds of patterns: those of the Style's own colour, and white ones for all.</summary>
    public enum AwakeItemType { Exclusive, Normal }
    public const int MaxMaterialNum = 2;

    static readonly Rgba normal = Rgba.Parse(CommonConstants.COLORCODE_WHITESMOKE), ready = Rgba.Parse(CommonConstants.COLORCODE_SKYBLUE),
        lacking = Rgba.Parse(CommonConstants.COLORCODE_DARKRED), cost = Rgba.Parse("on_gold");

    Image _Glass, _Cloth;
    Label _StyleTextLevel, _MaxAddLevelText, _CompAddLevelText, _AwakeCountText, _NeedMaterialCount, _UseGoldValue;
    AnimatedNumber _MaxLevelText;
    SceneObject _Arrow;
    LongTapCheck _CountUpButton, _CountDownButton;
    Button _SubmitAwakeButton;

    /// <summary>The white pattern, then the one of the Style's own colour.</summary>
    List<StyleMaterialItem> _ItemSelectMaterialList;
    Template _CoatButton;
    SceneObject _Needle;
    List<CoatButton> buttons = [];
    ItemEntity.ItemInfo? _Normal, _Exclusive;
    int _AwakeCount;
    StepAccumulator steps;

    static UserStyleDto.UserStyleAwakeInfo AwakeInfo => ApiCommonDto.userStyleAwakeInfo!;

    int _HaveTotalItemCount => (_Normal?.item_count ?? 0) + (_Exclusive?.item_count ?? 0);

    /// <summary>Without any patterns, the plan asks for those of the Style's own colour.</summary>
    AwakePlan Plan => AwakePlan.Of(Style, AwakeInfo.style_awake_list, _AwakeCount, _HaveTotalItemCount == 0 ? int.MaxValue : _Exclusive?.item_count ?? 0);

    void BuildMaterialPanel()
    {
        OpenMaterialPanel();
        var style = Style;
        _CountUpButton._longTapDelegate = _CountDownButton._longTapDelegate = OnButtonItemCount;
        _Glass.Picture = StyleColour.PictureOf("glass", style.style_type_id);
        _Cloth.Picture = StyleColour.PictureOf("cloth", style.style_type_id);
        (_StyleTextLevel.Text, _CompAddLevelText.Text) = (style.lv, $"/{style.comp_lv}");
        _MaxLevelText.Show(style.max_lv.ToInt());
        FindMaterials();
        _AwakeCount = Math.Min(_AwakeCount, AwakePlan.StepsLeft(style, AwakeInfo.style_awake_list));
        // The needle is a child of one of the buttons, and would be destroyed with it.
        _Needle.MoveTo(_MaterialSelectPanel);
        buttons = _CoatButton.Fill(AwakeInfo.style_awake_list, (CoatButton button, StyleEntity.StyleAwakeInfo step) => button.Init(step.max_lv));
        ShowPlan();
    }

    protected override void ResetMaterials() => _AwakeCount = 0;

    /// <summary>Finds the two kinds of patterns. One that the player has never had isn't shown.</summary>
    void FindMaterials()
    {
        var known = AwakeInfo.item_ids.Select(id => ApiCommonDto.userItemList?.Find(item => item.item_id == id)).OfType<ItemEntity.ItemInfo>().ToList();
        (_Normal, _Exclusive) = (known.Find(item => KindOf(item) == AwakeItemType.Normal), known.Find(item => KindOf(item) == AwakeItemType.Exclusive));
        foreach (var (cell, item) in _ItemSelectMaterialList.Zip([_Normal, _Exclusive]))
        {
            cell.Shown = item != null;
            if (item != null) cell.Init(Style.style_id, item, item.item_id);
        }
    }

    static AwakeItemType KindOf(ItemEntity.ItemInfo item) => item.style_type_id == 0 ? AwakeItemType.Normal : AwakeItemType.Exclusive;

    /// <summary>Changes the number of awakenings, up to those that are left.</summary>
    public void OnButtonItemCount(float value)
    {
        var count = Math.Clamp(_AwakeCount + steps.Add(value), 0, AwakePlan.StepsLeft(Style, AwakeInfo.style_awake_list));
        if (count == _AwakeCount) return;
        SoundManager.Tap();
        _AwakeCount = count;
        ShowPlan();
    }

    void ShowPlan()
    {
        var plan = Plan;
        var (tooExpensive, tooFew) = (plan.UseGold > Gold, plan.NeedItemCount > _HaveTotalItemCount);
        (_MaxAddLevelText.Text, _Arrow.Shown, _MaxAddLevelText.Shown) = ($"{plan.PreviewLevel}", _AwakeCount > 0, _AwakeCount > 0);
        _MaxAddLevelText.Color = tooExpensive || tooFew ? lacking : ready;
        _AwakeCountText.Text = _AwakeCount == 0 ? "0" : $"+{_AwakeCount}";
        _AwakeCountText.Color = _AwakeCount == 0 ? normal : tooExpensive || tooFew ? lacking : ready;
        (_UseGoldValue.Text, _UseGoldValue.Color) = ($"{plan.UseGold:#,0}", tooExpensive ? lacking : cost);
        (_NeedMaterialCount.Text, _NeedMaterialCount.Color) = ($"{plan.NeedItemCount:#,0}", tooFew ? lacking : normal);
        _ItemSelectMaterialList[0].UpdateUseCount(plan.NeedNormalItemCount);
        _ItemSelectMaterialList[1].UpdateUseCount(plan.NeedExclusiveItemCount);
        _SubmitAwakeButton.Enabled = _AwakeCount > 0 && !tooExpensive && !tooFew;
        ShowSteps();
    }

    /// <summary>Shows the state of each button: sewn on, chosen, or open. The needle marks the last chosen one.</summary>
    void ShowSteps()
    {
        var done = buttons.Count - AwakePlan.StepsLeft(Style, AwakeInfo.style_awake_list);
        for (var i = 0; i < buttons.Count; i++)
            buttons[i].Show(i < done ? CoatButton.StepState.Done : i < done + _AwakeCount ? CoatButton.StepState.Chosen : CoatButton.StepState.Open);
        _Needle.Shown = _AwakeCount > 0;
        if (_AwakeCount > 0) _Needle.MoveTo(buttons[done + _AwakeCount - 1].Object);
    }

    public void OnButtonSubmitAwake()
    {
        if (_AwakeCount == 0 || !ClickManager.TryTap()) return;
        var plan = Plan;
        var order = new List<ItemEntity.ItemInfo>();
        if (_Exclusive != null) order.Add(_Exclusive.Of(plan.NeedExclusiveItemCount));
        if (_Normal != null) order.Add(_Normal.Of(plan.NeedNormalItemCount));
        UserStyleAwakeApi.Instance.PostData(Style.style_id, Style.user_style_id, $"{_AwakeCount}", order);
    }

    public void ResultAwakeApi()
    {
        _SubmitAwakeButton.Enabled = false;
        foreach (var button in buttons) button.Complete();
        _Needle.Hide();
        // The player may choose others before the new values are shown.
        ResetMaterials();
        FindMaterials();
        PlaySuccess("awake_cr", SoundConstants.SYSTEM_AWAKE_EFFECT, SoundConstants.STYLE_AWAKE);
    }
}
