using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for a new picture.</summary>
public sealed class ImageConfig : PreviewConfig<ImageData>
{
    Input _fileTypeID, _subFolder, _fileOption, _filename, _size, _depth;

    /// <summary>How large the picture is when its size is 1.</summary>
    Vector2 _baseSize;

    /// <summary>The number of the last request. The results of earlier ones are ignored, even if they come later.</summary>
    int asked;

    protected override void BindFields(ImageData data)
    {
        form.FileType(_fileTypeID, ref data._fileTypeID, _filename.Text != "");
        form.Text(_subFolder, ref data._subFolder);
        form.Text(_fileOption, ref data._fileOption);
        form.Text(_filename, ref data._fileName);
        form.Int(_x, ref data._x);
        form.Int(_y, ref data._y);
        form.Float(_size, ref data._size);
        form.Int(_depth, ref data._depth);
    }

    public override void Init(int editIndex)
    {
        base.Init(editIndex);
        _ControlObject = AddPreview("画像作成");
        _ControlObject.Add<Image>().Color = Rgba.White.Fade(0);
        AddFrame(_ControlObject);
        if (editIndex != -1) InitImage();
    }

    /// <summary>Loads the picture as the story does. Without a name it is a white sheet.</summary>
    public void InitImage()
    {
        var now = ++asked;
        if (_filename.Text != "")
        {
            StoryPicture.Load(this, _ControlObject!, _fileTypeID.Text, _filename.Text, _subFolder.Text, _fileOption.Text, success =>
            {
                if (now == asked) LoadFinishCallback(success);
            });
            return;
        }
        var image = _ControlObject!.Get<Image>()!;
        (image.Picture, image.Color) = (Pictures.White, Rgba.White);
        _baseSize = new(NULL_IMAGE_DEFAULT_WIDTH, NULL_IMAGE_DEFAULT_HEIGHT);
    }

    public void LoadFinishCallback(bool load_success)
    {
        if (!_ControlObject) return;
        var image = _ControlObject!.Get<Image>()!;
        image.Color = Rgba.White.Fade(load_success ? 1 : 0);
        if (load_success) _baseSize = image.Picture!.Size;
        else form.MarkInvalid(_filename);
    }

    protected override void Show(SceneObject preview)
    {
        if (ConfigForm.Typed(_size) is { } size) preview.Size = _baseSize * size;
        SyncPosition(preview);
    }
}
