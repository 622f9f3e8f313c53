namespace MirelQuorin.Backend;

public sealed partial class PlayerRecords
{
    /// <summary>A skill as a Style of that level has it, stronger with each awakening, and with the orb that it holds.</summary>
    SkillEntity.SkillInfo Describe(Skill skill, Style holder, int level, int awakenings)
    {
        var orb = player.Orbs.Find(orb => orb.Style == holder.style_id && orb.Skill == skill.skill_id);
        var info = all.Describe(skill, level, 1 + awakenings * master.Rules.skill_lv_percent / 100f, master.Orbs.Find(orb?.Id));
        info.style_id = info.skill_org_id = holder.style_id;
        info.skill_lv = Text(1 + awakenings);
        info.max_lv = Text(1 + master.Rarities[(int)RarityType.R].use_gold.Count);
        info.orb_display_flag = Flag(skill.Type == SkillType.SKILL);
        info.open_flag = Flag(level >= skill.open_lv);
        return info;
    }

    /// <summary>The skill that a Style has learned from another one: as strong as its own, but it stays the other's.</summary>
    SkillEntity.SkillInfo Inherited(OwnedStyle owned, Style holder, int level)
    {
        var info = Describe(master.Skills[owned.Inherited!], holder, level, owned.Awakenings);
        (info.skill_org_id, info.open_flag) = (owned.InheritedFrom!, "1");
        return info;
    }

    /// <summary>Which of a Style's skills hold which orbs, in one text.</summary>
    string OrbsOf(string style) =>
        player.Orbs.Count == 0 ? "" : string.Concat(player.Orbs.Where(orb => orb.Style == style).Select(orb => $"{orb.Skill}:{orb.Id} "));
}
