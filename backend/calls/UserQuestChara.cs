namespace MirelQuorin.Backend;

/// <summary>Returns the stages of the Styles: a group for each Style that the player has.</summary>
sealed class UserQuestChara : Call
{
    public override string Name => ApiConstants.API_USER_QUEST_CHARA;

    public override object Answer(Account player, Request request)
    {
        return new UserQuestDto.UserQuestMainInfo
        {
            quest_group_list = [.. player.Styles.Where(style => style.Copy == "0").Select(style => RecordsOf(player).StagesOf(Context.Master.Styles[style.Id]))],
        };
    }
}
