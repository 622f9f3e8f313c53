/*
 * Decides which pieces the list for a slot offers, and in what order. Of maps a slot to one of
 * three shared instances, and FilterAndSort narrows the pieces by kind, wearer, colour and stat
 * before Sorts puts them in order. The filter choices aren't held in the instances: they are read
 * from Settings.Player at each use, and saved there as soon as they change.
 */
namespace MirelQuorin;

/// <summary>Filters and sort orders for the equipment of one kind of slot. Each kind remembers its own.</summary>
sealed class EquipmentFilter
{
    /// <summary>
    /// The position counts, because StatFilter n reads entry n - 1: 1 is "hp" and 5 is "poison".
    /// The position is also what gets saved, so add new stats at the end, or saved choices will
    /// mean other stats.
    /// </summary>
    static readonly string[] filterStats =
        ["hp", "skt", "agi", "avd", "poison", "paralysis", "sleep", "confusion", "seal", "darkness", "curse", "enchant", "silence"];

    /// <summary>
    /// The keys name saved choices, so they must keep their spelling, or players lose what they
    /// chose.
    /// </summary>
    static readonly EquipmentFilter
        weapons = new(EqType.WEAPON, "S_EQ_LIST_FILTER_WEAPON", new("S_EQ_LIST_SORT_WEAPON", Newest,
            order => Attack(order.Down(piece => piece.rarity)).Down(Level), order => Attack(order.Down(Level)).Down(piece => piece.rarity))),
        protectors = new(EqType.PROTECTOR, "S_EQ_LIST_FILTER_PROTECTOR", new("S_EQ_LIST_SORT_PROTECTOR", Newest,
            order => Defence(order.Down(piece => piece.rarity)).Down(Level), order => Defence(order.Down(Level)).Down(piece => piece.rarity))),
        accessories = new(EqType.ACCESSORY, "S_EQ_LIST_FILTER_ACCSESORY", new("S_EQ_LIST_FILTER_SORT", Newest,
            order => order.Down(piece => piece.rarity).Down(piece => piece.hp + piece.skt + piece.agi).Down(Level)));

    readonly string colourKey;

    EquipmentFilter(EqType type, string colourKey, SortOptions<EquipmentEntity.EqInfo> sorts) => (Type, this.colourKey, Sorts) = (type, colourKey, sorts);

    public EqType Type { get; }
    public SortOptions<EquipmentEntity.EqInfo> Sorts { get; }

    /// <summary>The colour filter: 0 for all, 1 to 3 for one colour.</summary>
    public int ColourFilter { get => Settings.Player.Get(colourKey, 0); set => Save(colourKey, value); }

    /// <summary>The stat that accessories must have: 0 for any, otherwise its position in the list, from 1. Other kinds have no such filter.</summary>
    public int StatFilter
    {
        // Weapons and protectors read 0 whatever is saved, since there is a single key. Otherwise
        // a resistance chosen for accessories would thin out their lists too.
        get => Type == EqType.ACCESSORY ? Settings.Player.Get("S_EQ_LIST_FILTER_RESIST", 0) : 0;
        set => Save("S_EQ_LIST_FILTER_RESIST", value);
    }

    static void Save(string key, int value)
    {
        Settings.Player.Set(key, value);
        Settings.Player.Save();
    }

    /// <summary>
    /// The three accessory slots share one instance, so a filter set for one applies to all three.
    /// Slots not named here get the weapon filter.
    /// </summary>
    public static EquipmentFilter Of(SlotType slot) => slot switch
    {
        SlotType.PROTECTOR_A => protectors,
        SlotType.ACCESSORY_A or SlotType.ACCESSORY_B or SlotType.ACCESSORY_C => accessories,
        _ => weapons,
    };

    /// <summary>The pieces of this kind that the given Style doesn't wear, filtered and sorted.</summary>
    public List<EquipmentEntity.EqInfo> FilterAndSort(IEnumerable<EquipmentEntity.EqInfo> pieces, string wearer) => Sorts.Sort(
        from piece in pieces
        where piece.eq_type_id == (int)Type && piece.style_id != wearer
        where StyleColour.MatchesFilter(ColourFilter, piece.style_type_id)
        where StatFilter == 0 || Stat.Of(filterStats[StatFilter - 1]).Read(piece) > 0
        select piece);

    /// <summary>
    /// Levels have to compare as numbers: as text, 9 would rank above 10.
    /// </summary>
    static int Level(EquipmentEntity.EqInfo piece) => piece.lv.ToInt();
    static SortOptions<EquipmentEntity.EqInfo>.Order Newest(SortOptions<EquipmentEntity.EqInfo>.Order order) => order.Down(piece => piece.regist_date);

    static SortOptions<EquipmentEntity.EqInfo>.Order Attack(SortOptions<EquipmentEntity.EqInfo>.Order order) =>
        order.Down(piece => piece.atk).Down(piece => piece.cri_rate).Down(piece => piece.cri_dmg);

    static SortOptions<EquipmentEntity.EqInfo>.Order Defence(SortOptions<EquipmentEntity.EqInfo>.Order order) =>
        order.Down(piece => piece.def).Down(piece => piece.guard_rate).Down(piece => piece.guard_dmg);
}
