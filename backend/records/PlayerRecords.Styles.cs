namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    Dictionary<string, StyleEntity.CharaInfo>? _charas;
    ILookup<string, EquipmentEntity.EqInfo>? _worn;

    /// <summary>All thirteen: they have been aboard since the first evening.</summary>
    public List<StyleEntity.CharaInfo> Charas() => [.. CharasById().Values];

    public List<StyleEntity.StyleInfo> Styles() => [.. player.Styles.Select(Describe)];

    public StyleEntity.StyleInfo Describe(OwnedStyle owned)
    {
        var style = _master.Styles[owned.Id];
        var chara = CharasById()[style.chara_id];
        var worn = Worn()[owned.Id].ToArray();
        var state = new StyleState(
            owned.Exp, owned.Rarity, owned.Awakenings, owned.GiftExp, owned.Inherited, chara.lv, OrbsOf(owned.Id), worn);
        if (owned.Told is { } told && told.State.Equals(state)) return told.Info;

        var rarity = _master.Rarities[owned.Rarity];
        var cap = owned.LevelCap(rarity);
        var level = _master.Rules.style_need_exp.At(owned.Exp, cap);
        var gift = _master.Rules.gift_need_exp.At(owned.GiftExp, _master.Rules.gift_max_lv);
        var info = Describe(style, level.Level, rarity);
        info.user_id = player.UserId;
        info.user_style_id = owned.Copy;
        info.max_lv = Text(cap);
        info.exp = level.Exp;
        info.need_exp = level.Need;
        info.total_exp = owned.Exp;
        info.gift_lv = Text(gift.Level);
        info.gift_exp = gift.Exp;
        info.gift_need_exp = gift.Need;
        info.regist_date = Number(owned.Since);
        info.revo_flag = Flag(level.Level == rarity.comp_lv && owned.Rarity < (int)RarityType.SSSR);
        info.skill_list = [.. style.skill_ids.Select(id => Describe(_master.Skills[id], style, level.Level, owned.Awakenings))];

        foreach (var eq in worn) info.skill_list.AddRange(eq.skill_list);
        Total(info, chara, worn);
        owned.Told = (state, info);
        return info;
    }

    /// <summary>A Style as it is for everybody, at a level.</summary>
    StyleEntity.StyleInfo Describe(Style style, int level, Rarity rarity)
    {
        var figures = _master.Rules.style_figures.At(level) * rarity.factor;
        return new()
        {
            chara_id = style.chara_id,
            style_id = style.style_id,
            user_style_id = "0",
            image_id = style.style_id,
            style_type_id = style.style_type_id,
            style_role_id = style.style_role_id,
            rarity = int.Parse(rarity.rarity),
            base_rarity = style.rarity,
            style_name = style.style_name,
            chara_name = _master.Characters[style.chara_id].chara_name,
            comp_lv = Text(rarity.comp_lv),
            max_lv = Text(rarity.comp_lv),
            lv = Text(level),
            gift_lv = "0",
            total_mp = Text(style.total_mp),
            base_param_info = new()
            {
                hp = (int)(style.hp * figures),
                atk = (int)(style.atk * figures),
                def = (int)(style.def * figures),
                skt = (int)(style.skt * figures),
                agi = (int)(style.agi * _master.Rules.style_agi.At(level)),
                avd = style.avd,
                cri_rate = style.cri_rate,
                cri_dmg = style.cri_dmg,
                guard_rate = style.guard_rate,
                guard_dmg = style.guard_dmg,
            },
            gift_item_list = [],
            first_text = style.first_text,
            story_text = style.story_text,
            story_id = "",
            grow_flag = "0",
            skill_flag = "0",
            revo_flag = "0",
            max_rarity = Text((int)RarityType.SSSR),
        };
    }

    void Total(StyleEntity.StyleInfo info, StyleEntity.CharaInfo? chara, IEnumerable<EquipmentEntity.EqInfo> worn)
    {
        var total = StyleFigures.Total(info, chara, worn, _master.Rules.style_type_rate);
        info.total_score = Text(StyleFigures.Score(total));
        var own = _master.Characters[info.chara_id];
        total.poison += own.poison;
        total.paralysis += own.paralysis;
        total.sleep += own.sleep;
        total.confusion += own.confusion;
        total.seal += own.seal;
        total.darkness += own.darkness;
        total.curse += own.curse;
        total.enchant += own.enchant;
        total.silence += own.silence;
        info.total_param_info = total;
    }

    Dictionary<string, StyleEntity.CharaInfo> CharasById() => _charas ??= _master.Characters.ToDictionary(chara => chara.chara_id, chara =>
    {
        var level = _master.Rules.chara_wins.At(player.Wins.GetValueOrDefault(chara.chara_id), _master.Rules.chara_max_lv).Level;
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

    ILookup<string, EquipmentEntity.EqInfo> Worn() =>
        _worn ??= player.Equipment.Where(owned => owned.Wearer != null).Select(Describe).ToLookup(info => info.style_id);
}
