using System.Text.RegularExpressions;

namespace MirelQuorin;

/// <summary>Sends all calls to the game server. Each call is a form with one encrypted field.</summary>
public sealed partial class HttpManager : SingletonComponentFast<HttpManager>
{
    public delegate void OnCompleteDelegate(bool result, ApiCommonDto.ResultInfo? resultEntity);

    /// <summary>Raised with the answer to the current call.</summary>
    public event OnCompleteDelegate? OnLoadComplete;

    /// <summary>The player's id at the storefront.</summary>
    public static string viewerId = "";
    public static string userName = "";
    public static string _userId = "";
    public static SceneObject? _DmmNavi;
    static string _storeUrl = "";

    bool sendUserId = true;
    Dictionary<string, string> sendValue = [];
    int retryCount = 1;
    const int retrySecondsDelay = 5;
    const int timeout = 60;

    /// <summary>A call that is being sent, and what to do with its answer.</summary>
    /// <param name="Endpoint">The endpoint that made the call.</param>
    /// <param name="Opens">The open call to ask about if no answer comes; null if the call can be repeated.</param>
    /// <param name="Done">Receives the answer, or null if there is none.</param>
    sealed record PendingCall(HttpCall Call, ICall? Endpoint, OpenCall? Opens, Action<ApiCommonDto.ResultInfo?> Done);

    PendingCall? _request;

    static bool OnTitle => Stage.SceneName == Scenes.Start;

    public void SendUserID(bool isSetUserID) => sendUserId = isSetUserID;
    public void SendValue(Dictionary<string, string> postValue) => sendValue = postValue;
    public void SetRetryCount(int count) => retryCount = count;

    public void Request() => Request(null);

    internal void Request(ICall? by)
    {
        if (visibleSeconds != null) CloseOpenCall();
        var withUser = sendUserId;
        sendUserId = true;
        if (withUser && _userId == "")
        {
            OnLoadComplete = null;
            Popup("正常に情報が送信されませんでした。", CallbackError);
            return;
        }
        if (withUser) sendValue.Add(ApiConstants.USER_ID, _userId);
        var before = by is { ContinuesSeries: true } ? OpenCall.Current : null;
        var previous = before == null ? null : before with { Previous = null };
        var opens = by?.ActionName is { } actionName ? new OpenCall(OpenCall.NewNumber(), actionName, by.IsReport ? new(sendValue) : null, previous) : null;
        // Only these handlers receive the answer: others may be waiting for a different call.
        var waiting = by == null ? OnLoadComplete : by.OnLoadComplete;
        var pending = new PendingCall(CreateRequest(sendValue, retryCount, opens), by, opens, answer => Notify(waiting, answer));
        // A report replaces its saved copy.
        if (before == null && OpenCall.Current is { } open && (open.Report == null || opens?.Report == null)) Resolve(open, pending);
        else Send(pending);
    }

    HttpCall CreateRequest(Dictionary<string, string> values, int retries, OpenCall? opens = null)
    {
        values[ApiConstants.UUID] = DeviceHelper.Udid();
        values[ApiConstants.PLATFORM_ID] = $"{(int)EnvironmentManager.PlatformId}";
        values[ApiConstants.PLAYER_TYPE_ID] = $"{(int)EnvironmentManager.PlayerType}";
        values[ApiConstants.DEVICE_TYPE_ID] = $"{(int)EnvironmentManager.DeviceTypeId}";
        values[ApiConstants.VERSION] = DeviceHelper.AppVersion();
        values[ApiConstants.APP_ID] = $"{(int)EnvironmentManager.AppId}";
        values[ApiConstants.VIEWER_ID] = viewerId;
        values[ApiConstants.SESSION_TIME] = ApiCommonDto.sessionTime;
        var headers = new Dictionary<string, string> { ["User-Agent"] = System.Runtime.InteropServices.RuntimeInformation.OSDescription };
        if (opens != null) headers[ApiConstants.CALL_NUMBER] = opens.Number;
        return new(EnvironmentManager.ApiURI(EnvironmentManager.END_POINT))
        {
            // Closing the game ends the retries.
            Owner = this,
            Form = new Dictionary<string, string> { [ApiConstants.JSON_DATA] = AES256Cipher.AES_encrypt(Json.Write(values), CommonConstants.AES_KEY) },
            Headers = headers,
            Retries = retries,
            RetryDelay = retrySecondsDelay,
            TimeOut = timeout,
        };
    }

    void Send(PendingCall pending)
    {
        if (pending.Opens != null) (OpenCall.Current, waitingEndpoint) = (pending.Opens, pending.Endpoint);
        _request = pending;
        Http.Send(pending.Call, response => ApiResult(pending, response));
    }

