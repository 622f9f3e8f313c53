using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>The start button was pressed. A new player gives a name and gets what everybody begins with.</summary>
sealed class UserGameStart : Call
{
    const int Parties = 6;

    public override string Name => ApiConstants.API_USER_GAME_START;

    public override object Answer(Account player, Request request)
    {
        if (player.Name == "")
        {
            var name = request.Text(ApiConstants.USER_NAME).Trim();
            var letters = new StringInfo(name).LengthInTextElements;
            if (letters is < 2 or > 12 || name.Any(char.IsControl)) throw new Refusal("2文字以上12文字以内で\n入力してください。");
            Begin(player, name);
        }
        return UserTutorial.State(player);
    }

    void Begin(Account player, string name)
    {
        var master = World.Master;
        player.Name = name;
        // The tutorial can't be played yet: everybody has it behind them.
        (player.TutorialStep, player.TutorialDone) = (9, true);
        player.Stamina = new() { Points = master.Rules.stamina_max.Of(1), Counted = World.Now };
        player.Formations = [.. master.Formations.Where(formation => formation.owned).Select(formation => formation.formation_id)];
        player.Parties = [.. Enumerable.Range(0, Parties).Select(_ => new Party { Formation = player.Formations[0] })];
    }
}
