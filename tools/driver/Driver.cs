using System.Collections;
using System.Collections.Concurrent;
using Engine;
using MirelQuorin.Desktop;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Tools;

/// <summary>Plays the game from a list of steps, with the same hit test as for a player's taps.</summary>
sealed partial class Driver
{
    const float FrameSeconds = 1 / 30f;
    const double Timeout = 20;
    const double PicturesWait = 5;
    const double Fight = 300;
    const int MovesOfADrag = 12;

    readonly IEnumerator<string?> lines;
    IEnumerator play;
    int number;
    readonly Host host;
    readonly Func<Line, IEnumerator?> runGameStep;
    readonly System.Diagnostics.Stopwatch clock = System.Diagnostics.Stopwatch.StartNew();
    PointerState pointer = new(new(-5000, -5000), false);
    double frames;
    readonly LegibilityWatch legibility = new();
    readonly IdleDetector idle = new();
    readonly Diary? diary;

    /// <summary>The current step; null before the first one, while the requested scene is being opened.</summary>
    Line? currentLine;

    /// <summary><paramref name="runGameStep"/> carries out steps that concern the whole game, such as faults of the server.</summary>
    public Driver(Host host, IEnumerable<string?> lines, Func<Line, IEnumerator?> runGameStep)
    {
        (this.host, this.runGameStep, this.lines) = (host, runGameStep, lines.GetEnumerator());
        play = Play();
        host.InputSource = Next;
    }

    public string? Failure { get; private set; }

    /// <summary>Number of unreadable texts, and of differences that were found when the player returned to a screen.</summary>
    public int Faults { get; private set; }

    /// <summary>The file of the <see cref="Diary"/>, if one is wanted.</summary>
    public string? DiaryFile
    {
        init => diary = value == null ? null : new(value, idle);
    }

    /// <summary>Whether to continue after a failed step. Useful if the steps are typed while the game runs.</summary>
    public bool ContinuesAfterFailure { get; init; }

    /// <summary>Seconds of game time per second, if the machine is fast enough.</summary>
    public float Speed { get; set; } = 1;

    (float, PointerState) Next()
    {
        pointer = pointer with { Wheel = 0 };
        try
        {
            if (!play.MoveNext()) host.Exit();
        }
        // Wrong arguments of a step cause several kinds of exceptions. Their messages explain the mistake.
        catch (Exception failure) when (failure is StepFailedException or ArgumentException or FormatException or OverflowException or IOException
            or UnauthorizedAccessException)
        {
            Failure = currentLine is { } line ? $"line {line.LineNumber}: {line}: {failure.Message}" : failure.Message;
            if (ContinuesAfterFailure && currentLine != null)
            {
                Log.Print(Failure);
                pointer = pointer with { Down = false, Right = false };
                play = Play();
            }
            else
            {
                host.DrawsFrames = true;
                host.Exit();
            }
        }
        foreach (var fault in legibility.Check()) ReportUnreadable(fault);
        diary?.RecordSounds();
        if (diary != null || currentLine?.Verb is "visit" or "return" or "look" or "still") idle.Check();
        frames += FrameSeconds / Speed;
        var early = frames - clock.Elapsed.TotalSeconds;
        if (early > 0) Thread.Sleep(TimeSpan.FromSeconds(early));
        else if (early < -1) frames -= early;
        return (FrameSeconds, pointer);
    }

    void ReportUnreadable(string fault)
    {
        var picture = Path.Combine(Installation.Root, "out", "unreadable", $"{Environment.ProcessId}-{++Faults}.png");
        host.Canvas.Show(Frame.Draw);
        host.Canvas.SaveScreenshot(picture);
        Report($"{fault}: {picture}");
    }

    void Report(string fault) => Log.Print($"{(currentLine is { } line ? $"line {line.LineNumber}: {line}: " : "")}{fault}");

    IEnumerator Play()
    {
        var last = "";
        while (lines.MoveNext())
        {
            var text = lines.Current;
            if (text == null)
            {
                yield return null;
                continue;
            }
            currentLine = new(++number, text.Trim(), [], false);
            if (Line.Read(number, text) is not { } line) continue;
            currentLine = line;
            // Faults of the server must be possible before the first scene sends a request.
            while (Stage.SceneName == "" && line.Verb != "backend") yield return null;
            if (line.Verb is not ("wait" or "gone" or "won" or "shot" or "release"))
            {
                while (diary?.Write(last) == false) yield return null;
                last = line.ToString();
            }
            var step = Step(line);
            while (step.MoveNext()) yield return null;
        }
        while (diary?.Write(last) == false) yield return null;
        diary?.Save();
        // Wait until the player would have seen the last answer.
        for (var deadline = new Deadline(Timeout); HttpManager.IsBeingSeen && !deadline.IsOver;) yield return null;
    }

