namespace MirelQuorin;

// What changes something is over only when its own answer has been seen. Before anything else is asked, the game asks after it, by its number alone.
// Until then such a call is open, and goes one of these ways. Each ends with Over(), or with CameToNothing() if nothing was changed.
//   Answered: what it has brought is shown (Appears), and a moment later it has been seen (OnUpdate). A no ends it at once (ApiResult).
//   Lost: no answer came. Its endpoint asks after it (AskAfter), and goes on as if it had been answered, or had never been made.
//   Left: its scene or the game was closed too early. The next call asks after it first (Settle), and the player is told what it has brought (News).
//   Kept: a report that the server hasn't taken yet. The next call sends it first (Deliver); from then on it is one that was left.
//   Gone on from: the next call of a row tells of it, too. If that one comes to nothing, this one is open again (Before).
public sealed partial class HttpManager
{
    /// <summary>A call that may have changed something, and nobody has seen what. A later start of the game still knows as much of it, and no more.</summary>
    /// <param name="Deed">What the player calls it.</param>
    /// <param name="Report">All that it says, if it tells of something that nobody can do again. It is sent until the server knows of that.</param>
    sealed record OpenCall(string Number, string Deed, Dictionary<string, string>? Report)
    {
        public OpenCall(string deed, Dictionary<string, string>? report) : this(NewNumber(), deed, report) { }

        /// <summary>One of which this one tells, too. It is open again if this one comes to nothing.</summary>
        public OpenCall? Before { get; init; }

        public static string NewNumber() => Guid.NewGuid().ToString("N");

        /// <summary>No call can carry anything else.</summary>
        static bool IsNumber(string text) => text.Length is > 0 and <= 64 && text.All(char.IsAsciiLetterOrDigit);

        /// <summary>Whoever has lost its number can't be asked after any more. A report says all by itself, and gets a new one.</summary>
        static OpenCall? Read(string text)
        {
            var end = text.IndexOf('{') is >= 0 and var at ? at : text.Length;
            var (lines, report) = (text[..end].Trim().Split('\n', 2), Json.ReadOrNull<Dictionary<string, string>>(text[end..]));
            var head = lines[0].Split(' ', 2);
            var number = IsNumber(head[0]) ? head[0] : report == null ? null : NewNumber();
            return number == null ? null
                : new(number, head is [_, var deed] ? deed : "", report) { Before = lines is [_, var before] ? Read(before) : null };
        }

        public static OpenCall? Current
        {
            get => Read(Settings.Player.Get(PrefsConstants.OPEN_CALL, ""));
            set
            {
                shown = null;
                Settings.Player.Set(PrefsConstants.OPEN_CALL,
                    value == null ? "" : $"{value.Number} {value.Deed}" + (value.Before is { } before ? $"\n{before.Number} {before.Deed}" : "")
                        + (value.Report == null ? "" : "\n" + Json.Write(value.Report)));
                Settings.Player.Save();
            }
        }
    }

    internal static string OpenNumber => OpenCall.Current?.Number ?? "";

    const int MostLines = 6, MostThings = 2 * MostLines;
    const float Look = .5f;

    /// <summary>Whoever made the open call and still waits for its answer.</summary>
    ICall? asker;

    /// <summary>What came while nobody could be shown it. It is told when the stage is free, if need be after the next start.</summary>
    static List<string> News
    {
        get => Json.ReadOrNull<List<string>>(Settings.Player.Get(PrefsConstants.UNREAD_NEWS, "")) ?? [];
        set => Settings.Player.Set(PrefsConstants.UNREAD_NEWS, value.Count == 0 ? "" : Json.Write(value));
    }

    /// <summary>For how long the player could see what the open call has brought; null: it isn't shown yet.</summary>
    static float? shown;

    /// <summary>A game that ended now would tell once more what is on the screen.</summary>
    public static bool IsBeingSeen => shown != null;

    /// <summary>
    /// What the open call has brought can be seen now. Once it has been, the call is over; a game that ends before tells of it at the next start.
    /// </summary>
    public static void Appears()
    {
        if (OpenCall.Current != null) shown = 0;
    }

    /// <summary>The answer of the open call has been seen, or is a no.</summary>
    internal static void Over() => OpenCall.Current = null;

    /// <summary>It has changed nothing: whoever was to tell of the one before it can't do so any more.</summary>
    void CameToNothing(OpenCall call)
    {
        OpenCall.Current = call.Before;
        if (call.Before != null) asker = null;
    }

    /// <summary>It will be sent later. If the game is closed before, the next start does that.</summary>
    internal static void Keep(ICall report, Dictionary<string, string> values)
    {
        values.Add(ApiConstants.USER_ID, _userId);
        OpenCall.Current = new(report.Deed!, values);
    }

    /// <summary>A no changes nothing, so the call is over. A report isn't, unless the server can't ever make anything of it.</summary>
    static bool Ends(OpenCall call, ApiCommonDto.ResultInfo? no) =>
        call.Report == null || no?.error_code is ApiConstants.ERROR_CODE_DATA_NOT_FOUND or ApiConstants.ERROR_CODE_BAD_STATUS;

    /// <summary>Nobody knows what has become of this call.</summary>
    internal bool IsOpen(ICall call) => asker == call && OpenCall.Current != null;

    /// <summary>An endpoint asks after its own call. The answer reaches it as if it had never been lost.</summary>
    internal void AskAfter(ICall call) => AskAfter(OpenCall.Current!, call, (answer, outcome) =>
    {
        if (outcome != null) call.OnLoadComplete(true, Json.ReadOrNull<ApiCommonDto.ResultInfo>(outcome.answer));
        else if (answer?.error_code == ApiConstants.ERROR_CODE_DATA_NOT_FOUND) call.NeverCame();
        else call.OnLoadComplete(answer != null, answer);
    });

