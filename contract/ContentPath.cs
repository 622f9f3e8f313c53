using System.Security.Cryptography;

namespace MirelQuorin;

/// <summary>
/// The path of a content file: a type (<see cref="FileType"/>), a folder of that type or "", a name and an extension. It has three forms. The file is
/// generated under its readable name below out/content/files/ (31/0A/0A_download.png). The player's machine stores it under an encrypted name.
/// Requests to the content server contain the encrypted name, escaped once more. content-files.md lists all files and their names.
/// </summary>
public readonly record struct ContentPath(int FileTypeId, string SubFolder, string Name, string Extension)
{
    public static ContentPath Picture(FileType type, string name, string folder = "") => new((int)type, folder, name, FileConstants.EXTENTION_PNG);

    public static ContentPath Archive(FileType type, string name, string folder = "") =>
        new((int)type, folder, name.ToLowerInvariant(), FileConstants.EXTENTION_ASSET_BUNDLE);

    /// <summary>Returns the path of an archive of a Style or an enemy: its figure ("_style"), its first scene ("_gacha") and so on.</summary>
    public static ContentPath Style(string imageId, string charaId, string option = FileConstants.FILE_OPTION_STYLE) =>
        Archive(FileType.Unit, imageId + option, charaId);

    /// <summary>Returns the id of an enemy from its number and its form: 0 plain, 1 strong, 2 boss, 3 strong boss.</summary>
    public static string EnemyId(int number, int form = 0) => $"{CommonConstants.CHARA_FF_MONSTER}{number / 10:00}0{form}{number % 10}0";

    public string Folder => SubFolder == "" ? $"{FileTypeId:00}" : $"{FileTypeId:00}/{SubFolder}";

    /// <summary>The readable path below out/content/files/.</summary>
    public string ReadablePath => $"{Folder}/{Name}{Extension}";

    public string StoredName => Name == "" ? "" : Uri.EscapeDataString(AES256Cipher.AES_encrypt(Name, CommonConstants.AES_KEY));

    /// <summary>The path below the download root.</summary>
    public string Local => $"{Folder}/{StoredName}{Extension}";

    /// <summary>The path below the content host. It is a single segment, because its separators are escaped, too.</summary>
    public string Address => Uri.EscapeDataString($"{Folder}/{StoredName}") + Extension;

    /// <summary>Returns the readable path for the address of a content file, and any other address unchanged.</summary>
    public static string ToReadable(string address)
    {
        var path = Uri.UnescapeDataString(address.Split('?')[0].Split('/')[^1]);
        var (start, dot) = (path.LastIndexOf('/') + 1, path.LastIndexOf('.'));
        if (start == 0 || dot < start) return address;
        // The address has no name.
        if (start == dot) return path;
        try
        {
            return path[..start] + AES256Cipher.AES_decrypt(Uri.UnescapeDataString(path[start..dot]), CommonConstants.AES_KEY) + path[dot..];
        }
        catch (Exception fault) when (fault is FormatException or CryptographicException)
        {
            return address;
        }
    }

    /// <summary>Reads a path that is written as in <see cref="ReadablePath"/>.</summary>
    public static bool TryParse(string plain, out ContentPath path)
    {
        path = default;
        var parts = plain.Split('/');
        if (parts.Length < 2 || !parts.All(IsSafeName) || parts[0].Length != 2 || !int.TryParse(parts[0], out var type)) return false;
        var file = parts[^1];
        var dot = file.LastIndexOf('.');
        if (dot < 1) return false;
        path = new ContentPath(type, string.Join('/', parts[1..^1]), file[..dot], file[dot..]);
        return true;
    }

    /// <summary>Whether a name from outside can safely be used as one part of a path. It must name something directly in its folder.</summary>
    public static bool IsSafeName(string name) =>
        name is not ("" or "." or "..") && name.Length <= 255 && !name.Any(c => c is '/' or '\\' or ':' || char.IsControl(c));

    /// <summary>Whether this is true for all parts of a path, as content lists contain them ("31/0A/", "31/0A/name.png").</summary>
    public static bool IsSafePath(string path) => path.TrimEnd('/').Split('/').All(IsSafeName);
}
