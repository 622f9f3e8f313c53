namespace MirelQuorin;

/// <summary>Requests the contents of the present box.</summary>
public sealed class UserPresentApi : Endpoint<UserPresentApi, UserPresentDto.UserPresentInfo>
{
    protected override string ApiName => ApiConstants.API_USER_PRESENT;

    public void PostData() => Post();

    protected override void OnAnswer(UserPresentDto.UserPresentInfo record)
    {
        ApiCommonDto.userPresentInfo = record;
        ShowNotify(record);
        if (PresentView.Exists) PresentView.Instance.InitApiCallback();
    }

    /// <summary>Updates the mark on the home screen if the record contains the list of all presents.</summary>
    internal static void ShowNotify(UserPresentDto.UserPresentInfo record)
    {
        if (HomeView.Exists && record.present_type_list?.Find(type => type.present_type_id == "1") is { } all)
            HomeView.Instance.UpdatePresentNotify(all.present_list is { Count: > 0 });
    }
}
