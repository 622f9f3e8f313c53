namespace MirelQuorin;

// A call that changes something is "open" until the player has seen its result. Before the game sends anything else, it asks the server for the
// outcome of the open call, by its number alone. What happens to an open call, until CloseOpenCall() ends it, or CancelOpenCall() if it has changed nothing:
//   Answered: its result is shown (MarkAnswerShown), and counts as seen a moment later (OnUpdate). A refusal ends the call at once (ApiResult).
//   Lost: no answer came. The endpoint asks for the outcome (GetOutcome), and continues as if the call had been answered, or had never been made.
//   Left: its scene or the game was closed too early. The next call first asks for the outcome (Resolve), and a message reports the result (Messages).
//   Kept: a report that the server hasn't received yet. The next call sends it first (SendReport); from then on it is treated like a call that was left.
//   Continued: the result is shown with that of the next call in a series. If that call comes to nothing, this one is open again (Previous).
public sealed partial class HttpManager
{
    /// <summary>
    /// A call that may have changed something, but whose result the player hasn't seen. It is saved, so that a later start of the game knows it, too.
    /// </summary>
    /// <param name="ActionName">The player's word for the call, used in messages.</param>
    /// <param name="Report">All values of the call if it reports something that can't be repeated, such as a won fight. It is sent until the server
    /// has received it.</param>
    /// <param name="Previous">The previous call of a series, whose result is shown with this one's. It is open again if this call comes to nothing.</param>
    sealed record OpenCall(string Number, string ActionName, Dictionary<string, string>? Report, OpenCall? Previous = null)
    {
        public static string NewNumber() => Guid.NewGuid().ToString("N");

        public static OpenCall? Current
        {
            get => Read(Settings.Player.Get(PrefsConstants.OPEN_CALL, ""));
            set
            {
                visibleSeconds = null;
                Settings.Player.Set(PrefsConstants.OPEN_CALL, value == null ? "" : Json.Write(value));
                Settings.Player.Save();
            }
        }

        /// <summary>The first players' games saved "NUMBER NAME", and the report as JSON in the last line. A fight that they won mustn't be lost.</summary>
        static OpenCall? Read(string text)
        {
            if (text is "" or ['{', ..]) return Json.ReadOrNull<OpenCall>(text);
            var (head, report) = (text.Split(' ', '\n'), text.IndexOf('{'));
            return new(head[0], head.ElementAtOrDefault(1) ?? "", report < 0 ? null : Json.ReadOrNull<Dictionary<string, string>>(text[report..]));
        }
    }

    internal static string OpenCallNumber => OpenCall.Current?.Number ?? "";

    const int MaxLines = 6, MaxRewards = 2 * MaxLines;
    const float SecondsUntilSeen = .5f;

    /// <summary>The endpoint that made the open call and still waits for its answer.</summary>
    ICall? waitingEndpoint;

    /// <summary>
    /// Messages about results that couldn't be shown on their own screen. They appear when nothing else happens, if necessary after the next start.
    /// </summary>
    static List<string> Messages
    {
        get => Json.ReadOrNull<List<string>>(Settings.Player.Get(PrefsConstants.UNREAD_NEWS, "")) ?? [];
        set => Settings.Player.Set(PrefsConstants.UNREAD_NEWS, value.Count == 0 ? "" : Json.Write(value));
    }

    /// <summary>The seconds for which the result of the open call has been visible; null if it isn't shown yet.</summary>
    static float? visibleSeconds;

    /// <summary>Whether the result is visible, but doesn't count as seen yet: a game closed now would report it again.</summary>
    public static bool IsBeingSeen => visibleSeconds != null;

    /// <summary>
    /// Must be called when the result of the open call becomes visible. The call is over a moment later; if the game ends before that, the next start
    /// reports the result.
    /// </summary>
    public static void MarkAnswerShown()
    {
        if (OpenCall.Current != null) visibleSeconds = 0;
    }

