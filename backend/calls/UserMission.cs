/*
 * Returns the missions as the player's records describe them, without paying any rewards here.
 */
namespace MirelQuorin.Backend;

/// <summary>Opens the mission scene.</summary>
sealed class UserMission : Call
{
    public override string Name => ApiConstants.API_USER_MISSION;

    public override object Answer(Account player, Request request) => new UserMissionDto.UserMissionInfo { mission_type_list = RecordsOf(player).Missions() };
}
