using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>The log for developers. Thread-safe.</summary>
public static class Log
{
    const int MaxLines = 500;

    static readonly Lock sync = new();
    static readonly Queue<LogLine> recentLines = new();
    static readonly HashSet<string> loggedOnce = [];

    /// <summary>If false, nothing is written. Errors are still kept and reported through <see cref="Failed"/>.</summary>
    public static bool Enabled { get; set; } = true;

    /// <summary>The lowest level that is logged.</summary>
    public static LogLevel Level { get; set; } = LogLevel.Info;

    /// <summary>The lowest level that is also written to the terminal.</summary>
    public static LogLevel PrintLevel { get; set; } = LogLevel.Info;

    /// <summary>Raised for each error, on the thread where it occurred.</summary>
    public static event Action<LogLine>? Failed;

    /// <summary>The last line; null if there is none yet.</summary>
    public static LogLine? Newest { get; private set; }

    /// <summary>The last lines, oldest first.</summary>
    public static LogLine[] RecentLines
    {
        get { lock (sync) return [.. recentLines]; }
    }

    public static void Debug(string text, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Write(LogLevel.Debug, text, file, line);

    public static void Info(string text, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Write(LogLevel.Info, text, file, line);

    public static void Warn(string text, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Write(LogLevel.Warning, text, file, line);

    public static void Error(string text, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0) =>
        Write(LogLevel.Error, text, file, line);

    /// <summary>Logs an error that could occur in every frame: only the first one with the same text is logged.</summary>
    public static void ErrorOnce(string text, [CallerFilePath] string file = "", [CallerLineNumber] int line = 0)
    {
        lock (sync)
            if (!loggedOnce.Add(text)) return;
        Write(LogLevel.Error, text, file, line);
    }

    static void Write(LogLevel level, string text, string file, int number)
    {
        if (level < Level || !Enabled && level < LogLevel.Error) return;
        var line = new LogLine(DateTime.Now, level, text, $"{Path.GetFileName(file)}:{number}");
        lock (sync)
        {
            recentLines.Enqueue(line);
            Newest = line;
            if (recentLines.Count > MaxLines) recentLines.Dequeue();
        }
        if (Enabled && level >= PrintLevel) Print(line);
        if (level == LogLevel.Error) Failed?.Invoke(line);
    }

    /// <summary>Writes a line to the terminal. Fails silently, for example if the terminal was closed, or is redirected to a file on a full disk.</summary>
    public static void Print(object line)
    {
        try
        {
            Console.Error.WriteLine(line);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // There is nowhere left to report it.
        }
    }
}
