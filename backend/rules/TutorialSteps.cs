namespace MirelQuorin.Backend;

/// <summary>
/// The tutorial: the steps that lead a new player from entering a name to the home screen. Rewards are given when a step's end is reported, so a
/// player who is interrupted repeats the step and gets nothing twice.
/// </summary>
public sealed class TutorialSteps(ServerContext context, Account player)
{
    const int OpeningStory = 2, Fight = 4, EndingStory = 5, Summoning = 6, Message = 8;
    public const int Done = 9;

    readonly QuestBook book = new(context, player);

    /// <summary>Returns the quest of a step. The tutorial contains the first stages of the map.</summary>
    Quest? Stage(int step)
    {
        var first = book.Quests(QuestType.STORY, book.Groups(QuestType.STORY).First().quest_group_id);
        return step switch { OpeningStory => first[0], Fight => first[1], EndingStory => first[2], _ => null };
    }

    public UserDeviceDto.GameStartInfo Describe() => new()
    {
        tutorial_flag = Flag(player.TutorialDone),
        tutorial_id = player.TutorialStep,
        story_id = Stage(player.TutorialStep)?.story_id ?? "",
    };

    /// <summary>Finishes a step. If an earlier step is reported again, nothing happens.</summary>
    public void Finish(int step)
    {
        if (step != player.TutorialStep || player.TutorialDone) return;
        if (Stage(step) is { } stage && !book.IsCleared(stage.quest_id)) book.Clear(stage);
        if (step == Summoning) Summon();
        Receive();
        // Step 7 is a story of another edition.
        player.TutorialStep = step == Summoning ? Message : step + 1;
        player.TutorialDone = player.TutorialStep == Done;
    }

    /// <summary>Finishes all steps at once, for developers who start the game without the tutorial.</summary>
    public void Skip()
    {
        while (!player.TutorialDone) Finish(player.TutorialStep);
    }

    void Summon()
    {
        var draws = new GachaBook(context, player);
        var free = context.Master.GachaButtons.First(button => button.limit == GachaBook.Tutorial);
        if (draws.FindTutorialDraw(free) == null) draws.Draw(free);
    }

    void Receive()
    {
        foreach (var present in player.Presents) player.Open(present, context);
        player.Presents.Clear();
        if (player.Styles.Count == 0) return;
        player.IconStyle ??= player.Styles[0].Id;
        player.SupportStyle ??= player.Styles[0].Id;
    }
}
