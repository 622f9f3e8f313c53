using System.Runtime.CompilerServices;
using MirelQuorin;
using File = MirelQuorin.File;

namespace Manager;

/// <summary>
/// Shows pictures from this machine or the content host, and downloads them in advance. Every call reports its result once, unless its owner is
/// destroyed by then.
/// </summary>
public sealed class HttpTextureManager(Component owner)
{
    /// <summary>Seconds without data after which a picture fails. Some windows can be closed only after that.</summary>
    const float TimeoutSeconds = 8;

    /// <summary>An image that waits for a picture.</summary>
    sealed class Request(SceneObject thing, bool isAlphaEnable, Action<bool>? report)
    {
        public readonly SceneObject Object = thing;
        public readonly bool IsAlphaEnable = isAlphaEnable;
        public readonly Action<bool>? Report = report;
    }

    /// <summary>The latest request of each image. A picture that was requested earlier but arrives later is reported, but not shown.</summary>
    static readonly ConditionalWeakTable<SceneObject, Request> waiting = [];

    /// <summary>Shows a picture, given the path of its file or its address.</summary>
    public void LoadTexture(int fileLoadType, string savePath, SceneObject rawImageObject, bool isAlphaEnable, Action<bool>? callbackAction)
    {
        var request = BeginRequest(rawImageObject, isAlphaEnable, callbackAction);
        if (savePath != "" && ContentsSaveManager.TextureLoad(savePath) is { } known) Show(request, known);
        else if (fileLoadType == (int)FileLoadType.LOCAL && savePath != "" && File.Exists(savePath))
        {
            if (Pictures.LoadNow(File.StoredPath(savePath)) is { } ready) Take(ready);
            else Pictures.Load(File.StoredPath(savePath), Take);
        }
        else if (HttpManager.IsAddress(savePath)) EngineLoadTexture(fileLoadType, savePath, request);
        else Show(request, null, savePath == "");

        void Take(Picture picture)
        {
            if (IsGood(picture)) ContentsSaveManager.TextureSave(savePath, picture);
            // The file is damaged. Without it, the next request downloads the picture again. Files from elsewhere are left alone.
            else if (savePath.StartsWith(AppAssetsHelper.GetDownloadPath(), StringComparison.Ordinal)) System.IO.File.Delete(File.StoredPath(savePath));
            Show(request, picture);
        }
    }

    /// <summary>Shows a picture of an archive, which is downloaded first if it isn't on this machine.</summary>
    public void LoadArchiveTexture(ContentPath archive, string name, SceneObject rawImageObject, bool isAlphaEnable, Action<bool>? callbackAction)
    {
        var request = BeginRequest(rawImageObject, isAlphaEnable, callbackAction);
        Archives.Open(owner, archive, opened => Show(request, opened, name));
    }

    /// <summary>Shows a picture of an open archive; nothing if the archive is null.</summary>
    public void LoadArchiveTexture(Archive? archive, string name, SceneObject rawImageObject, bool isAlphaEnable, Action<bool>? callbackAction) =>
        Show(BeginRequest(rawImageObject, isAlphaEnable, callbackAction), archive, name);

    void Show(Request request, Archive? archive, string name)
    {
        if (archive != null && Pictures.LoadNow(archive, name) is { } ready) Show(request, ready);
        else if (archive != null) Pictures.Load(archive, name, picture => Show(request, picture));
        else Show(request, null, true);
    }

    /// <summary>Shows a picture of the content host, whose file may already be in memory.</summary>
    public void UrlLoadTexture(string downloadUrl, SceneObject rawImageObject, bool isAlphaEnable, Action<bool>? callbackAction)
    {
        var request = BeginRequest(rawImageObject, isAlphaEnable, callbackAction);
        if (ContentsSaveManager.ContentsLoad(downloadUrl) is { } body) Pictures.Load(body, downloadUrl, picture => Show(request, picture));
        else EngineLoadTexture((int)FileLoadType.DOWNLOAD, downloadUrl, request);
    }

