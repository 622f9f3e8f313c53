/*
 * Sends the opponent and the party held in ApiCommonDto, after storing the party in the player's
 * settings.
 */
namespace MirelQuorin;

/// <summary>Starts a fight against another troupe.</summary>
public sealed class UserBattleStartApi : FightEntry<UserBattleStartApi>
{
    protected override string ApiName => ApiConstants.API_USER_BATTLE_START;
    protected override string ActionName => "ミレルロワイヤルの戦い";

    public void PostData()
    {
        // The setting is a number but the id is text: "3" is stored as 3, while null or unreadable
        // text becomes 1. The request below still carries the unchanged text.
        Settings.Player.Set(PrefsConstants.PVP_PARTY_ID, int.TryParse(ApiCommonDto._battlePvpPartyIndex, out var party) ? party : 1);
        Post((ApiConstants.BATTLE_USER_ID, ApiCommonDto._battleUserId ?? ""), (ApiConstants.PARTY_ID, ApiCommonDto._battlePvpPartyIndex));
    }
}
