/*
 * Gathers a call's fields, adds what identifies player and build, and sends them encrypted to the
 * server. A caller sets its fields with SendValue, subscribes to OnLoadComplete and calls Request;
 * ApiResult then either tells the subscribers or shows a popup whose button continues in one of
 * the callbacks. All callers share OnLoadComplete, so it is cleared where an answer must not reach
 * them. The last call stays in _request so that it can be sent again.
 */
namespace MirelQuorin;

/// <summary>The one road to the game server: every call is a form with one encrypted field.</summary>
public sealed partial class HttpManager : SingletonComponentFast<HttpManager>
{
    public delegate void OnCompleteDelegate(bool result, ApiCommonDto.ResultInfo? resultEntity);

    /// <summary>The answer of the call that is on its way.</summary>
    public event OnCompleteDelegate? OnLoadComplete;

    /// <summary>The storefront's number of the player.</summary>
    public static string viewerId = "";
    public static string userName = "";
    public static string _userId = "";
    public static SceneObject? _DmmNavi;
    static string _storeUrl = "";

    /// <summary>
    /// Holds for one call: Request sets it back to true, whereas retryCount stays as last set.
    /// </summary>
    bool sendUserId = true;
    Dictionary<string, string> sendValue = [];
    int retryCount = 1;
    const int retrySecondsDelay = 5;
    const int timeout = 60;
    HttpCall? _request;

    public void SendUserID(bool isSetUserID) => sendUserId = isSetUserID;
    public void SendValue(Dictionary<string, string> postValue) => sendValue = postValue;
    public void SetRetryCount(int count) => retryCount = count;

    public void Request()
    {
        var withUser = sendUserId;
        // Reset before the check below, so that a call which stops there doesn't pass its setting
        // on to the next.
        sendUserId = true;
        if (withUser && _userId == "")
        {
            // The subscribers hear nothing of this call; the popup's button only ends the loading
            // display.
            OnLoadComplete = null;
            Popup("正常に情報が送信されませんでした。", CallbackError);
            return;
        }
        // Add throws on a key that is already there. So SendValue must be given a new dictionary
        // for each call, without the keys added here.
        if (withUser) sendValue.Add(ApiConstants.USER_ID, _userId);
        sendValue.Add(ApiConstants.UUID, DeviceHelper.Udid());
        sendValue.Add(ApiConstants.PLATFORM_ID, $"{(int)EnvironmentManager.PlatformId}");
        sendValue.Add(ApiConstants.PLAYER_TYPE_ID, $"{(int)EnvironmentManager.PlayerType}");
        sendValue.Add(ApiConstants.DEVICE_TYPE_ID, $"{(int)EnvironmentManager.DeviceTypeId}");
        sendValue.Add(ApiConstants.VERSION, DeviceHelper.AppVersion());
        sendValue.Add(ApiConstants.APP_ID, $"{(int)EnvironmentManager.AppId}");
        sendValue.Add(ApiConstants.VIEWER_ID, viewerId);
        sendValue.Add(ApiConstants.SESSION_TIME, ApiCommonDto.sessionTime);
        _request = new(EnvironmentManager.ApiURI(EnvironmentManager.END_POINT))
        {
            Form = new Dictionary<string, string> { [ApiConstants.JSON_DATA] = AES256Cipher.AES_encrypt(Json.Write(sendValue), CommonConstants.AES_KEY) },
            Headers = new Dictionary<string, string> { ["User-Agent"] = System.Runtime.InteropServices.RuntimeInformation.OSDescription },
            Retries = retryCount,
            RetryDelay = retrySecondsDelay,
            TimeOut = timeout,
        };
        Http.Send(_request, ApiResult);
    }

    void ApiResult(HttpAnswer response)
    {
        Log.Info($"ApiResult {response.Status}");
        if (response.Status != 200)
        {
            Log.Info("exception : " + response.Fault);
            OnLoadComplete?.Invoke(false, null);
            return;
        }
        ApiCommonDto.ResultInfo? answer = null;
        try
        {
            answer = Json.Read<ApiCommonDto.ResultInfo>(response.Text);
        }
        catch (System.Text.Json.JsonException fault)
        {
            Log.Error(fault.Message);
        }
        switch (answer?.error_code)
        {
            // Stands for text that isn't JSON, for a JSON null and for a record without an
            // error_code.
            case null: OnLoadComplete?.Invoke(false, null); break;
            case ApiConstants.ERROR_CODE_SESSION:
                OnLoadComplete = null;
                Popup(answer.error_msg, CallbackSession);
                break;
            // The subscribers are kept here: at the title the popup's button sends the same call
            // again, and they still wait for its answer.
            case ApiConstants.ERROR_CODE_MAINTENACE: Popup(answer.error_msg, CallbackMaintenace); break;
            case ApiConstants.ERROR_CODE_FORCE_APP_UPDATE:
                OnLoadComplete = null;
                _storeUrl = answer.store_url;
                Popup(answer.error_msg, CallbackForceUpdate);
                break;
            case ApiConstants.ERROR_CODE_FORCE_DOWNLOAD:
                OnLoadComplete = null;
                Popup(answer.error_msg, CallbackMaintenace);
                break;
            // True only means that a readable answer came. Codes not named above arrive here too,
            // so the subscriber has to look at error_code itself.
            default: OnLoadComplete?.Invoke(true, answer); break;
        }
    }

    static void Popup(string body, Action ok)
    {
        CommonLoading.Instance.SetLoadingActive(false, true);
        CommonLoading.Instance.SystemPopup("確認", body, ok);
    }

    public void CallbackError() => CommonLoading.Instance.SetLoadingActive(false, true);

    public void CallbackSession()
    {
        SoundManager.Tap();
        ToTitle();
    }

    public void CallbackMaintenace()
    {
        SoundManager.Tap();
        // The title has no earlier scene to return to, so the stored call goes out again as it was
        // built, with its old fields.
        if (Stage.SceneName == "SCENE_START" && _request != null) Http.Send(_request, ApiResult);
        else ToTitle();
    }

    /// <summary>Nobody of the scene that is left may take the next answer for its own.</summary>
    void ToTitle()
    {
        OnLoadComplete = null;
        if (Stage.SceneName != "SCENE_START") NextSceneManager.Go("SCENE_START");
    }

    public void CallbackForceUpdate() => WebPage.Open(_storeUrl);

    public void SaveUserId(string userId)
    {
        _userId = userId;
        var known = Settings.Player.Get("common_user_id", "");
        if (known == userId) return;
        Settings.Player.Set("common_user_id", userId);
        // Another player's deck choice doesn't fit this one. From "" to "7" only the id is stored;
        // from "7" to "8" the deck also goes back to "1".
        if (known != "") Settings.Player.Set("quest_deck_id", "1");
        Settings.Player.Save();
    }
}
