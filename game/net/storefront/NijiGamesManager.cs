using System.Globalization;

namespace MirelQuorin;

/// <summary>Logs the player in at Niji with a mail address and a password, and pays with the player's coins.</summary>
public sealed partial class NijiGamesManager : Component
{
    const string MailAddress = "nijiyome_mail_address", Password = "nijiyome_password";

    Input _userIDText, _userPasswordText;

    static SceneObject? _userLoginPanelObject;
    static bool _isNijiInitialized;
    public static string _UserName = "";
    static string _userID = "", _userMailAddress = "", _userPassword = "";
    static Action? PersonAPISucceedCallBack;

    /// <summary>Returns true if the player has already logged in. Otherwise opens the login panel, which continues the start afterwards.</summary>
    public static bool Initialize()
    {
        if (_isNijiInitialized) return true;
        if (BuildSettings.Current.Niji.TryGetValue(EnvironmentManager.AppId, out var access))
        {
            EnvironmentManager.CoinPaymentUrl = EnvironmentManager.PROTOCOL_SSL + access.Web;
            var appId = ((int)EnvironmentManager.AppId).ToString(CultureInfo.InvariantCulture);
            IStorefront.Current.Initialize(appId, access.Api, access.ConsumerKey, access.ConsumerSecret);
        }
        _userLoginPanelObject = Resources.Load(ResourcesConstants.COMMON_LOGIN_TEMPLATE)!.Copy();
        var panel = _userLoginPanelObject.Find<NijiGamesManager>()!;
        (panel._userIDText.Text, panel._userPasswordText.Text) = (Credentials.Get(MailAddress), Credentials.Get(Password));
        return false;
    }

    public void LoginButton()
    {
        (_userMailAddress, _userPassword) = (TypedText.ToHalfWidth(_userIDText.Text), TypedText.ToHalfWidth(_userPasswordText.Text));
        if (_userMailAddress != "" && _userPassword != "") Login(_userMailAddress, _userPassword);
    }

    public static void Login(string userid, string password)
    {
        Wait(true);
        IStorefront.Current.Login(userid, password, member =>
        {
            if (member == null)
            {
                Fail("メールアドレスまたはパスワードを\nご確認ください。\n再度同じアカウントでのログインは\n5分後以降にお願い致します。");
                return;
            }
            _userID = member;
            PersonAPISucceedCallBack = PersonAPICallBack;
            SendPersonApi();
        });
    }

    public static void SendPersonApi() => IStorefront.Current.GetPerson(person =>
    {
        if (person == null)
        {
            Log.Error("personAPI失敗");
            Fail("プロフィール情報の取得に失敗しました。");
            return;
        }
        if (string.IsNullOrEmpty(person.nickname)) Log.Error("ユーザー名取得できず");
        else _UserName = person.nickname;
        if (_UserName != "" && PersonAPISucceedCallBack is { } next)
        {
            PersonAPISucceedCallBack = null;
            next();
        }
        else Wait(false);
    });

    public static void PersonAPICallBack()
    {
        (HttpManager.userName, HttpManager.viewerId) = (_UserName, _userID);
        _isNijiInitialized = true;
        _userLoginPanelObject?.Destroy();
        Credentials.Set(MailAddress, _userMailAddress);
        Credentials.Set(Password, _userPassword);
        UserDeviceApi.Instance.PostData(true);
    }

    static void Wait(bool on) => CommonLoading.Instance.SetLoadingActive(on, true);

    static void Fail(string body)
    {
        Wait(false);
        CommonLoading.Instance.SystemPopup("確認", body, CallbackError);
    }

    public static void CallbackError() => SoundManager.Tap();
}
