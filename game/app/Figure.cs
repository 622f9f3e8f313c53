namespace MirelQuorin;

/// <summary>A Mirel in one of their Styles, alive on the screen.</summary>
public sealed class Figure : Rig
{
    /// <summary>Seconds from a held pose back to rest.</summary>
    const float Settling = .3f;

    string wanted = "";

    public Figure() => Shadow = .42f;

    /// <summary>Puts on the Style's figure, fetched first if it isn't on this machine. If it can't be had, nothing changes.</summary>
    public void Wear(string imageId, string charaId, Action<bool>? done = null)
    {
        wanted = imageId;
        var path = HttpManager.CreateContentsPath((int)FileLoadType.LOCAL, (int)FileType.Unit, imageId.ToLowerInvariant(),
            FileConstants.EXTENTION_ASSET_BUNDLE, charaId, FileConstants.FILE_OPTION_STYLE, false);
        if (HttpManager.IsAddress(path))
            HttpManager.ArchiveDownload(path, _ => PutOn(imageId, EnvironmentManager.UrlToLocalPath(path), done));
        else PutOn(imageId, path, done);
    }

    void PutOn(string imageId, string path, Action<bool>? done)
    {
        if (!Alive || wanted != imageId) return;
        var rig = Resources.LoadArchive(path) is { } archive
            ? RigData.Load(archive, imageId + FileConstants.FILE_OPTION_STYLE + FileConstants.FILE_RIG_DATA) : null;
        if (rig != null) Data = rig;
        done?.Invoke(rig != null);
    }

    /// <summary>Jumps for joy, and waits on.</summary>
    public void React()
    {
        if (State.Playing(0)?.Clip == CommonConstants.STYLE_ACTION_VICTORY) return;
        State.Play(0, CommonConstants.STYLE_ACTION_VICTORY);
        State.Complete += Rest;
    }

    void Rest(RigTrack track)
    {
        State.Complete -= Rest;
        State.Play(0, CommonConstants.STYLE_ACTION_WAIT, true, Settling);
    }
}
