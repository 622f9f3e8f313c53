using System.Text.Json.Nodes;
using Engine;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Tests;

/// <summary>
/// A fight in which nothing happens without a cue, and all random draws are fixed. It notes what a player sees after each cue, and what the game sends, in
/// order.
/// </summary>
sealed class FightRecorder : IDisposable
{
    /// <summary>Frames between two looks. Everything that players should see lasts longer.</summary>
    const int FramesPerCheck = 3;
    const int Percents = 100, Edge = 960, MinSize = 10;
    const string Indent = "  ";

    readonly AnotherPlayer player = new();
    readonly FightStage stage = new();

    /// <summary>What is visible now, and the last state of what was visible before.</summary>
    Dictionary<SceneObject, List<string>> seen = [], gone = [];
    readonly HashSet<SceneObject> hidden = [];
    Dictionary<SceneObject, Vector2> places = [];
    readonly Dictionary<string, List<string>> steps = [];

    /// <summary>What can be tapped now, and what could be tapped before.</summary>
    List<string> tappable = [], tappableBefore = [];
    List<string> savedChoices = [];
    float timeScale = 1;
    bool keepsScreenOn;
    Dictionary<string, string> sent = [];
    string report = "";

    /// <summary>The cues, each followed by what it caused.</summary>
    public List<string> Lines { get; } = [];

    /// <summary>Replaces the numbers of sample records by the names of their fields.</summary>
    public Func<string, string> Decode { get; set; } = text => text;

    static BattleView View => BattleView.Instance;
    static BattleUIView Hud => BattleUIView.Instance;

    /// <summary>Draws in percent give 50, and all others the first entry: a rule that draws once more or once less changes nothing else.</summary>
    sealed class NeutralRandom : Random
    {
        public override int Next(int from, int to) => to > Percents ? to / 2 : from;
        public override int Next(int count) => 0;
    }

    public void Open(string name, UserQuestDto.UserQuestStartInfo start, float seconds = 7, bool auto = false)
    {
        (seen, gone, places, tappable, tappableBefore, savedChoices, timeScale, keepsScreenOn) = ([], [], [], [], [], [], 1, false);
        // The curtain of the last fight may still be falling.
        Stage.Clear();
        SceneObjectManager.Reset();
        // Members without an owner are the player's own, and the call that started the fight isn't part of this one.
        HttpManager._userId = NextSceneManager._nextSceneName = "";
        Step(name + " opens.", seconds, () =>
        {
            FightStage.Open(start, 1, auto);
            GameRandom.UseForFight(new NeutralRandom());
        }, like: "opens");
    }

    /// <param name="runs">True if time goes on: clock, MP and cooldowns aren't noted then, only the result.</param>
    /// <param name="like">The earlier cue to compare with, if its name differs. Only the differences from the first cue of that name are noted.</param>
    public void Step(string name, float seconds, Action? act = null, bool runs = false, string? like = null)
    {
        Lines.Add(name);
        var begins = Lines.Count;
        Play(seconds, act, runs);
        List<string> lines = Lines[begins..], before = steps.GetValueOrDefault(like ?? name, []);
        steps.TryAdd(like ?? name, lines);
        List<string> news = [.. lines.Except(before), .. before.Except(lines).Select(line => $"{Indent}without {line.Trim()}")];
        if (news.Count >= lines.Count) return;
        Lines.RemoveRange(begins, Lines.Count - begins);
        Lines.AddRange(news.Count > 0 ? news : [Indent + "the same again"]);
    }

    void Play(float seconds, Action? act, bool runs)
    {
        if (BattleUIView.Exists) Hud.timePaose = !runs;
        act?.Invoke();
        for (var frame = 1; frame <= seconds * 30; frame++)
        {
            FightStage.Pass();
            while (Pictures.Busy) Pictures.Update();
            if (RecordCalls()) return;
            (Hud.isRetire, Hud.timePaose) = (true, !runs);
            if (frame % FramesPerCheck == 0 && !runs) RecordScreen();
        }
        RecordScreen(atRest: true);
        RecordPositions();
    }

