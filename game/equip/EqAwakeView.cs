using System.Globalization;

namespace MirelQuorin;

/// <summary>Raises the highest level of a piece, with a chance that depends on the materials. The chance is shown as a moon that is uncovered.</summary>
public sealed class EqAwakeView : EqMaterialView
{
    const float FullChance = 100, MoonWidth = 252;

    Label _LvText, _MaxLvText, _AddLvText, _SumAwakeRateText;
    SceneObject _MoonShade, _Rise, _Chance, _EndText;
    EqSkillView _SkillView;

    static UserEqDto.UserEqAwakeInfo? AwakeInfo => ApiCommonDto.userEqAwakeInfo;

    public static EqAwakeView Instance => EqSceneManager.Instance.AwakeView;

    protected override int MaxCount => Limits.ToAwaken;
    protected override string ButtonText => "覚醒する";
    protected override string ConfirmTitle => $"{base.ConfirmTitle}　成功率 {_SumAwakeRateText.Text}%";
    protected override EqSelectionView.SORT_ID AutomaticOrder => EqSelectionView.SORT_ID.RARITY_DESCENDING;
    protected override bool IsDone => IsAlreadyCompLv();
    protected override float ExactTotal => FullChance;

    /// <summary>Whether the current piece can't be awakened any further.</summary>
    public bool IsAlreadyCompLv() => EqSceneManager.TargetEqInfo is { } piece && !EqLists.CanBeAwakened(piece);

    /// <summary>Loads the price and the chances for the current piece, and opens this view.</summary>
    public void EqAwakeInfoApiSend()
    {
        if (EqSceneManager.CheckTargetIndexData()) UserEqAwakeInfoApi.Instance.PostData(Target.eq_id, Target.user_eq_id);
    }

    /// <summary>Covers the moon, which still shows the chance of the piece before.</summary>
    protected override void OnOpen() => _MoonShade.Position = default;

    /// <summary>
    /// Returns the chance that a material adds, in percent. It is highest for items, and for pieces at the highest level that they reach without
    /// awakening.
    /// </summary>
    public float CalcAwakeRate(EqPanelData row)
    {
        if (EqSceneManager.TargetEqInfo is not { } piece
            || AwakeInfo?.eq_awake_rate_list?.Find(one => one.rarity == $"{row.rarity}") is not { } rates) return 0;
        if ((row.Colour == piece.style_type_id ? rates.style_same_info : rates.style_other_info) is not { } own) return 0;
        var grown = row.eqinfo == null || row.Level >= CommonConstants.EQ_INIT_MAX_LV.ToInt();
        var (name, text) = grown ? (nameof(own.max_rate), own.max_rate) : (nameof(own.default_rate), own.default_rate);
        if (float.TryParse(text, CultureInfo.InvariantCulture, out var rate)) return rate;
        Log.ErrorOnce($"覚醒確率テーブルの{name}がfloat変換できません :{text}");
        return 0;
    }

    /// <summary>Adds up tenths, so that rounding errors don't accumulate.</summary>
    float CalcSumAwakeRate(IEnumerable<EqPanelData> chosen) => chosen.Sum(row => (int)MathF.Round(CalcAwakeRate(row) * 10)) / 10f;

    /// <summary>The chance with the chosen materials, which may exceed 100.</summary>
    public float CalcSumAwakeRate() => CalcSumAwakeRate(Selection);
    public string GetTotalAwakeRate() => CalcSumAwakeRate().ToString("F1", CultureInfo.InvariantCulture);

    /// <summary>The price of an awakening, which doesn't depend on the materials.</summary>
    public int GetAwakeCostGold() => AwakeInfo?.eq_awake_info?.use_gold ?? 0;

    protected override int CalcSumCostGold(IEnumerable<EqPanelData> chosen) => IsDone ? 0 : GetAwakeCostGold();

    protected override float TotalIfEnough(List<EqPanelData> chosen) => CalcSumAwakeRate(chosen) is var rate && (rate >= FullChance || IsDone) ? rate : -1;

    /// <summary>The chance if more materials would have no effect, otherwise -1.</summary>
    public float GetTooMuchMaterialAwakeRate() => TotalIfEnough(Selection);

    /// <summary>The highest level of the current piece after another awakening; "" if there is no current piece.</summary>
    public string GetNextMaxLv() => EqSceneManager.TargetEqInfo is not { } piece ? ""
        : int.TryParse(piece.max_lv, out var now) && int.TryParse(piece.comp_lv, out var last) ? $"{Math.Min(now + 1, last)}" : piece.max_lv;

    protected override string? MissingDataMessage => EqSceneManager.TargetEqInfo == null ? "" : IsDone ? null : MissingAwakeInfo;

    public bool CheckAwakeInfoData() => MissingAwakeInfo == null;

    static string? MissingAwakeInfo => AwakeInfo switch
    {
        null => "覚醒情報が読み込めませんでした",
        { eq_awake_info: null } => "覚醒infoが読み込めませんでした",
        { eq_awake_rate_list: null or [] } => "覚醒テーブルのデータが入っていませんでした",
        _ => ApiCommonDto.userEqInfo?.user_info == null ? "ユーザー情報が読み込めず所持ゴールドが取得できませんでした" : null,
    };

    protected override void ShowPlan()
    {
        // A piece at its limit is shown with a full moon.
        var rate = IsDone ? FullChance : Math.Min(FullChance, CalcSumAwakeRate());
        _SumAwakeRateText.Text = rate.ToString("0.#", CultureInfo.InvariantCulture);
        var move = _MoonShade.Get<Move>()!;
        (move.From, move.To) = (_MoonShade.Position, new(-MoonWidth * rate / FullChance, 0));
        move.Replay();
        (_LvText.Text, _MaxLvText.Text) = ($"Lv.{Target.lv}", $"最大Lv.{Target.max_lv}");
        _AddLvText.Text = AwakeInfo?.eq_awake_info?.max_lv ?? "";
        _Rise.Shown = _Chance.Shown = !IsDone;
        _EndText.Shown = IsDone;
        _SkillView.Init(AwakeInfo?.eq_awake_info?.skill_info ?? Target.skill_list?.FirstOrDefault(), Target, IsDone ? null : Target.skill_list ?? []);
    }

    /// <summary>Awakens the current piece with the chosen materials.</summary>
    public void EqAwakeApiSend() => Send();

    protected override void Send(List<string> pieces, List<string> items) => UserEqAwakeApi.Instance.PostData(
        Target.eq_id, Target.user_eq_id, pieces, items, GetTotalAwakeRate());

    public void StartAwakeOkAnimation() => PlayResult("awake_ok", SoundConstants.SYSTEM_AWAKE_SUCCESS, $"最大Lv.{Target.max_lv}");
    public void StartAwakeNgAnimation() => PlayResult("awake_ng", SoundConstants.SYSTEM_AWAKE_FAILD, "覚醒できなかった", true);
}
