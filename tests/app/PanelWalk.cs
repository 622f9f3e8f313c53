using System.Reflection;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Engine;
using MirelQuorin.Stories.Editor;

namespace MirelQuorin.Tests;

/// <summary>Fills every panel, row and cell of all screens with records of its kind, and writes down what a player then sees in them.</summary>
sealed partial class PanelWalk(Sample sample)
{
    static readonly Dictionary<Picture, string> pictures = [];

    readonly HashSet<string> done = [], copied = [];
    readonly HashSet<SceneObject> filled = [];

    Dictionary<FieldInfo, object?> elsewhere = [];

    /// <summary>What things looked like before any record came.</summary>
    readonly Dictionary<SceneObject, List<string>> blank = [];

    /// <summary>By the method that was called: the names of what has changed, with their texts and pictures. "+" has come, "-" is gone.</summary>
    public SortedDictionary<string, string> Told { get; } = new(StringComparer.Ordinal);

    /// <param name="answers">The server's answers come, and nobody taps: they change what other panels would show.</param>
    public void GoRound(bool answers = false)
    {
        // Nobody answers there, and says so at once.
        foreach (var address in new[] { EnvironmentManager.ContentsURI(), EnvironmentManager.Domain() }) Http.Redirect(new Uri(address).Host, 1);
        if (pictures.Count == 0)
            foreach (var name in Pictures.ThemeNames) pictures.TryAdd(Pictures.Get(name), name);
        var parts = Screens.Files.Values.SelectMany(path => XDocument.Load(path).Root!.Descendants()).Select(element => element.Name.LocalName).ToHashSet();
        foreach (var screen in Screens.Files.Keys.Where(screen => !parts.Contains(screen) && screen != EditorToolsManager.SceneName).Order().ToList())
        {
            elsewhere = Elsewhere();
            Stage.Clear();
            SceneObjectManager.Forget();
            var built = Screens.Build(screen, Stage.Scene)!;
            if (!SceneObjectManager.Exists) Screens.Build("SceneServices", Stage.Scene);
            SceneObjectManager.Instance.CreateSceneObject();
            if (answers)
            {
                AnswerAll();
                continue;
            }
            Visit(built);
            TapAll();
            FailAll();
        }
        // What is still on its way comes to nothing, or it would come to the next test.
        Stage.Clear();
        for (var i = 0; i < 30; i++)
        {
            Thread.Sleep(10);
            Playing.Pass();
        }
    }

    /// <summary>What the server has answered before, and what the player has chosen on other screens.</summary>
    Dictionary<FieldInfo, object?> Elsewhere() => typeof(ApiCommonDto).GetFields().Where(field => field.IsStatic && !field.IsLiteral)
        .Where(field => Sample.IsRecord(field.FieldType) || field.FieldType == typeof(string) || field.FieldType == typeof(int))
        .ToDictionary(field => field, field => sample.Of(field.FieldType, Capital().Replace(field.Name, "_$0").ToLowerInvariant().Trim('_')));

    /// <summary>What was called last may have led to another view.</summary>
    void Settle()
    {
        foreach (var (field, value) in elsewhere) field.SetValue(null, value);
        (NextSceneManager._beforeSceneList, NextSceneManager._beforeView) = ([], null);
        // Another test or an answer may have logged somebody in.
        HttpManager._userId = "";
        (ApiCommonDto._questViewType, ApiCommonDto._eqViewType) =
            sample.IsOther ? (QuestViewType.PARTY_LIST, EqViewType.EQ_AWAKE_ITEM) : (QuestViewType.STORY, EqViewType.EQ_STR_ITEM);
    }

    [GeneratedRegex("[A-Z]")]
    private static partial Regex Capital();

    void Visit(SceneObject root)
    {
        foreach (var thing in All(root)) blank[thing] = Look(thing);
        foreach (var panel in root.FindAll<Component>().Where(IsPanel).ToList())
        {
            foreach (var method in Fillers(panel)) Fill(panel, method);
            for (var type = panel.GetType(); type != typeof(Component); type = type.BaseType!)
                foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                    if (panel.Alive && field.FieldType == typeof(Template) && field.GetValue(panel) is Template template && copied.Add(template.Where))
                        Visit(template.Copy());
        }
    }

    static IEnumerable<SceneObject> All(SceneObject thing) => thing.Children.SelectMany(All).Prepend(thing);

