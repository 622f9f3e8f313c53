using System.Collections;
using System.Reflection;
using Engine;

namespace MirelQuorin.Tests;

// Notes what a tap on each button does, once its panel is filled.
sealed partial class PanelRecorder
{
    const int MaxChanges = 12;

    static readonly FieldInfo tapAllowed = typeof(ClickManager).GetField("isClick", BindingFlags.Static | BindingFlags.NonPublic)!;

    /// <summary>The frame in which a button last made its sound.</summary>
    static readonly FieldInfo lastTapFrame = typeof(SoundManager).GetField("lastTap", BindingFlags.Static | BindingFlags.NonPublic)!;

    readonly HashSet<string> tapped = [];

    void RecordTaps()
    {
        foreach (var button in ScreenDiff.WithDescendants(Stage.Root).Where(thing => thing.Handler != null).ToList())
            if (button.Alive) Record("tap " + NameOf(button), button.Tap);
    }

    /// <summary>Notes how the player can go on after a call that got no answer, and after one that was refused.</summary>
    void RecordFailures()
    {
        foreach (var endpoint in Stage.Root.FindAll<Component>().Where(part => part.GetType().GetMethod("OnLoadComplete") != null).ToList())
        {
            var answered = endpoint.GetType().GetMethod("OnLoadComplete")!.CreateDelegate<HttpManager.OnCompleteDelegate>(endpoint);
            Record("no answer " + endpoint.GetType().Name, () => Fail(() => answered(false, null)), false);
            Record("refused " + endpoint.GetType().Name, () => Fail(() => answered(true, new() { error_code = ApiConstants.ERROR_CODE_POP_MSG })), false);
        }

        static void Fail(Action answer)
        {
            CommonLoading.Instance.SetLoadingActive(true, true);
            answer();
            SystemPopup.Instance.Object.FindAll<Button>(false).Last().Object.Tap();
        }
    }

    /// <summary>Notes what an answer changes: on the screen that has asked, and in what the game knows.</summary>
    void RecordAnswers()
    {
        foreach (var endpoint in Stage.Root.FindAll<Component>().Where(part => part.GetType().GetMethod("OnLoadComplete") != null).ToList())
            if (endpoint.Alive && endpoint.GetType().GetMethod("OnAnswer", BindingFlags.Instance | BindingFlags.NonPublic) is { } take)
                Record("answered " + endpoint.GetType().Name, () =>
                {
                    var record = sample.Create(take.GetParameters()[0].ParameterType, "record");
                    Possessions.Update(record!, false);
                    take.Invoke(endpoint, [record]);
                });
    }

    /// <param name="looks">False notes only which scene follows, and whether the loading screen stays, because the same call is made on many screens.</param>
    void Record(string name, Action act, bool looks = true)
    {
        if (tapped.Contains(name)) return;
        RestoreState();
        SideEffects.CloseLoading();
        tapAllowed.SetValue(null, true);
        lastTapFrame.SetValue(null, -1L);
        NextSceneManager._nextSceneName = "";
        var things = looks ? ScreenDiff.Capture(Stage.Root) : [];
        var known = ReadData();
        var (state, sent) = (SideEffects.ReadChoices(), SideEffects.LastCall);
        try
        {
            act();
        }
        catch (Exception)
        {
            // The button needs something that is missing here.
            return;
        }
        List<string> effects = [.. SideEffects.ReadChoices().Except(state)];
        // The button ignores a second tap in the same moment.
        if (looks && !ClickManager.CanTap) effects.Insert(0, "once");
        if (SideEffects.LastCall is var now && now != sent)
        {
            // A login also sends the name of the machine, so only the first value is noted.
            effects.Add($"call {sample.Decode(string.Join(' ', now.Values.Take(now.ContainsKey("udid") ? 1 : now.Count)))}");
            SideEffects.CloseLoading();
        }
        foreach (var record in ReadData().GroupBy(part => part.Key.Split('.')[0]))
        {
            var learned = record.Where(part => !part.Value.SequenceEqual(known.GetValueOrDefault(part.Key) ?? [])).Select(part => part.Key).ToList();
            if (learned.Count == record.Count()) effects.Add("new " + record.Key);
            else effects.AddRange(learned.Select(part => "new " + part));
        }
        if (Stage.Find<IScene>() is { } scene)
        {
            var outdated = scene.GetType().BaseType!.GetField("isOutdated", BindingFlags.Instance | BindingFlags.NonPublic)!;
            if (outdated.GetValue(scene) is true) effects.Add("asks again");
            outdated.SetValue(scene, false);
        }
        if (NextSceneManager._nextSceneName != "") effects.Add($"go to {NextSceneManager._nextSceneName}");
        if (looks) effects.AddRange(ScreenDiff.Changes(Stage.Root, things).Select(sample.Decode).Distinct().Take(MaxChanges));
        else if (CommonLoading.Instance.Object.Find("_LoadingGroup")!.Shown) effects.Add("waits for ever");
        if (looks && effects.Count > 0 && name.StartsWith("tap ", StringComparison.Ordinal) && (long)lastTapFrame.GetValue(null)! < 0) effects.Insert(0, "mute");
        // If nothing happened, the same button is tried again on other screens.
        if (looks || effects.Count > 0) tapped.Add(name);
        if (effects.Count > 0) Rows[name] = string.Join(" | ", effects);
    }

    /// <summary>The button's handler, with the class that has it.</summary>
    static string NameOf(SceneObject button)
    {
        var method = button.Handler!.Split('(')[0];
        for (var at = button; at != null && !method.Contains('.'); at = at.Parent)
            if (at.Components.FirstOrDefault(part => part.GetType().GetMember(method).Length > 0) is { } owner)
                return $"{owner.GetType().Name}.{button.Handler}";
        return button.Handler;
    }

    /// <summary>What the game keeps of the server's answers: each record and each list, with its content.</summary>
    static Dictionary<string, List<object?>> ReadData()
    {
        var known = new Dictionary<string, List<object?>>();
        foreach (var field in typeof(ApiCommonDto).GetFields().Where(field => field.IsStatic && SampleRecords.IsRecord(field.FieldType)))
            if (field.GetValue(null) is IList list) known[field.Name] = [.. list];
            else if (field.GetValue(null) is { } record)
                foreach (var part in field.FieldType.GetFields().Where(part => SampleRecords.IsRecord(part.FieldType)))
                    known[$"{field.Name}.{part.Name}"] = part.GetValue(record) is IList inner ? [.. inner] : [part.GetValue(record)];
        return known;
    }
}
