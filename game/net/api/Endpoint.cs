namespace MirelQuorin;

/// <summary>Base class of all calls to the game server. A subclass only defines the name, the values and the handling of the answer.</summary>
public abstract class Endpoint<T, TRecord> : SingletonComponentFast<T>, ICall where T : Endpoint<T, TRecord> where TRecord : class
{
    public const string Failure = "データの取得に失敗しました\n\n通信状態をご確認の上\n再度お試しください。";
    protected const string TitleNote = "\n\nやめると、タイトルに戻ります。";
    const string PaidText = "\n\nお支払いは、済んでいます。\n二度いただくことはありません。";

    protected abstract string ApiName { get; }

    /// <inheritdoc cref="ICall.ActionName"/>
    protected virtual string? ActionName => null;

    /// <inheritdoc cref="ICall.IsReport"/>
    protected virtual bool IsReport => false;

    /// <inheritdoc cref="ICall.ContinuesSeries"/>
    protected virtual bool ContinuesSeries => false;

    /// <summary>How often a failed attempt is repeated. A call with a <see cref="ActionName"/> costs or brings something, and is sent only once.</summary>
    protected virtual int Retries => string.IsNullOrEmpty(ActionName) ? 1 : 0;

    /// <summary>False for calls whose result becomes visible only some time after the answer. <see cref="HttpManager.MarkAnswerShown"/> must be called then.</summary>
    protected virtual bool ShowsAtOnce => true;

    /// <summary>False for calls after which the player still waits for a scene or a download.</summary>
    protected virtual bool HidesLoading => true;

    /// <summary>Stores the record and updates the screen that asked for it.</summary>
    protected abstract void OnAnswer(TRecord record);

    /// <summary>The message if a successful answer can't be shown. It mustn't look like a failure: the player would pay for the same thing again.</summary>
    protected virtual string UnshownMessage => string.IsNullOrEmpty(ActionName) ? Failure
        : $"{ActionName}は、無事に済んでいます。\n\nここには出せなかったので、\n画面を開きなおしてください。";

    /// <summary>Called when the call has ended, successfully or not.</summary>
    protected virtual void OnFinished() { }

    /// <summary>Whether the server refused the call. What the player sees is outdated then.</summary>
    public bool WasRefused { get; private set; }

    /// <summary>Called after the player has closed an error message.</summary>
    protected virtual void AfterError()
    {
        if (WasRefused) AfterRefusal();
    }

    /// <summary>Called after a refusal: something may have changed on another device.</summary>
    protected virtual void AfterRefusal() { }

    /// <summary>What the player can do instead of retrying after a failure. <see cref="GiveUpNote"/> says what that costs.</summary>
    protected virtual Action? GiveUpAction => null;
    protected virtual string GiveUpNote => "";

    /// <inheritdoc cref="ICall.WaitsForServer"/>
    protected virtual bool WaitsForServer => GiveUpAction != null;

    /// <summary>Whether no answer came, so that the outcome of the call is unknown.</summary>
    bool isLost;

    /// <summary>Whether the player has asked for the lost answer. The scene may be outdated by now, so the player can only retry or go to the title.</summary>
    bool hasRequestedOutcome;

    /// <summary>Whether the player has paid for it at a storefront.</summary>
    bool isPaid;

    string PaidNote => isPaid ? PaidText : "";

    protected void Post(params ReadOnlySpan<(string Key, string Value)> keys)
    {
        hasRequestedOutcome = WasRefused = false;
        CommonLoading.Instance.SetLoadingActive(true, true);
        HttpManager.Instance.OnLoadComplete -= OnLoadComplete;
        HttpManager.Instance.OnLoadComplete += OnLoadComplete;
        var values = BuildValues(keys);
        isPaid = values.ContainsKey(ApiConstants.PAYMENT_ID) || values.ContainsKey(ApiConstants.RECEIPT);
        HttpManager.Instance.SendValue(values);
        HttpManager.Instance.SetRetryCount(Retries);
        HttpManager.Instance.Request(this);
    }

    protected Dictionary<string, string> BuildValues(params ReadOnlySpan<(string Key, string Value)> keys)
    {
        var values = new Dictionary<string, string> { [ApiConstants.API_NAME] = ApiName };
        foreach (var (key, value) in keys) values.Add(key, value);
        return values;
    }

    public void OnLoadComplete(bool result, ApiCommonDto.ResultInfo? entity)
    {
        Log.Info($"Api result : {result}");
        HttpManager.Instance.OnLoadComplete -= OnLoadComplete;
        // The scene was left in the meantime.
        if (!Alive) return;
        OnFinished();
        (WasRefused, isLost) = (false, !result && HttpManager.Instance.IsOpen(this));
        if (result && ShowsAtOnce && entity is { error_code: ApiConstants.ERROR_CODE_NONE }) HttpManager.MarkAnswerShown();
        if (!result || entity == null) Fail(Failure + PaidNote);
        else if (entity.error_code != ApiConstants.ERROR_CODE_NONE)
        {
            Log.Error("Api Message : " + entity.error_msg);
            WasRefused = true;
            Fail(entity.error_msg ?? "");
        }
        else if (Json.ReadOrNull<TRecord>(entity.data) is { } record)
        {
            if (HidesLoading) CommonLoading.Instance.SetLoadingActive(false, true);
            try
            {
                Possessions.Update(record, ActionName != null);
                OnAnswer(record);
                if (CommonView.Exists) CommonView.Instance.ShowPossessions();
            }
            catch (Exception fault)
            {
                // The record is incomplete. Without a message the player would wait forever.
                Log.Error($"{ApiName}: {fault}");
                Fail(UnshownMessage);
            }
        }
        else Fail(UnshownMessage);
    }

    protected void Fail(string body)
    {
        CommonLoading.Instance.SetLoadingActive(false, true);
        if (GiveUpAction is { } giveUp) CommonLoading.Instance.SystemRetry("確認", WasRefused ? body : body + GiveUpNote, CallbackError, giveUp);
        else if (hasRequestedOutcome) CommonLoading.Instance.SystemRetry("確認", body + TitleNote, CallbackError, LeaveForTitle);
        else CommonLoading.Instance.SystemPopup("確認", body, CallbackError);
    }

    public void CallbackError()
    {
        SoundManager.Tap();
        if (!isLost)
        {
            AfterError();
            return;
        }
        hasRequestedOutcome = true;
        CommonLoading.Instance.SetLoadingActive(true, true);
        HttpManager.Instance.GetOutcome(this);
    }

    protected static void LeaveForTitle()
    {
        SoundManager.Tap();
        HttpManager.Instance.ToTitle();
    }

    /// <summary>Null in the tutorial: an interrupted step is repeated, and a message about the first attempt would give away its result.</summary>
    string? ICall.ActionName => TutorialView._isBackToApi ? null : ActionName;
    bool ICall.IsReport => IsReport;
    bool ICall.ContinuesSeries => ContinuesSeries;
    bool ICall.WaitsForServer => WaitsForServer;
    string ICall.PaidNote => PaidNote;

    void ICall.OnNotReceived()
    {
        CommonLoading.Instance.SetLoadingActive(false, true);
        AfterError();
    }

    void ICall.OnServerUnavailable()
    {
        if (GiveUpAction == null) AfterError();
        else Fail(Failure);
    }
}