    IEnumerator Step(Line line)
    {
        switch (line.Verb)
        {
            case "wait" when line.Pause is { } pause: return Pause(pause);
            case "wait": return Until(line, true);
            case "gone": return Until(line, false);
            // Waits until the last blow of a fight has fallen.
            case "won": return WaitForVictory();
            // Taps one thing after another. The diary doesn't describe the screens in between.
            case "tap": return Tap([line.Word(0, "what to tap"), .. line.Words.Skip(1)]);
            // The same with double-clicks, or with keys that are pressed twice. The second time, something else may have taken the place of the first target.
            case "double": return Double([line.Word(0, "what to tap, or a key"), .. line.Words.Skip(1)]);
            case "hold": return Hold(line.Word(0, "what to hold"), line.Seconds(1));
            case "drag": return Drag(line.Word(0, "what to drag"), new(line.Number(1, "points right"), line.Number(2, "points up")), true);
            // Drags with the right mouse button.
            case "paint": return Drag(line.Word(0, "where to paint"), new(line.Number(1, "points right"), line.Number(2, "points up")), false);
            case "wheel": return Wheel(line.Word(0, "where to turn the wheel"), line.Number(1, "notches"));
            case "type": return Type(line.Word(0, "a text"));
            case "key": return Press(line.Word(0, "a key"), line.Words.Length > 1 ? line.Seconds(1) : 0);
            // The button stays down until the step "release", whatever happens in between.
            case "press": return Hold(line.Word(0, "what to press"), float.PositiveInfinity);
            case "release": return Release();
            // Follows a link, as banners and news do.
            case "link": return Follow((int)line.Number(0, "the number of a link"), line.Words.Length > 1 ? line.Words[1] : "");
            // Goes to the home screen, and from there to another screen, tap by tap.
            case "visit": return Visit(line.Words);
            // Returns to the visited screen with the back button, then opens the same screen anew and reports the differences.
            case "return": return Return(line.Words);
            // Remembers what is shown.
            case "look": return Look();
            // Reports what has disappeared or moved since the last "look".
            case "still": return Still();
            case "minimise": return Minimise(line.Seconds(0));
            // Another window gets the keyboard, while this one stays visible.
            case "away": return LoseFocus(line.Seconds(0));
            case "film": return Film(line.Word(0, "a file"), line.Number(1, "frames"));
            case "shot": return Shot(line.Word(0, "a file"));
            case "tree": Console.Write(ScreenQuery.Tree()); return Pause(0);
            default: return runGameStep(line) ?? throw new StepFailedException("there is no such step");
        }
    }

    public static IEnumerator Pause(float seconds)
    {
        var end = Frame.RealTime + seconds;
        do yield return null; while (Frame.RealTime < end);
    }

    /// <summary>Presses a key. One that taps something waits until the game accepts it.</summary>
    static IEnumerator Press(string key, float seconds)
    {
        if (!TextInput.Active && Keyboard.Taps(key) is not Key.None and var taps)
            for (var deadline = new Deadline(Timeout); !ClickManager.CanTap || !Pointer.HandlesKey(taps);)
            {
                if (deadline.IsOver) throw new StepFailedException("nothing reacts to this key");
                yield return null;
            }
        Keyboard.Press(key);
        yield return null;
        for (var end = Frame.RealTime + seconds; Frame.RealTime < end;)
        {
            Keyboard.Press(key, again: true);
            yield return null;
        }
        Keyboard.Release(key);
        yield return null;
    }

    /// <summary>Game time stands still while the window is minimised, so frames are counted instead.</summary>
    IEnumerator Minimise(float seconds)
    {
        host.Minimise();
        for (var left = seconds / FrameSeconds; left > 0; left--) yield return null;
        host.ComeToFront();
        while (host.Minimised) yield return null;
    }

    IEnumerator LoseFocus(float seconds)
    {
        host.SimulateFocusChange(lost: true);
        var pause = Pause(seconds);
        while (pause.MoveNext()) yield return null;
        host.SimulateFocusChange(lost: false);
    }

    static IEnumerator Type(string text)
    {
        if (!TextInput.Active) throw new StepFailedException("no field takes letters: tap one first");
        TextInput.Type(text);
        yield return null;
    }

    static IEnumerator Follow(int link, string goal)
    {
        while (!ClickManager.CanTap) yield return null;
        if (!CommonLink.Exists || !CommonView.Exists) throw new StepFailedException($"no link can be followed in {Stage.SceneName}");
        if (!CommonLink.Instance.LinkButton(link, goal)) throw new StepFailedException("no link has that number");
    }

