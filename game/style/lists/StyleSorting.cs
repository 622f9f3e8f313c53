/*
 * Defines how lists of Styles are sorted and filtered, depending on the StyleViewType. A few
 * shared order functions are combined into one SortOptions for each kind of list, stored under its
 * own settings key. Of picks the SortOptions for a view and FilterSettingOf the matching filter
 * key, while FilterAndSort applies the colour filter to the player's Styles and then sorts them.
 */
namespace MirelQuorin;

/// <summary>The sort orders of the lists of Styles. Each list remembers its own.</summary>
static class StyleSorting
{
    /// <summary>
    /// These must stay above the SortOptions below: static fields are initialised from top to
    /// bottom, so the options would otherwise receive null.
    /// </summary>
    static readonly Func<SortOptions<StyleEntity.StyleInfo>.Order, SortOptions<StyleEntity.StyleInfo>.Order>
        newest = order => order.Down(style => style.regist_date),
        oldest = order => order.Up(style => style.regist_date),
        rarest = order => order.Down(style => style.rarity).Down(Level).Down(Score),
        commonest = order => order.Up(style => style.rarity).Up(Level).Up(Score),
        highestLevel = order => order.Down(Level).Down(style => style.rarity).Down(Score),
        lowestLevel = order => order.Up(Level).Down(style => style.rarity).Down(Score);

    /// <summary>
    /// The orders differ in number and position: the second is oldest for all, but rarest for
    /// forStrength.
    /// </summary>
    static readonly SortOptions<StyleEntity.StyleInfo>
        all = new(PrefsConstants.S_STYLE_LIST_SORT, newest, oldest, rarest, commonest, highestLevel, lowestLevel),
        forGifts = new(PrefsConstants.S_GIFT_STYLE_LIST_SORT, newest, oldest, rarest, commonest, highestLevel, lowestLevel),
        forStrength = new(PrefsConstants.S_STR_STYLE_LIST_SORT, newest, rarest, highestLevel),
        forAwakening = new(PrefsConstants.S_AWAKE_STYLE_LIST_SORT, newest, rarest, highestLevel),
        forEquipment = new(PrefsConstants.S_EQ_STYLE_LIST_SORT, newest, rarest, highestLevel);

    /// <summary>
    /// Level and score arrive as text and are compared as numbers, since as text "10" would come
    /// before "9".
    /// </summary>
    static int Level(StyleEntity.StyleInfo style) => style.lv.ToInt();
    static int Score(StyleEntity.StyleInfo style) => style.total_score.ToInt();

    /// <summary>
    /// The list and item views of one task share an object. FilterSettingOf groups the views in the
    /// same way, so a new view needs a case in both to keep its sort and filter together.
    /// </summary>
    public static SortOptions<StyleEntity.StyleInfo> Of(StyleViewType view) => view switch
    {
        StyleViewType.STYLE_STR => forStrength,
        StyleViewType.STYLE_AWAKE or StyleViewType.STYLE_AWAKE_ITEM => forAwakening,
        StyleViewType.STYLE_GIFT or StyleViewType.STYLE_GIFT_ITEM => forGifts,
        StyleViewType.STYLE_EQUIPMENT or StyleViewType.STYLE_EQUIPMENT_ITEM => forEquipment,
        _ => all,
    };

    /// <summary>The setting for the colour filter of a list.</summary>
    public static string FilterSettingOf(StyleViewType view) => view switch
    {
        StyleViewType.STYLE_STR => PrefsConstants.S_STR_STYLE_LIST_FILTER,
        StyleViewType.STYLE_AWAKE or StyleViewType.STYLE_AWAKE_ITEM => PrefsConstants.S_AWAKE_STYLE_LIST_FILTER,
        StyleViewType.STYLE_GIFT or StyleViewType.STYLE_GIFT_ITEM => PrefsConstants.S_GIFT_STYLE_LIST_FILTER,
        StyleViewType.STYLE_EQUIPMENT or StyleViewType.STYLE_EQUIPMENT_ITEM => PrefsConstants.S_EQ_STYLE_LIST_FILTER,
        _ => PrefsConstants.S_STYLE_LIST_FILTER,
    };

    /// <summary>The player's Styles without copies, filtered and sorted.</summary>
    public static List<StyleEntity.StyleInfo> FilterAndSort(StyleViewType view, int filter, int sort) => Of(view).Sort(
        (ApiCommonDto.userStyleInfo?.style_list ?? []).Where(style => style.skill_flag != "1" && StyleColour.MatchesFilter(filter, style.style_type_id)), sort);
}