    void ApiResult(PendingCall pending, HttpAnswer response)
    {
        Log.Info($"ApiResult {response.Status}");
        var answer = response.Status == 200 && Read(response) is { error_code: not null } read ? read : null;
        if (pending.Opens is { } opened && (response.NeverReceived || answer is { error_code: not ApiConstants.ERROR_CODE_NONE }) && EndsCall(opened, answer))
            CancelOpenCall(opened);
        var words = answer?.error_msg + pending.Endpoint?.PaidNote;
        switch (answer?.error_code)
        {
            case ApiConstants.ERROR_CODE_SESSION:
                OnLoadComplete = null;
                // The server doesn't know this player here any more, so it wouldn't accept a report either.
                CloseOpenCall();
                Popup(words, CallbackSession);
                break;
            case ApiConstants.ERROR_CODE_MAINTENACE: Popup(words, CallbackMaintenace); break;
            case ApiConstants.ERROR_CODE_FORCE_APP_UPDATE:
                _storeUrl = answer.store_url;
                Popup(words, CallbackForceUpdate);
                break;
            case ApiConstants.ERROR_CODE_FORCE_DOWNLOAD: Popup(words, CallbackMaintenace); break;
            default:
                if (response.Fault != null) Log.Info("exception : " + response.Fault);
                if (_request == pending) _request = null;
                pending.Done(answer);
                break;
        }
    }

    /// <summary>Matches the transfer password, also in nested answers. It gives access to the account, so it must never be logged.</summary>
    [GeneratedRegex("""(\\"pass\\+":\\+").*?(?=\\)""")]
    private static partial Regex Password();

    static ApiCommonDto.ResultInfo? Read(HttpAnswer response)
    {
        var text = response.Text;
        if (Log.Level == LogLevel.Debug) Log.Debug(Password().Replace(text, "$1"));
        return Json.ReadOrNull<ApiCommonDto.ResultInfo>(text);
    }

    void Notify(OnCompleteDelegate? waiting, ApiCommonDto.ResultInfo? answer)
    {
        foreach (var handler in waiting?.GetInvocationList() ?? [])
            if (OnLoadComplete?.GetInvocationList().Contains(handler) == true) ((OnCompleteDelegate)handler)(answer != null, answer);
    }

    static void Popup(string body, Action ok)
    {
        CommonLoading.Instance.SetLoadingActive(false, true);
        CommonLoading.Instance.SystemPopup("確認", body, ok);
    }

    /// <summary>The call failed: the player stays in the current scene, and a closed curtain opens again.</summary>
    public void CallbackError() => SceneLoadManager.ApiToLoadScene(false);

    public void CallbackSession()
    {
        SoundManager.Tap();
        // Makes the title identify the player again, even if it was open already: a dialog over it may show a code of the previous account.
        ApiCommonDto.userDeviceInfo = null;
        ToTitle();
    }

    public void CallbackMaintenace()
    {
        SoundManager.Tap();
        if (OnTitle && _request != null) Resend(_request);
        else if (_request?.Endpoint is { WaitsForServer: true } call) ContinueWithout(call);
        else ToTitle();
    }

    public void CallbackForceUpdate()
    {
        WebPage.Open(_storeUrl);
        // Before the title there is nothing to return to, and the download scene has no buttons to continue with.
        if (OnTitle && ApiCommonDto.userDeviceInfo == null && _request != null) Resend(_request);
        else if (Stage.SceneName == Scenes.Download) ToTitle();
        else if (_request?.Endpoint is { } call) ContinueWithout(call);
        else
        {
            OnLoadComplete = null;
            CallbackError();
        }
    }

    void ContinueWithout(ICall call)
    {
        OnLoadComplete = null;
        call.OnServerUnavailable();
    }

    void Resend(PendingCall pending)
    {
        CommonLoading.Instance.SetLoadingActive(true, true);
        Send(pending);
    }

    /// <summary>Returns to the title. No handler of the old scene may receive the next answer.</summary>
    internal void ToTitle()
    {
        OnLoadComplete = null;
        NextSceneManager.Go(Scenes.Start);
    }

    public void SaveUserId(string userId)
    {
        _userId = userId;
        var known = Settings.Player.Get(PrefsConstants.COMMON_USER_ID, "");
        if (known == userId) return;
        if (known != "") ForgetLastPlayer();
        Settings.Player.Set(PrefsConstants.COMMON_USER_ID, userId);
        Settings.Player.Save();
    }

    /// <summary>
    /// Removes what another player has chosen on this device. The server would refuse a new player's first fight with a party that is still empty, with
    /// somebody else's supporter or in a closed chapter.
    /// </summary>
    internal static void ForgetLastPlayer()
    {
        Settings.Player.KeepOnly(PrefsConstants.BelongsToDevice);
        (ApiCommonDto._partyId, ApiCommonDto._friendUserId, ApiCommonDto._friendStyleId) = ("1", "0", "0");
    }
}
