namespace MirelQuorin;

/// <summary>What some awakenings cost, and how high a Style can rise by them. The pattern of its own colour is used up first.</summary>
public readonly record struct AwakePlan(int PreviewLevel, int UseGold, int NeedItemCount, int NeedExclusiveItemCount, int NeedNormalItemCount)
{
    public static AwakePlan Of(StyleEntity.StyleInfo style, List<StyleEntity.StyleAwakeInfo> steps, int count, int ownColourHeld)
    {
        var from = style.max_lv.Number();
        var taken = steps.Where(step => step.max_lv.Number() > from).Take(count).ToList();
        var patterns = taken.Sum(step => step.item_count);
        var own = Math.Min(patterns, ownColourHeld);
        return new(taken.Count == 0 ? from : taken[^1].max_lv.Number(), taken.Sum(step => step.use_gold), patterns, own, patterns - own);
    }

    /// <summary>The awakenings that a Style has before it.</summary>
    public static int Open(StyleEntity.StyleInfo style, List<StyleEntity.StyleAwakeInfo> steps) =>
        steps.Count(step => step.max_lv.Number() > style.max_lv.Number() && step.max_lv.Number() <= style.comp_lv.Number());
}
