using System.Security.Cryptography;

namespace MirelQuorin;

/// <summary>
/// One content file: a type (<see cref="FileType"/>), a folder of that type or "", a name and an extension.
/// The same file has three addresses. The artist writes it under its plain name below out/content/files/
/// (31/0A/0A_download.png); players' machines keep it under an encrypted name; the content server is asked for
/// that name, escaped once more. Which files there are, and how they are named, is told in content-files.md.
/// </summary>
public readonly record struct ContentPath(int FileTypeId, string SubFolder, string Name, string Extension)
{
    /// <summary>A picture of the content.</summary>
    public static ContentPath Picture(FileType type, string name, string folder = "") => new((int)type, folder, name, FileConstants.EXTENTION_PNG);

    /// <summary>An archive of the content.</summary>
    public static ContentPath Archive(FileType type, string name, string folder = "") =>
        new((int)type, folder, name.ToLowerInvariant(), FileConstants.EXTENTION_ASSET_BUNDLE);

    /// <summary>What there is of a Style or an enemy: the figure ("_style"), its first moment ("_gacha") and so on.</summary>
    public static ContentPath Style(string imageId, string charaId, string option = FileConstants.FILE_OPTION_STYLE) =>
        Archive(FileType.Unit, imageId + option, charaId);

    /// <summary>The id of an enemy by its number, in one of its forms: 0 plain, 1 strong, 2 boss, 3 strong boss.</summary>
    public static string EnemyId(int number, int form = 0) => $"{CommonConstants.CHARA_FF_MONSTER}{number / 10:00}0{form}{number % 10}0";

    public string Folder => SubFolder == "" ? $"{FileTypeId:00}" : $"{FileTypeId:00}/{SubFolder}";

    /// <summary>The readable path below out/content/files/.</summary>
    public string Plain => $"{Folder}/{Name}{Extension}";

    public string StoredName => Name == "" ? "" : Uri.EscapeDataString(AES256Cipher.AES_encrypt(Name, CommonConstants.AES_KEY));

    /// <summary>The path below the download root.</summary>
    public string Local => $"{Folder}/{StoredName}{Extension}";

    /// <summary>The path below the content host: one segment, since its separators are escaped too.</summary>
    public string Address => Uri.EscapeDataString($"{Folder}/{StoredName}") + Extension;

    /// <summary>What an address asks for, as people read it; anything else stays as it is.</summary>
    public static string Read(string address)
    {
        var path = Uri.UnescapeDataString(address.Split('?')[0].Split('/')[^1]);
        var (start, dot) = (path.LastIndexOf('/') + 1, path.LastIndexOf('.'));
        if (start == 0 || dot < start) return address;
        // Somebody has left the name out.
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

    /// <summary>Reads a path of the form that <see cref="Plain"/> gives.</summary>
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

    /// <summary>
    /// Whether a name from outside may become one part of a path: it names something in its folder and nothing else.
    /// </summary>
    public static bool IsSafeName(string name) =>
        name is not ("" or "." or "..") && name.Length <= 255 && !name.Any(c => c is '/' or '\\' or ':' || char.IsControl(c));

    /// <summary>The same for a path of several names, as content lists carry them ("31/0A/", "31/0A/name.png").</summary>
    public static bool IsSafePath(string path) => path.TrimEnd('/').Split('/').All(IsSafeName);
}
