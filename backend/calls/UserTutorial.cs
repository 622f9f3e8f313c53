namespace MirelQuorin.Backend;

/// <summary>A step of the first evening is done: what comes next?</summary>
sealed class UserTutorial : Call
{
    public override string Name => ApiConstants.API_USER_TUTORIAL;

    public override object Answer(Account player, Request request)
    {
        var evening = new FirstEvening(World, player);
        evening.Finish(request.Number(ApiConstants.TUTORIAL_ID, 1, 9));
        return evening.Describe();
    }
}
