/*
 * Looks up both Styles and leaves the passing of the skill to StyleRaising.InheritSkill, then
 * answers with the Styles and orbs.
 */
namespace MirelQuorin.Backend;

/// <summary>Passes a skill from one Style to another.</summary>
sealed class UserStyleSkill : Call
{
    public override string Name => ApiConstants.API_USER_STYLE_SKILL;

    public override object Answer(Account player, Request request)
    {
        var raising = new StyleRaising(Context, player);
        // The giver is named by its ID and its copy, the receiver below by its ID alone.
        var giver = raising.Style(request.Text(ApiConstants.SET_STYLE_ID), request.Text(ApiConstants.USER_STYLE_ID));
        raising.InheritSkill(raising.Style(request.Text(ApiConstants.STYLE_ID)), giver, request.Text(ApiConstants.SKILL_ID));
        var records = RecordsOf(player);
        return new UserStyleDto.UserStyleSkillInfo { style_list = records.Styles(), user_orb_list = records.Orbs() };
    }
}
