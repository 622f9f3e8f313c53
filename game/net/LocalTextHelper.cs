using System.Collections.Concurrent;
using System.Text;

namespace MirelQuorin;

/// <summary>The list files: the big lists of the player and of the game, kept as JSON text on this machine.</summary>
public static class LocalTextHelper
{
    /// <summary>The whole text; "" when the file is missing or can't be read.</summary>
    public static string LoadText(string filePath)
    {
        try
        {
            return System.IO.File.ReadAllText(filePath);
        }
        catch (Exception e) when (e is IOException or UnauthorizedAccessException)
        {
            Log.Error("File load error : " + filePath);
            return "";
        }
    }

    /// <summary>Replaces the file with the text and a line end, all of it or nothing: half a list would be read as none at all.</summary>
    public static void SaveText(string filePath, string text) =>
        WholeFile.Write(filePath, Encoding.UTF8.GetBytes(text + Environment.NewLine));

    /// <summary>Lists that the disk didn't take, as they stand until the game ends. The next start brings them anew.</summary>
    static readonly ConcurrentDictionary<string, string> unsaved = [];

    /// <summary>
    /// A list file, named by its constant in <see cref="FileConstants"/>. One that is missing, blank or damaged is an empty list: the next
    /// start of the game brings it anew.
    /// </summary>
    public static List<T> LoadList<T>(string name) =>
        Json.ReadOrNull<List<T>>(unsaved.GetValueOrDefault(ListPath(name)) ?? LoadText(ListPath(name))) ?? [];

    /// <summary>
    /// Keeps a list that an answer has changed. A full disk is no reason to stop: what was answered has happened. False: the disk didn't take it.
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
