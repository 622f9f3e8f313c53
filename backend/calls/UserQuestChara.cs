namespace MirelQuorin.Backend;

/// <summary>The stages of the Styles: a group for each that the player has.</summary>
sealed class UserQuestChara : Call
{
    public override string Name => ApiConstants.API_USER_QUEST_CHARA;

    public override object Answer(Account player, Request request)
    {
        var records = RecordsOf(player);
        return new UserQuestDto.UserQuestMainInfo
        {
            quest_group_list = [.. player.Styles.Where(style => style.Copy == "0").Select(style => records.StagesOf(World.Master.Styles[style.Id]))],
            item_list = records.Items(),
        };
    }
}
