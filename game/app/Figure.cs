namespace MirelQuorin;

/// <summary>A Mirel in one of their Styles, alive on the screen.</summary>
public sealed class Figure : Rig
{
    /// <summary>Puts on the Style's figure. If it isn't on this machine, nothing changes.</summary>
    public void Wear(string imageId, string charaId)
    {
        var path = HttpManager.CreateContentsPath((int)FileLoadType.LOCAL, (int)FileType.Unit, imageId.ToLowerInvariant(),
            FileConstants.EXTENTION_ASSET_BUNDLE, charaId, FileConstants.FILE_OPTION_STYLE, false);
        if (Resources.LoadArchive(path) is { } archive && RigData.Load(archive, imageId + FileConstants.FILE_OPTION_STYLE + FileConstants.FILE_RIG_DATA) is { } rig)
            Data = rig;
    }
}
