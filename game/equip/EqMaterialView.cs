namespace MirelQuorin;

/// <summary>Base of the views that strengthen or awaken a piece with other pieces and items.</summary>
public abstract class EqMaterialView : EqMultiSelectView
{
    CommonImage _TargetIcon, _RaisedIcon;
    Label _RaisedText, _TargetNameText, _SumCostGoldText, _UserGoldText;
    Button _SendButton;
    EqConfirmView _ConfirmView;
    Rig _Effect;
    SceneObject _Raised;

    protected static EquipmentEntity.EqInfo Target => EqSceneManager.TargetEqInfo!;

    /// <summary>The text of the button: 強化する or 覚醒する.</summary>
    protected abstract string ButtonText { get; }

    /// <summary>The title of the confirmation.</summary>
    protected virtual string ConfirmTitle => "素材を確かめる";

    protected abstract int CalcSumCostGold(IEnumerable<EqPanelData> chosen);

    /// <summary>The price for the chosen materials.</summary>
    public int CalcSumCostGold() => CalcSumCostGold(Selection);

    bool IsTooMuchCostGold(IEnumerable<EqPanelData> chosen) => CalcSumCostGold(chosen) > Gold;
    public bool IsTooMuchCostGold() => IsTooMuchCostGold(Selection);

    /// <summary>Returns the total of a choice if it reaches the maximum, otherwise a negative number.</summary>
    protected abstract float TotalIfEnough(List<EqPanelData> chosen);

    public override bool IsTooMuchMaterial() => TotalIfEnough(Selection) >= 0;

    /// <summary>The total at which nothing is wasted; NaN if there is none. See <see cref="EqAutoChoice"/>.</summary>
    protected virtual float ExactTotal => float.NaN;
    protected abstract EqSelectionView.SORT_ID AutomaticOrder { get; }
    protected abstract bool IsDone { get; }

    protected abstract void Send(List<string> pieces, List<string> items);

    /// <summary>An error message if data is missing in the server's answer, otherwise null.</summary>
    protected abstract string? MissingDataMessage { get; }

    public sealed override void UpdateDisplay()
    {
        if (MissingDataMessage is { } message)
        {
            (_TargetNameText.Text, _SendButton.Enabled) = (message, false);
            return;
        }
        foreach (var icon in new[] { _TargetIcon, _RaisedIcon })
            icon.SetImage((int)FileType.Equipment, Target.image_id, $"{Target.eq_type_id}", FileConstants.FILE_OPTION_SS, true);
        _TargetNameText.Text = Target.eq_name;
        var isTooMuch = IsTooMuchCostGold();
        _SumCostGoldText.Text = $"{CalcSumCostGold():#,0}";
        _SumCostGoldText.Object.State = isTooMuch ? "poor" : "";
        _UserGoldText.Text = $"/ {Gold:#,0}";
        _SendButton.Enabled = Selection.Count > 0 && !isTooMuch && !IsDone;
        ShowPlan();
    }

    /// <summary>Shows the effect of the chosen materials.</summary>
    protected abstract void ShowPlan();

    public override void ChooseAutomatically()
    {
        _List.ShowAll(AutomaticOrder);
        if (_List._sortFilterList.Count == 0 || IsDone) return;
        SoundManager.Tap();
        var candidates = EqAutoChoice.Sort(_List._sortFilterList, Target.style_type_id);
        var chosen = EqAutoChoice.Choose(candidates, MaxCount, IsTooMuchCostGold, TotalIfEnough, ExactTotal);
        Selection.Clear();
        Selection.AddRange(chosen);
        UpdateSelection();
    }

    public void OnConfirmButton()
    {
        if (ClickManager.TryTap()) _ConfirmView.InitConfirmView(ConfirmTitle, ButtonText, _List, Warnings(Selection, false), CalcSumCostGold(), Send);
    }

    protected void Send()
    {
        if (Selection.Count > 0 && EqSceneManager.CheckTargetIndexData())
            Send([.. Selection.Select(row => row.eqinfo?.user_eq_id).OfType<string>()], [.. Selection.Select(row => row.iteminfo?.item_id).OfType<string>()]);
    }

    public void OnCancelButton() => CommonView.Instance.OnBack();

    /// <summary>Plays the animation of the result. Taps are blocked until it is over.</summary>
    protected void PlayResult(string clip, int cue, string text, bool failed = false)
    {
        _RaisedText.Text = text;
        _Raised.State = failed ? "failed" : "";
        _Raised.Play("show");
        CommonLoading.Instance.BgColliderActive(true);
        SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_STYLE_EQ, cue);
        _Effect.Perform(clip).Then(() =>
        {
            _Effect.Object.Hide();
            CommonLoading.Instance.BgColliderActive(false);
        });
    }
}
