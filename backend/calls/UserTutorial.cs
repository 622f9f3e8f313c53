namespace MirelQuorin.Backend;

/// <summary>A step of the tutorial is done: what comes next?</summary>
sealed class UserTutorial : Call
{
    const int OpeningStory = 2, EndingStory = 5, Gacha = 6, Message = 8, Done = 9;

    public override string Name => ApiConstants.API_USER_TUTORIAL;

    public override object Answer(Account player, Request request)
    {
        var step = request.Number(ApiConstants.TUTORIAL_ID, 1, Done);
        // The report of an earlier step has only come twice.
        if (step == player.TutorialStep && step < Done)
        {
            // Step 7 is a story of another edition.
            player.TutorialStep = step == Gacha ? Message : step + 1;
            player.TutorialDone = player.TutorialStep == Done;
        }
        return State(player);
    }

    public static UserDeviceDto.GameStartInfo State(Account player) => new()
    {
        tutorial_flag = Flag(player.TutorialDone),
        tutorial_id = player.TutorialStep,
        story_id = player.TutorialStep switch { OpeningStory => "10001000011", EndingStory => "10001000021", _ => "" },
    };
}
