namespace MirelQuorin;

/// <summary>The table on which a piece is raised with others.</summary>
public abstract class EqMaterialView : EqChoice
{
    CommonImage _TargetIcon, _RaisedIcon;
    Label _RaisedText, _TargetNameText, _SumCostGoldText, _UserGoldText;
    Button _SendButton;
    EqConfirmView _ConfirmView;
    Rig _Effect;
    SceneObject _Raised;

    protected static EquipmentEntity.EqInfo Target => EqSceneManager.TargetEqInfo!;

    /// <summary>強化する or 覚醒する.</summary>
    protected abstract string Deed { get; }

    /// <summary>What the question begins with.</summary>
    protected virtual string Question => "素材を確かめる";

    protected abstract int CalcSumCostGold(IEnumerable<EqPanelData> chosen);

    bool IsTooMuchCostGold(IEnumerable<EqPanelData> chosen) => CalcSumCostGold(chosen) > Gold;

    /// <summary>What the choice comes to once it reaches all that can be reached; below 0 until then.</summary>
    protected abstract float Reached(List<EqPanelData> chosen);

    protected override bool IsTooMuchMaterial => Reached(Selection) >= 0;

    /// <summary>Nothing is wasted with this; NaN: it makes no difference.</summary>
    protected virtual float Exact => float.NaN;
    protected abstract EqSelectionView.SORT_ID AutomaticOrder { get; }
    protected abstract bool IsDone { get; }

    protected abstract void Send(List<string> pieces, List<string> items);

    /// <summary>What the server's answer lacks, so that nothing can be planned; usually nothing.</summary>
    protected abstract string? Lack { get; }

    public sealed override void UpdateDisplay()
    {
        if (Lack is { } lack)
        {
            (_TargetNameText.Text, _SendButton.Enabled) = (lack, false);
            return;
        }
        foreach (var icon in new[] { _TargetIcon, _RaisedIcon })
            icon.SetImage((int)FileType.Equipment, Target.image_id, $"{Target.eq_type_id}", FileConstants.FILE_OPTION_SS, true);
        _TargetNameText.Text = Target.eq_name;
        var isTooMuch = IsTooMuchCostGold(Selection);
        _SumCostGoldText.Text = $"{CalcSumCostGold(Selection):#,0}";
        _SumCostGoldText.Object.State = isTooMuch ? "poor" : "";
        _UserGoldText.Text = $"/ {Gold:#,0}";
        _SendButton.Enabled = Selection.Count > 0 && !isTooMuch && !IsDone;
        ShowPlan();
    }

    /// <summary>Shows what the chosen materials would make of the piece.</summary>
    protected abstract void ShowPlan();

    public override void ChooseAutomatically()
    {
        List.ShowAll(AutomaticOrder);
        if (List._sortFilterList.Count == 0 || IsDone) return;
        SoundManager.Tap();
        var chosen = EqAutoChoice.Choose(EqAutoChoice.InTurn(List._sortFilterList, Target.style_type_id), Most, IsTooMuchCostGold, Reached, Exact);
        Selection.Clear();
        Selection.AddRange(chosen);
        Changed();
    }

    public void OnConfirmButton()
    {
        if (ClickManager.Tapped()) _ConfirmView.InitConfirmView(Question, Deed, List, Warnings(Selection, false), CalcSumCostGold(Selection), Send);
    }

    void Send() => Send([.. Selection.Select(row => row.eqinfo?.user_eq_id).OfType<string>()],
        [.. Selection.Select(row => row.iteminfo?.item_id).OfType<string>()]);

    public void OnCancelButton() => CommonView.Instance.OnBack();

    /// <summary>Tells what has become of the piece. No tap counts until it is over.</summary>
    protected void Play(string clip, int cue, string news, bool failed = false)
    {
        _RaisedText.Text = news;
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