    /// <summary>Lets fighters act until one action has begun.</summary>
    public static void RunNextAction()
    {
        Hud.isRetire = false;
        View.BattleAction();
        Hud.isRetire = true;
    }

    /// <summary>Gives the server's answer to the call that was sent.</summary>
    public static void Answer(HttpManager.OnCompleteDelegate asked, object answer) =>
        asked(true, new() { error_code = ApiConstants.ERROR_CODE_NONE, data = Json.Write(answer) });

    public static void Tap(string what) => Simulation.Tap(ScreenQuery.Aim(what));

    void AddLine(string line)
    {
        line = Indent + Decode(line.Replace("\n", "/"));
        for (var i = Lines.Count - 1; Lines[i].StartsWith(Indent); i--)
            if (Lines[i] == line) return;
        Lines.Add(line);
    }

    static string Plain(string record) => record.Replace("\\", "").Replace("\"", "").Replace(",", ", ");

    /// <summary>Notes what the game saves and sends. Returns true if it leaves the fight.</summary>
    bool RecordCalls()
    {
        var open = Json.Read<JsonNode>(Settings.Player.Get(PrefsConstants.OPEN_CALL, ""));
        if (open?["Report"]?.ToJsonString(Json.Options) is { } saved && saved != report) AddLine("keeps " + Plain(report = saved));
        if (SideEffects.LastCall != sent && SideEffects.LastCall.ContainsKey(ApiConstants.API_NAME))
        {
            AddLine("sends " + Plain(Json.Write(sent = SideEffects.LastCall)));
            SideEffects.CloseLoading();
        }
        if (NextSceneManager._nextSceneName == "") return false;
        AddLine("go to " + NextSceneManager._nextSceneName);
        NextSceneManager._nextSceneName = "";
        RecordChoices();
        return true;
    }

    /// <param name="atRest">False leaves out changes of gauges, which may still be moving.</param>
    void RecordScreen(bool atRest = false)
    {
        if (Stage.KeepScreenOn != keepsScreenOn) AddLine((keepsScreenOn = !keepsScreenOn) ? "the screen stays lit" : "the screen may go dark");
        if (Frame.TimeScale != timeScale) AddLine($"time runs at {timeScale = Frame.TimeScale}");
        var now = Visible(Stage.Root).ToDictionary(thing => thing,
            thing => !atRest && (thing.Get<Pour>() != null || thing.Get<Image>() is { Fill: < 1 }) && seen.TryGetValue(thing, out var was) ? was : Look(thing));
        foreach (var (thing, look) in now)
        {
            // A group that comes back is noted as one, with only the parts that have changed.
            var (comes, group) = (!seen.ContainsKey(thing), thing.Children.Any(now.ContainsKey));
            var first = comes && (thing.Parent == null || seen.ContainsKey(thing.Parent));
            var was = !comes ? seen[thing] : group || !first ? gone.GetValueOrDefault(thing) : null;
            List<string> news = [.. look.Where(fact => was == null ? fact[0] != '#' : !was.Contains(fact))];
            news.AddRange(from fact in was ?? [] where fact[0] is ':' or '[' && !look.Exists(other => other[0] == fact[0]) select "not " + fact);
            if (first && was != null) news.Insert(0, "again");
            // A frame or a shade is noted even without text or picture.
            if (news.Count > 0 || was == null && !group && IsNamed(thing) && thing.Size.X > MinSize && thing.Parent?.Get<CommonImage>() == null)
                AddLine($"{NameOf(thing)} {string.Join(' ', news)}".Trim());
        }
        foreach (var (thing, look) in seen.Where(one => !now.ContainsKey(one.Key)))
        {
            gone[thing] = look;
            hidden.Add(thing);
        }
        // A part that disappeared with its group is noted if the group comes back without it.
        foreach (var thing in hidden.Where(thing => now.ContainsKey(thing) || thing.Parent == null || now.ContainsKey(thing.Parent)).ToList())
        {
            hidden.Remove(thing);
            if (!now.ContainsKey(thing) && IsNamed(thing)) AddLine("-" + NameOf(thing));
        }
        seen = now;
    }

