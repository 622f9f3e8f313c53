using System.Diagnostics;
using Engine;

namespace MirelQuorin.Desktop;

/// <summary>
/// Before the first start nothing is drawn yet: the artist does it in a process of its own, since for a moment it needs much memory,
/// while a moon that waxes tells how far it is. This screen uses no picture.
/// </summary>
public sealed class ArtistAtWork : Component
{
    Moon _Moon;
    Label _Count;
    SceneObject _Working, _Failed;
    Process? process;

    /// <summary>The program that draws; it lies beside this one.</summary>
    static readonly string program = Path.Combine(AppContext.BaseDirectory, "MirelQuorin.Artist" + (OperatingSystem.IsWindows() ? ".exe" : ""));

    /// <summary>All is drawn.</summary>
    public static Action? Done { get; set; }

    protected override void OnStart() => Begin();

    public void Begin()
    {
        _Working.Show();
        _Failed.Hide();
        try
        {
            var start = new ProcessStartInfo(program, ["--out", House.Content]) { RedirectStandardOutput = true, RedirectStandardError = true };
            process = Process.Start(start)!;
        }
        catch (Exception fault) when (fault is System.ComponentModel.Win32Exception or IOException)
        {
            Fail(fault.Message);
            return;
        }
        // Moving pictures come first.
        if (!OperatingSystem.IsMacOS()) process.PriorityClass = ProcessPriorityClass.BelowNormal;
        process.OutputDataReceived += (_, line) => Frame.Post(() => Tell(line.Data));
        process.ErrorDataReceived += (_, line) => Frame.Post(() => Complain(line.Data));
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
        Run(Wait(process));
    }

    System.Collections.IEnumerator Wait(Process drawing)
    {
        while (!drawing.HasExited) yield return null;
        if (drawing.ExitCode == 0) Done?.Invoke();
        else Fail($"the artist ended with {drawing.ExitCode}");
    }

    void Tell(string? line)
    {
        if (line?.Split(' ') is not ["progress", var done, var all]) return;
        if (!int.TryParse(done, out var drawn) || !int.TryParse(all, out var due) || due == 0) return;
        _Moon.Light = (float)drawn / due;
        _Count.Text = $"{drawn} / {due}";
    }

    static void Complain(string? line)
    {
        if (!string.IsNullOrEmpty(line)) Log.Warn(line);
    }

    void Fail(string why)
    {
        Log.Error(why);
        _Working.Hide();
        _Failed.Show();
    }

    /// <summary>Whoever closes the window doesn't want to wait for it.</summary>
    protected override void OnDestroy()
    {
        if (process is { HasExited: false }) process.Kill();
    }
}
