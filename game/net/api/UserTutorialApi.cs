namespace MirelQuorin;

/// <summary>Reports that a step of the tutorial is done. The answer names the next step.</summary>
public sealed class UserTutorialApi : Endpoint<UserTutorialApi, UserDeviceDto.GameStartInfo>
{
    protected override string ApiName => ApiConstants.API_USER_TUTORIAL;

    public void PostData(string tutorialId) => Post((ApiConstants.TUTORIAL_ID, tutorialId));

    protected override void OnAnswer(UserDeviceDto.GameStartInfo record)
    {
        ApiCommonDto.userGameStartInfo = record;
        TutorialView.Instance.TutorialLoad();
    }

    /// <summary>The tutorial has no way back, so giving up leads to the title screen. The next start repeats the step.</summary>
    protected override Action? GiveUpAction => LeaveForTitle;
    protected override string GiveUpNote => TitleNote;

    protected override void AfterError() => TutorialView.Instance.OnTutorialUpdate();
}
