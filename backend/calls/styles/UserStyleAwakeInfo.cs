namespace MirelQuorin.Backend;

/// <summary>What the awakenings of a Style cost.</summary>
sealed class UserStyleAwakeInfo : Call
{
    public override string Name => ApiConstants.API_USER_STYLE_AWAKE_INFO;

    public override object Answer(Account player, Request request)
    {
        var room = new StyleRoom(World, player);
        var style = room.Style(request);
        return new UserStyleDto.UserStyleAwakeInfo { style_awake_list = Tell(player).Awakenings(style), item_ids = room.Patterns(style) };
    }
}
