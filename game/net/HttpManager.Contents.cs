using System.Security.Cryptography;

namespace MirelQuorin;

// Finds and downloads content files. A damaged download never replaces a good file.
public partial class HttpManager
{
    public delegate void OnContentsCompleteDelegate(bool result, string msg, string savePath, ContentsEntity.ContentsInfo contents);

    /// <summary>Raised when a listed file was downloaded or has failed.</summary>
    public event OnContentsCompleteDelegate? OnContentsLoadComplete;

    /// <summary>
    /// Returns the path of a content file on this machine or, if there is none, the address to download it from. Only an address contains "http://"
    /// or "https://".
    /// </summary>
    public static string CreateContentsPath(
        int fileLoadType, int fileTypeId, string targetId, string extention, string subFolder, string option, bool forceLocalPath)
    {
        // The folder may come from the server, and it becomes part of a local path.
        if (subFolder != "" && !ContentPath.IsSafePath(subFolder)) return "";
        var name = targetId + option;
        if (fileLoadType == (int)FileLoadType.LOCAL)
        {
            var local = EnvironmentManager.AppLocalPath(fileTypeId, name, extention, subFolder);
            if (File.Exists(local)) return local;
            MakeFolder(EnvironmentManager.AppLocalPath(fileTypeId, "", "", subFolder));
            if (forceLocalPath) return local;
        }
        else if (fileLoadType != (int)FileLoadType.DOWNLOAD) return "";
        var address = EnvironmentManager.WebGlContentURI(fileTypeId, name, extention, subFolder);
        return address + FileConstants.CONTENT_VERSION + ApiCommonDto.contentsTime;
    }

    /// <summary>Creates a folder. On a full disk the picture can still be shown; it just isn't stored.</summary>
    static void MakeFolder(string folder)
    {
        try
        {
            Directory.CreateDirectory(folder);
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error(fault.Message);
        }
    }

    /// <summary>Returns the local path of a listed file; "" for an entry without a path, or with one that leads out of the download folders.</summary>
    public static string GetLocalPath(ContentsEntity.ContentsInfo contents)
    {
        var path = contents.directory + contents.file_name;
        return !string.IsNullOrEmpty(contents.file_path) && !string.IsNullOrEmpty(contents.file_name) && ContentPath.IsSafePath(path)
            ? AppAssetsHelper.GetDownloadPath() + path : "";
    }

    public static string GetDownloadUrl(ContentsEntity.ContentsInfo? contents) =>
        contents == null ? "" : contents.file_url + FileConstants.CONTENT_RELEASE + contents.release_id;

    /// <summary>True for an address, false for the path of a file.</summary>
    public static bool IsAddress(string place) => place.Contains("http://") || place.Contains("https://");

    /// <summary>Downloads a listed file. <see cref="OnContentsLoadComplete"/> is raised once.</summary>
    public void ContentsWebRequest(string downloadUrl, string savePath, ContentsEntity.ContentsInfo contents) =>
        Http.Send([WebRequestResult(this, downloadUrl, savePath, contents)], 1);

    /// <summary>Downloads listed files until the owner is destroyed. <see cref="OnContentsLoadComplete"/> is raised once for each of them.</summary>
    public void ContentsWebRequest(Component owner, IEnumerable<ContentsEntity.ContentsInfo> contents, int atOnce) =>
        Http.Send(contents.Select(file => WebRequestResult(owner, GetDownloadUrl(file), GetLocalPath(file), file)).ToList(), atOnce);

    (HttpCall, Action<HttpAnswer>) WebRequestResult(Component owner, string downloadUrl, string savePath, ContentsEntity.ContentsInfo file)
    {
        var differs = false;
        return (new(downloadUrl)
        {
            Owner = owner,
            Headers = Path.GetExtension(savePath) == FileConstants.EXTENTION_USM
                ? new Dictionary<string, string> { ["Content-Type"] = "application/octet-stream" } : null,
            SaveTo = File.StoredPath(savePath),
            IsValidFile = came =>
            {
                var hash = CalcMd5(came);
                differs = hash != file.file_hash;
                if (differs) Log.Info($"OnContentsLoadComplete Faild : {savePath} {hash} {file.file_hash}");
                return !differs;
            },
        }, answer =>
        {
            if (answer.IsSuccess) ContentsSaveManager.TextureForget(savePath);
            OnContentsLoadComplete?.Invoke(answer.IsSuccess, answer.IsSuccess ? "Streaming finished!"
                : differs ? $"Streaming finished!\n{savePath}" : answer.Fault ?? $"{answer.Status}", savePath, file);
        }
        );
    }

    /// <summary>Downloads an archive to its local path.</summary>
    public static void ArchiveDownload(string loadUrl, Action<bool>? callbackAction)
    {
        var path = IsAddress(loadUrl) ? EnvironmentManager.UrlToLocalPath(loadUrl) : "";
        if (path == "")
        {
            callbackAction?.Invoke(false);
            return;
        }
        Http.Send(new(loadUrl) { SaveTo = path, IsValidFile = IsArchive }, answer =>
        {
            if (!answer.IsSuccess) ContentGeneration.LogFailedDownload(loadUrl, answer.Fault);
            callbackAction?.Invoke(answer.IsSuccess);
        });
    }

    static bool IsArchive(string path)
    {
        using var archive = Archive.Open(path);
        return archive != null;
    }

    /// <summary>Reads a local file, or downloads it and stores a copy. The callback receives null if there is none.</summary>
    public static void BinaryLoad(int fileLoadType, string savePath, Action<byte[]?>? callbackAction)
    {
        if (fileLoadType == (int)FileLoadType.LOCAL && savePath != "" && File.Exists(savePath))
            callbackAction?.Invoke(LoadBinaryData(savePath));
        else if (!IsAddress(savePath)) callbackAction?.Invoke(null);
        else Http.Send(new(savePath), answer =>
        {
            if (answer.IsSuccess) KeepCopy(savePath, answer.Body);
            else Log.Error("BinaryWebRequest : " + answer.Fault);
            callbackAction?.Invoke(answer.IsSuccess ? answer.Body : null);
        });
    }

    public static byte[] LoadBinaryData(string path) => File.ReadAllBytes(File.StoredPath(path));

    /// <summary>Stores a download at the path where it is looked for next time. If the disk is full, it is downloaded again then.</summary>
    internal static void KeepCopy(string address, byte[] body)
    {
        var path = EnvironmentManager.UrlToLocalPath(address);
        if (path == "") return;
        Task.Run(() =>
        {
            try
            {
                AtomicFile.Write(File.StoredPath(path), body);
            }
            catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
            {
                Log.Error($"can't save {path}: {fault.Message}");
            }
        });
    }

    public static string CalcMd5(string path, MD5? md5 = null)
    {
        using var stream = File.Open(path, FileMode.Open, FileAccess.Read, FileShare.Read);
        return Convert.ToHexString(md5?.ComputeHash(stream) ?? MD5.HashData(stream));
    }
}