    /// <summary>Ends the open call, because its result has been seen or there is none.</summary>
    internal static void CloseOpenCall() => OpenCall.Current = null;

    /// <summary>Ends a call that has changed nothing. The previous call of its series is open again; its result will be reported in a message.</summary>
    void CancelOpenCall(OpenCall call)
    {
        OpenCall.Current = call.Previous;
        if (call.Previous != null) waitingEndpoint = null;
    }

    /// <summary>Saves a report that is sent later, if necessary by the next start of the game.</summary>
    internal static void SaveReport(ICall report, Dictionary<string, string> values)
    {
        values.Add(ApiConstants.USER_ID, _userId);
        OpenCall.Current = new(OpenCall.NewNumber(), report.ActionName!, values);
    }

    /// <summary>Whether a failure ends the call. It doesn't end a report, which is sent again unless the server can never accept it.</summary>
    static bool EndsCall(OpenCall call, ApiCommonDto.ResultInfo? no) =>
        call.Report == null || no?.error_code is ApiConstants.ERROR_CODE_DATA_NOT_FOUND or ApiConstants.ERROR_CODE_BAD_STATUS;

    /// <summary>Whether the outcome of the endpoint's call is unknown.</summary>
    internal bool IsOpen(ICall call) => waitingEndpoint == call && OpenCall.Current != null;

    /// <summary>Asks for the lost answer to an endpoint's own call. The endpoint receives it as if it had just come.</summary>
    internal void GetOutcome(ICall call) => GetOutcome(OpenCall.Current!, call, (answer, outcome) =>
    {
        if (outcome != null) call.OnLoadComplete(true, Json.ReadOrNull<ApiCommonDto.ResultInfo>(outcome.answer));
        else if (answer?.error_code == ApiConstants.ERROR_CODE_DATA_NOT_FOUND) call.OnNotReceived();
        else call.OnLoadComplete(answer != null, answer);
    });

    /// <summary>Asks for the outcome of a call whose scene or game was closed, notes a message for the player, and then sends the next call.</summary>
    void Resolve(OpenCall open, PendingCall next)
    {
        if (open.Report != null)
        {
            SendReport(open, next);
            return;
        }
        var closed = waitingEndpoint == null;
        waitingEndpoint = null;
        GetOutcome(open, next.Endpoint, (answer, _) =>
        {
            if (answer == null) next.Done(null);
            else if (OpenCall.Current is { } before) Resolve(before, next);
            else Send(next);
        }, outcome =>
        {
            var record = Json.ReadOrNull<ApiCommonDto.ResultInfo>(outcome.answer)?.data ?? "";
            OwnedLists.SaveFrom(record);
            UserQuestApi.SaveNextMap(record);
            if (DescribeOutcome(open.ActionName, outcome, closed) is not "" and var words) Messages = [.. Messages, words];
        });
    }

    /// <summary>
    /// Sends a saved report, which is then an open call like any other. It must come first: any other call would end the won fight on the server.
    /// </summary>
    void SendReport(OpenCall open, PendingCall next) => Send(new(CreateRequest(new(open.Report!), 0, open), next.Endpoint, null, answer =>
    {
        if (answer?.error_code == ApiConstants.ERROR_CODE_NONE) Resolve(OpenCall.Current = open with { Report = null }, next);
        else if (answer != null && EndsCall(open, answer))
        {
            CloseOpenCall();
            Send(next);
        }
        else next.Done(answer);
    }));

