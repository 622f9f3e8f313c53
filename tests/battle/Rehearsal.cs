using Engine;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Tests;

/// <summary>
/// A fight in which everybody waits for their cue, and chance always decides alike. It writes down what a player sees after each cue, and what the
/// game sends, in their order.
/// </summary>
sealed class Rehearsal : IDisposable
{
    /// <summary>Frames between two looks: nothing that is meant to be seen is gone sooner.</summary>
    const int Glance = 3;
    const int Percents = 100, Edge = 960, Dot = 10;
    const string Line = "  ";

    readonly AnotherPlayer player = new();
    readonly FightStage stage = new();

    /// <summary>What is seen, and what was seen before it went.</summary>
    Dictionary<SceneObject, List<string>> seen = [], gone = [];
    readonly HashSet<SceneObject> hidden = [];
    Dictionary<SceneObject, Vector2> places = [];
    readonly Dictionary<string, List<string>> cues = [];

    /// <summary>What can be tapped now, and what could before.</summary>
    List<string> offered = [], lately = [];
    List<string> kept = [];
    float pace = 1;
    bool lit;
    Dictionary<string, string> sent = [];
    string report = "";

    /// <summary>The cues, and below each what came of it.</summary>
    public List<string> Told { get; } = [];

    /// <summary>Makes texts of the numbers that some record gave.</summary>
    public Func<string, string> Read { get; set; } = text => text;

    static BattleView View => BattleView.Instance;
    static BattleUIView Hud => BattleUIView.Instance;

    /// <summary>Draws in percent are 50 and all others the first that there is: a rule that draws once more or less changes nothing else.</summary>
    sealed class Even : Random
    {
        public override int Next(int from, int to) => to > Percents ? to / 2 : from;
        public override int Next(int count) => 0;
    }

    public void Open(string name, UserQuestDto.UserQuestStartInfo start, float seconds = 7, bool auto = false)
    {
        Assert.True(FightSense.Settle(start));
        (seen, gone, places, offered, lately, kept, pace, lit) = ([], [], [], [], [], [], 1, false);
        // The curtain may still be falling on the last one.
        Stage.Clear();
        SceneObjectManager.Forget();
        // Whoever belongs to nobody is the player's own, and the call that brought the fight is no news.
        HttpManager._userId = NextSceneManager._nextSceneName = "";
        Cue(name + " opens.", seconds, () =>
        {
            FightStage.Open(start, 1, auto);
            Chance.BeginFight(new Even());
        }, like: "opens");
    }

    /// <param name="runs">The clock, the points and what rests go on, and only what has come of it is told.</param>
    /// <param name="like">The cue that it is like, if not one of the same name. It tells in what it differs from the first of them.</param>
    public void Cue(string name, float seconds, Action? act = null, bool runs = false, string? like = null)
    {
        Told.Add(name);
        var begins = Told.Count;
        Play(seconds, act, runs);
        List<string> lines = Told[begins..], before = cues.GetValueOrDefault(like ?? name, []);
        cues.TryAdd(like ?? name, lines);
        List<string> news = [.. lines.Except(before), .. before.Except(lines).Select(line => $"{Line}without {line.Trim()}")];
        if (news.Count >= lines.Count) return;
        Told.RemoveRange(begins, Told.Count - begins);
        Told.AddRange(news.Count > 0 ? news : [Line + "the same again"]);
    }

    void Play(float seconds, Action? act, bool runs)
    {
        if (BattleUIView.Exists) Hud.timePaose = !runs;
        act?.Invoke();
        for (var frame = 1; frame <= seconds * 30; frame++)
        {
            FightStage.Pass();
            while (Pictures.Busy) Pictures.Update();
            if (Listen()) return;
            (Hud.isRetire, Hud.timePaose) = (true, !runs);
            if (frame % Glance == 0 && !runs) Watch();
        }
        Watch(atRest: true);
        Measure();
    }

