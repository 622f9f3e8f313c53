namespace Engine;

/// <summary>Creates folders that other users of this machine can't open.</summary>
public static class PrivateFolder
{
    const UnixFileMode owner = UnixFileMode.UserRead | UnixFileMode.UserWrite | UnixFileMode.UserExecute;

    /// <summary>Creates the folder, or closes an existing one to other users, and returns its full path.</summary>
    public static string Make(string path)
    {
        var folder = Directory.CreateDirectory(path, owner);
        // A folder with the sticky bit, such as /tmp, is shared on purpose.
        if ((folder.UnixFileMode & ~owner) == 0 || folder.UnixFileMode.HasFlag(UnixFileMode.StickyBit)) return folder.FullName;
        try
        {
            folder.UnixFileMode &= owner;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            // Some file systems don't support these permissions.
            Log.Warn($"{path} stays open to others: {fault.Message}");
        }
        return folder.FullName;
    }
}
