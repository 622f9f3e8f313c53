namespace MirelQuorin.Backend;

/// <summary>A fight is given up, or lost. What it has cost stays spent.</summary>
sealed class UserQuestRetire : Call
{
    public override string Name => ApiConstants.API_USER_QUEST_RETIRE;

    public override object Answer(Account player, Request request)
    {
        if (player.Fight?.Quest == request.Text(ApiConstants.QUEST_ID)) player.Fight = null;
        return new ApiCommonDto.BaseInfo();
    }
}
