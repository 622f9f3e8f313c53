using System.ComponentModel;
using System.Diagnostics;
using Engine;

namespace MirelQuorin.Desktop;

/// <summary>
/// Runs the artist, which generates the missing content, in a separate process, because it briefly needs much memory. The game can begin as
/// soon as the content of the title exists.
/// </summary>
sealed class ArtistProcess : IDisposable
{
    static readonly string program = Path.Combine(AppContext.BaseDirectory, "MirelQuorin.Artist");

    readonly Process process;
    readonly DateTime began = DateTime.UtcNow;

    /// <summary>Starts the process. Throws if the program is missing.</summary>
    /// <param name="onProgress">Called whenever the artist reports its progress.</param>
    /// <param name="onExit">Called at the end. True if another try may help; false if at most works with mistakes are missing, which are in the log.</param>
    /// <param name="processors">Number of processors to use. Fewer need less memory: with one, nothing runs in parallel.</param>
    public ArtistProcess(Action<Progress> onProgress, Action<bool> onExit, int processors)
    {
        process = new()
        {
            // The artist exits when its input is closed, which happens even if this program is killed.
            StartInfo = new(program, ["--attended", "--out", Installation.Content])
            {
                RedirectStandardInput = true, RedirectStandardOutput = true, RedirectStandardError = true,
            },
            EnableRaisingEvents = true,
        };
        process.StartInfo.Environment["DOTNET_PROCESSOR_COUNT"] = $"{processors}";
        process.OutputDataReceived += (_, line) => Frame.Post(() =>
        {
            if (line.Data == "disk full") IsDiskFull = true;
            if (!ParseProgress(line.Data)) return;
            Installation.SaveProgress(Progress, began);
            onProgress(Progress);
        });
        process.ErrorDataReceived += (_, line) => Frame.Post(() =>
        {
            if (!string.IsNullOrEmpty(line.Data)) Log.Warn(line.Data);
        });
        process.Exited += (_, _) =>
        {
            // Waits for the rest of the output.
            process.WaitForExit();
            Frame.Post(() =>
            {
                if (process.ExitCode == 0) Installation.MarkUpToDate(began);
                onExit(process.ExitCode is not (0 or 1));
            });
        };
        process.Start();
        try
        {
            // The game must stay smooth.
            process.PriorityClass = ProcessPriorityClass.BelowNormal;
        }
        catch (Exception fault) when (fault is InvalidOperationException or Win32Exception)
        {
            // The process has already ended, which Exited reports, or the system doesn't allow it: then it keeps the game's own priority.
        }
        process.BeginOutputReadLine();
        process.BeginErrorReadLine();
    }

    public Progress Progress { get; private set; } = new((0, 1), (0, 1));

    /// <summary>Whether the artist has ended early because the disk is full.</summary>
    public bool IsDiskFull { get; private set; }

    bool ParseProgress(string? line)
    {
        if (line?.Split(' ') is not [var what, var done, var due] || !int.TryParse(done, out var first) || !int.TryParse(due, out var second)) return false;
        if (what == "title") Progress = Progress with { Title = (first, second) };
        else if (what == "progress") Progress = Progress with { All = (first, second) };
        return true;
    }

    /// <summary>Kills the process, so that the window closes at once. The handle isn't disposed, because another thread may still read the output.</summary>
    public void Dispose()
    {
        process.EnableRaisingEvents = false;
        process.Kill();
    }
}