    /// <summary>Everybody may act, until one thing has begun.</summary>
    public static void GoOn()
    {
        Hud.isRetire = false;
        View.BattleAction();
        Hud.isRetire = true;
    }

    /// <summary>The server says yes to what was sent.</summary>
    public static void Answer(HttpManager.OnCompleteDelegate asked, object answer) =>
        asked(true, new() { error_code = ApiConstants.ERROR_CODE_NONE, data = Json.Write(answer) });

    public static void Tap(string what) => Playing.Tap(Sight.Aim(what));

    void Tell(string line)
    {
        line = Line + Read(line.Replace("\n", "/"));
        for (var i = Told.Count - 1; Told[i].StartsWith(Line); i--)
            if (Told[i] == line) return;
        Told.Add(line);
    }

    static string Plain(string record) => record.Replace("\\", "").Replace("\"", "").Replace(",", ", ");

    /// <summary>True: the fight is left.</summary>
    bool Listen()
    {
        if (Settings.Player.Get(PrefsConstants.OPEN_CALL, "").Split('\n') is [_, var told] && told != report) Tell("keeps " + Plain(report = told));
        if (Doings.Sent != sent && Doings.Sent.ContainsKey(ApiConstants.API_NAME))
        {
            Tell("sends " + Plain(Json.Write(sent = Doings.Sent)));
            Doings.LetGo();
        }
        if (NextSceneManager._nextSceneName == "") return false;
        Tell("go to " + NextSceneManager._nextSceneName);
        NextSceneManager._nextSceneName = "";
        Remember();
        return true;
    }

    /// <param name="atRest">What is poured into a gauge isn't told before it has settled.</param>
    void Watch(bool atRest = false)
    {
        if (Stage.StaysLit != lit) Tell((lit = !lit) ? "the screen stays lit" : "the screen may go dark");
        if (Frame.TimeScale != pace) Tell(FormattableString.Invariant($"time runs at {pace = Frame.TimeScale}"));
        var now = Visible(Stage.Root).ToDictionary(thing => thing,
            thing => !atRest && (thing.Get<Pour>() != null || thing.Get<Image>() is { Fill: < 1 }) && seen.TryGetValue(thing, out var was) ? was : Look(thing));
        foreach (var (thing, look) in now)
        {
            // A group that comes back is told of as one, and else only what has changed in it.
            var (comes, group) = (!seen.ContainsKey(thing), thing.Children.Any(now.ContainsKey));
            var first = comes && (thing.Parent == null || seen.ContainsKey(thing.Parent));
            var was = !comes ? seen[thing] : group || !first ? gone.GetValueOrDefault(thing) : null;
            List<string> news = [.. look.Where(fact => was == null ? fact[0] != '#' : !was.Contains(fact))];
            news.AddRange(from fact in was ?? [] where fact[0] is ':' or '[' && !look.Exists(other => other[0] == fact[0]) select "not " + fact);
            if (first && was != null) news.Insert(0, "again");
            // A frame or a shade is news by itself.
            if (news.Count > 0 || was == null && !group && IsNamed(thing) && thing.Size.X > Dot && thing.Parent?.Get<CommonImage>() == null)
                Tell($"{NameOf(thing)} {string.Join(' ', news)}".Trim());
        }
        foreach (var (thing, look) in seen.Where(one => !now.ContainsKey(one.Key)))
        {
            gone[thing] = look;
            hidden.Add(thing);
        }
        // What has gone with its group is told of if that comes back without it.
        foreach (var thing in hidden.Where(thing => now.ContainsKey(thing) || thing.Parent == null || now.ContainsKey(thing.Parent)).ToList())
        {
            hidden.Remove(thing);
            if (!now.ContainsKey(thing) && IsNamed(thing)) Tell("-" + NameOf(thing));
        }
        seen = now;
    }

    /// <summary>Others are called after their class.</summary>
    static bool IsNamed(SceneObject thing) => !char.IsUpper(thing.Name[0]);

