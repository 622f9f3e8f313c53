/*
 * Decides which equipment and items each view lists, and in which order. InitEachPanelData turns
 * the server's lists into rows, and FilterAndSortEqInfoList then keeps those that match the
 * player's filters and can be chosen in the view, sorts them and puts items first. The rules about
 * worn, strengthened and awakened pieces are shared with the detail and awakening views, so a
 * change here also affects their buttons. Nothing is stored between calls.
 */
using static MirelQuorin.EqSelectionView;

namespace MirelQuorin;

/// <summary>Filters and sorts the equipment for each view.</summary>
public static class EqLists
{
    /// <summary>The player's choice of filters and sort order.</summary>
    public readonly record struct ListOptions(FILTER_EQTYPE Type, FILTER_STYLETYPE Colour, SORT_ID Sort, bool HidesLocked);

    /// <summary>
    /// Further sort keys for lists of pieces, in order of importance. The third adds up three stats
    /// and compares only their sum.
    /// </summary>
    static readonly Func<EquipmentEntity.EqInfo, double>[] statValues =
        [eq => eq.atk, eq => eq.def, eq => eq.hp + eq.skt + eq.agi, eq => eq.cri_rate, eq => eq.cri_dmg, eq => eq.guard_rate, eq => eq.guard_dmg];

    public static bool IsMaterial(EqViewType view) => view is EqViewType.EQ_STR_ITEM or EqViewType.EQ_AWAKE_ITEM;

    /// <summary>Returns the next of the sort orders that a view offers.</summary>
    public static SORT_ID NextSort(EqViewType view, SORT_ID now)
    {
        SORT_ID[] steps = view switch
        {
            EqViewType.EQ_LIST => [SORT_ID.REGISTDATE_DESCENDING, SORT_ID.REGISTDATE_ASCENDING, SORT_ID.RARITY_DESCENDING, SORT_ID.RARITY_ASCENDING,
                SORT_ID.LV_DESCENDING, SORT_ID.LV_ASCENDING],
            EqViewType.EQ_STR or EqViewType.EQ_AWAKE =>
                [SORT_ID.REGISTDATE_DESCENDING, SORT_ID.RARITY_DESCENDING, SORT_ID.LV_DESCENDING, SORT_ID.LV_ASCENDING],
            EqViewType.EQ_SELL => [SORT_ID.RARITY_ASCENDING, SORT_ID.LV_ASCENDING, SORT_ID.REGISTDATE_DESCENDING],
            EqViewType.EQ_STR_ITEM => [SORT_ID.RARITY_ASCENDING, SORT_ID.RARITY_DESCENDING],
            _ => [SORT_ID.RARITY_ASCENDING, SORT_ID.RARITY_DESCENDING, SORT_ID.LV_ASCENDING],
        };
        // An order that the view doesn't offer has index -1 and so leads to the first step. The
        // last one wraps around: with two steps, index 1 gives (1 + 1) % 2 = 0.
        return steps[(Array.IndexOf(steps, now) + 1) % steps.Length];
    }

    /// <summary>Returns all equipment. If a piece is being strengthened or awakened, adds the items that can be used for that.</summary>
    public static List<EqPanelData> InitEachPanelData(EqViewType view, EquipmentEntity.EqInfo? target)
    {
        var pieces = (ApiCommonDto.userEqInfo?.eq_list ?? []).ConvertAll(piece => new EqPanelData { eqinfo = piece });
        if (!IsMaterial(view) || target == null) return pieces;
        // Item data holds the type as text. Strengthening items must be listed for this type by
        // the server, awakening items need an id that ends with it. Each unit becomes a row of its
        // own, so that units can be chosen singly: a count of 3 gives item_number 0, 1 and 2.
        // Limits.ToStrengthen caps the rows per item in both views.
        var type = $"{target.eq_type_id}";
        return
        [
            .. pieces,
            .. from item in ApiCommonDto.userItemList ?? []
            where view == EqViewType.EQ_STR_ITEM
                ? item.item_type_id == (int)ItemType.EQ_STR
                    && ApiCommonDto.userEqStrengthInfo?.material_item_list?.Exists(material => material.item_id == item.item_id
                        && material.eq_type_id == type) == true
                : item.item_type_id == (int)ItemType.EQ_AWAKE && item.item_id.EndsWith(type)
            from unit in Enumerable.Range(0, Math.Min(item.item_count, Limits.ToStrengthen))
            select new EqPanelData { iteminfo = item, item_number = unit },
        ];
    }

    /// <summary>Items are always listed before pieces.</summary>
    public static List<EqPanelData> FilterAndSortEqInfoList(List<EqPanelData> all, EqViewType view, EquipmentEntity.EqInfo? target, ListOptions options)
    {
        Log.Debug($"view = {view}");
        var fitting = all.Where(row => Matches(row, options) && CanChoose(view, target, row, options.HidesLocked));
        // OrderBy is stable, so the order made by Sort survives within the items and within the
        // pieces. False comes before true, which puts items first.
        return [.. Sort(fitting, IsMaterial(view), options.Sort).OrderBy(row => row.iteminfo == null)];
    }

