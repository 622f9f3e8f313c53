namespace MirelQuorin.Stories;

/// <summary>A figure on the stage. It is seen as soon as its archive is there.</summary>
public sealed class ScriptRig : ScriptControl<RigData>
{
    const float Middle = 350;

    RigData _data;
    SceneObject _ControlObject;

    internal override SceneObject? Painted => _ControlObject;

    internal bool StandsInTheMiddle => Math.Abs(Object.Position.X) < Middle && _ControlObject.Get<Rig>()!.Color.A > 0;

    public override void Init(RigData data)
    {
        _data = data;
        Enter(data._objectName, new(data._x, data._y), data._depth);
        _ControlObject = Object.Add("figure");
        _ControlObject.Scale = new(data._size);
        _ControlObject.Add<Rig>();
        SetToScriptSceneObjectList();
        RigLoad();
    }

    void RigLoad()
    {
        if (!int.TryParse(_data._fileTypeID, out var type)) return;
        var path = HttpManager.CreateContentsPath((int)FileLoadType.LOCAL, type, _data._imageID.ToLowerInvariant(),
            FileConstants.EXTENTION_ASSET_BUNDLE, _data._subfolderID, "", false);
        if (HttpManager.IsAddress(path)) HttpManager.ArchiveDownload(path, _ => Open(EnvironmentManager.UrlToLocalPath(path)));
        else Open(path);
    }

    void Open(string path)
    {
        if (!Alive) return;
        if (Resources.LoadArchive(path) is not { } archive)
        {
            Log.Error($"there is no archive of the figure {_data._imageID}");
            return;
        }
        _ControlObject.Get<Rig>()!.Data = Engine.RigData.Load(archive, _data._imageID + FileConstants.FILE_RIG_DATA);
        Play(_data._animationName);
    }

    /// <summary>What the figure does from now on, again and again.</summary>
    internal void Play(string animation)
    {
        _data._animationName = animation;
        _ControlObject.Get<Rig>()!.State.Play(0, animation, true);
    }
}
