using System.Diagnostics;
using Engine;

namespace MirelQuorin.Desktop;

/// <summary>
/// Draws and composes what is missing, in a process of its own, since for a moment it needs much memory. The game may begin as soon as all
/// for its title is there.
/// </summary>
sealed class ArtistProcess : IDisposable
{
    static readonly string program = Path.Combine(AppContext.BaseDirectory, "MirelQuorin.Artist" + (OperatingSystem.IsWindows() ? ".exe" : ""));

    readonly Process process;
    readonly DateTime began = DateTime.UtcNow;

    /// <summary>Throws if there is no artist here.</summary>
    /// <param name="told">It has finished something.</param>
    /// <param name="ended">True: another try may help. Else all is drawn, but for what has a mistake, of which the log tells.</param>
    /// <param name="processors">The fewer, the less memory it needs: with one, no work is done beside another, nor in parts.</param>
    public ArtistProcess(Action<Progress> told, Action<bool> ended, int processors)
    {
        process = new()
        {
            // Its input ends with this program, also when that is killed.
            StartInfo = new(program, ["--attended", "--out", House.Content])
            {
                RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
            },
            EnableRaisingEvents = true,
        };
        process.StartInfo.Environment["DOTNET_PROCESSOR_COUNT"] = $"{processors}";
        process.OutputDataReceived += (_, line) => Frame.Post(() =>
        {
            if (!Read(line.Data)) return;
            House.MarkHalfway(Progress, began);
            told(Progress);
        });
        process.ErrorDataReceived += (_, line) => Frame.Post(() =>
        {
            if (!string.IsNullOrEmpty(line.Data)) Log.Warn(line.Data);
        });
        process.Exited += (_, _) =>
        {
            // Until its last word has come.
            process.WaitForExit();
            Frame.Post(() =>
            {
                if (process.ExitCode == 0) House.MarkDrawn(began);
                ended(process.ExitCode is not (0 or 1));
            });
        };
        process.Start();
        try
        {
            // Moving pictures come first.
            if (!OperatingSystem.IsMacOS()) process.PriorityClass = ProcessPriorityClass.BelowNormal;
        }
        catch (InvalidOperationException)
        {
            // It has ended already, of which the game hears as always.
        }
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
    }

    public Progress Progress { get; private set; } = new((0, 1), (0, 1));

    bool Read(string? line)
    {
        if (line?.Split(' ') is not [var what, var done, var due] || !int.TryParse(done, out var first) || !int.TryParse(due, out var second)) return false;
        if (what == "title") Progress = Progress with { Title = (first, second) };
        else if (what == "progress") Progress = Progress with { All = (first, second) };
        return true;
    }

    /// <summary>Whoever closes the window doesn't want to wait for it. Another thread may still read its last words, so its handle goes by itself.</summary>
    public void Dispose()
    {
        process.EnableRaisingEvents = false;
        process.Kill();
    }
}
