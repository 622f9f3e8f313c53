/*
 * Starts Xvfb and then openbox on the display that Xvfb reports, and waits for each, so that a
 * window opened afterwards is managed.
 */
using System.Diagnostics;

namespace MirelQuorin.Tests;

/// <summary>A virtual screen, with a window manager that adds title bars.</summary>
sealed class VirtualScreen : IDisposable
{
    readonly Process screen, manager;

    public VirtualScreen(string size)
    {
        screen = Process.Start(new ProcessStartInfo("Xvfb",
            $"-displayfd 1 -screen 0 {size}x24 -nolisten tcp")
        { RedirectStandardOutput = true, RedirectStandardError = true })!;
        // With -displayfd the server picks a free number and writes it when it is ready, so this
        // read also waits.
        Display = ":" + screen.StandardOutput.ReadLine();
        manager = Process.Start(new ProcessStartInfo("openbox", "--startup \"echo started\"")
        { RedirectStandardOutput = true, RedirectStandardError = true, Environment = { ["DISPLAY"] = Display } })!;
        // The end of the output stops the wait, too.
        while (manager.StandardOutput.ReadLine() is not (null or "started"))
        {
            // It prints warnings first.
        }
    }

    public string Display { get; }

    public void Dispose()
    {
        foreach (var program in new[] { manager, screen })
        {
            program.Kill();
            program.Dispose();
        }
    }
}
