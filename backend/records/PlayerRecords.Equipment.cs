namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    public List<EquipmentEntity.EqInfo> Equipment() => [.. player.Equipment.Select(Describe)];

    public EquipmentEntity.EqInfo Describe(OwnedEquipment owned)
    {
        if (owned.Told is { } told && told.State == owned.State) return told.Info;
        var eq = _master.Equipment[owned.Id];
        var cap = _master.Rules.eq_max_lv + owned.Awakenings;
        var level = _master.Rules.eq_need_exp.At(owned.Exp, cap);
        var info = Describe(eq, level.Level);
        info.user_eq_id = owned.UserEqId;
        info.style_id = owned.Wearer ?? "0";
        info.slot_id = owned.Slot ?? "";
        info.lock_flag = Flag(owned.Locked);
        info.max_lv = Text(cap);
        info.exp = level.Exp;
        info.need_exp = level.Need;
        info.total_exp = owned.Exp;
        info.regist_date = Number(owned.Since);
        owned.Told = (owned.State, info);
        return info;
    }

    /// <summary>A piece of equipment as it is for everybody, at a level.</summary>
    EquipmentEntity.EqInfo Describe(Eq eq, int level)
    {
        var rarity = _master.Rarities[eq.rarity];
        var figures = _master.Rules.eq_figures.At(level);
        var info = new EquipmentEntity.EqInfo
        {
            eq_id = eq.eq_id,
            user_eq_id = "0",
            eq_type_id = eq.eq_type_id,
            style_type_id = eq.style_type_id,
            style_id = "0",
            slot_id = "",
            lock_flag = "0",
            image_id = eq.eq_id,
            rarity = eq.rarity,
            eq_name = eq.eq_name,
            comp_lv = Text(_master.Rules.eq_comp_lv),
            max_lv = Text(_master.Rules.eq_comp_lv),
            lv = Text(level),
            sell_gold = rarity.eq_sell_gold,
            exp_gold = rarity.eq_exp_gold,
            exp_default = rarity.eq_exp_default,
            exp_add = rarity.eq_exp_add,
            hp = (int)(eq.hp * figures),
            atk = (int)(eq.atk * figures),
            def = (int)(eq.def * figures),
            skt = (int)(eq.skt * figures),
            agi = (int)(eq.agi * figures),
            avd = eq.avd,
            cri_rate = eq.cri_rate,
            cri_dmg = eq.cri_dmg,
            guard_rate = eq.guard_rate,
            guard_dmg = eq.guard_dmg,
            poison = eq.poison,
            paralysis = eq.paralysis,
            sleep = eq.sleep,
            confusion = eq.confusion,
            seal = eq.seal,
            darkness = eq.darkness,
            curse = eq.curse,
            enchant = eq.enchant,
            silence = eq.silence,
            style_target_id = "",
            style_target_rate = 1,
            skill_list = [],
        };
        if (_master.Skills.Find(eq.skill_id) is { } skill)
        {
            var described = Describe(skill, level, 1);
            described.style_id = "0";
            described.skill_org_id = eq.eq_type_id == (int)EqType.WEAPON ? OfWeapon : OfProtector;
            info.skill_list.Add(described);
        }
        return info;
    }

    public List<UserOrbDto.UserOrbInfo> Orbs() =>
    [
        .. from owned in player.Orbs
        let orb = _master.Orbs[owned.Id]
        select new UserOrbDto.UserOrbInfo
        {
            user_orb_id = owned.UserOrbId,
            orb_id = orb.orb_id,
            style_id = owned.Style ?? "0",
            skill_id = owned.Skill ?? "0",
            name = orb.name,
            cost_mp = Text(orb.cost_mp),
            add_mp = Text(orb.add_mp),
            cool_time = Text(orb.cool_time),
            effect_param = Text(orb.effect_param),
            effect_count = Text(orb.effect_count),
            effect_rate = Text(orb.effect_rate),
            sell_gold = Text(orb.sell_gold),
            description = orb.description,
            image_id = orb.orb_id,
        },
    ];
}
