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
    /// <summary>An image that waits for a picture.</summary>
    sealed class Place(SceneObject thing, bool isAlphaEnable, Action<bool>? report)
    {
        public readonly SceneObject Object = thing;
        public readonly bool IsAlphaEnable = isAlphaEnable;
        public readonly Action<bool>? Report = report;
    }

    /// <summary>The latest request of each image. A picture that was requested earlier but arrives later is reported, but not shown.</summary>
    static readonly ConditionalWeakTable<SceneObject, Place> waiting = [];

    /// <summary>Shows a picture, given the path of its file or its address.</summary>
    public void LoadTexture(int fileLoadType, string savePath, SceneObject rawImageObject, bool isAlphaEnable, Action<bool>? callbackAction)
    {
        var place = WaitAt(rawImageObject, isAlphaEnable, callbackAction);
        if (savePath != "" && ContentsSaveManager.TextureLoad(savePath) is { } known) Show(place, known);
        else if (fileLoadType == (int)FileLoadType.LOCAL && savePath != "" && File.Exists(savePath))
        {
            if (Pictures.LoadNow(File.Kept(savePath)) is { } ready) Take(ready);
            else Pictures.Load(File.Kept(savePath), Take);
        }
        else if (HttpManager.IsAddress(savePath)) EngineLoadTexture(fileLoadType, savePath, place);
        else Show(place, null, savePath == "");

        void Take(Picture picture)
        {
            if (IsGood(picture)) ContentsSaveManager.TextureSave(savePath, picture);
            // The file is damaged. Without it, the next request downloads the picture again.
            else System.IO.File.Delete(File.Kept(savePath));
            Show(place, picture);
        }
    }

    /// <summary>Shows a picture of an archive, which is downloaded first if it isn't on this machine.</summary>
    public void LoadArchiveTexture(ContentPath archive, string name, SceneObject rawImageObject, bool isAlphaEnable, Action<bool>? callbackAction)
    {
        var place = WaitAt(rawImageObject, isAlphaEnable, callbackAction);
        Archives.Open(owner, archive, opened => Show(place, opened, name));
    }

    /// <summary>Shows a picture of an open archive; nothing if the archive is null.</summary>
    public void LoadArchiveTexture(Archive? archive, string name, SceneObject rawImageObject, bool isAlphaEnable, Action<bool>? callbackAction) =>
        Show(WaitAt(rawImageObject, isAlphaEnable, callbackAction), archive, name);

    void Show(Place place, Archive? archive, string name)
    {
        if (archive != null && Pictures.LoadNow(archive, name) is { } ready) Show(place, ready);
        else if (archive != null) Pictures.Load(archive, name, picture => Show(place, picture));
        else Show(place, null, true);
    }

    /// <summary>Shows a picture of the content host, whose file may already be in memory.</summary>
    public void UrlLoadTexture(string downloadUrl, SceneObject rawImageObject, bool isAlphaEnable, Action<bool>? callbackAction)
    {
        var place = WaitAt(rawImageObject, isAlphaEnable, callbackAction);
        if (ContentsSaveManager.ContentsLoad(downloadUrl) is { } body) Pictures.Load(body, downloadUrl, picture => Show(place, picture));
        else EngineLoadTexture((int)FileLoadType.DOWNLOAD, downloadUrl, place);
    }

    /// <summary>Downloads a picture in advance, into a file or into memory, unless it is already there.</summary>
    public void UrlDownload(int fileLoadType, string downloadUrl, string savePath, Action<bool>? callbackAction)
    {
        if (fileLoadType == (int)FileLoadType.LOCAL && HttpManager.IsAddress(downloadUrl) && File.Exists(savePath))
            callbackAction?.Invoke(true);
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

    void EngineLoadTexture(int fileLoadType, string url, Place place) => Http.Send(new(url) { Owner = owner }, answer =>
    {
        if (!answer.IsSuccess)
        {
            ContentsMaking.TellMissing(url, answer.Fault);
            Show(place, null);
            return;
        }
        Pictures.Load(answer.Body, url, picture =>
        {
            if (IsGood(picture) && fileLoadType == (int)FileLoadType.LOCAL) HttpManager.KeepCopy(url, answer.Body);
            else if (IsGood(picture)) ContentsSaveManager.TextureSave(url, picture);
            Show(place, picture);
        });
    });

    void EngineDownload(int fileLoadType, string url, string savePath, Action<bool>? report)
    {
        var toFile = fileLoadType == (int)FileLoadType.LOCAL && savePath != "";
        Http.Send(new(url)
        {
            Owner = owner,
            SaveTo = toFile ? File.Kept(savePath) : null,
            IsValidFile = Pictures.IsPicture,
        }, answer =>
        {
            if (!answer.IsSuccess) ContentsMaking.TellMissing(url, answer.Fault);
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

    static Place WaitAt(SceneObject image, bool isAlphaEnable, Action<bool>? report)
    {
        var place = new Place(image, isAlphaEnable, report);
        waiting.AddOrUpdate(image, place);
        return place;
    }

    /// <summary>Shows the picture in its image, or clears the image if there is none to show.</summary>
    void Show(Place place, Picture? picture, bool clears = false)
    {
        if (!owner.Alive) return;
        var good = picture != null && IsGood(picture);
        if (place.Object.Alive && waiting.TryGetValue(place.Object, out var last) && last == place)
        {
            var image = place.Object.Get<Image>() ?? place.Object.Add<Image>();
            if (good) image.Picture = picture;
            if (place.IsAlphaEnable || clears) image.Color = good ? Rgba.White : Rgba.White.Fade(0);
        }
        place.Report?.Invoke(good);
    }

    /// <summary>A picture that can't be read has no size.</summary>
    static bool IsGood(Picture picture) => picture.Width > 0;
}
