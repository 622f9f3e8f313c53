using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>A picture on the stage. Without a file it is a transparent sheet until a command colours it.</summary>
public sealed class ScriptImage : ScriptControl<ImageData>
{
    ImageData _data;
    /// <summary>The number of the last request. The results of earlier ones are ignored.</summary>
    int asked;

    Image Image => Get<Image>()!;
    internal override SceneObject TintTarget => Object;

    /// <summary>Characters can be pictures, too. Only a picture that fills the stage is its background.</summary>
    internal override bool StandsInTheMiddle => Object.Width < NULL_IMAGE_DEFAULT_WIDTH && base.StandsInTheMiddle;

    public ImageData GetImageData() => _data;

    public override void Init(ImageData data)
    {
        Object.Add<Image>().Color = Rgba.White.Fade(0);
        AddToStage(data._objectName, new(data._x, data._y), data._depth);
        Object.Size = default;
        InitDataOnly(data);
        InitImage();
    }

    /// <summary>For pictures that are part of a window.</summary>
    public void InitDataOnly(ImageData data)
    {
        _data = data;
        SetToScriptSceneObjectList();
    }

    public void ChangeImage(ImageChangeData data)
    {
        (_data._fileName, _data._fileTypeID) = (data._filename, data._filetypeID);
        (_data._subFolder, _data._fileOption) = (data._subFolder, data._fileOption);
        InitImage();
    }

    /// <summary>Removes the picture.</summary>
    internal void Clear()
    {
        asked++;
        _data._fileName = "";
        Image.Color = Rgba.White.Fade(0);
    }

    public void InitImage()
    {
        var request = ++asked;
        if (_data._fileName == "")
        {
            Image.Picture = Pictures.White;
            Object.Size = _data._size * new Vector2(NULL_IMAGE_DEFAULT_WIDTH, NULL_IMAGE_DEFAULT_HEIGHT);
            Image.Color = Rgba.White.Fade(0);
            return;
        }
        StoryPicture.Load(this, Object, _data._fileTypeID, _data._fileName, _data._subFolder, _data._fileOption, success =>
        {
            if (request == asked) LoadFinishCallback(success);
        });
    }

    /// <summary>Shows a picture of an archive that is on this machine.</summary>
    public void SetAssetImage(string assetBundlePath, string targetId, string option, bool isAlphaEnable) =>
        new Manager.HttpTextureManager(this).LoadArchiveTexture(
            Resources.LoadArchive(assetBundlePath), targetId + option, Object, isAlphaEnable, null);

    public void LoadFinishCallback(bool success)
    {
        if (!success)
        {
            Log.Error($"画像の読み込みに失敗: {_data._fileTypeID}/{_data._subFolder}/{_data._fileName}{_data._fileOption}");
            Image.Color = Image.Color with { A = 0 };
            return;
        }
        if (Image.Picture is not { } picture)
        {
            Image.Color = Rgba.White.Fade(0);
            return;
        }
        Object.Size = picture.Size * _data._size;
        if (_changeColorList.Count == 0) Image.Color = _groupChangeColor;
    }
}
