namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    /// <summary>The awakenings that a Style's skills have grown by. Whoever was made over has been through all of them.</summary>
    public int Practice(OwnedStyle owned) =>
        owned.Rarity > master.Styles[owned.Id].rarity ? master.Rarities[owned.Rarity].use_gold.Count : owned.Awakenings;

    /// <summary>A skill as a Style of that level has it, stronger with each awakening, and with the orb that it holds.</summary>
    SkillEntity.SkillInfo Describe(Skill skill, OwnedStyle owned, int level, int awakenings)
    {
        var orb = OrbsOf(owned).FirstOrDefault(orb => orb.Skill == skill.skill_id);
        var info = all.Describe(skill, level, 1 + awakenings * master.Rules.skill_lv_percent / 100f, master.Orbs.Find(orb?.Id));
        info.style_id = info.skill_org_id = owned.Id;
        info.user_style_id = owned.Copy;
        info.skill_lv = Text(1 + awakenings);
        info.max_lv = Text(1 + master.Rarities[(int)RarityType.R].use_gold.Count);
        info.orb_display_flag = Flag(skill.Type == SkillType.SKILL && owned.Copy == "0");
        // A copy has nothing else to do than to teach.
        info.open_flag = Flag(owned.Copy != "0" || level >= skill.open_lv);
        return info;
    }

    /// <summary>The same for the skill that it has learned from another one: as strong as its own or as its teacher's was.</summary>
    public int InheritedPractice(OwnedStyle owned) => Math.Max(Practice(owned), owned.InheritedAwakenings);

    /// <summary>That skill stays the other's.</summary>
    SkillEntity.SkillInfo Inherited(OwnedStyle owned, int level)
    {
        var info = Describe(master.Skills[owned.Inherited!], owned, level, InheritedPractice(owned));
        (info.skill_org_id, info.open_flag) = (owned.InheritedFrom!, "1");
        return info;
    }

    /// <summary>The orbs on a Style's skills. Its copies hold none.</summary>
    IEnumerable<OwnedOrb> OrbsOf(OwnedStyle owned) => owned.Copy == "0" ? player.Orbs.Where(orb => orb.Style == owned.Id) : [];
}
