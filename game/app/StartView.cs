/*
 * Takes the player from the title screen into the game. Init fills the screen while the start
 * button is disabled, FinishFeedIn enables it, and OnStartButton then decides by device flag and
 * platform whether to post the game start at once, ask the platform for a name, or open the entry
 * dialogs. In the dialogs the terms come first, then AfterTerms shows the linking view or the name
 * entry, and OnNameEntryButton checks the name and posts the start. The name travels in
 * HttpManager.userName, which ResetApiPerson and OnNameEntryButton set before they post.
 */
using System.Collections;
using System.Globalization;

namespace MirelQuorin;

/// <summary>The title screen. New players accept the terms there, may link their account, and enter a name.</summary>
public sealed class StartView : SingletonComponentFast<StartView>
{
    public const string NoNameMessage = "ユーザー名が取得できませんでした。\n通信環境またはアカウントの連携をご確認の上\nアプリの再起動をお願いします。";

    Button _StartButton;
    Label _Version;
    SceneObject _StartEntryBg, _TermsView, _DmmShareView, _NameEntryView;
    StartMenuView _StartMenuView;
    Input _NameInput;
    bool isEarly;

    public SceneObject DmmShareView => _DmmShareView;

    /// <summary>On Apple's devices the account may be linked to a storefront first.</summary>
    static bool MayLink => EnvironmentManager.PlatformId == PlatformType.Apple && ApiCommonDto.userDeviceInfo?.apply_flag != "1";

    public void Init()
    {
        _Version.Text = "ver " + DeviceHelper.AppVersion();
        _StartButton.Enabled = false;
        (_NameInput.Limit, _NameInput.Hint) = (Limits.LongestName, $"{Limits.ShortestName}文字から{Limits.LongestName}文字まで");
        // With this flag OnStartButton posts the start without any dialog, so the entry views must
        // not stay open. Without device info they are left as they are.
        if (ApiCommonDto.userDeviceInfo?.user_data_flag == "1") CloseEntry();
        Get<Fade>()!.Play();
    }

    void CloseEntry()
    {
        _TermsView.Hide();
        _DmmShareView.Hide();
        _NameEntryView.Hide();
        _StartEntryBg.Hide();
    }

    /// <summary>A click on the start button while it is appearing counts as soon as it is enabled.</summary>
    protected override void OnUpdate() => isEarly |= !_StartButton.Enabled && Pointer.WentDown && Pointer.Over == _StartButton.Object;

    public void FinishFeedIn()
    {
        _StartButton.Enabled = true;
        if (isEarly) OnStartButton();
        // Cleared after use, so that an old click can't start the game if the screen appears
        // again.
        isEarly = false;
    }

