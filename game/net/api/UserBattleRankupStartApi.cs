namespace MirelQuorin;

/// <summary>A fight for the next rank.</summary>
public sealed class UserBattleRankupStartApi : FightEntry<UserBattleRankupStartApi>
{
    protected override string ApiName => ApiConstants.API_USER_BATTLE_RANKUP_START;
    protected override string Deed => "昇格戦";

    public void PostData()
    {
        // Right behind the fight that has earned it, what that one brought counts, too.
        ApiCommonDto._battleExpBefore = Stage.SceneName == Scenes.Battle ? ApiCommonDto.userBattleEndInfo?.battle_exp ?? 0
            : ApiCommonDto.userBattle?.battle_exp.Number() ?? 0;
        Post((ApiConstants.PARTY_ID, ApiCommonDto._battlePvpPartyIndex));
    }

    /// <summary>Both troupes have just been seen.</summary>
    protected override void Enter(UserQuestDto.UserQuestStartInfo record) => Begin();
}
