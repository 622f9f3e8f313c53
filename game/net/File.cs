/*
 * Routes file access in this namespace through System.IO.File, with StoredPath as the one place
 * that turns a picture's name into its stored name. It swaps only an exact lower-case ending:
 * "a.png" becomes "a.dat", while "a.PNG" and "a.dat" pass unchanged, so converting a path twice
 * does no harm. Callers that give a picture to an operation without conversion must call
 * StoredPath first, as ContentLocations does in OnThisMachine.
 */
using System.Text;

namespace MirelQuorin;

/// <summary>
/// The file operations of the game. A picture whose path ends in ".png" is stored with the ending ".dat" instead, so that players' galleries don't
/// show it. Only the first five operations convert the path; all others take it as it is on disk. (Internal, so that File still means
/// System.IO.File in the projects that refer to this one.)
/// </summary>
static class File
{
    /// <summary>
    /// Looks for "a.dat" when given "a.png", so a file that lies on disk as "a.png" counts as
    /// missing.
    /// </summary>
    public static bool Exists(string path) => System.IO.File.Exists(StoredPath(path));
    /// <summary>
    /// Replaces an existing file. Bytes written under "a.png" are read back through Open, or
    /// through ReadAllBytes with the stored path.
    /// </summary>
    public static void WriteAllBytes(string path, byte[] bytes) => System.IO.File.WriteAllBytes(StoredPath(path), bytes);
    /// <summary>
    /// Without an access argument the stream reads and writes, except that FileMode.Append only
    /// writes; the file isn't shared while it is open.
    /// </summary>
    public static FileStream Open(string path, FileMode mode) => System.IO.File.Open(StoredPath(path), mode);
    public static FileStream Open(string path, FileMode mode, FileAccess access) => System.IO.File.Open(StoredPath(path), mode, access);
    public static FileStream Open(string path, FileMode mode, FileAccess access, FileShare share) =>
        System.IO.File.Open(StoredPath(path), mode, access, share);

    public static void AppendAllText(string path, string text) => System.IO.File.AppendAllText(path, text);
    public static void AppendAllText(string path, string text, Encoding encoding) => System.IO.File.AppendAllText(path, text, encoding);
    public static void AppendAllLines(string path, IEnumerable<string> lines) => System.IO.File.AppendAllLines(path, lines);
    public static StreamWriter AppendText(string path) => System.IO.File.AppendText(path);
    public static void Copy(string from, string to) => System.IO.File.Copy(from, to);
    public static void Copy(string from, string to, bool overwrite) => System.IO.File.Copy(from, to, overwrite);
    public static FileStream Create(string path) => System.IO.File.Create(path);
    public static StreamWriter CreateText(string path) => System.IO.File.CreateText(path);
    /// <summary>
    /// A missing file raises no exception, so passing "a.png" leaves the stored "a.dat" in place
    /// without a sign.
    /// </summary>
    public static void Delete(string path) => System.IO.File.Delete(path);
    /// <summary>
    /// Throws if the target exists; the overload with overwrite set to true replaces it.
    /// </summary>
    public static void Move(string from, string to) => System.IO.File.Move(from, to);
    public static void Move(string from, string to, bool overwrite) => System.IO.File.Move(from, to, overwrite);
    public static void Replace(string from, string to, string? backup) => System.IO.File.Replace(from, to, backup);
    public static FileStream OpenRead(string path) => System.IO.File.OpenRead(path);
    public static StreamReader OpenText(string path) => System.IO.File.OpenText(path);
    /// <summary>
    /// Doesn't shorten an existing file: 3 bytes written over 10 leave the last 7 in place. Create
    /// empties it first.
    /// </summary>
    public static FileStream OpenWrite(string path) => System.IO.File.OpenWrite(path);
    public static byte[] ReadAllBytes(string path) => System.IO.File.ReadAllBytes(path);
    public static string ReadAllText(string path) => System.IO.File.ReadAllText(path);
    public static string ReadAllText(string path, Encoding encoding) => System.IO.File.ReadAllText(path, encoding);
    public static string[] ReadAllLines(string path) => System.IO.File.ReadAllLines(path);
    /// <summary>
    /// Reads while the caller enumerates, so the file stays open until the loop ends; ReadAllLines
    /// has closed it on return.
    /// </summary>
    public static IEnumerable<string> ReadLines(string path) => System.IO.File.ReadLines(path);
    public static void WriteAllText(string path, string text) => System.IO.File.WriteAllText(path, text);
    public static void WriteAllText(string path, string text, Encoding encoding) => System.IO.File.WriteAllText(path, text, encoding);
    public static void WriteAllLines(string path, IEnumerable<string> lines) => System.IO.File.WriteAllLines(path, lines);
    public static FileAttributes GetAttributes(string path) => System.IO.File.GetAttributes(path);
    public static void SetAttributes(string path, FileAttributes attributes) => System.IO.File.SetAttributes(path, attributes);
    public static DateTime GetCreationTime(string path) => System.IO.File.GetCreationTime(path);
    public static void SetCreationTime(string path, DateTime time) => System.IO.File.SetCreationTime(path, time);
    public static DateTime GetLastAccessTime(string path) => System.IO.File.GetLastAccessTime(path);
    public static void SetLastAccessTime(string path, DateTime time) => System.IO.File.SetLastAccessTime(path, time);
    /// <summary>
    /// A missing file gives a date around the start of 1601 rather than an exception, so it looks
    /// very old.
    /// </summary>
    public static DateTime GetLastWriteTime(string path) => System.IO.File.GetLastWriteTime(path);
    public static void SetLastWriteTime(string path, DateTime time) => System.IO.File.SetLastWriteTime(path, time);

    /// <summary>Returns the path at which a file is actually stored.</summary>
    public static string StoredPath(string path) =>
        path.EndsWith(FileConstants.EXTENTION_PNG, StringComparison.Ordinal) ? path[..^FileConstants.EXTENTION_PNG.Length] + ".dat" : path;
}