    /// <summary>Where everything stands when it has come to rest, and what can be tapped.</summary>
    void Measure()
    {
        // A gauge goes where its owner goes.
        foreach (var thing in seen.Keys.Where(thing => !View._battleMemberList.Exists(member => member.HpGauge.Object.Parent == thing)))
        {
            var tells = places.TryGetValue(thing, out var was) ? Vector2.Distance(was, thing.Position) > 1
                : thing.Get<Move>() != null && thing.Name != nameof(Box) || View._battleMemberList.Exists(member => member.StateEffect.Object == thing);
            if (tells) Tell($"{NameOf(thing)} at {thing.Position.X:0} {thing.Position.Y:0}");
            places[thing] = thing.Position;
        }
        var offer = seen.Keys.Where(thing => thing.TakesTaps && (thing.Widget & WidgetState.Disabled) == 0 && SceneObject.Under(thing.Middle) == thing)
            .Select(thing => Owner(thing) + thing.Handler).ToList();
        var (more, less) = (offer.Except(offered).ToList(), offered.Except(offer).ToList());
        if (offer.SequenceEqual(lately) && more.Count + less.Count > 2) Tell("may tap the same as before");
        else if (less.Count > offer.Count) Tell(offer.Count == 0 ? "may tap nothing" : "may only tap " + string.Join(", ", offer));
        else
        {
            if (more.Count > 0) Tell("may tap " + string.Join(", ", more));
            if (less.Count > 0) Tell("may not tap " + string.Join(", ", less));
        }
        (offered, lately) = (offer, more.Count + less.Count > 0 ? offered : lately);
        Remember();
    }

    void Remember()
    {
        var keeps = Doings.Kept();
        if (kept.Count > 0) keeps.Except(kept).ToList().ForEach(choice => Tell("keeps " + choice));
        kept = keeps;
    }

    static IEnumerable<SceneObject> Visible(SceneObject thing) =>
        thing.Children.Where(child => child is { Shown: true, Alpha: > 0 } && Math.Abs(child.Middle.X) - child.Size.X / 2 < Edge)
            .SelectMany(child => Visible(child).Prepend(child));

    static List<string> Look(SceneObject thing)
    {
        var seen = Sight.Look(thing)[1..];
        if (seen.Count == 0 && thing.Get<Image>() is { Picture: not null }) seen.Add("a picture");
        if (thing.Get<Rig>() is not { Enabled: true, Data: { } data } rig) return seen;
        seen.Add($"{data.Name.Split('.')[0].Replace(FileConstants.FILE_RIG_DATA, "").Replace(FileConstants.FILE_OPTION_STYLE, "")}:{rig.State.Playing(0)?.Clip}{(rig.State.Flip ? ":turned" : "")}");
        if (string.Join(' ', rig.State.Chosen.Select(slot => $"{slot.Slot}={slot.Picture}")) is { Length: > 0 } pictures) seen.Add($"[{pictures}]");
        return seen;
    }

    static string NameOf(SceneObject thing) => Owner(thing) + (thing.Parent?.Get<SkillSlot>() != null ? $"{thing.Parent.Name}." : "") + thing.Name;

    /// <summary>Whoever it tells of, by their side and place.</summary>
    static string Owner(SceneObject thing)
    {
        for (var at = thing; at != null; at = at.Parent)
            if (View._battleMemberList.Find(member =>
                    member.Object == at || member.StatusObj == at || member.StateEffect.Object == at || member.HpGauge.Object.Parent == at) is { } who)
                return $"{(who.IsParty ? "us" : "them")} {who.PosNo}: ";
            else if (at.Get<BattleStyleSkill>() is { _battleStyle: { } member }) return $"card {member.PosNo}: ";
            else if (at.Get<ResultStyle>() != null) return $"bow {at.Index + 1}: ";
        return "";
    }

    public void Dispose()
    {
        stage.Dispose();
        player.Dispose();
    }
}
