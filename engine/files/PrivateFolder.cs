namespace Engine;

/// <summary>Folders into which nobody else on this machine can look.</summary>
public static class PrivateFolder
{
    const UnixFileMode owner = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    /// <summary>Makes the folder if there is none, and closes one that stands open to others. Its full name.</summary>
    public static string Make(string path)
    {
        if (OperatingSystem.IsWindows()) return Directory.CreateDirectory(path).FullName;
        var folder = Directory.CreateDirectory(path, owner);
        // One that sticks, as /tmp does, is there for everybody.
        if ((folder.UnixFileMode & ~owner) == 0 || folder.UnixFileMode.HasFlag(UnixFileMode.StickyBit)) return folder.FullName;
        try
        {
            folder.UnixFileMode &= owner;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Not every disk knows such rights.
            Log.Warn($"{path} stays open to others: {fault.Message}");
        }
        return folder.FullName;
    }
}
