namespace MirelQuorin.Backend;

/// <summary>Finishes a step of the tutorial and returns the next one.</summary>
sealed class UserTutorial : Call
{
    public override string Name => ApiConstants.API_USER_TUTORIAL;

    public override object Answer(Account player, Request request)
    {
        var steps = new TutorialSteps(Context, player);
        steps.Finish(request.Number(ApiConstants.TUTORIAL_ID, 1, 9));
        return steps.Describe();
    }
}
