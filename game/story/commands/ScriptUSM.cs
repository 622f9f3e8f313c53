/*
 * Plays a movie as an object of the stage. Init keeps the data first, because LoadUSM and OnUpdate
 * read everything from it; LoadUSM then builds the screen below the stage object, and OnUpdate
 * watches for the movie's end.
 */
namespace MirelQuorin.Stories;

/// <summary>A movie on the stage.</summary>
public sealed class ScriptUSM : ScriptControl<USMData>
{
    USMData _data;
    Movie _controlObject;

    public override void Init(USMData data)
    {
        _data = data;
        AddToStage(data._objectName, new(data._x, data._y), data._depth);
        SetToScriptSceneObjectList();
        LoadUSM();
    }

    public void LoadUSM()
    {
        if (_controlObject) _controlObject.Object.Destroy();
        if (!int.TryParse(_data._fileTypeID, out var type)) return;
        var screen = Object.Add("movie");
        screen.Size = new(_data._sizex, _data._sizey);
        _controlObject = screen.Add<Movie>();
        (_controlObject.Loop, _controlObject.Glows) = (_data._loop == 1, _data._additivemode == 1);
        // A movie that isn't on this machine is played from the network.
        _controlObject.Source = new ContentPath(type, _data._subFolder, _data._fileName + _data._fileOption, FileConstants.EXTENTION_USM).Find();
        _controlObject.Play();
    }

    protected override void OnUpdate()
    {
        // Without a movie, as after a file type that isn't a number, the command ends at once:
        // there would be no end to wait for.
        if (_data._movieFinishDestroy == 1 && (_controlObject == null || _controlObject.Status == MovieStatus.Ended)) Done();
    }
}
