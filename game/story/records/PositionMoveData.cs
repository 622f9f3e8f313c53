using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Moves an object, or changes its depth.</summary>
public sealed class PositionMoveData : ScriptData<PositionMoveData, ScriptPositionMove>
{
    /// <summary>If both coordinates have this value, the object stays where it is.</summary>
    public const float Stays = 9999;

    public string _changeObjectName = "";
    public float _delay, _duration = 1, _movex, _movey;
    public int _depth;
    public bool _depthChange;

    /// <summary>Creates a command that puts a character of the scene at a place.</summary>
    public static PositionMoveData SceneStateDataInit(SceneStateScriptChara chara, float x, float y) => new()
    {
        _id = (int)SCRIPT_ID.POSITION_MOVE, _clickFlag = 0, _selfDelete = 1, _objectName = chara._charaObjectName,
        _changeObjectName = chara._charaObjectName, _duration = 0, _movex = x, _movey = y,
    };

    public override SCRIPT_ID Kind => SCRIPT_ID.POSITION_MOVE;

    protected override void SerializeFields(ScriptSerializer serializer)
    {
        serializer.Utf16Text(ref _changeObjectName);
        serializer.Float(ref _delay);
        serializer.Float(ref _duration);
        serializer.Float(ref _movex);
        serializer.Float(ref _movey);
        serializer.Int(ref _depth);
        serializer.Flag(ref _depthChange);
    }
}
