/*
 * Fills the shared lists of Styles, equipment and help pages from the master data. MakeLists
 * appends to them, so it must run only once, and the lists are empty until then.
 */
namespace MirelQuorin.Backend;

// Lists that are the same for all players. They are created only once.
public sealed partial class MasterRecords
{
    /// <summary>All Styles at their highest level, for players who don't have them yet.</summary>
    public List<StyleEntity.StyleInfo> Styles { get; } = [];

    public List<EquipmentEntity.EqInfo> Equipment { get; } = [];

    public List<UserDownloadDto.HelpTypeInfo> Help { get; } = [];

    void MakeLists()
    {
        foreach (var style in master.Styles)
        {
            var rarity = master.Rarities[style.rarity];
            // Uses the level after all awakenings, and totals without any equipment.
            var info = Describe(style, rarity.comp_lv, rarity);
            info.skill_list = Skills(style, rarity.comp_lv);
            FillTotals(info, null, []);
            Styles.Add(info);
        }
        // Described as unowned pieces, at the level that also limits the equipment of invented
        // players.
        Equipment.AddRange(master.Equipment.Select(eq => Describe(eq, master.Rules.eq_max_lv)));
        // A type without pages keeps an empty list; pages follow their order in the master data.
        Help.AddRange(master.HelpTypes.Select(type => new UserDownloadDto.HelpTypeInfo
        {
            help_type_id = type.help_type_id,
            help_type_name = type.help_type_name,
            help_list =
            [
                .. from page in master.Help
                where page.help_type_id == type.help_type_id
                select new UserDownloadDto.HelpInfo
                {
                    help_id = page.help_id, help_type_id = page.help_type_id, help_name = page.help_name, description = page.description,
                },
            ],
        }));
    }
}
