using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories;

/// <summary>Puts a text anywhere on the stage, without a window.</summary>
public sealed class TextData : ScriptData<TextData, ScriptText>
{
    public string _message = "";
    public int _x, _y, _sizex, _sizey, _fontsize;
    /// <summary>Letters a second.</summary>
    public int _speed;
    public float _red, _green, _blue, _alpha;
    public int _depth;
    /// <summary>1: the text also goes into the backlog.</summary>
    public int _addLog;

    public override SCRIPT_ID Kind => SCRIPT_ID.TEXT_NORMAL;

    protected override void Fields(ScriptForm form)
    {
        form.Whole(ref _x);
        form.Whole(ref _y);
        form.Whole(ref _sizex);
        form.Whole(ref _sizey);
        form.Whole(ref _fontsize);
        form.Whole(ref _speed);
        form.Round(ref _red);
        form.Round(ref _green);
        form.Round(ref _blue);
        form.Round(ref _alpha);
        form.Whole(ref _depth);
        form.Text(ref _message, true);
        form.Whole(ref _addLog);
    }
}
