using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>The start button was pressed. A new player gives a name and gets what everybody begins with.</summary>
sealed class UserGameStart : Call
{
    const int Parties = 6, RequestsAtFirst = 2, QuestsOfTutorial = 3;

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
        return UserTutorial.State(player);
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
        player.Stamina = new() { Points = master.Rules.stamina_max.Of(1), Counted = World.Now };
        player.Formations = [.. master.Formations.Where(formation => formation.owned).Select(formation => formation.formation_id)];
        player.Parties = [.. Enumerable.Range(0, Parties).Select(_ => new Party { Formation = player.Formations[0] })];
        foreach (var other in master.Players.Take(RequestsAtFirst)) player.Friends[other.player_id] = FriendStatus.RECEIVE;
        SkipTutorial(player);
    }

    /// <summary>The tutorial can't be played yet: everybody gets what it gives, and has it behind them.</summary>
    void SkipTutorial(Account player)
    {
        var book = new QuestBook(World, player);
        var firstAct = book.Groups(QuestBook.Story).First().quest_group_id;
        foreach (var quest in book.Quests(QuestBook.Story, firstAct).Take(QuestsOfTutorial)) book.Clear(quest);
        var draw = World.Master.GachaButtons.First(button => button.limit == "tutorial");
        var stars = World.Master.Pool(World.Master.GachaGroups[draw.gacha_group_id], (int)RarityType.SSR).ToList();
        player.Send(stars[World.Dice.Next(stars.Count)].Times(1), "", World.Now);

        foreach (var present in player.Presents) player.Open(present, World);
        player.Presents.Clear();
        (player.Today, player.ThisWeek) = (new(), new());
        // Nobody can stand in a party twice.
        var members = player.Styles.DistinctBy(style => World.Master.Styles[style.Id].chara_id).ToList();
        player.Parties[0].Styles = [.. Enumerable.Range(0, 5).Select(place => members.ElementAtOrDefault(place)?.Id)];
        player.IconStyle = player.SupportStyle = player.Styles[0].Id;
        (player.TutorialStep, player.TutorialDone) = (9, true);
    }
}
