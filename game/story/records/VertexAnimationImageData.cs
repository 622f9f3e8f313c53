using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Puts a picture on the stage of which some parts sway when it moves.</summary>
public sealed class VertexAnimationImageData : ScriptData<VertexAnimationImageData, ScriptVertexAnimationImage>
{
    /// <summary>How much one point of the grid sways.</summary>
    public sealed class VertexWeightData
    {
        public float _weight;
        public int _index;
    }

    public int _x, _y;
    public float _size;
    public int _depth;
    public int _filePathLength;
    public string _fileName = "", _fileTypeID = "", _subFolder = "", _fileOption = "";
    /// <summary>How far it sways, and for how many seconds.</summary>
    public float _quakeValue, _quakeTime;
    public List<VertexWeightData> _vertexWeightList = [];

    public override SCRIPT_ID Kind => SCRIPT_ID.VERTEX_ANIMATION;

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        serializer.Int(ref _x);
        serializer.Int(ref _y);
        serializer.Float(ref _size);
        serializer.Int(ref _depth);
        serializer.Picture(ref _fileName, ref _fileTypeID, ref _subFolder, ref _fileOption);
        _filePathLength = serializer.TextLength;
        serializer.Float(ref _quakeValue);
        serializer.Float(ref _quakeTime);
        // Tables carry no weights.
        if (serializer is ScriptTableReader) return;
        serializer.List(_vertexWeightList, point =>
        {
            serializer.Int(ref point._index);
            serializer.Float(ref point._weight);
        });
    }

    protected override void CopyLists() => _vertexWeightList =
        [.. from point in _vertexWeightList where point._weight > 0 select new VertexWeightData { _index = point._index, _weight = point._weight }];
}
