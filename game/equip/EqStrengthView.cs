namespace MirelQuorin;

/// <summary>Raises the level of a piece. Its experience is shown as a measuring tape.</summary>
public sealed class EqStrengthView : EqMaterialView
{
    Label _LvText, _MaxLvText, _AddLvText, _ExpText, _SumAddExpText;
    TapeMeasure _ExpSlider;
    List<Label> _StatusNames, _NextStatusTexts, _AddStatusTexts;
    string levelBefore = "";
    int _lastLv = -1;

    public static EqStrengthView Instance => EqSceneManager.Instance.StrengthView;

    protected override int MaxCount => Limits.ToStrengthen;
    protected override string ButtonText => "強化する";
    protected override EqSelectionView.SORT_ID AutomaticOrder => EqSelectionView.SORT_ID.RARITY_ASCENDING;
    protected override bool IsDone => IsAlreadyMaxLv();

    /// <summary>Whether the current piece can't be strengthened any further.</summary>
    public bool IsAlreadyMaxLv() => EqSceneManager.TargetEqInfo is { } piece && !EqLists.CanBeStrengthened(piece);

    /// <summary>Loads the levels of the current piece, and opens this view.</summary>
    public void EqStrengthInfoApiSend()
    {
        if (EqSceneManager.CheckTargetIndexData()) UserEqStrengthInfoApi.Instance.PostData(Target.eq_id);
    }

    protected override void OnOpen() => _lastLv = -1;

    static ItemEntity.MaterialItemInfo? Material(EqPanelData row) =>
        ApiCommonDto.userEqStrengthInfo?.material_item_list?.Find(material => material.item_id == row.iteminfo?.item_id);

    /// <summary>Returns the experience that a material gives the current piece.</summary>
    public int ExpOf(EqPanelData row)
    {
        var same = row.Colour == Target.style_type_id;
        return row.eqinfo is { } piece ? same ? piece.exp_add : piece.exp_default : (same ? Material(row)?.exp_add : Material(row)?.exp_default) ?? 0;
    }

    int CalcSumAddExp(IEnumerable<EqPanelData> chosen) => chosen.Sum(ExpOf);

    /// <summary>The experience from the chosen materials.</summary>
    public int CalcSumAddExp() => CalcSumAddExp(Selection);

    protected override int CalcSumCostGold(IEnumerable<EqPanelData> chosen) => chosen.Sum(row => row.eqinfo?.exp_gold ?? Material(row)?.exp_gold ?? 0);

    /// <summary>Returns the level for a total of experience, at most the highest level of the piece; null if there is no current piece.</summary>
    public static EquipmentEntity.EqLvInfo? GetAfterLvUpLvInfo(int totalAfterLvUpExp) => EqSceneManager.TargetEqInfo is not { } piece ? null
        : ApiCommonDto.userEqStrengthInfo?.eq_lv_list?.FindLast(level => level.total_exp <= totalAfterLvUpExp && level.lv.ToInt() <= piece.max_lv.ToInt());

    protected override float TotalIfEnough(List<EqPanelData> chosen)
    {
        if (EqSceneManager.TargetEqInfo is not { } piece) return -1;
        var total = piece.total_exp + CalcSumAddExp(chosen);
        return GetAfterLvUpLvInfo(total)?.lv == piece.max_lv ? total : -1;
    }

    /// <summary>The piece's experience after strengthening if the chosen materials are enough for its highest level, otherwise -1.</summary>
    public int GetTooMuchMaterialTotalExp() => (int)TotalIfEnough(Selection);

    protected override string? MissingDataMessage => ApiCommonDto.userEqStrengthInfo switch
    {
        null => "強化情報が読み込めませんでした",
        { eq_lv_list: null } => "強化テーブルが読み込めませんでした",
        { eq_lv_list: [] } => "強化テーブルのデータが入っていませんでした",
        _ => ApiCommonDto.userEqInfo?.user_info == null ? "ユーザー情報が読み込めず所持ゴールドが取得できませんでした"
            : EqSceneManager.TargetEqInfo == null ? "強化対象が未選択" : null,
    };

    protected override void ShowPlan()
    {
        var gained = CalcSumAddExp();
        _SumAddExpText.Text = $"{gained:#,0}";
        (_LvText.Text, _MaxLvText.Text) = (Target.lv, $"最大Lv.{Target.max_lv}");
        if (GetAfterLvUpLvInfo(Target.total_exp + gained) is not { } level) return;
        var rise = level.lv.ToInt() - Target.lv.ToInt();
        _AddLvText.Text = GetPlusValueString(rise, "0");
        var full = level.lv == Target.max_lv || level.need_exp == 0;
        var within = Target.total_exp + gained - level.total_exp;
        _ExpText.Text = IsDone ? EqLists.CanBeAwakened(Target) ? "覚醒すると、まだ上がります" : "レベル上限です" : full ? "" : $"{within:#,0}/{level.need_exp:#,0}";
        var (fill, now) = (full ? 1 : (float)within / level.need_exp, level.lv.ToInt());
        if (_lastLv < 0) _ExpSlider.JumpTo(fill);
        else _ExpSlider.AnimateTo(fill, now - _lastLv);
        _lastLv = now;

        var stats = PartyMemberEqPanel.MainStatsOf((EqType)Target.eq_type_id);
        for (var i = 0; i < _NextStatusTexts.Count; i++)
        {
            _StatusNames[i].Text = stats[i].Label;
            _NextStatusTexts[i].Text = stats[i].IsWhole ? $"{stats[i].Read(Target):#,0}" : $"{stats[i].Read(Target):F1}";
            _AddStatusTexts[i].Text = rise > 0 ? GetPlusValueString(stats[i].Read(level) - stats[i].Read(Target), stats[i].IsWhole ? "#,0" : "F1") : "";
        }
    }

    /// <summary>Returns a gain or a loss in brackets; "" for 0.</summary>
    public static string GetPlusValueString(float value, string format) =>
        value == 0 ? "" : (value > 0 ? "(+" : "(") + value.ToString(format, System.Globalization.CultureInfo.InvariantCulture) + ")";

    /// <summary>Strengthens the current piece with the chosen materials.</summary>
    public void EqStrengthApiSend() => Send();

    protected override void Send(List<string> pieces, List<string> items)
    {
        levelBefore = Target.lv;
        UserEqStrengthApi.Instance.PostData(Target.eq_id, Target.user_eq_id, pieces, items);
    }

    public void StartStrengthAnimation() =>
        PlayResult("strength", SoundConstants.SYSTEM_STR_EFFECT, levelBefore == Target.lv ? $"Lv.{levelBefore}" : $"Lv.{levelBefore} → {Target.lv}");
}
