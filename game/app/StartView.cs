using System.Globalization;

namespace MirelQuorin;

/// <summary>The title, and what a new player is asked there: the terms and a name.</summary>
public sealed class StartView : SingletonComponentFast<StartView>
{
    const int ShortestName = 2;

    Button _StartButton;
    Label _Version;
    SceneObject _StartEntryBg, _TermsView, _NameEntryView;
    Input _NameInput;

    public void Init()
    {
        _Version.Text = "ver " + DeviceHelper.AppVersion();
        _StartButton.Enabled = false;
        Get<Fade>()!.Play();
    }

    public void FinishFeedIn() => _StartButton.Enabled = true;

    public void OnStartButton()
    {
        if (!ClickManager.Instance.isClickEvent()) return;
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_SYSTEM, SoundConstants.SYSTEM_START);
        ApiCommonDto.sessionTime = DateTime.Now.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture);
        if (ApiCommonDto.userDeviceInfo?.user_data_flag == "1") UserGameStartApi.Instance.PostData();
        else
        {
            _StartEntryBg.Show();
            (Settings.Player.Get(PrefsConstants.TERMS_APPLY, 0) == 1 ? _NameEntryView : _TermsView).Show();
        }
    }

    public void OnTearmsButton()
    {
        SoundManager.Tap();
        Settings.Player.Set(PrefsConstants.TERMS_APPLY, 1);
        Settings.Player.Save();
        _TermsView.Hide();
        _NameEntryView.Show();
    }

    public void OnNameEntryButton()
    {
        if (!ClickManager.Instance.isClickEvent()) return;
        SoundManager.Tap();
        HttpManager.userName = _NameInput.Text;
        if (HttpManager.userName.Length >= ShortestName) UserGameStartApi.Instance.PostData();
        else CommonLoading.Instance.SystemPopup("確認", "2文字以上12文字以内で\n入力してください。", SoundManager.Tap);
    }

    public void OnStartBack()
    {
        SoundManager.Tap();
        _TermsView.Hide();
        _NameEntryView.Hide();
        _StartEntryBg.Hide();
    }
}
