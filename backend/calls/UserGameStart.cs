namespace MirelQuorin.Backend;

/// <summary>Starts the game from the title. A new player is given a name and what everybody begins with.</summary>
sealed class UserGameStart : Call
{
    const int RequestsAtFirst = 2;

    public override string Name => ApiConstants.API_USER_GAME_START;
    public override bool NeedsPlayer => false;

    public override object Answer(Account player, Request request)
    {
        if (player.Name == "")
        {
            var name = request.Text(ApiConstants.USER_NAME, 256);
            Begin(player, NamedByStorefront(request) ? PlayerName.MakeValid(name) : PlayerName.Check(name));
        }
        var steps = new TutorialSteps(Context, player);
        if (Context.SkipsTutorial) steps.Skip();
        var info = steps.Describe();
        if (player.TutorialDone) info.message = new AbandonedFight(Context, player).EndWithMessage();
        return info;
    }

    /// <summary>Whether the name comes from a storefront. It may break the game's own rules, and the player can't change it in the game.</summary>
    static bool NamedByStorefront(Request request) =>
        request.Platform is PlatformType.DMM or PlatformType.Mobage or PlatformType.Hangame or PlatformType.Niji;

    void Begin(Account player, string name)
    {
        var master = Context.Master;
        player.Name = name;
        player.Stamina = new() { Points = master.Rules.stamina_max.ValueAt(1) };
        player.AdaptToTables(master);
        foreach (var other in master.Players.Take(RequestsAtFirst)) player.Friends[other.player_id] = FriendStatus.RECEIVE;
    }
}