    /// <summary>Downloads a picture in advance, into a file or into memory, unless it is already there.</summary>
    public void UrlDownload(int fileLoadType, string downloadUrl, string savePath, Action<bool>? callbackAction)
    {
        if (fileLoadType == (int)FileLoadType.LOCAL && HttpManager.IsAddress(downloadUrl) && File.Exists(savePath))
        {
            Log.Info("UrlDownload Local OK : " + savePath);
            callbackAction?.Invoke(true);
        }
        else UrlDownloadForce(fileLoadType, downloadUrl, savePath, callbackAction);
    }

    /// <summary>The same, but an existing file is downloaded again.</summary>
    public void UrlDownloadForce(int fileLoadType, string downloadUrl, string savePath, Action<bool>? callbackAction)
    {
        if (!HttpManager.IsAddress(downloadUrl))
        {
            Log.Info("UrlDownload not http : " + downloadUrl);
            callbackAction?.Invoke(false);
        }
        else if (fileLoadType == (int)FileLoadType.DOWNLOAD && ContentsSaveManager.ContentsLoad(downloadUrl) != null)
            callbackAction?.Invoke(true);
        else EngineDownload(fileLoadType, downloadUrl, savePath, callbackAction);
    }

    void EngineLoadTexture(int fileLoadType, string url, Request request) => Http.Send(new(url) { Owner = owner, TimeOut = TimeoutSeconds }, answer =>
    {
        if (!answer.IsSuccess)
        {
            ContentGeneration.LogFailedDownload(url, answer.Fault);
            Show(request, null);
            return;
        }
        Pictures.Load(answer.Body, url, picture =>
        {
            if (IsGood(picture) && fileLoadType == (int)FileLoadType.LOCAL) HttpManager.KeepCopy(url, answer.Body);
            else if (IsGood(picture)) ContentsSaveManager.TextureSave(url, picture);
            Show(request, picture);
        });
    });

    void EngineDownload(int fileLoadType, string url, string savePath, Action<bool>? report)
    {
        var toFile = fileLoadType == (int)FileLoadType.LOCAL && savePath != "";
        Http.Send(new(url)
        {
            Owner = owner,
            SaveTo = toFile ? File.StoredPath(savePath) : null,
            // Other files, such as movies, are stored as they are.
            IsValidFile = savePath.EndsWith(FileConstants.EXTENTION_PNG, StringComparison.Ordinal) ? Pictures.IsPicture : null,
        }, answer =>
        {
            if (!answer.IsSuccess) ContentGeneration.LogFailedDownload(url, answer.Fault);
            else if (toFile) ContentsSaveManager.TextureForget(savePath);
            else if (fileLoadType == (int)FileLoadType.DOWNLOAD) ContentsSaveManager.ContentsSave(url, answer.Body);
            else if (fileLoadType == (int)FileLoadType.DOWNLOAD_TEXTURE)
            {
                Pictures.Load(answer.Body, url, picture =>
                {
                    if (IsGood(picture)) ContentsSaveManager.TextureSave(url, picture);
                    report?.Invoke(IsGood(picture));
                });
                return;
            }
            report?.Invoke(answer.IsSuccess);
        });
    }

    static Request BeginRequest(SceneObject image, bool isAlphaEnable, Action<bool>? report)
    {
        var request = new Request(image, isAlphaEnable, report);
        waiting.AddOrUpdate(image, request);
        return request;
    }

    /// <summary>Shows the picture in its image, or clears the image if there is none to show.</summary>
    void Show(Request request, Picture? picture, bool clears = false)
    {
        if (!owner.Alive) return;
        var good = picture != null && IsGood(picture);
        if (request.Object.Alive && waiting.TryGetValue(request.Object, out var last) && last == request)
        {
            var image = request.Object.Get<Image>() ?? request.Object.Add<Image>();
            if (good) image.Picture = picture;
            if (request.IsAlphaEnable || clears) image.Color = good ? Rgba.White : Rgba.White.Fade(0);
        }
        request.Report?.Invoke(good);
    }

    /// <summary>A picture that can't be read has no size.</summary>
    static bool IsGood(Picture picture) => picture.Width > 0;
}
