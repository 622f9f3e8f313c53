namespace Engine;

public enum LogLevel { Debug, Info, Warning, Error }

/// <param name="Place">File and line of the code that wrote it: "Archive.cs:41".</param>
public readonly record struct LogLine(DateTime Time, LogLevel Level, string Text, string Place)
{
    public override string ToString() => $"{Time:HH:mm:ss.fff} {Level.ToString().ToLowerInvariant()} {Place}: {Text}";
}
