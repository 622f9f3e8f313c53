namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    /// <summary>Returns how many awakenings strengthen a Style's skills. A Style that has gained a star has been through all of them.</summary>
    public int SkillAwakenings(OwnedStyle owned) =>
        owned.Rarity > master.Styles[owned.Id].rarity ? master.Rarities[owned.Rarity].use_gold.Count : owned.Awakenings;

    /// <summary>Describes a skill of a Style at this level, strengthened by awakenings and by the skill's orb.</summary>
    SkillEntity.SkillInfo Describe(Skill skill, OwnedStyle owned, int level, int awakenings)
    {
        var orb = OrbsOf(owned).FirstOrDefault(orb => orb.Skill == skill.skill_id);
        var info = masterRecords.Describe(skill, level, 1 + awakenings * master.Rules.skill_lv_percent / 100f, master.Orbs.Find(orb?.Id));
        info.style_id = info.skill_org_id = owned.Id;
        info.user_style_id = owned.Copy;
        info.skill_lv = Text(1 + awakenings);
        info.max_lv = Text(1 + master.Rarities[(int)RarityType.R].use_gold.Count);
        info.orb_display_flag = Flag(skill.Type == SkillType.SKILL && owned.Copy == "0");
        // All skills of a copy are open, because its only purpose is to pass them on.
        info.open_flag = Flag(owned.Copy != "0" || level >= skill.open_lv);
        return info;
    }

    /// <summary>The same for an inherited skill: the awakenings of the Style itself, or those of the other one if they are more.</summary>
    public int InheritedSkillAwakenings(OwnedStyle owned) => Math.Max(SkillAwakenings(owned), owned.InheritedAwakenings);

    /// <summary>Describes the inherited skill. It keeps the other Style as its origin.</summary>
    SkillEntity.SkillInfo Inherited(OwnedStyle owned, int level)
    {
        var info = Describe(master.Skills[owned.Inherited!], owned, level, InheritedSkillAwakenings(owned));
        (info.skill_org_id, info.open_flag) = (owned.InheritedFrom!, "1");
        return info;
    }

    /// <summary>Returns the orbs on a Style's skills. Copies have none.</summary>
    IEnumerable<OwnedOrb> OrbsOf(OwnedStyle owned) => owned.Copy == "0" ? player.Orbs.Where(orb => orb.Style == owned.Id) : [];
}
