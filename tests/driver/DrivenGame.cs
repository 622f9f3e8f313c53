using System.Diagnostics;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tests;

/// <summary>Plays scripts as <c>./drive</c> does, each in a program of its own.</summary>
static class DrivenGame
{
    static readonly TimeSpan patience = TimeSpan.FromMinutes(5);

    public static (int Code, string Errors) Play(string arguments, string steps = "", string display = "")
    {
        var start = new ProcessStartInfo("dotnet", $"\"{typeof(DrivenGame).Assembly.Location}\" drive {arguments}")
        {
            WorkingDirectory = House.Root, RedirectStandardInput = true, RedirectStandardError = true, RedirectStandardOutput = true,
        };
        // The tests of this program draw without a window, which it would inherit.
        start.Environment.Remove("SDL_VIDEODRIVER");
        if (display != "") start.Environment["DISPLAY"] = display;
        using var program = Process.Start(start)!;
        program.StandardInput.Write(steps);
        program.StandardInput.Close();
        _ = program.StandardOutput.ReadToEndAsync();
        var errors = program.StandardError.ReadToEndAsync();
        if (program.WaitForExit(patience)) return (program.ExitCode, errors.Result);
        program.Kill();
        return (-1, "it didn't end");
    }
}
