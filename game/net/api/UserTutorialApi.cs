namespace MirelQuorin;

/// <summary>A step of the tutorial is done; the answer names the next.</summary>
public sealed class UserTutorialApi : Endpoint<UserTutorialApi, UserDeviceDto.GameStartInfo>
{
    protected override string ApiName => ApiConstants.API_USER_TUTORIAL;

    public void PostData(string tutorialId) => Post((ApiConstants.TUTORIAL_ID, tutorialId));

    protected override void Take(UserDeviceDto.GameStartInfo record)
    {
        ApiCommonDto.userGameStartInfo = record;
        TutorialView.Instance.TutorialLoad();
    }

    /// <summary>Nothing else on the screen leads on. From the title the step is played again.</summary>
    protected override Action? GivesUp => LeaveForTitle;
    protected override string Price => LeadsToTitle;

    protected override void AfterError() => TutorialView.Instance.OnTutorialUpdate();
}