    public void OnStartButton()
    {
        if (!ClickManager.Instance.isClickEvent()) return;
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_SYSTEM, SoundConstants.SYSTEM_START);
        // The invariant culture keeps the Gregorian calendar, whatever the device is set to. At
        // 15:04:05 local time the text ends in 150405.
        ApiCommonDto.sessionTime = DateTime.Now.ToString("yyyyMMddHHmmss", CultureInfo.InvariantCulture);
        if (ApiCommonDto.userDeviceInfo?.user_data_flag == "1") UserGameStartApi.Instance.PostData();
        else switch (EnvironmentManager.PlatformId)
            {
                // The name is only fetched while it is empty. With a name already set, this
                // platform and the next one fall through to the default and post at once.
                case PlatformType.DMM when HttpManager.userName == "":
                    DmmApiHelper.Instance.GetPersonId();
                    Run(ResetApiPerson());
                    break;
                case PlatformType.Niji when HttpManager.userName == "": NijiGamesManager.SendPersonApi(); break;
                case PlatformType.Apple or PlatformType.Google:
                    _StartEntryBg.Show();
                    if (Settings.Player.Get(PrefsConstants.TERMS_APPLY, 0) == 1) AfterTerms();
                    else _TermsView.Show();
                    break;
                default: UserGameStartApi.Instance.PostData(); break;
            }
    }

    void AfterTerms() => (MayLink ? _DmmShareView : _NameEntryView).Show();

    public IEnumerator ResetApiPerson()
    {
        var dmm = DmmApiHelper.Instance;
        Log.Info("ResetApiPerson");
        while (dmm._apiConnection != DmmApiHelper.ApiStatus.Result) yield return null;
        // Reset as soon as the answer is there, so that the next run waits for a new answer
        // instead of taking this one.
        dmm._apiConnection = DmmApiHelper.ApiStatus.NoConection;
        Log.Info("ResetApiPerson Fin");
        // A missing or empty nickname counts as a failure, even if the request succeeded: the
        // popup appears and no start is posted.
        if (dmm._apiResult && !string.IsNullOrEmpty(dmm.person?.nickname))
        {
            HttpManager.userName = dmm.person.nickname;
            UserGameStartApi.Instance.PostData();
        }
        else CommonLoading.Instance.SystemPopup("確認", NoNameMessage, SoundManager.Tap);
    }

    public void OnTearmsButton()
    {
        SoundManager.Tap();
        // Saved so that OnStartButton skips the terms from now on, even after a restart.
        Settings.Player.Set(PrefsConstants.TERMS_APPLY, 1);
        Settings.Player.Save();
        _TermsView.Hide();
        AfterTerms();
    }

    public void OnNameEntryButton()
    {
        if (!ClickManager.Instance.isClickEvent()) return;
        SoundManager.Tap();
        _StartEntryBg.Show();
        // Must be set before the checks, because PlaceOf reads the name from here.
        HttpManager.userName = _NameInput.Text;
        // Unreadable letters are reported before the length is checked. The length counts text
        // elements, so a letter built from several chars counts once.
        if (Fonts.Missing(HttpManager.userName) is { } letter)
            CommonLoading.Instance.SystemPopup(
                "確認", $"お名前の{PlaceOf(letter)}文字めは\n舞台で読めない文字です。\n\n別の文字でお願いします。", SoundManager.Tap);
        else if (new StringInfo(HttpManager.userName).LengthInTextElements >= Limits.ShortestName) UserGameStartApi.Instance.PostData();
        else CommonLoading.Instance.SystemPopup("確認", Limits.NameMessage, SoundManager.Tap);
    }

    /// <summary>
    /// Counts the letters before the first match, plus one. In "a😀b" the letter "b" has index 3,
    /// but only two text elements precede it, so the result is 3, not 4. The letter must occur in
    /// the name, since an index of -1 would throw.
    /// </summary>
    static int PlaceOf(string letter) =>
        new StringInfo(HttpManager.userName[..HttpManager.userName.IndexOf(letter, StringComparison.Ordinal)]).LengthInTextElements + 1;

    /// <summary>Called if the device has an account without a name.</summary>
    public void OnNameInput()
    {
        if (!_DmmShareView.Shown) return;
        _DmmShareView.Hide();
        _NameEntryView.Show();
    }

    public void OnStartBack()
    {
        SoundManager.Tap();
        CloseEntry();
    }

    /// <summary>The account is linked outside the game, so the server is asked again who plays on this device.</summary>
    public void OnDmmLogin()
    {
        if (!ClickManager.Instance.isClickEvent()) return;
        SoundManager.Tap();
        UserDeviceApi.Instance.PostData(true);
    }

    public void OnDmmLoginCancel()
    {
        SoundManager.Tap();
        Settings.Player.Set(PrefsConstants.IOS_ACCOUNT_SELECT, 0);
        Settings.Player.Save();
        _DmmShareView.Hide();
        _NameEntryView.Show();
    }

    public void OnStartMenu()
    {
        SoundManager.Tap();
        _StartMenuView.Show();
        _StartMenuView.ButtonSetting();
    }
}
