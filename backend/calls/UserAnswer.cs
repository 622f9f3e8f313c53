using System.Text;

namespace MirelQuorin.Backend;

/// <summary>
/// Returns the result of a call whose answer the game never received, by the call's number. If the call hasn't arrived yet, it mustn't do anything
/// later: the player has been told that nothing happened.
/// </summary>
sealed class UserAnswer : Call
{
    public override string Name => ApiConstants.API_USER_ANSWER;

    /// <summary>
    /// Returns the account that keeps the answer. The game may not know the player yet, or the call may have transferred another player's account.
    /// </summary>
    public override SavedAccount FindCaller(Request request)
    {
        var (number, device) = (request.Text(ApiConstants.OPEN_NUMBER), request.Text(ApiConstants.UUID));
        if (Context.Accounts.FindByCall(number, device) is { } saved) return saved;
        Context.UsedCallNumbers.Add(number);
        throw new RefusedException("この操作は、届いていませんでした。", ApiConstants.ERROR_CODE_DATA_NOT_FOUND);
    }

    public override object Answer(Account player, Request request)
    {
        var number = request.Text(ApiConstants.OPEN_NUMBER);
        var answer = Context.Accounts.Find(player.UserId)!.AnswerTo(number)!;
        if (request.Flag(ApiConstants.LEFT_FLAG) && player.Fight is { Told: "" } fight && fight.Call == number)
        {
            answer.Returned = fight.Costs(Context.Master);
            new AbandonedFight(Context, player).Cancel();
        }
        return new ApiRecords.CallOutcome
        {
            answer = Encoding.UTF8.GetString(answer.Text(Context.Secrets)),
            reward_list = answer.Gains, present_flag = Flag(answer.Boxed), return_list = answer.Returned,
        };
    }
}
