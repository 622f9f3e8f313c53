/*
 * Shows one piece of equipment and starts the actions on it. Init fills the labels, icons and
 * gauge from the row it is given, while the lock button and the requests to the server read the
 * current piece of EqSceneManager, so both must be the same piece when Init is called. The button
 * handlers first ask ClickManager whether the tap counts, and then post a request or hand over to
 * the view that strengthens or awakens.
 */
namespace MirelQuorin;

/// <summary>The details of one piece, with buttons for what can be done with it.</summary>
public sealed class EqListView : SingletonComponentFast<EqListView>
{
    SceneObject _EqDetailDisplay, _NoPieceText, _eqLockButton, _eqLockOnButton, _ReleaseButton;
    Image _EqRareStarImage;
    CommonImage _EqIcon, _StyleIcon, _SuitedIcon;
    Label _eqNameText, _eqLvText, _eqMaxLvText, _SuitedText;
    Template _OtherFigure;
    Gauge _eqExpSlider;
    Rig _LockEffect;
    EqSkillView _SkillAbilityDisplay;
    Button _KyokaButton, _KakuseiButton;

    /// <summary>
    /// Looked up anew at each use, so it follows the target of the scene and is null when there is
    /// none.
    /// </summary>
    static EquipmentEntity.EqInfo? Piece => EqSceneManager.TargetEqInfo;

    public void Init(EqPanelData? row)
    {
        var piece = row?.eqinfo;
        (_EqDetailDisplay.Shown, _NoPieceText.Shown) = (piece != null, piece == null);
        // Hidden before the early return, so that a padlock left from the piece before doesn't
        // stay when there is no piece.
        _LockEffect.Object.Hide();
        if (piece == null) return;
        Object.State = (EqType)piece.eq_type_id switch { EqType.WEAPON => "weapon", EqType.PROTECTOR => "protector", _ => "accessory" };
        _EqRareStarImage.Picture = RarityStars.Large(piece.rarity);
        _EqIcon.SetImage((int)FileType.Equipment, piece.image_id, $"{piece.eq_type_id}", FileConstants.FILE_OPTION_L, true);
        (_eqNameText.Text, _eqLvText.Text, _eqMaxLvText.Text) = (piece.eq_name, piece.lv, $"/ {piece.max_lv}");
        // The share of the way to the next level: exp 30 with need_exp 70 fills 0.3. A need_exp of
        // 0 gives a full gauge and avoids dividing by zero when exp is 0 too.
        _eqExpSlider.Fill = piece.need_exp == 0 ? 1 : (float)piece.exp / (piece.exp + piece.need_exp);
        _StyleIcon.Shown = _ReleaseButton.Shown = EqLists.IsWorn(piece);
        if (_StyleIcon.Shown) _StyleIcon.SetImage((int)RewardType.STYLE, piece.style_id!, FileConstants.FILE_OPTION_SS, true);
        ShowSuited(piece);
        SwichLockButtonState();
        StatLabel.ShowAll(Object, piece);
        ShowOtherStats(piece);
        _SkillAbilityDisplay.Init(piece.skill_list?.LastOrDefault(), piece);
        InitButtonState();
        UpdateButtonStateByLv(piece);
    }

    /// <summary>Lists the stats for which the screen has no label of its own.</summary>
    void ShowOtherStats(EquipmentEntity.EqInfo piece)
    {
        // Only labels that aren't hidden count as shown, so a stat whose label is hidden is listed
        // here unless it is 0.
        var shownStats = _EqDetailDisplay.FindAll<StatLabel>(hidden: false).ConvertAll(label => label.Of);
        _OtherFigure.Fill(Stat.All.Except(shownStats).Where(stat => stat.Read(piece) != 0), (StatValueRow row, Stat stat) => row.Init(stat, stat.Read(piece)));
    }

    /// <summary>Shows the Style for which the piece was made, if there is one.</summary>
    void ShowSuited(EquipmentEntity.EqInfo piece)
    {
        _SuitedIcon.Shown = _SuitedText.Shown = !string.IsNullOrEmpty(piece.style_target_id);
        if (!_SuitedIcon.Shown) return;
        _SuitedIcon.SetImage((int)RewardType.STYLE, piece.style_target_id, FileConstants.FILE_OPTION_SS, true);
        _SuitedText.Text = StyleStats.DescribeFactor(piece);
    }

    /// <summary>Shows the buttons to strengthen and awaken. The list of all equipment has both, the other lists only their own.</summary>
    public void InitButtonState()
    {
        var mode = ApiCommonDto._eqViewType;
        _KyokaButton.Shown = mode != EqViewType.EQ_AWAKE;
        _KakuseiButton.Shown = mode != EqViewType.EQ_STR;
    }

    /// <summary>
    /// InitButtonState decides by the view whether a button is there, this decides by the piece
    /// whether it works. At level 40 of 40 with a comp_lv of 45, only awakening is enabled.
    /// </summary>
    void UpdateButtonStateByLv(EquipmentEntity.EqInfo piece) =>
        (_KyokaButton.Enabled, _KakuseiButton.Enabled) = (EqLists.CanBeStrengthened(piece), EqLists.CanBeAwakened(piece));

    public void SwichLockButtonState()
    {
        // Only "1" counts as locked. Any other flag, or no current piece, shows the other button.
        _eqLockOnButton.Shown = Piece?.lock_flag == "1";
        _eqLockButton.Shown = !_eqLockOnButton.Shown;
    }

    /// <summary>Plays the animation of a padlock that closes or opens.</summary>
    public void StartLockAnimation()
    {
        // The buttons must be switched first, because the clip is chosen by which of them is
        // shown. The flag of the piece must already have its new value.
        SwichLockButtonState();
        EqSceneManager.Instance.ShowLocks();
        _LockEffect.Perform(_eqLockOnButton.Shown ? "lock" : "open").Then(_LockEffect.Object.Hide);
    }

    public void OnEqLockButton()
    {
        if (ClickManager.TryTap()) EqLockApiSend();
    }

    public void EqLockApiSend()
    {
        // Asks for the opposite of the present state: "0" sends "1", anything else sends "0". The
        // display isn't touched here.
        if (EqSceneManager.CheckTargetIndexData() && Piece is { } piece)
            UserEqLockApi.Instance.PostData(piece.eq_id, piece.user_eq_id, piece.lock_flag == "0" ? "1" : "0");
    }

    public void OnEqReleaseButton()
    {
        if (ClickManager.TryTap()) StyleEqApiSend();
    }

    /// <summary>Takes the piece off the Style that wears it.</summary>
    public void StyleEqApiSend()
    {
        if (EqSceneManager.CheckTargetIndexData() && Piece is { } piece)
            UserStyleEqApi.Instance.PostData(piece.style_id, $"{(int)UserStyleEqApi.EditType.SET_MANUAL}", piece.slot_id, $"{piece.eq_type_id}", "0");
    }

    public void OnEqStrengthModeButton()
    {
        if (ClickManager.TryTap()) EqStrengthView.Instance.EqStrengthInfoApiSend();
    }

    public void OnEqAwakeModeButton()
    {
        if (ClickManager.TryTap()) EqAwakeView.Instance.EqAwakeInfoApiSend();
    }
}
