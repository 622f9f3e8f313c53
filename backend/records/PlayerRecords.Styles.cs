/*
 * Turns the player's characters and owned Styles into client records. Describe works out level,
 * closeness, skills and equipment for one Style, then stores the record on the OwnedStyle together
 * with the state it was built from. While that state compares equal, the same object is returned
 * again, even through another PlayerRecords, so callers must not change it. CharasById and Worn
 * supply the character levels and the equipment that go into both state and record.
 */
namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    /// <summary>
    /// This and wornByStyle are filled on first use and then reused, so wins or equipment that
    /// change afterwards don't show through the same instance.
    /// </summary>
    Dictionary<string, StyleEntity.CharaInfo>? charas;
    ILookup<string, EquipmentEntity.EqInfo>? wornByStyle;

    /// <summary>Returns all thirteen characters. The player has them from the beginning.</summary>
    public List<StyleEntity.CharaInfo> Charas() => [.. CharasById().Values];

    public List<StyleEntity.StyleInfo> Styles() => [.. player.Styles.Select(Describe)];

    public StyleEntity.StyleInfo Describe(OwnedStyle owned)
    {
        var style = master.Styles[owned.Id];
        var chara = CharasById()[style.chara_id];
        var worn = owned.Copy == "0" ? Worn()[owned.Id].ToArray() : [];
        var orbs = string.Concat(OrbsOf(owned).Select(orb => $"{orb.Skill}:{orb.Id} "));
        var inherited = (owned.Inherited, owned.InheritedFrom, owned.InheritedAwakenings);
        // An input that is added to the record must be added here too, or a change in it would go
        // unnoticed and the cached record would be returned.
        var state = new StyleState(owned.Exp, owned.Rarity, owned.Awakenings, owned.GiftExp, inherited, chara.lv, orbs, worn);
        if (owned.CachedRecord is { } cached && cached.State.Equals(state)) return cached.Info;

        var rarity = master.Rarities[owned.Rarity];
        var cap = owned.LevelCap(rarity);
        var level = master.Rules.style_need_exp.At(owned.Exp, cap);
        var gift = master.Rules.Closeness(owned.GiftExp);
        var info = masterRecords.Describe(style, level.Level, rarity);
        info.user_id = player.UserId;
        info.user_style_id = owned.Copy;
        info.max_lv = Text(cap);
        info.exp = level.Exp;
        info.need_exp = level.Need;
        info.total_exp = owned.Exp;
        info.gift_lv = Text(gift.Level);
        info.gift_exp = gift.Exp;
        info.gift_need_exp = gift.Need;
        info.regist_date = Timestamp(owned.Since);
        info.skill_flag = Flag(owned.Copy != "0");
        info.revo_flag = Flag(owned.Copy == "0" && level.Level == rarity.comp_lv && owned.Rarity < (int)RarityType.SSSR);
        info.skill_list = [.. style.skill_ids.Select(id => Describe(master.Skills[id], owned, level.Level, SkillAwakenings(owned)))];
        if (owned.Inherited != null) info.skill_list.Add(Inherited(owned, level.Level));
        foreach (var eq in worn) info.skill_list.AddRange(eq.skill_list);
        masterRecords.FillTotals(info, chara, worn);
        owned.CachedRecord = (state, info);
        return info;
    }

    /// <summary>
    /// The level follows from the character's wins, 0 if none are noted. Stats grow linearly: with
    /// 100 hp in the tables, level 3 gives 300, shown as 100 base and 200 added.
    /// </summary>
    Dictionary<string, StyleEntity.CharaInfo> CharasById() => charas ??= master.Characters.ToDictionary(chara => chara.chara_id, chara =>
    {
        var level = master.Rules.chara_wins.At(player.Wins.GetValueOrDefault(chara.chara_id), master.Rules.chara_max_lv).Level;
        return new StyleEntity.CharaInfo
        {
            chara_id = chara.chara_id,
            chara_name = chara.chara_name,
            lv = Text(level),
            hp = chara.hp * level,
            atk = chara.atk * level,
            skt = chara.skt * level,
            story_text = chara.story_text,
            base_param_info = new() { hp = chara.hp, atk = chara.atk, skt = chara.skt },
            add_param_info = new() { hp = chara.hp * (level - 1), atk = chara.atk * (level - 1), skt = chara.skt * (level - 1) },
        };
    });

    /// <summary>
    /// Pieces that nobody wears are left out. A lookup gives an empty sequence for an unknown key,
    /// so Describe needs no check for Styles without equipment.
    /// </summary>
    ILookup<string, EquipmentEntity.EqInfo> Worn() =>
        wornByStyle ??= player.Equipment.Where(owned => owned.Wearer != null).Select(Describe).ToLookup(info => info.style_id);
}
