namespace MirelQuorin;

/// <summary>A call to the game server. A member says only its name, its keys and what becomes of the answer.</summary>
public abstract class Endpoint<T, TRecord> : SingletonComponentFast<T>, ICall where T : Endpoint<T, TRecord> where TRecord : class
{
    public const string Failure = "データの取得に失敗しました\n\n通信状態をご確認の上\n再度お試しください。";
    protected const string LeadsToTitle = "\n\nやめると、タイトルに戻ります。";
    const string Paid = "\n\nお支払いは、済んでいます。\n二度いただくことはありません。";

    protected abstract string ApiName { get; }

    /// <inheritdoc cref="ICall.Deed"/>
    protected virtual string? Deed => null;

    /// <inheritdoc cref="ICall.IsReport"/>
    protected virtual bool IsReport => false;

    /// <inheritdoc cref="ICall.GoesOn"/>
    protected virtual bool GoesOn => false;

    /// <summary>How often a failed attempt is repeated. What players have a word for costs or brings something, and is sent once.</summary>
    protected virtual int Retries => string.IsNullOrEmpty(Deed) ? 1 : 0;

    /// <summary>Off for calls whose answer leads to what they have brought only after a while: there stands <see cref="HttpManager.Appears"/>.</summary>
    protected virtual bool ShowsAtOnce => true;

    /// <summary>Off for calls after whose answer the player goes on waiting, for a scene or a download.</summary>
    protected virtual bool EndsWaiting => true;

    /// <summary>Keeps the record and tells whoever asked.</summary>
    protected abstract void Take(TRecord record);

    /// <summary>
    /// What the player reads if an answer can't be shown. Whoever took it for a failure would pay for the same thing once more.
    /// </summary>
    protected virtual string Unshown => string.IsNullOrEmpty(Deed) ? Failure
        : $"{Deed}は、無事に済んでいます。\n\nここには出せなかったので、\n画面を開きなおしてください。";

    /// <summary>The call is over, well or not.</summary>
    protected virtual void Answered() { }

    /// <summary>The server answered, but with a no: what the player sees isn't so any more.</summary>
    protected bool WasRefused { get; private set; }

    /// <summary>After the player has read of a failure.</summary>
    protected virtual void AfterError()
    {
        if (WasRefused) AfterRefusal();
    }

    /// <summary>Perhaps something has changed on another device.</summary>
    protected virtual void AfterRefusal() { }

    /// <summary>Where a failure can be tried again, this is what the player may do instead, and what that may cost.</summary>
    protected virtual Action? GivesUp => null;
    protected virtual string Price => "";

    /// <inheritdoc cref="ICall.IsPatient"/>
    protected virtual bool IsPatient => GivesUp != null;

    /// <summary>No answer came, and nobody knows what has become of the call.</summary>
    bool isLost;

    /// <summary>The player has asked after it. What the scene shows may be wrong, so from here only the answer leads on, or the title.</summary>
    bool isAskedAfter;

    /// <summary>Money was paid for it at a storefront.</summary>
    bool isPaid;

    string Comfort => isPaid ? Paid : "";

    protected void Post(params ReadOnlySpan<(string Key, string Value)> keys)
    {
        isAskedAfter = WasRefused = false;
        CommonLoading.Instance.SetLoadingActive(true, true);
        HttpManager.Instance.OnLoadComplete -= OnLoadComplete;
        HttpManager.Instance.OnLoadComplete += OnLoadComplete;
        var values = Say(keys);
        isPaid = values.ContainsKey(ApiConstants.PAYMENT_ID) || values.ContainsKey(ApiConstants.RECEIPT);
        HttpManager.Instance.SendValue(values);
        HttpManager.Instance.SetRetryCount(Retries);
        HttpManager.Instance.Request(this);
    }

    protected Dictionary<string, string> Say(params ReadOnlySpan<(string Key, string Value)> keys)
    {
        var values = new Dictionary<string, string> { [ApiConstants.API_NAME] = ApiName };
        foreach (var (key, value) in keys) values.Add(key, value);
        return values;
    }

    public void OnLoadComplete(bool result, ApiCommonDto.ResultInfo? entity)
    {
        Log.Info($"Api result : {result}");
        HttpManager.Instance.OnLoadComplete -= OnLoadComplete;
        // Its screen was left in the meantime.
        if (!Alive) return;
        Answered();
        (WasRefused, isLost) = (false, !result && HttpManager.Instance.IsOpen(this));
        if (result && ShowsAtOnce && entity is { error_code: ApiConstants.ERROR_CODE_NONE }) HttpManager.Appears();
        if (!result || entity == null) Fail(Failure + Comfort);
        else if (entity.error_code != ApiConstants.ERROR_CODE_NONE)
        {
            Log.Error("Api Message : " + entity.error_msg);
            WasRefused = true;
            Fail(entity.error_msg ?? "");
        }
        else if (Json.ReadOrNull<TRecord>(entity.data) is { } record)
        {
            if (EndsWaiting) CommonLoading.Instance.SetLoadingActive(false, true);
            try
            {
                Possessions.Learn(record, Deed != null);
                Take(record);
                if (CommonView.Exists) CommonView.Instance.ShowPossessions();
            }
            catch (Exception fault)
            {
                // The record lacks what it must have. Whoever asked would wait for ever.
                Log.Error($"{ApiName}: {fault}");
                Fail(Unshown);
            }
        }
        else Fail(Unshown);
    }

    protected void Fail(string body)
    {
        CommonLoading.Instance.SetLoadingActive(false, true);
        if (GivesUp is { } giveUp) CommonLoading.Instance.SystemRetry("確認", WasRefused ? body : body + Price, CallbackError, giveUp);
        else if (isAskedAfter) CommonLoading.Instance.SystemRetry("確認", body + LeadsToTitle, CallbackError, LeaveForTitle);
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
        isAskedAfter = true;
        CommonLoading.Instance.SetLoadingActive(true, true);
        HttpManager.Instance.AskAfter(this);
    }

    protected static void LeaveForTitle()
    {
        SoundManager.Tap();
        HttpManager.Instance.ToTitle();
    }

    /// <summary>Whoever is interrupted in a step of the first evening plays it again, and isn't told before what it brings.</summary>
    string? ICall.Deed => TutorialView._isBackToApi ? null : Deed;
    bool ICall.IsReport => IsReport;
    bool ICall.GoesOn => GoesOn;
    bool ICall.IsPatient => IsPatient;
    string ICall.Comfort => Comfort;

    void ICall.NeverCame()
    {
        CommonLoading.Instance.SetLoadingActive(false, true);
        AfterError();
    }

    void ICall.GoOn()
    {
        if (GivesUp == null) AfterError();
        else Fail(Failure);
    }
}