    /// <summary>The scene of an open call was left, or the game closed. It is told of, and the next call goes its way.</summary>
    void Settle(OpenCall open, Asked next)
    {
        if (open.Report != null)
        {
            Deliver(open, next);
            return;
        }
        var closed = asker == null;
        asker = null;
        AskAfter(open, next.By, (answer, _) =>
        {
            if (answer == null) next.Done(null);
            else if (OpenCall.Current is { } before) Settle(before, next);
            else Send(next);
        }, outcome =>
        {
            var record = Json.ReadOrNull<ApiCommonDto.ResultInfo>(outcome.answer)?.data ?? "";
            OwnedLists.SaveFrom(record);
            UserQuestApi.KeepNextMap(record);
            if (Words(open.Deed, outcome, closed) is not "" and var words) News = [.. News, words];
        });
    }

    /// <summary>
    /// Sends what was kept. From then on it is an open call like any other. Nothing else is asked before: it would end a fight that is won.
    /// </summary>
    void Deliver(OpenCall open, Asked next) => Send(new(Describe(new(open.Report!), 0, open), next.By, null, answer =>
    {
        if (answer?.error_code == ApiConstants.ERROR_CODE_NONE) Settle(OpenCall.Current = open with { Report = null }, next);
        else if (answer != null && Ends(open, answer))
        {
            Over();
            Send(next);
        }
        else next.Done(answer);
    }));

    /// <param name="done">Told the server's answer, and what has become of the call if that says so.</param>
    /// <param name="tell">Its answer can't be shown any more, only told. What is noted here and that the call is over are saved as one.</param>
    void AskAfter(OpenCall open, ICall? by, Action<ApiCommonDto.ResultInfo?, ApiCommonDto.CallOutcome?> done, Action<ApiCommonDto.CallOutcome>? tell = null)
    {
        var left = tell != null;
        var values = new Dictionary<string, string>
        {
            [ApiConstants.API_NAME] = ApiConstants.API_USER_ANSWER, [ApiConstants.OPEN_NUMBER] = open.Number, [ApiConstants.LEFT_FLAG] = left ? "1" : "0",
        };
        Send(new(Describe(values, 0), by, null, answer =>
        {
            var outcome = answer?.error_code == ApiConstants.ERROR_CODE_NONE ? Json.ReadOrNull<ApiCommonDto.CallOutcome>(answer.data) : null;
            if (outcome != null) tell?.Invoke(outcome);
            // Whoever asks again after a no, hears it again: at the title nobody would get past that.
            if (answer != null && (left || outcome == null))
            {
                // The number is spent.
                if (open.Report != null) OpenCall.Current = open with { Number = OpenCall.NewNumber() };
                else if (outcome == null) CameToNothing(open);
                else Over();
            }
            done(answer, outcome);
        }));
    }

    /// <param name="closed">The game was closed before its answer was seen: that may have come.</param>
    static string Words(string deed, ApiCommonDto.CallOutcome outcome, bool closed)
    {
        if (outcome.return_list is { } back)
            return (closed ? $"前回の{deed}は、\n始まりませんでした。\n\n" : $"通信がとぎれて、{deed}が\n始まりませんでした。\n\n") + (back.Count == 0 ? "なにも減っていません。" : "かかったものは、お返ししました。") + Lines(back);
        var things = Lines(outcome.reward_list) + (outcome.present_flag == "1" ? "\n\nお手もとにないものは、プレゼントの中です。" : "");
        if (deed != "" && closed) return $"前回の{deed}は、\n無事に済んでいます。{things}";
        if (deed != "") return $"通信がとぎれていましたが、\n{deed}は、無事に済んでいます。{things}";
        return things == "" ? "" : closed ? $"前回のおわりに、\n届いたものがあります。{things}" : $"通信がとぎれているあいだに、\n届いたものがあります。{things}";
    }

    static string Lines(List<RewardEntity.RewardInfo> things)
    {
        if (things.Count == 0) return "";
        var shown = things.Count <= MostThings ? things.Count : MostThings - 1;
        var names = things.Take(shown).Select(thing => thing.reward_count == 1 ? thing.reward_name : $"{thing.reward_name}×{thing.reward_count:#,0}");
        if (shown < things.Count) names = names.Append($"ほか{things.Count - shown}つ");
        return "\n\n" + string.Join('\n', names.Chunk(things.Count > MostLines ? 2 : 1).Select(line => string.Join("　", line)));
    }

    /// <summary>The player reads it as soon as nothing else happens.</summary>
    internal void Tell(string words)
    {
        News = [.. News, words];
        Settings.Player.Save();
    }

    /// <summary>The download asks questions of its own, home greets first, and nobody is disturbed in a fight or a story.</summary>
    static bool MayTell => CommonLoading.Instance.IsFree && !HomeSceneManager.Greets
        && Stage.SceneName is not (Scenes.Download or Scenes.Battle or Scenes.Story);

    /// <summary>What a game before this one has shown says nothing of what is open now.</summary>
    protected override void OnCreate() => shown = null;

    protected override void OnUpdate()
    {
        if (shown != null && CommonLoading.Instance.IsSeen && (shown += Frame.RealDelta) > Look) Over();
        if (Settings.Player.Get(PrefsConstants.UNREAD_NEWS, "") == "" || !MayTell) return;
        if (News is not [var words, ..])
        {
            // They can't be read any more.
            News = [];
            return;
        }
        CommonLoading.Instance.SystemPopup("確認", words, () =>
        {
            SoundManager.Tap();
            // More may have come while it was read.
            News = [.. News.Skip(1)];
            Settings.Player.Save();
        });
    }
}
