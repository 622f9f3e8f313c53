/*
 * Edits the data of a movie and plays it as a preview. BindFields ties each input and toggle to a
 * field of the data, LoadUSM builds the movie object from what is typed, and Show keeps its size
 * and position in step with the inputs.
 */
namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for a movie.</summary>
public sealed class USMConfig : PreviewConfig<USMData>
{
    Input _filename, _fileTypeID, _subFolder, _fileOption, _sizex, _sizey, _depth;
    Toggle _additivemode, _loop, _movieFinishDestroy;

    protected override void BindFields(USMData data)
    {
        form.Text(_filename, ref data._fileName);
        form.FileType(_fileTypeID, ref data._fileTypeID);
        form.Text(_subFolder, ref data._subFolder);
        form.Text(_fileOption, ref data._fileOption);
        form.WholeFloat(_x, ref data._x);
        form.WholeFloat(_y, ref data._y);
        form.Float(_sizex, ref data._sizex);
        form.Float(_sizey, ref data._sizey);
        form.Int(_depth, ref data._depth);
        form.Switch(_additivemode, ref data._additivemode);
        form.Switch(_loop, ref data._loop);
        form.Switch(_movieFinishDestroy, ref data._movieFinishDestroy);
    }

    public override void Init(int editIndex)
    {
        base.Init(editIndex);
        // With -1 nothing is loaded, and there is no preview until LoadUSM is called.
        if (editIndex != -1) LoadUSM();
    }

    public void LoadUSM()
    {
        // This check comes before the old preview is destroyed, so an invalid type leaves the
        // former movie in place.
        if (ConfigForm.Typed(_fileTypeID) is not { } type)
        {
            form.MarkInvalid(_fileTypeID);
            return;
        }
        _ControlObject?.Destroy();
        _ControlObject = AddPreview("USM作成");
        var movie = _ControlObject.Add<Movie>();
        (movie.Loop, movie.Glows) = (_loop.On, _additivemode.On);
        // Name and option are joined without a separator: "op" and "_b" give "op_b".
        movie.Source = new ContentPath((int)type, _subFolder.Text, _filename.Text + _fileOption.Text, FileConstants.EXTENTION_USM).Find();
        movie.Play();
        AddFrame(_ControlObject);
    }

    protected override void Show(SceneObject preview)
    {
        // While a size is only half typed, the preview keeps its last size, and its position isn't
        // synced either.
        if (ConfigForm.Typed(_sizex) is not { } width || ConfigForm.Typed(_sizey) is not { } height) return;
        preview.Size = new((int)width, (int)height);
        SyncPosition(preview);
    }
}
