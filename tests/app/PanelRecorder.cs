using System.Reflection;
using System.Text.RegularExpressions;
using System.Xml.Linq;
using Engine;
using MirelQuorin.Stories.Editor;

namespace MirelQuorin.Tests;

/// <summary>Fills every panel, row and cell of all screens with sample records, and notes what a player then sees in them.</summary>
sealed partial class PanelRecorder(SampleRecords sample)
{
    readonly HashSet<string> done = [], copied = [];
    readonly HashSet<SceneObject> filled = [];

    Dictionary<FieldInfo, object?> otherData = [];

    /// <summary>What the objects looked like before any record came.</summary>
    readonly Dictionary<SceneObject, List<string>> initialLooks = [];

    /// <summary>By called method: the names of the objects that changed, with their texts and pictures. "+" means shown, "-" hidden.</summary>
    public SortedDictionary<string, string> Rows { get; } = new(StringComparer.Ordinal);

    /// <param name="answers">True delivers the server's answers instead of tapping: they change what other panels would show.</param>
    public void RecordAll(bool answers = false)
    {
        // Nothing listens on this port, so each call fails at once.
        foreach (var address in new[] { EnvironmentManager.ContentsURI(), EnvironmentManager.Domain() }) Http.Redirect(new Uri(address).Host, 1);
        var parts = Screens.Files.Values.SelectMany(path => XDocument.Load(path).Root!.Descendants()).Select(element => element.Name.LocalName).ToHashSet();
        foreach (var screen in Screens.Files.Keys.Where(screen => !parts.Contains(screen) && screen != EditorToolsManager.SceneName).Order().ToList())
        {
            otherData = CreateOtherData();
            Stage.Clear();
            SceneObjectManager.Reset();
            var built = Screens.Build(screen, Stage.Scene)!;
            if (!SceneObjectManager.Exists) Screens.Build("SceneServices", Stage.Scene);
            SceneObjectManager.Instance.CreateSceneObject();
            if (answers)
            {
                RecordAnswers();
                continue;
            }
            FillPanels(built);
            RecordTaps();
            RecordFailures();
        }
        // Waits for open requests to end: their answers would reach the next test.
        Stage.Clear();
        FrameLoop.RunUntil(() => !Http.Busy);
    }

    /// <summary>Earlier answers of the server, and the player's choices on other screens.</summary>
    Dictionary<FieldInfo, object?> CreateOtherData() => typeof(ApiCommonDto).GetFields().Where(field => field.IsStatic && !field.IsLiteral)
        .Where(field => SampleRecords.IsRecord(field.FieldType) || field.FieldType == typeof(string) || field.FieldType == typeof(int))
        .ToDictionary(field => field, field => sample.Create(field.FieldType, Capital().Replace(field.Name, "_$0").ToLowerInvariant().Trim('_')));

    /// <summary>Restores the state: the last call may have changed it, or led to another view.</summary>
    void RestoreState()
    {
        foreach (var (field, value) in otherData) field.SetValue(null, value);
        (NextSceneManager._beforeSceneList, NextSceneManager._beforeView) = ([], null);
        // Another test or an answer may have logged a player in.
        HttpManager._userId = "";
        // Restarts the stamina clock, so that the duration of the walk doesn't matter.
        Possessions.Update(ApiCommonDto.userHomeInfo!.user_info);
        (ApiCommonDto._questViewType, ApiCommonDto._eqViewType) =
            sample.IsOther ? (QuestViewType.PARTY_LIST, EqViewType.EQ_AWAKE_ITEM) : (QuestViewType.STORY, EqViewType.EQ_STR_ITEM);
    }

    [GeneratedRegex("[A-Z]")]
    private static partial Regex Capital();

    void FillPanels(SceneObject root)
    {
        foreach (var (thing, look) in ScreenDiff.Capture(root)) initialLooks[thing] = look;
        foreach (var panel in root.FindAll<Component>().Where(IsPanel).ToList())
        {
            foreach (var method in FillMethods(panel)) Fill(panel, method);
            for (var type = panel.GetType(); type != typeof(Component); type = type.BaseType!)
                foreach (var field in type.GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly))
                    if (panel.Alive && field.FieldType == typeof(Template) && field.GetValue(panel) is Template template && copied.Add(template.Where))
                        FillPanels(template.Copy());
        }
    }

    /// <summary>Fights and the story player have tests of their own.</summary>
    static bool IsPanel(Component part) => part.GetType().Assembly == typeof(CommonView).Assembly && part is not (CommonImage or Label)
        && part.GetType().Namespace == nameof(MirelQuorin) && !part.GetType().Name.StartsWith("Battle");

    static IEnumerable<MethodInfo> FillMethods(Component panel) =>
        panel.GetType().GetMethods(BindingFlags.Instance | BindingFlags.Public | BindingFlags.DeclaredOnly).Where(method => FillNames().IsMatch(method.Name));

    void Fill(Component panel, MethodInfo method)
    {
        var parameters = method.GetParameters();
        var name = $"{panel.GetType().Name}.{method.Name}({string.Join(", ", parameters.Select(parameter => parameter.ParameterType.Name))})";
        // The same panel may stand in several places, each with parts that the others lack.
        var parts = string.Concat(panel.GetType().GetFields(BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.DeclaredOnly)
            .Where(field => typeof(Component).IsAssignableFrom(field.FieldType) || field.FieldType == typeof(SceneObject))
            .Select(field => field.GetValue(panel) == null ? '-' : '+'));
        if (!panel.Alive || done.Contains(name + parts)) return;
        RestoreState();
        try
        {
            var before = filled.Add(panel.Object) ? initialLooks : ScreenDiff.Capture(panel.Object);
            method.Invoke(panel, [.. parameters.Select(parameter => sample.Create(parameter.ParameterType, parameter.Name!))]);
            done.Add(name + parts);
            var changes = ScreenDiff.Changes(panel.Object, before, PanelName).Select(sample.Decode)
                .Union(Rows.GetValueOrDefault(name)?.Split(" | ") ?? []).ToList();
            if (changes.Count > 0) Rows[name] = string.Join(" | ", changes);
        }
        catch (TargetInvocationException)
        {
            // The method needs something that is missing here. Another instance of the panel may have it.
        }
    }

    /// <summary>The name of a panel within this one. Only its texts are noted, since it has a row of its own.</summary>
    static string? PanelName(SceneObject thing) =>
        thing.Components.FirstOrDefault(part => IsPanel(part) && FillMethods(part).Any()) is { } inner ? inner.GetType().Name : null;

    [GeneratedRegex("^(Init|ResetDisplay|Show|Update|Refresh|Set|Tell|Compare|Change|Turn|List|Dress|Mark)|^Open$|Call[Bb]ack$")]
    private static partial Regex FillNames();
}
