namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for a new figure.</summary>
public sealed class RigConfig : PreviewConfig<RigData>
{
    const float Hold = 300;

    Input _fileTypeID, _subFolder, _imageID, _animationName, _size, _depth;

    /// <summary>The object that the author drags. The figure stands on it.</summary>
    SceneObject? _parentObject;

    protected override void BindFields(RigData data)
    {
        form.FileType(_fileTypeID, ref data._fileTypeID);
        form.Text(_subFolder, ref data._subfolderID);
        form.Text(_imageID, ref data._imageID);
        form.Text(_animationName, ref data._animationName);
        form.Int(_x, ref data._x);
        form.Int(_y, ref data._y);
        form.Float(_size, ref data._size);
        form.Int(_depth, ref data._depth);
    }

    public override void Init(int editIndex)
    {
        base.Init(editIndex);
        _ControlObject = _parentObject = AddPreview("人形画像");
        _ControlObject.Size = new(Hold);
        _ControlObject.Add("figure").Add<Figure>();
        AddFrame(_ControlObject);
        // The frame is as large as most figures. A small one would be invisible if the feet are below the picture.
        Surround(new(Hold, 3 * Hold), new(0, 1.5f * Hold));
        if (editIndex != -1) RigLoad();
    }

    public void RigLoad()
    {
        if (ConfigForm.Typed(_fileTypeID) is not { } type)
        {
            form.MarkInvalid(_fileTypeID);
            return;
        }
        var figure = _parentObject!.Find<Figure>()!;
        figure.Load(ContentPath.Archive((FileType)(int)type, _imageID.Text, _subFolder.Text), _imageID.Text, came =>
        {
            if (came) figure.State.Play(0, _animationName.Text, true);
            else
            {
                Log.Error($"人形「{_imageID.Text}」がみつかりません");
                form.MarkInvalid(_imageID);
            }
        });
    }

    protected override void Show(SceneObject preview)
    {
        if (ConfigForm.Typed(_size) is { } size)
        {
            var figure = preview.Find<Figure>()!;
            figure.Object.Scale = new(size);
            if (figure.Data is { } data) Surround(data.Bounds.Size * size, data.Bounds.Middle * size);
        }
        SyncPosition(preview);
    }

    /// <summary>Puts the frame round the whole figure, so that it can be dragged anywhere, not only at its feet.</summary>
    void Surround(Vector2 size, Vector2 middle)
    {
        var frame = _ControlObject!.Find("frame")!;
        (frame.Size, frame.Position, frame.Blocks) = (size, middle, true);
    }
}
