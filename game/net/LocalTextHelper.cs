using System.Collections.Concurrent;
using System.Text;

namespace MirelQuorin;

/// <summary>Reads and writes the list files: large lists of the player and of the game, stored as JSON text on this machine.</summary>
public static class LocalTextHelper
{
    /// <summary>Returns the whole text, or "" if the file is missing or can't be read.</summary>
    public static string LoadText(string filePath)
    {
        try
        {
            return System.IO.File.ReadAllText(filePath);
        }
        catch (Exception)
        {
            Log.Error("File load error : " + filePath);
            return "";
        }
    }

    /// <summary>Replaces the file with the text and a line end. The file is never half written: half a list would be read as an empty one.</summary>
    public static void SaveText(string filePath, string text) =>
        AtomicFile.Write(filePath, Encoding.UTF8.GetBytes(text + Environment.NewLine));

    /// <summary>Lists that couldn't be written to the disk, kept until the game ends. The next start downloads them again.</summary>
    static readonly ConcurrentDictionary<string, string> unsaved = [];

    /// <summary>
    /// Reads a list file, named by a constant of <see cref="FileConstants"/>. Returns an empty list if the file is missing, blank or damaged: the
    /// next start of the game downloads it again.
    /// </summary>
    public static List<T> LoadList<T>(string name) =>
        Json.ReadOrNull<List<T>>(unsaved.GetValueOrDefault(ListPath(name)) ?? LoadText(ListPath(name))) ?? [];

    /// <summary>
    /// Saves a list that an answer has changed. Returns false if the disk is full; the game goes on, since the server has already made the change.
    /// </summary>
    public static bool SaveList<T>(string name, List<T>? list)
    {
        var (path, text) = (ListPath(name), list is { Count: > 0 } ? Json.Write(list) : "");
        try
        {
            SaveText(path, text);
            unsaved.TryRemove(path, out _);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error(fault.Message);
            unsaved[path] = text;
            return false;
        }
    }

    static string ListPath(string name) =>
        AppAssetsHelper.GetDownloadPath() + name + (Path.HasExtension(name) ? "" : FileConstants.EXTENTION_TXT);
}
