using static MirelQuorin.Stories.ScriptDataManager;

namespace MirelQuorin.Stories.Editor;

/// <summary>
/// The panel of a kind of command. It edits a command of the list, or adds a new one at
/// the end. While it is open, the list and the buttons are hidden.
/// </summary>
public abstract class BaseConfig : Component
{
    static readonly Vector2 dock = new(-950, 0);

    Button _OKButton;
    Label _PanelNumber, _PanelCaption;
    Image _PanelColor;

    /// <summary>The preview of the command, beside the panel.</summary>
    protected SceneObject? _ControlObject;

    protected SCRIPT_ID _ID;

    /// <summary>The index of the edited command; −1 for a new one.</summary>
    protected int _editIndex = -1;

    ScriptBaseData? _nowEditData;
    protected readonly ConfigForm form = new();

    protected abstract SCRIPT_ID Kind { get; }

    /// <summary>Fills the inputs with the values of the command.</summary>
    public abstract void SetData(ScriptBaseData command);

    /// <summary>Writes the values of the inputs into the command. Returns false if some of them are invalid.</summary>
    internal abstract bool Read(ScriptBaseData command);

    internal void Edit(ScriptBaseData command, int listindex)
    {
        _nowEditData = command;
        SetData(command);
        Init(listindex);
    }

    public virtual void Init(int editIndex)
    {
        (_ID, _editIndex) = (Kind, editIndex);
        EditOrAddButtonChange();
        var kind = CommandKind.Of(_ID);
        _PanelNumber.Text = $"{(editIndex < 0 ? ScriptPanelManager.Instance.GetScriptDataList().Count : editIndex)}";
        _PanelCaption.Text = kind.Caption;
        (_PanelColor.Picture, _PanelColor.Color) = (Pictures.White, Rgba.Parse(kind.Color));
    }

    public void EditOrAddButtonChange() => _OKButton.Click = _editIndex == -1 ? OKButton : EditOKButton;

    protected override void OnStart()
    {
        var editor = EditorToolsManager.Instance;
        editor.EditObjectSetActive(false);
        Object.MoveTo(editor.Object);
        (Object.Scale, Object.Pivot, Object.Position) = (Vector2.One, new(0, .5f), dock);
    }

    protected override void OnLateUpdate() => form.UnmarkEditedInputs();

    /// <summary>Hides an input and its name while it has no effect. Its place stays free, so that the others don't move.</summary>
    protected void SetInputVisible(Input input, bool visible)
    {
        input.Object.Parent!.Alpha = visible ? 1 : 0;
        form.SetVisible(input, visible);
    }

    /// <summary>Whether the inputs are valid. If not, the panel stays open.</summary>
    protected virtual bool Accepts()
    {
        // The inputs are tried on a temporary command first, so that the real one is never half written.
        if (Read(GetClone((int)_ID))) return true;
        Log.Warn("入力不備");
        return false;
    }

    public void OKButton()
    {
        if (!Accepts()) return;
        var command = GetClone((int)_ID);
        command.ConfigDataToObjectData(this);
        ScriptPanelManager.Instance.AddScriptDataList(command, true);
        ScriptPanelManager.Instance.ShowLast();
        Close();
    }

    public void EditOKButton()
    {
        if (!Accepts()) return;
        _nowEditData!.ConfigDataToObjectData(this);
        ScriptPanelManager.Instance.SetScriptDataListIndex(_editIndex, _nowEditData!);
        Close();
    }

    public void Close()
    {
        EditorToolsManager.Instance.EditObjectSetActive(true);
        _ControlObject?.Destroy();
        Object.Destroy();
    }

    protected override void OnDestroy()
    {
        _ControlObject?.Destroy();
        if (EditorToolsManager.Exists) EditorToolsManager.Instance.EditObjectSetActive(true);
    }
}

/// <summary>A panel that lists the fields of its command once, each with its input.</summary>
public abstract class BaseConfig<T> : BaseConfig where T : ScriptBaseData, new()
{
    static readonly SCRIPT_ID kind = new T().Kind;

    protected sealed override SCRIPT_ID Kind => kind;

    protected abstract void BindFields(T data);

    public sealed override void SetData(ScriptBaseData command) => form.Fill(() => BindFields((T)command));
    internal sealed override bool Read(ScriptBaseData command) => form.Read(() => BindFields((T)command));
}
