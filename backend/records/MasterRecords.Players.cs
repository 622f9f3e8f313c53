/*
 * Describes invented players as friends, helpers or opponents. Their Styles, equipment and times
 * of login are derived from a few fields of the player, so the same player looks the same each
 * time. Member does the main work for both public methods and keeps its results.
 */
namespace MirelQuorin.Backend;

public sealed partial class MasterRecords
{
    /// <summary>
    /// The records in it are handed out again on later calls, so callers must copy them before
    /// changing anything, as FightRecords does.
    /// </summary>
    readonly Dictionary<(string Player, string Style), (StyleEntity.StyleInfo Info, List<EquipmentEntity.EqInfo> Worn)> memberCache = [];

    /// <summary>Describes an invented player as a friend or helper.</summary>
    public UserInfoEntity.FriendInfo Describe(Player other, FriendStatus status, DateTime now)
    {
        // The first Style is the one he lends and shows as his icon, so his list must not be
        // empty.
        var lent = master.Styles[other.style_ids[0]];
        var (info, worn) = Member(other, lent);
        // The minute comes from his id: 125 gives 5 minutes past his hour.
        var today = now.Date.AddHours(other.hour).AddMinutes(int.Parse(other.player_id) % 60);
        // A time still ahead today is moved to yesterday. At 9:00, a login at 20:05 was 12 full
        // hours ago.
        var seen = today <= now ? today : today.AddDays(-1);
        var hours = (int)(now - seen).TotalHours;
        return new()
        {
            user_id = other.player_id,
            status = (int)status,
            user_name = other.user_name,
            player_lv = Text(other.player_lv),
            login_datetime = Text(Timestamp(seen)),
            login_date = Date(seen),
            login_text = hours == 0 ? "さっき" : $"{hours}時間前",
            icon_chara_id = lent.chara_id,
            icon_style_id = lent.style_id,
            friend_chara_id = lent.chara_id,
            friend_style_id = lent.style_id,
            tutorial_flag = "1",
            user_code = UserCode(other),
            style_info = info,
            eq_list = worn,
        };
    }

    /// <summary>Returns the code by which an invented player can be found.</summary>
    public static string UserCode(Player other) => "9" + (long.Parse(other.player_id) * 7919 % 100_000_000).ToString("00000000");

    /// <summary>Returns an invented player's party and, separately, the Styles in it.</summary>
    public (UserPartyDto.PartyInfo Party, List<StyleEntity.StyleInfo> Styles) Party(Player other)
    {
        var formation = master.Formations[other.formation_id];
        // Keeps the order of style_ids, which decides each Style's place in the formation.
        var members = other.style_ids.ConvertAll(id => Member(other, master.Styles[id]).Info);
        return (Describe("1", formation, other.player_id, [.. members]), members);
    }

    (StyleEntity.StyleInfo Info, List<EquipmentEntity.EqInfo> Worn) Member(Player other, Style style)
    {
        if (memberCache.TryGetValue((other.player_id, style.style_id), out var known)) return known;
        var info = Describe(style, other.style_lv, master.Rarities[style.rarity]);
        info.user_id = other.player_id;
        info.skill_list = Skills(style, other.style_lv);
        var worn = ChooseEquipment(style, other.style_lv);
        // The skills of the equipment follow the Style's own, each still marked with its origin.
        foreach (var eq in worn) info.skill_list.AddRange(eq.skill_list);
        FillTotals(info, null, worn);
        return memberCache[(other.player_id, style.style_id)] = (info, worn);
    }

    /// <summary>Returns a piece of each kind in the Style's own colour, with a higher rarity at higher levels.</summary>
    List<EquipmentEntity.EqInfo> ChooseEquipment(Style style, int level)
    {
        // The limit for rarity uses whole-number division: 3 below level 25, 4 from 25, 5 from 50
        // and 6 from 75. Pieces meant for a certain Style are left out.
        var worn = new List<EquipmentEntity.EqInfo>();
        foreach (var slot in new[] { SlotType.WEAPON_A, SlotType.PROTECTOR_A, SlotType.ACCESSORY_A })
        {
            // The first digit of a slot's number is the type of its equipment.
            var eq = master.Equipment
                .Where(eq => eq.eq_type_id == (int)slot / 10 && eq.style_type_id == style.style_type_id && eq.rarity <= 3 + level / 25
                    && eq.style_target_id == "")
                .MaxBy(eq => eq.rarity);
            // Without a fitting piece the slot stays empty, so the list can have fewer than three
            // entries.
            if (eq == null) continue;
            var info = Describe(eq, Math.Min(level, master.Rules.eq_max_lv));
            // Changes only this new record, not the entry in the shared Equipment list.
            info.style_id = style.style_id;
            info.slot_id = Text((int)slot);
            worn.Add(info);
        }
        return worn;
    }
}
