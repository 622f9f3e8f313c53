using System.Diagnostics;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tests;

/// <summary>Plays scripts as <c>./drive</c> does, each in its own process.</summary>
static class DrivenGame
{
    /// <summary>Only for a game that hangs: a failed step ends the game, and a busy machine may be slow.</summary>
    static readonly TimeSpan timeout = TimeSpan.FromMinutes(12);

    /// <summary>Random results are the same each time, unless a test gives another seed.</summary>
    const string Seed = " --seed 4";

    /// <summary>The time at which each script begins: a Friday without holidays.</summary>
    public static readonly DateTime Begin = new(2027, 4, 2, 19, 0, 0, DateTimeKind.Local);

    /// <summary>The exit code for a script that was played to its end, but with a different diary.</summary>
    const int DiaryDiffers = 100;

    /// <summary>Plays a script, and returns the game's errors. The test fails if the script couldn't be played to its end.</summary>
    public static string Play(string arguments, string steps = "", string display = "") => Check(Run(arguments, steps, display));

    static string Check((int Code, string Errors) outcome)
    {
        Assert.True(outcome.Code == 0, outcome.Errors);
        return outcome.Errors;
    }

    public static (int Code, string Errors) Run(string arguments, string steps = "", string display = "")
    {
        var diary = RecordedDiary.Of(arguments);
        var outcome = Run(Start(arguments + diary?.Options, display), (steps, null));
        return outcome.Code == 0 && diary?.Changes() is { } changes ? (DiaryDiffers, changes) : outcome;
    }

    /// <summary>
    /// Plays several evenings of one player: scripts below tests/, one after the other, in a folder of their own. If only the diary of one differs, the next
    /// ones are still played.
    /// </summary>
    public static void PlaySessions(string options, params string[] scripts)
    {
        var folder = Directory.CreateTempSubdirectory("mirelquorin-evening-").FullName;
        try
        {
            var faults = new List<string>();
            foreach (var script in scripts)
            {
                var (code, errors) = Run($"tests/{script}.txt --data \"{folder}\" {options}");
                if (code != 0) faults.Add($"{script}: {errors}");
                if (code is not (0 or DiaryDiffers)) break;
            }
            Assert.True(faults.Count == 0, string.Join("\n\n", faults));
        }
        finally
        {
            Directory.Delete(folder, true);
        }
    }

    /// <summary>Plays a script in parts, and runs an action outside the game after each. The last step of each part must print a line.</summary>
    public static string Play(string arguments, params (string Steps, Action? Then)[] parts) => Check(Run(arguments, parts));

    public static (int Code, string Errors) Run(string arguments, params (string Steps, Action? Then)[] parts) => Run(Start(arguments, ""), parts);

    /// <summary>Does the same with another copy of the game.</summary>
    /// <param name="folder">The folder of its programs.</param>
    public static string PlayIn(string folder, string arguments, params (string Steps, Action? Then)[] parts) =>
        Check(Run(Start(arguments, "", folder), parts));

    /// <summary>
    /// Ends the game as a power cut would, some time after its steps have printed a line, or after its start if there are no steps. Returns the errors of a
    /// game that never got that far.
    /// </summary>
    public static string? Kill(string arguments, string steps, TimeSpan later)
    {
        using var program = Start(arguments, "");
        var errors = program.StandardError.ReadToEndAsync();
        program.StandardInput.Write(steps);
        program.StandardInput.Flush();
        var came = steps == "" || program.StandardOutput.ReadLine() != null;
        if (came) Thread.Sleep(later);
        program.Kill();
        program.WaitForExit();
        return came ? null : errors.Result;
    }

    static Process Start(string arguments, string display, string? folder = null)
    {
        var program = Path.Combine(folder ?? AppContext.BaseDirectory, Path.GetFileName(typeof(Driver).Assembly.Location));
        var start = new ProcessStartInfo("dotnet", $"\"{program}\" {arguments}{(arguments.Contains("--seed") ? "" : Seed)} --clock {Begin:yyyy-MM-ddTHH:mm}")
        {
            WorkingDirectory = Installation.Root, RedirectStandardInput = true, RedirectStandardError = true, RedirectStandardOutput = true,
        };
        // This process draws without a window, and the game would inherit that.
        start.Environment.Remove("SDL_VIDEODRIVER");
        if (display != "") start.Environment["DISPLAY"] = display;
        return Process.Start(start)!;
    }

    static (int Code, string Errors) Run(Process game, params (string Steps, Action? Then)[] parts)
    {
        using var program = game;
        var errors = program.StandardError.ReadToEndAsync();
        foreach (var (steps, then) in parts[..^1])
        {
            program.StandardInput.Write(steps);
            program.StandardInput.Flush();
            program.StandardOutput.ReadLine();
            then?.Invoke();
        }
        program.StandardInput.Write(parts[^1].Steps);
        program.StandardInput.Close();
        _ = program.StandardOutput.ReadToEndAsync();
        if (program.WaitForExit(timeout)) return (program.ExitCode, errors.Result);
        program.Kill();
        return (-1, "the game didn't end");
    }
}