    /// <summary>Fights have tests of their own, and so has the story player.</summary>
    static bool IsPanel(Component part) => part.GetType().Assembly == typeof(CommonView).Assembly && part is not (CommonImage or Label)
        && part.GetType().Namespace == nameof(MirelQuorin) && !part.GetType().Name.StartsWith("Battle");

    static IEnumerable<MethodInfo> Fillers(Component panel) =>
        panel.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly).Where(method => Fills().IsMatch(method.Name));

    void Fill(Component panel, MethodInfo method)
    {
        var parameters = method.GetParameters();
        var name = $"{panel.GetType().Name}.{method.Name}({string.Join(", ", parameters.Select(parameter => parameter.ParameterType.Name))})";
        // A panel may stand in several places, each with parts that the others lack.
        var parts = string.Concat(panel.GetType().GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            .Where(field => typeof(Component).IsAssignableFrom(field.FieldType) || field.FieldType == typeof(SceneObject))
            .Select(field => field.GetValue(panel) == null ? '-' : '+'));
        if (!panel.Alive || done.Contains(name + parts)) return;
        Settle();
        try
        {
            var before = filled.Add(panel.Object) ? blank : All(panel.Object).ToDictionary(thing => thing, Look);
            method.Invoke(panel, [.. parameters.Select(parameter => sample.Of(parameter.ParameterType, parameter.Name!))]);
            done.Add(name + parts);
            var told = Changes(panel.Object, panel.Object, before).Union(Told.GetValueOrDefault(name)?.Split(" | ") ?? []).ToList();
            if (told.Count > 0) Told[name] = string.Join(" | ", told);
        }
        catch (TargetInvocationException)
        {
            // Here something is missing that it stands on. There may be another one elsewhere.
        }
    }

    /// <summary>Of a panel within this one only what it says, since it has a row of its own.</summary>
    IEnumerable<string> Changes(SceneObject thing, SceneObject panel, Dictionary<SceneObject, List<string>> before, bool whole = false)
    {
        var (was, now) = (before.GetValueOrDefault(thing), Look(thing));
        if (thing != panel && now[0] != (was?[0] ?? "+")) yield return now[0] + thing.Name;
        if (thing != panel && !thing.Shown) yield break;
        if (string.Join(' ', now.Skip(1).Where(fact => was == null ? fact[0] != '#' : !was.Contains(fact))) is { Length: > 0 } news)
            yield return $"{thing.Name} {sample.Read(news)}";
        // Its letters would tell only that they are there.
        foreach (var child in thing.Get<UprightText>() == null ? thing.Children : [])
        {
            var changes = Changes(child, panel, before, whole);
            if (whole || child.Components.FirstOrDefault(part => IsPanel(part) && Fillers(part).Any()) is not { } inner)
                foreach (var change in changes) yield return change;
            else if (changes.Any()) yield return $"{inner.GetType().Name}({string.Join(' ', changes.SelectMany(change => Said().Matches(change)).Distinct())})";
        }
    }

    static List<string> Look(SceneObject thing)
    {
        List<string> seen = [thing.Shown ? "+" : "-"];
        if (thing.State != "") seen.Add(":" + thing.State);
        if (thing.Get<Button>() != null && thing.Widget is not WidgetState.None and var widget) seen.Add($":{widget}");
        if (thing.Grey) seen.Add(":grey");
        if (thing.Get<Gauge>() is { } gauge) seen.Add($"{gauge.Fill:0%}");
        if (thing.Get<CommonImage>() is { Wanted: not "" and var wanted }) seen.Add(wanted);
        else if (thing.Get<Image>() is { Picture: { } picture } && pictures.TryGetValue(picture, out var name)) seen.Add(name);
        if (thing.Get<UprightText>() is { Text: not "" and var upright }) seen.Add($"\"{upright}\"");
        if (thing.Get<Label>() is not { } label) return seen;
        seen.Add($"#{label.Color.R:x2}{label.Color.G:x2}{label.Color.B:x2}");
        if (label.Text != "") seen.Add($"\"{label.Text}\"");
        return seen;
    }

    [GeneratedRegex("\"[^\"]+\"")]
    private static partial Regex Said();

    [GeneratedRegex("^(Init|ResetDisplay|Show|Update|Refresh|Set|Tell|Compare|Change|Turn|List|Dress|Mark)|^Open$|Call[Bb]ack$")]
    private static partial Regex Fills();
}
