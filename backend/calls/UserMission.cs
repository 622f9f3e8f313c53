namespace MirelQuorin.Backend;

/// <summary>The mission scene opens.</summary>
sealed class UserMission : Call
{
    public override string Name => ApiConstants.API_USER_MISSION;

    public override object Answer(Account player, Request request) => new UserMissionDto.UserMissionInfo { mission_type_list = RecordsOf(player).Missions() };
}