    IEnumerator Until(Line line, bool shown)
    {
        var asked = line.Word(0, "what to wait for");
        var seconds = line.Words.Length > 1 ? line.Seconds(1) : Timeout;
        var deadline = new Deadline(seconds);
        while (ScreenQuery.Find(asked) != null != shown)
        {
            if (deadline.IsOver) throw new StepFailedException(shown ? $"not shown after {seconds} s" : $"still there after {seconds} s");
            yield return null;
        }
    }

    static IEnumerator WaitForVictory()
    {
        for (var deadline = new Deadline(Fight); !BattleView.Exists || !BattleView.Instance.IsWon;)
        {
            if (deadline.IsOver) throw new StepFailedException("nobody has won");
            if (UserQuestStartApi.Exists && UserQuestStartApi.Instance.WasRefused && ScreenQuery.Find("_BodyText") is { } message)
                throw new StepFailedException($"the server has refused the fight: {ScreenQuery.TextOf(message)}");
            yield return null;
        }
    }

    IEnumerator Tap(string[] targets)
    {
        foreach (var asked in targets)
            for (var step = Hold(asked, 0); step.MoveNext();) yield return null;
    }

    /// <summary>Presses a thing, after waiting until it is shown, not covered, and accepts taps.</summary>
    IEnumerator Hold(string asked, float seconds)
    {
        for (var deadline = new Deadline(Timeout); ;)
        {
            try
            {
                var place = ScreenQuery.Aim(asked);
                pointer = new(place, ClickManager.CanTap && Pointer.Accepts(place));
                if (pointer.Down) break;
            }
            catch (StepFailedException) when (!deadline.IsOver)
            {
                // It can't be tapped yet.
            }
            yield return null;
        }
        yield return null;
        if (float.IsPositiveInfinity(seconds)) yield break;
        for (var end = Frame.RealTime + seconds; Frame.RealTime < end;) yield return null;
        var release = Release();
        while (release.MoveNext()) yield return null;
    }

    IEnumerator Double(string[] targets)
    {
        foreach (var asked in targets)
        {
            var isKey = Keyboard.Taps(asked) != Key.None;
            for (var step = isKey ? Press(asked, 0) : Hold(asked, 0); step.MoveNext();) yield return null;
            if (isKey) Keyboard.Press(asked);
            else pointer = pointer with { Down = true };
            yield return null;
            if (isKey) Keyboard.Release(asked);
            for (var step = Release(); step.MoveNext();) yield return null;
        }
    }

    IEnumerator Release()
    {
        pointer = pointer with { Down = false };
        yield return null;
        yield return null;
    }

    IEnumerator Drag(string asked, Vector2 offset, bool left)
    {
        var thing = ScreenQuery.Find(asked) ?? throw new StepFailedException("isn't shown");
        var from = thing.Middle;
        for (var i = 0; i <= MovesOfADrag; i++)
        {
            pointer = new(from + offset * i / MovesOfADrag, left, Right: !left);
            yield return null;
        }
        pointer = pointer with { Down = false, Right = false };
        yield return null;
        yield return null;
    }

    IEnumerator Wheel(string asked, float notches)
    {
        var thing = ScreenQuery.Find(asked) ?? throw new StepFailedException("isn't shown");
        pointer = new(thing.Middle, false, notches);
        yield return null;
        yield return null;
    }

    IEnumerator Shot(string file)
    {
        var watched = host.DrawsFrames;
        host.DrawsFrames = true;
        yield return null;
        for (var deadline = new Deadline(PicturesWait); Pictures.Busy && !deadline.IsOver;) yield return null;
        yield return null;
        host.Canvas.SaveScreenshot(file);
        host.DrawsFrames = watched;
    }

    /// <summary>Saves a picture of each of the next frames: FILE.png becomes FILE00.png, FILE01.png and so on.</summary>
    IEnumerator Film(string file, float frames)
    {
        var watched = host.DrawsFrames;
        host.DrawsFrames = true;
        yield return null;
        for (var i = 0; i < frames; i++)
        {
            yield return null;
            host.Canvas.SaveScreenshot(Path.Combine(Path.GetDirectoryName(file)!,
                $"{Path.GetFileNameWithoutExtension(file)}{i.ToString(frames > 100 ? "000" : "00")}.png"));
        }
        host.DrawsFrames = watched;
    }

    /// <summary>Reads steps while the game runs, so that a person or a program can react to what is shown. Null: there is no new step yet.</summary>
    public static IEnumerable<string?> ReadLive(TextReader reader)
    {
        var lines = new BlockingCollection<string>();
        new Thread(() =>
        {
            try
            {
                while (reader.ReadLine() is { } line) lines.Add(line);
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                // The terminal was closed, so there are no more steps.
            }
            lines.CompleteAdding();
        })
        { IsBackground = true }.Start();
        while (!lines.IsCompleted) yield return lines.TryTake(out var line) ? line : null;
    }
}
