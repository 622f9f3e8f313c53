namespace MirelQuorin;

/// <summary>The menu of the title: what can be seen and set before the game starts.</summary>
public sealed class StartMenuView : SingletonComponentFast<StartMenuView>
{
    SceneObject _NewsButton, _GraphicButton, _InquiryButton, _DataTracefarButton, _DataCodeButton;
    NewsView _NewsView;
    SoundSetting _SoundView;
    GraphicView _GraphicView;
    InquiryView _InquiryView;
    DataTrancefarView _DataTracefarView;
    DataPassView _DataCodeView;
    CacheDeleteView _CacheDeleteView;

    /// <summary>Shows the buttons for this platform. A player with an account can get a code for another device; a new player can enter one.</summary>
    public void ButtonSetting()
    {
        var app = EnvironmentManager.PlatformId is PlatformType.Apple or PlatformType.Google;
        var known = ApiCommonDto.userDeviceInfo?.user_data_flag == "1";
        _GraphicButton.Shown = !app && EnvironmentManager.PlayerType == PlayerType.WebGL;
        _InquiryButton.Shown = app;
        _DataTracefarButton.Shown = app && !known;
        _DataCodeButton.Shown = app && known;
    }

    public void OnNews()
    {
        if (ClickManager.Instance.isClickEvent()) Open(_NewsView, _NewsView.Init);
    }

    public void OnSound() => Open(_SoundView, _SoundView.Init);
    public void OnGraphic() => Open(_GraphicView, _GraphicView.Init);
    public void OnInquiry() => Open(_InquiryView, _InquiryView.Init);
    public void OnDataCode() => Open(_DataCodeView, _DataCodeView.Init);

    public void OnDataTracefar() => Open(_DataTracefarView, _DataTracefarView.Init);
    public void OnCacheDelete() => Open(_CacheDeleteView, null);

    void Open(Component view, Action? init)
    {
        SoundManager.Tap();
        view.Show();
        init?.Invoke();
        // Two similar sheets of paper on top of each other would look like a mistake.
        Hide();
    }

    public void OnClose()
    {
        SoundManager.Tap();
        Hide();
    }
}
