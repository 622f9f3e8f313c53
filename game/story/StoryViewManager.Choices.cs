namespace MirelQuorin.Stories;

// Choices, the labels that store them, and the times in which the story waits.
public sealed partial class StoryViewManager
{
    /// <summary>The label that tells a script which edition of the game this is.</summary>
    public const string ADULT_LABEL_NAME = "Adult";

    readonly Dictionary<string, int> _labelControls = [];

    /// <summary>The story waits as long as this object exists. The object also holds the timer that ends the wait.</summary>
    SceneObject? _forceWaitTimeStream;

    /// <summary>How much longer a timed wait lasts each time that something covers the story at its end.</summary>
    const float CoveredWait = .1f;

    /// <summary>From this number on, choices stand in two columns. If they don't fit into the free part of the stage, they scroll.</summary>
    const int ManyChoices = 5;
    const float ChoiceSeen = .26f;
    const float MostChoiceHeight = 640, MostLowHeight = 272;

    SceneObject _branchMessagePanelObject, _branchMessagePanelContents;
    Scroll _choiceScroll;
    readonly List<StoryBranchMessagePanel> _branchPanelInstanceList = [];

    /// <summary>Whether the reader still has to choose. The buttons stay visible a little longer.</summary>
    bool choosing;

    public void SetLabelValue(string? labelname, int labelvalue)
    {
        if (!string.IsNullOrEmpty(labelname)) _labelControls[labelname] = labelvalue;
    }

    public void AddLabelValue(string? labelname, int labelvalue) => SetLabelValue(labelname, GetLabelValue(labelname) + labelvalue);
    public int GetLabelValue(string? labelname) => _labelControls.GetValueOrDefault(labelname ?? "");
    public bool IsContainLabelName(string labelname) => _labelControls.ContainsKey(labelname);

    public void ClearInitLabels()
    {
        _labelControls.Clear();
        _labelControls[ADULT_LABEL_NAME] = EnvironmentManager.IsAdult() ? 1 : 0;
    }

    /// <summary>Whether the story waits, so that taps don't continue it.</summary>
    internal bool IsWaiting => _forceWaitTimeStream;

    /// <summary>Makes the story wait for some seconds, or until a choice is made (0). A negative value ends the wait.</summary>
    public void SetForceWait(float wait_time)
    {
        _forceWaitTimeStream?.Destroy();
        _forceWaitTimeStream = null;
        if (!(wait_time >= 0)) return;
        _nextTapArrowObject.Hide();
        _forceWaitTimeStream = AddTimerHolder("forceWaitObject");
        if (wait_time > 0) _forceWaitTimeStream.Get<Box>()!.After(wait_time, EndTimedWait);
    }

    /// <summary>Whether the question whether to skip the story, or the backlog, is open. The story must not go on behind them: it could end there.</summary>
    bool IsCovered => SystemPopup.Instance.Shown || _textLogScrollViewObject.Active;

    void EndTimedWait()
    {
        if (IsCovered)
        {
            SetForceWait(CoveredWait);
            return;
        }
        SetForceWait(-1);
        // Not AdvanceStep: it would show the UI if the reader has hidden it.
        if (!IsLeaving) MainStep();
    }

    /// <summary>Adds an object that holds a timer. Destroying the object stops the timer.</summary>
    SceneObject AddTimerHolder(string name)
    {
        var holder = Object.Add(name);
        holder.Add<Box>();
        return holder;
    }

    public void OpenBranchMessageWindow(BranchMessageData data)
    {
        foreach (var button in _branchPanelInstanceList) button.Object.Destroy();
        _branchPanelInstanceList.Clear();
        if (data._branchList.Count == 0) return;
        var template = Resources.Load(DataTemplateConstants.BRANCH_MESSAGE_TEMPLATE)!;
        foreach (var choice in data._branchList)
        {
            var button = template.Copy<StoryBranchMessagePanel>(_branchMessagePanelContents);
            button.Init(choice);
            _branchPanelInstanceList.Add(button);
        }
        choosing = true;
        // Choices must not cover a face. If somebody stands in the middle, the choices are placed low, side by side.
        var low = LiveObjects.Any(thing => thing.Get<ScriptBaseControl>()?.StandsInTheMiddle == true);
        _branchMessagePanelObject.State = low ? "low" : "";
        _branchMessagePanelContents.Get<Grid>()!.Columns = low ? Math.Min(data._branchList.Count, 3) : data._branchList.Count < ManyChoices ? 1 : 2;
        _choiceScroll.Object.Size = new(
            _choiceScroll.Object.Width, Math.Min(_branchMessagePanelContents.Size.Y, low ? MostLowHeight : MostChoiceHeight));
        _choiceScroll.ToBeginning();
        _branchMessagePanelObject.Show();
        SetForceWait(0);
    }

    public void CloseBranchMessageWindow(BranchMessagePanelData? data)
    {
        // A second finger may have tapped another choice.
        if (data != null && !choosing) return;
        choosing = false;
        foreach (var button in _branchPanelInstanceList) button.Leave(data);
        After(ChoiceSeen, () =>
        {
            if (!choosing) _branchMessagePanelObject.Hide();
        });
        if (data is { _isSetLabel: 1 })
            if (data._addOrSet == 1) SetLabelValue(data._labelName, data._labelValue);
            else AddLabelValue(data._labelName, data._labelValue);
        SetForceWait(-1);
        if (_autoOnButton.Shown) SetAutoModeOnOff(true);
        AdvanceStep();
    }
}
