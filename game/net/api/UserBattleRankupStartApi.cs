namespace MirelQuorin;

/// <summary>Starts a fight for the next rank.</summary>
public sealed class UserBattleRankupStartApi : FightEntry<UserBattleRankupStartApi>
{
    protected override string ApiName => ApiConstants.API_USER_BATTLE_RANKUP_START;
    protected override string ActionName => "昇格戦";

    public void PostData() => Post((ApiConstants.PARTY_ID, ApiCommonDto._battlePvpPartyIndex));

    /// <summary>Both troupes were just shown, so nothing is downloaded.</summary>
    protected override void Enter(UserQuestDto.UserQuestStartInfo record) => Begin();

    protected override void AfterError()
    {
        CommonLoading.Instance._isRankingBattle = true;
        base.AfterError();
    }
}
