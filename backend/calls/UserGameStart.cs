using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>The start button was pressed. A new player gives a name and gets what everybody begins with.</summary>
sealed class UserGameStart : Call
{
    const int RequestsAtFirst = 2;

    public override string Name => ApiConstants.API_USER_GAME_START;
    public override bool NeedsPlayer => false;

    public override object Answer(Account player, Request request)
    {
        if (player.Name == "")
        {
            var name = request.Text(ApiConstants.USER_NAME, 256).Trim();
            if (NamedByStorefront(request)) name = Fitting(name);
            var letters = new StringInfo(name).LengthInTextElements;
            if (letters is < 2 or > 12 || name.Any(char.IsControl)) throw new Refusal("2文字以上12文字以内で\n入力してください。");
            Begin(player, name);
        }
        var evening = new FirstEvening(World, player);
        if (World.SkipsFirstEvening) evening.Skip();
        return evening.Tell();
    }

    /// <summary>Such a name was chosen by other rules, and nobody can type another one in the game.</summary>
    static bool NamedByStorefront(Request request) =>
        request.Platform is PlatformType.DMM or PlatformType.Mobage or PlatformType.Hangame or PlatformType.Niji;

    static string Fitting(string name)
    {
        var letters = new StringInfo(string.Concat(name.Where(letter => !char.IsControl(letter))));
        return letters.LengthInTextElements switch
        {
            < 2 => letters.String + "座長",
            > 12 => letters.SubstringByTextElements(0, 12),
            _ => letters.String,
        };
    }

    void Begin(Account player, string name)
    {
        var master = World.Master;
        player.Name = name;
        // Nothing but the name was lost.
        if (player.Parties.Count > 0) return;
        player.Stamina = new() { Points = master.Rules.stamina_max.Of(1), Counted = World.Now };
        player.Settle(master);
        foreach (var other in master.Players.Take(RequestsAtFirst)) player.Friends[other.player_id] = FriendStatus.RECEIVE;
    }
}
