using static MirelQuorin.Stories.VertexAnimationImageData;

namespace MirelQuorin.Stories.Editor;

/// <summary>The panel for a picture of which some parts sway. The right mouse button paints these parts, the middle one moves the picture.</summary>
public sealed class VertexAnimationImageConfig : PreviewConfig<VertexAnimationImageData>
{
    static readonly Rgba sways = new(255, 128, 128), rests = new(128, 128, 255);

    Input _fileTypeID, _filename, _subfolder, _fileoption, _size, _quakeValue, _quakeTime, _depth;

    /// <summary>The radius of the brush when the picture has its own size.</summary>
    readonly float weightlength = 10;

    /// <summary>A helper that receives the picture, because the loader can only fill a plain image.</summary>
    SceneObject? _loadImageDummyObject;

    /// <summary>The weights that the command had when the panel was opened. Only the first picture gets them.</summary>
    List<VertexWeightData> _vertexWeightList = [];

    protected override void BindFields(VertexAnimationImageData data)
    {
        form.FileType(_fileTypeID, ref data._fileTypeID);
        form.Text(_filename, ref data._fileName);
        form.Text(_subfolder, ref data._subFolder);
        form.Text(_fileoption, ref data._fileOption);
        form.Int(_x, ref data._x);
        form.Int(_y, ref data._y);
        form.Float(_size, ref data._size);
        form.Float(_quakeValue, ref data._quakeValue);
        form.Float(_quakeTime, ref data._quakeTime);
        form.Int(_depth, ref data._depth);
        if (!form.IsReading) _vertexWeightList = [.. data._vertexWeightList];
        else if (Sway is { } sway) data._vertexWeightList =
            [.. sway._vertexWeight.Index().Where(point => point.Item > 0).Select(point => new VertexWeightData { _index = point.Index, _weight = point.Item })];
    }

    /// <summary>Whether the right or middle button was pressed on the panel, and not on the picture.</summary>
    bool isPanelPressed;

    VertexAnimationImage? Sway => _ControlObject ? _ControlObject!.Get<VertexAnimationImage>() : null;

    /// <summary>Without a picture there are no weights to save.</summary>
    protected override bool Accepts()
    {
        if (Sway != null) return base.Accepts();
        form.MarkInvalid(_filename);
        Log.Warn("入力不備");
        return false;
    }

    public override void Init(int editIndex)
    {
        base.Init(editIndex);
        if (editIndex != -1) InitImage();
    }

    public void InitImage()
    {
        _loadImageDummyObject?.Destroy();
        if (_filename.Text == "")
        {
            form.MarkInvalid(_filename);
            return;
        }
        var loader = _loadImageDummyObject = EditorToolsManager.Instance._PreviewStage.Add("頂点アニメーション");
        loader.Hide();
        StoryPicture.Load(this, loader, _fileTypeID.Text, _filename.Text, _subfolder.Text, _fileoption.Text, success =>
        {
            // Otherwise another picture was requested meanwhile.
            if (loader) LoadImageFinish(success);
        });
    }

    protected override void OnDestroy()
    {
        _loadImageDummyObject?.Destroy();
        base.OnDestroy();
    }

    public void LoadImageFinish(bool load_success)
    {
        var picture = _loadImageDummyObject!.Get<Image>()?.Picture;
        _loadImageDummyObject.Destroy();
        if (!load_success)
        {
            form.MarkInvalid(_filename);
            return;
        }
        _ControlObject?.Destroy();
        if (_editIndex == -1) _x.Text = _y.Text = "0";
        _ControlObject = AddPreview("vertextest");
        var sway = _ControlObject.Add<VertexAnimationImage>();
        sway.SetTexture(picture);
        sway.Init(ConfigForm.Typed(_size) ?? 1, ConfigForm.Typed(_quakeValue) ?? 0, ConfigForm.Typed(_quakeTime) ?? 0);
        foreach (var point in _vertexWeightList)
            if (point._weight > 0 && point._index >= 0 && point._index < sway._vertexWeight.Length) sway._vertexWeight[point._index] = point._weight;
        _vertexWeightList = [];
        AddFrame(_ControlObject);
    }

    protected override void Show(SceneObject preview)
    {
        var sway = Sway!;
        if (ConfigForm.Typed(_quakeValue) is { } far) sway._quakeValue = far;
        if (ConfigForm.Typed(_quakeTime) is { } seconds) sway._quakeContinueTime = seconds;
        var (before, hand) = (Pointer.Before, Pointer.Now);
        // Many people paste with the middle button, and the right one is expected to open a menu.
        if (!before.Right && !before.Middle) isPanelPressed = Object.IsUnderPointer;
        if (isPanelPressed) hand = hand with { Right = false, Middle = false };
        if (hand.Middle)
        {
            WriteNumber(_x, hand.Position.X);
            WriteNumber(_y, hand.Position.Y);
        }
        SyncPosition(preview);
        // On a large picture the brush could otherwise fall between the points.
        var cell = new Vector2(preview.Size.X / sway._pointx, preview.Size.Y / sway._pointy).Length();
        if (hand.Right && ConfigForm.Typed(_size) is { } size) Paint(sway, hand.Position - preview.Position, Math.Max(weightlength * size, cell * .6f));
        for (var i = 0; i < sway._list_backup.Length; i++) Tint(ref sway._list_backup[i], sway._vertexWeight[i] >= 1 ? sways : rests);
    }

    static void Paint(VertexAnimationImage sway, Vector2 brush, float reach)
    {
        for (var i = 0; i < sway._list_backup.Length; i++)
            if (Vector2.Distance(sway._list_backup[i].Flat, brush) < reach) sway._vertexWeight[i] = 1;
    }

    static void Tint(ref UIExtention.UIVertex point, Rgba ink) => (point.r, point.g, point.b, point.a) = (ink.R, ink.G, ink.B, ink.A);

    public void ClearWeights()
    {
        if (Sway is { } sway) Array.Clear(sway._vertexWeight);
    }
}
