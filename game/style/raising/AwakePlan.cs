namespace MirelQuorin;

/// <summary>The costs of some awakenings, and the maximum level that they give a Style. Patterns of the Style's own colour are used first.</summary>
public readonly record struct AwakePlan(int PreviewLevel, int UseGold, int NeedItemCount, int NeedExclusiveItemCount, int NeedNormalItemCount)
{
    public static AwakePlan Of(StyleEntity.StyleInfo style, List<StyleEntity.StyleAwakeInfo> steps, int count, int ownColourHeld)
    {
        var from = style.max_lv.ToInt();
        var taken = steps.Where(step => step.max_lv.ToInt() > from).Take(count).ToList();
        var patterns = taken.Sum(step => step.item_count);
        var own = Math.Min(patterns, ownColourHeld);
        return new(taken.Count == 0 ? from : taken[^1].max_lv.ToInt(), taken.Sum(step => step.use_gold), patterns, own, patterns - own);
    }

    /// <summary>The number of awakenings that are left for a Style.</summary>
    public static int StepsLeft(StyleEntity.StyleInfo style, List<StyleEntity.StyleAwakeInfo> steps) =>
        steps.Count(step => step.max_lv.ToInt() > style.max_lv.ToInt() && step.max_lv.ToInt() <= style.comp_lv.ToInt());
}