    /// <summary>Whether an object has a name of its own, and not only that of its class.</summary>
    static bool IsNamed(SceneObject thing) => !char.IsUpper(thing.Name[0]);

    /// <summary>Notes the positions of all objects at rest, and what can be tapped.</summary>
    void RecordPositions()
    {
        // A gauge moves with its owner.
        foreach (var thing in seen.Keys.Where(thing => !View._battleMemberList.Exists(member => member.HpGauge.Object.Parent == thing)))
        {
            var tells = places.TryGetValue(thing, out var was) ? Vector2.Distance(was, thing.Position) > 1
                : thing.Get<Move>() != null && thing.Name != nameof(Box) || View._battleMemberList.Exists(member => member.StateEffect.Object == thing);
            if (tells) AddLine($"{NameOf(thing)} at {thing.Position.X:0} {thing.Position.Y:0}");
            places[thing] = thing.Position;
        }
        var offer = seen.Keys.Where(thing => thing.TakesTaps && (thing.WidgetFlags & WidgetState.Disabled) == 0 && SceneObject.HitTest(thing.Middle) == thing)
            .Select(thing => Owner(thing) + thing.Handler).ToList();
        var (more, less) = (offer.Except(tappable).ToList(), tappable.Except(offer).ToList());
        if (offer.SequenceEqual(tappableBefore) && more.Count + less.Count > 2) AddLine("may tap the same as before");
        else if (less.Count > offer.Count) AddLine(offer.Count == 0 ? "may tap nothing" : "may only tap " + string.Join(", ", offer));
        else
        {
            if (more.Count > 0) AddLine("may tap " + string.Join(", ", more));
            if (less.Count > 0) AddLine("may not tap " + string.Join(", ", less));
        }
        (tappable, tappableBefore) = (offer, more.Count + less.Count > 0 ? tappable : tappableBefore);
        RecordChoices();
    }

    void RecordChoices()
    {
        var keeps = SideEffects.ReadChoices();
        if (savedChoices.Count > 0) keeps.Except(savedChoices).ToList().ForEach(choice => AddLine("keeps " + choice));
        savedChoices = keeps;
    }

    static IEnumerable<SceneObject> Visible(SceneObject thing) =>
        thing.Children.Where(child => child is { Shown: true, Alpha: > 0 } && Math.Abs(child.Middle.X) - child.Size.X / 2 < Edge)
            .SelectMany(child => Visible(child).Prepend(child));

    static List<string> Look(SceneObject thing)
    {
        var seen = ScreenQuery.Describe(thing)[1..];
        if (seen.Count == 0 && thing.Get<Image>() is { Picture: not null }) seen.Add("a picture");
        if (thing.Get<Rig>() is not { Enabled: true, Data: { } data } rig) return seen;
        seen.Add($"{data.Name.Split('.')[0].Replace(FileConstants.FILE_RIG_DATA, "").Replace(FileConstants.FILE_OPTION_STYLE, "")}:{rig.State.Playing(0)?.Clip}{(rig.State.Flip ? ":turned" : "")}");
        if (string.Join(' ', rig.State.Chosen.Select(slot => $"{slot.Slot}={slot.Picture}")) is { Length: > 0 } pictures) seen.Add($"[{pictures}]");
        return seen;
    }

    static string NameOf(SceneObject thing) => Owner(thing) + (thing.Parent?.Get<SkillSlot>() != null ? $"{thing.Parent.Name}." : "") + thing.Name;

    /// <summary>The side and place of the fighter that an object belongs to.</summary>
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