    /// <param name="done">Receives the server's answer, and the outcome of the call if the answer contains it.</param>
    /// <param name="tell">Set if the result can only be reported in a message. What it notes in the settings is saved together with the end of the
    /// call.</param>
    void GetOutcome(OpenCall open, ICall? by, Action<ApiCommonDto.ResultInfo?, ApiCommonDto.CallOutcome?> done, Action<ApiCommonDto.CallOutcome>? tell = null)
    {
        var left = tell != null;
        var values = new Dictionary<string, string>
        {
            [ApiConstants.API_NAME] = ApiConstants.API_USER_ANSWER, [ApiConstants.OPEN_NUMBER] = open.Number, [ApiConstants.LEFT_FLAG] = left ? "1" : "0",
        };
        Send(new(CreateRequest(values, 0), by, null, answer =>
        {
            var outcome = answer?.error_code == ApiConstants.ERROR_CODE_NONE ? Json.ReadOrNull<ApiCommonDto.CallOutcome>(answer.data) : null;
            if (outcome != null) tell?.Invoke(outcome);
            // A refusal ends the call, too. Otherwise every later call would first ask again, and be refused again, even at the title.
            if (answer != null && (left || outcome == null))
            {
                // This number can't be used again.
                if (open.Report != null) OpenCall.Current = open with { Number = OpenCall.NewNumber() };
                else if (outcome == null) CancelOpenCall(open);
                else CloseOpenCall();
            }
            done(answer, outcome);
        }));
    }

    /// <param name="closed">The game was closed before the answer was seen, though it may have arrived.</param>
    static string DescribeOutcome(string actionName, ApiCommonDto.CallOutcome outcome, bool closed)
    {
        if (outcome.return_list is { } back)
            return (closed ? $"前回の{actionName}は、\n始まりませんでした。\n\n" : $"通信がとぎれて、{actionName}が\n始まりませんでした。\n\n") + (back.Count == 0 ? "なにも減っていません。" : "かかったものは、お返ししました。") + FormatRewards(back);
        var things = FormatRewards(outcome.reward_list) + (outcome.present_flag == "1" ? "\n\nお手もとにないものは、プレゼントの中です。" : "");
        if (actionName != "" && closed) return $"前回の{actionName}は、\n無事に済んでいます。{things}";
        if (actionName != "") return $"通信がとぎれていましたが、\n{actionName}は、無事に済んでいます。{things}";
        return things == "" ? "" : closed ? $"前回のおわりに、\n届いたものがあります。{things}" : $"通信がとぎれているあいだに、\n届いたものがあります。{things}";
    }

    static string FormatRewards(List<RewardEntity.RewardInfo> things)
    {
        if (things.Count == 0) return "";
        var shown = things.Count <= MaxRewards ? things.Count : MaxRewards - 1;
        var names = things.Take(shown).Select(thing => thing.reward_count == 1 ? thing.reward_name : $"{thing.reward_name}×{thing.reward_count:#,0}");
        if (shown < things.Count) names = names.Append($"ほか{things.Count - shown}つ");
        return "\n\n" + string.Join('\n', names.Chunk(things.Count > MaxLines ? 2 : 1).Select(line => string.Join("　", line)));
    }

    /// <summary>Shows a message to the player as soon as nothing else happens.</summary>
    internal void AddMessage(string words)
    {
        Messages = [.. Messages, words];
        Settings.Player.Save();
    }

    /// <summary>Whether a message may appear. The download and home first show popups of their own, and fights and stories aren't interrupted.</summary>
    static bool CanShowMessage => CommonLoading.Instance.CanTap && !HomeSceneManager.IsShowingLoginViews
        && Stage.SceneName is not (Scenes.Download or Scenes.Battle or Scenes.Story);

    /// <summary>The static value may be left over from an earlier game in this process.</summary>
    protected override void OnCreate() => visibleSeconds = null;

    protected override void OnUpdate()
    {
        if (visibleSeconds != null && CommonLoading.Instance.IsSceneVisible && (visibleSeconds += Frame.RealDelta) > SecondsUntilSeen) CloseOpenCall();
        if (Settings.Player.Get(PrefsConstants.UNREAD_NEWS, "") == "" || !CanShowMessage || Messages is not [var words, ..]) return;
        CommonLoading.Instance.SuddenPopup("確認", words, () =>
        {
            SoundManager.Tap();
            // More messages may have been added in the meantime.
            Messages = [.. Messages.Skip(1)];
            Settings.Player.Save();
        });
    }
}
