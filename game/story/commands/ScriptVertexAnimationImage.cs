/*
 * Shows a picture whose points sway by their weights. Init adds the swaying component and has the
 * picture loaded into a hidden helper object; LoadFinishCallback then hands the picture over, sets
 * the weights and destroys the helper, whether or not the loading succeeded.
 */
namespace MirelQuorin.Stories;

/// <summary>A picture of which some parts sway when it moves.</summary>
public sealed class ScriptVertexAnimationImage : ScriptControl<VertexAnimationImageData>
{
    VertexAnimationImageData _data;

    /// <summary>A helper that receives the picture, because the loader can only fill a plain image.</summary>
    SceneObject _loadImageDummyObject;

    internal override SceneObject? TintTarget => Get<VertexAnimationImage>()?.Object;

    public override void Init(VertexAnimationImageData data)
    {
        _data = data;
        SetToScriptSceneObjectList();
        AddToStage(data._objectName, new(data._x, data._y), data._depth);
        // Without a file name the object stays on the stage without a swaying component, so
        // TintTarget is null.
        if (data._fileName == "") return;
        Object.Add<VertexAnimationImage>();
        _loadImageDummyObject = Object.Add("画像作成");
        _loadImageDummyObject.Hide();
        StoryPicture.Load(this, _loadImageDummyObject, data._fileTypeID, data._fileName, data._subFolder, data._fileOption, LoadFinishCallback);
    }

    public void LoadFinishCallback(bool success)
    {
        if (success)
        {
            var sway = Get<VertexAnimationImage>()!;
            sway.SetTexture(_loadImageDummyObject.Get<Image>()!.Picture);
            sway.Init(_data._size, _data._quakeValue, _data._quakeTime);
            var weights = sway._vertexWeight;
            // Points that don't fit the component are skipped: with 4 weights, an index of 4 or -1
            // changes nothing.
            foreach (var point in _data._vertexWeightList)
                if (point._weight > 0 && point._index >= 0 && point._index < weights.Length) weights[point._index] = point._weight;
        }
        _loadImageDummyObject.Destroy();
    }
}
