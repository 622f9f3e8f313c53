namespace MirelQuorin.Stories;

/// <summary>A picture of which some parts sway when it moves.</summary>
public sealed class ScriptVertexAnimationImage : ScriptControl<VertexAnimationImageData>
{
    internal override SceneObject? Painted => Object;

    public override void Init(VertexAnimationImageData data)
    {
        SetToScriptSceneObjectList();
        Enter(data._objectName, new(data._x, data._y), data._depth);
        var image = Object.Add<VertexAnimationImage>();
        StoryPicture.Load(this, data._fileTypeID, data._fileName, data._subFolder, data._fileOption, picture =>
        {
            if (picture == null) return;
            image.SetTexture(picture);
            image.Init(data._size, data._quakeValue, data._quakeTime);
            foreach (var point in data._vertexWeightList)
                if (point._weight > 0 && point._index >= 0 && point._index < image._vertexWeight.Length) image._vertexWeight[point._index] = point._weight;
        });
    }
}
