/*
 * Keeps the link between orb and skill on the orb itself, as a pair of Style and Skill that is
 * either set or null together. The answer lists Styles and orbs anew, because a move can affect
 * more than one of them.
 */
namespace MirelQuorin.Backend;

/// <summary>Puts an orb on a skill, and takes it off another one if necessary. The skill "0" returns the orb to the box.</summary>
sealed class UserOrbSkill : Call
{
    const string None = "0";

    public override string Name => ApiConstants.API_USER_ORB_SKILL;

    public override object Answer(Account player, Request request)
    {
        var (style, skill, id) = (request.Text(ApiConstants.STYLE_ID), request.Text(ApiConstants.SKILL_ID), request.Text(ApiConstants.USER_ORB_ID));
        var orb = player.Orb(id);
        // The Style in the request isn't looked at here, and the action isn't counted.
        if (skill == None) (orb.Style, orb.Skill) = (null, null);
        else
        {
            var holder = new StyleRaising(Context, player).Style(style);
            // An unknown skill has a null Type and is refused too. The skill must be the holder's
            // own or the one it inherited.
            if (Context.Master.Skills.Find(skill)?.Type != SkillType.SKILL
                || holder.Inherited != skill && !Context.Master.Styles[style].skill_ids.Contains(skill))
                throw new RefusedException("このスキルには、宝珠をつけられません。");
            // A skill holds one orb, so its present one is taken off before the new one is set.
            foreach (var other in player.Orbs.Where(other => other.Style == style && other.Skill == skill)) (other.Style, other.Skill) = (null, null);
            (orb.Style, orb.Skill) = (style, skill);
            player.CountAction("orb");
        }
        var records = RecordsOf(player);
        return new UserOrbDto.UserOrbSkillInfo { style_list = records.Styles(), user_orb_list = records.Orbs() };
    }
}