    /// <summary>Whether a thing can be chosen in a view, apart from the filters.</summary>
    public static bool CanChoose(EqViewType view, EquipmentEntity.EqInfo? target, EqPanelData row, bool hidesLocked) =>
        IsMaterial(view) ? IsUsableMaterial(row, target, hidesLocked) && !IsAtLimit(view, target!) : row.eqinfo != null && CanChoose(view, row.eqinfo);

    /// <summary>
    /// A negative colour is treated as 0. A filter for a type of equipment also drops items, since
    /// they have no eqinfo to compare.
    /// </summary>
    static bool Matches(EqPanelData row, ListOptions options) => StyleColour.MatchesFilter(Math.Max(0, (int)options.Colour), row.Colour) && options.Type switch
    {
        FILTER_EQTYPE.NONE => true,
        FILTER_EQTYPE.ITEM => row.iteminfo != null,
        _ => row.eqinfo?.eq_type_id == (int)options.Type,
    };

    /// <summary>
    /// For a sale the flag must be exactly "0", and the piece must not be worn. Views not named
    /// here accept any piece.
    /// </summary>
    public static bool CanChoose(EqViewType view, EquipmentEntity.EqInfo piece) => view switch
    {
        EqViewType.EQ_STR => CanBeStrengthened(piece),
        EqViewType.EQ_AWAKE => CanBeAwakened(piece),
        EqViewType.EQ_SELL => !IsWorn(piece) && piece.lock_flag == "0",
        _ => true,
    };

    public static bool IsWorn(EquipmentEntity.EqInfo piece) => piece.style_id is not (null or "" or "0");

    /// <summary>Accessories can neither be strengthened nor awakened.</summary>
    static bool CanBeRaised(EquipmentEntity.EqInfo piece) => piece.eq_type_id != (int)EqType.ACCESSORY;

    /// <summary>
    /// Levels are texts and are only compared for equality. max_lv is the present limit, comp_lv
    /// the last one that awakening can reach. A piece at 40 of 40 with comp_lv 45 can't be
    /// strengthened until an awakening raises max_lv.
    /// </summary>
    public static bool CanBeStrengthened(EquipmentEntity.EqInfo piece) => CanBeRaised(piece) && piece.lv != piece.max_lv && piece.lv != piece.comp_lv;
    public static bool CanBeAwakened(EquipmentEntity.EqInfo piece) => CanBeRaised(piece) && piece.max_lv != piece.comp_lv;

    /// <summary>Whether materials would have no effect on the piece in this view.</summary>
    public static bool IsAtLimit(EqViewType view, EquipmentEntity.EqInfo piece) => view switch
    {
        EqViewType.EQ_STR_ITEM => !CanBeStrengthened(piece),
        EqViewType.EQ_AWAKE_ITEM => !CanBeAwakened(piece),
        _ => false,
    };

    /// <summary>
    /// Whether a thing can be used as material. A piece made for one Style takes only copies of itself; all others take items and any piece of
    /// their type that isn't made for one Style.
    /// </summary>
    static bool IsUsableMaterial(EqPanelData row, EquipmentEntity.EqInfo? target, bool hidesLocked)
    {
        // CanChoose relies on this check: it passes the target on to IsAtLimit only after this
        // method has returned true.
        if (target == null) return false;
        var special = !string.IsNullOrEmpty(target.style_target_id);
        // The target itself is ruled out by its user_eq_id, so a second copy with the same eq_id
        // still qualifies. Locked pieces are left out only if the player hides them.
        return row.eqinfo is not { } piece ? !special
            : piece.user_eq_id != target.user_eq_id && !row.IsWorn && piece.eq_type_id == target.eq_type_id && !(hidesLocked && piece.lock_flag == "1")
                && (special ? piece.eq_id == target.eq_id : string.IsNullOrEmpty(piece.style_target_id));
    }

    static IEnumerable<EqPanelData> Sort(IEnumerable<EqPanelData> rows, bool material, SORT_ID sort)
    {
        // Materials are compared without these stats, and so are rows without a sort order. In
        // other lists a row without a piece counts as 0.
        var own = material || sort == SORT_ID.NONE ? [] : statValues.Select<Func<EquipmentEntity.EqInfo, double>, Func<EqPanelData, double>>(
            figure => row => row.eqinfo == null ? 0 : figure(row.eqinfo));
        // The main key comes first, the others follow as further keys. SORT_ID.NONE falls to the
        // last case and sorts by rarity, then level.
        Func<EqPanelData, double>[] keys = sort switch
        {
            SORT_ID.LV_ASCENDING or SORT_ID.LV_DESCENDING => [row => row.Level, .. own, row => row.rarity],
            SORT_ID.REGISTDATE_ASCENDING or SORT_ID.REGISTDATE_DESCENDING => [row => row.eqinfo?.regist_date ?? 0],
            _ => [row => row.rarity, .. own, row => row.Level],
        };
        // One direction holds for all keys, so ascending rarity also puts the lower levels first.
        // SORT_ID.NONE counts as descending.
        var up = sort is SORT_ID.RARITY_ASCENDING or SORT_ID.LV_ASCENDING or SORT_ID.REGISTDATE_ASCENDING;
        return keys.Aggregate(new SortOptions<EqPanelData>.Order(rows), (order, key) => up ? order.Up(key) : order.Down(key)).Records;
    }
}
