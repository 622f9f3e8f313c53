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

    /// <summary>Nothing else on the screen leads on.</summary>
    protected override void AfterError() => TutorialView.Instance.OnTutorialUpdate();
}
