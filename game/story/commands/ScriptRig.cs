/*
 * Builds a figure from two objects: the outer one has the name, place and depth, the inner one the
 * figure, its size and its colour. Init registers the outer object before the loading starts; the
 * callback then plays the animation.
 */
namespace MirelQuorin.Stories;

/// <summary>A figure on the stage. It appears as soon as its archive is loaded.</summary>
public sealed class ScriptRig : ScriptControl<RigData>
{
    RigData _data;
    /// <summary>
    /// The size of the data is set here, so ScriptChangeScale, which scales the named outer object,
    /// doesn't overwrite it.
    /// </summary>
    SceneObject _ControlObject;

    internal override SceneObject? TintTarget => _ControlObject;

    public override void Init(RigData data)
    {
        _data = data;
        AddToStage(data._objectName, new(data._x, data._y), data._depth);
        _ControlObject = Object.Add("figure");
        _ControlObject.Scale = new(data._size);
        _ControlObject.Add<Figure>();
        SetToScriptSceneObjectList();
        RigLoad();
    }

    public void RigLoad()
    {
        // A file type that isn't a number loads nothing.
        if (!int.TryParse(_data._fileTypeID, out var type)) return;
        _ControlObject.Get<Figure>()!.Load(ContentPath.Archive((FileType)type, _data._imageID, _data._subfolderID), _data._imageID, came =>
        {
            if (came) Play(_data._animationName);
            else Log.Error($"人形「{_data._imageID}」がみつかりません");
        });
    }

    /// <summary>Plays an animation in a loop.</summary>
    internal void Play(string animation)
    {
        // Stored because the load callback plays the name it finds in the data.
        _data._animationName = animation;
        _ControlObject.Get<Rig>()!.State.Play(0, animation, true);
    }
}
