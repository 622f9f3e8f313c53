/*
 * Sends the id of the current quest, or an empty one if there is none. The fight goes on only when
 * the answer arrives, and nothing is read from its record.
 */
namespace MirelQuorin;

/// <summary>Pays to continue a fight after a defeat.</summary>
public sealed class UserQuestContinueApi : Endpoint<UserQuestContinueApi, ApiCommonDto.BaseInfo>
{
    protected override string ApiName => ApiConstants.API_USER_QUEST_CONTINUE;
    protected override string ActionName => "戦いの続き";
    protected override bool WaitsForServer => true;

    public void PostData() => Post((ApiConstants.QUEST_ID, ApiCommonDto._questId ?? ""));

    protected override void OnAnswer(ApiCommonDto.BaseInfo record) => BattleView.Instance.ContinueComplete();
}
