namespace MirelQuorin.Stories;

/// <summary>A picture of which some parts sway when it moves.</summary>
public sealed class ScriptVertexAnimationImage : ScriptControl<VertexAnimationImageData>
{
    internal override SceneObject? Painted => Object;

    public override void Init(VertexAnimationImageData data)
    {
        SetToScriptSceneObjectList();
        Enter(data._objectName, new(data._x, data._y), data._depth);
        if (data._fileName == "") return;
        var sway = Object.Add<VertexAnimationImage>();
        // The loader fills plain images.
        var dummy = Object.Add("画像作成");
        dummy.Hide();
        StoryPicture.Load(this, dummy, data._fileTypeID, data._fileName, data._subFolder, data._fileOption, success =>
        {
            if (success)
            {
                sway.SetTexture(dummy.Get<Image>()!.Picture);
                sway.Init(data._size, data._quakeValue, data._quakeTime);
                var weights = sway._vertexWeight;
                foreach (var point in data._vertexWeightList)
                    if (point._weight > 0 && point._index >= 0 && point._index < weights.Length) weights[point._index] = point._weight;
            }
            dummy.Destroy();
        });
    }
}
