/*
 * Sends the opponent, the battle log and the outcome of a duel, then stores the answer before
 * BattleView shows the result. The two sealed classes differ only in the API name they call.
 */
namespace MirelQuorin;

/// <summary>Reports the end of a fight between troupes.</summary>
public abstract class DuelReport<T> : FightReport<T, UserBattleDto.UserBattleEndInfo> where T : DuelReport<T>
{
    protected override string ActionName => "ミレルロワイヤルの戦い";

    /// <summary>
    /// WIN until PostData sets it, so a report that Save writes before then counts as a victory.
    /// </summary>
    int battleStatus = (int)BattleStatus.WIN;

    static UserQuestDto.UserQuestStartInfo Fight => ApiCommonDto.userQuestStartInfo!;

    protected override (string, string)[] ResultValues =>
    [
        (ApiConstants.BATTLE_TARGET_NO, Fight.target_no), (ApiConstants.BATTLE_USER_ID, Fight.battle_user_id),
        (ApiConstants.BATTLE_INFO, Json.Write(BattleView.Instance.battleLog)), (ApiConstants.STATUS, $"{battleStatus}"),
    ];

    public void PostData(int battleStatus)
    {
        this.battleStatus = battleStatus;
        Send();
    }

    protected override void OnAnswer(UserBattleDto.UserBattleEndInfo record)
    {
        ApiCommonDto.userBattleEndInfo = record;
        BattleView.Instance.BattleResult();
    }

    /// <summary>
    /// Sends the same outcome again once the message is closed; the player leaves this loop through
    /// CallbackCancel.
    /// </summary>
    protected override void AfterError() => PostData(battleStatus);
}

public sealed class UserBattleEndApi : DuelReport<UserBattleEndApi>
{
    protected override string ApiName => ApiConstants.API_USER_BATTLE_END;
}

public sealed class UserBattleRankupEndApi : DuelReport<UserBattleRankupEndApi>
{
    protected override string ApiName => ApiConstants.API_USER_BATTLE_RANKUP_END;
}
