/*
 * Draws one equipment entry in a cell and passes on a tap on it. Init fills the name, the icon and
 * the figures for the current view mode, then ends in UpdateSelectState, which redraws only the
 * padlock, highlight and number. The cell doesn't keep the choice itself: a tap goes to
 * EqSceneManager, which changes the selection or the current piece, and
 * EqSelectionView.InitSelectState then calls UpdateSelectState on its cells.
 */
using System.Globalization;

namespace MirelQuorin;

/// <summary>A cell for a piece or an item. Fills those of the fields that exist on its screen.</summary>
public sealed class EqPanel : Component
{
    EqSelectionView? _parentEqSelectionView;
    Label? _ItemNameText, _LvText, _ExpText, _AwakeRateText;
    SceneObject? _AddRateImage, _Exp, _Lock;
    CommonImage _EqIcon;
    CommonImage? _CharaIcon;
    Image? _SelectNumberImage;
    EqPanelData? _data;

    /// <param name="list">The list in which it was chosen, if the cell isn't inside that list.</param>
    public void Init(EqPanelData row, EqSelectionView list)
    {
        // Set before the other Init runs, because that ends in UpdateSelectState, which reads the
        // number from this list.
        _parentEqSelectionView = list;
        Init(row);
    }

    public void Init(EqPanelData row)
    {
        _data = row;
        if (row.eqinfo is { } piece)
        {
            _ItemNameText.SetText(piece.eq_name ?? "eq_name読取失敗");
            _LvText.SetText($"Lv.{piece.lv}");
            _EqIcon.SetImage((int)FileType.Equipment, piece.image_id, $"{piece.eq_type_id}", FileConstants.FILE_OPTION_SS, true);
        }
        else if (row.iteminfo is { } item)
        {
            _ItemNameText.SetText(item.item_name ?? "item_name読取失敗");
            _LvText.SetText("");
            _EqIcon.SetImage((int)FileType.Item, item.item_id, $"{item.item_type_id}", FileConstants.FILE_OPTION_SS, true);
        }
        _CharaIcon.Show(row.IsWorn);
        if (_CharaIcon && row.IsWorn) _CharaIcon!.SetImage((int)RewardType.STYLE, row.eqinfo!.style_id, FileConstants.FILE_OPTION_SS, true);
        var mode = ApiCommonDto._eqViewType;
        _Exp.Show(mode == EqViewType.EQ_STR_ITEM);
        _AwakeRateText.Show(mode == EqViewType.EQ_AWAKE_ITEM);
        if (mode == EqViewType.EQ_STR_ITEM) InitExpAndExpRateText(row);
        else if (mode == EqViewType.EQ_AWAKE_ITEM) UpdateAwakeRate(EqAwakeView.Instance.CalcAwakeRate(row));
        UpdateSelectState();
    }

    void InitExpAndExpRateText(EqPanelData row)
    {
        // False when there is no current piece, since Colour is then compared with null.
        var same = row.Colour == EqSceneManager.TargetEqInfo?.style_type_id;
        _ExpText.SetText($"{EqStrengthView.Instance.ExpOf(row):#,0}");
        if (_Exp) _Exp!.State = same ? "same" : "";
        _AddRateImage.Show(same);
    }

    void UpdateAwakeRate(float awakeRate)
    {
        // A rate of 0 leaves the label empty; 9.46 is shown as 9.5, and 42.3 as 42. The invariant
        // culture keeps the decimal point the same in every language.
        _AwakeRateText.SetText(awakeRate == 0 ? "" : awakeRate.ToString(awakeRate < 10 ? "F1" : "F0", CultureInfo.InvariantCulture) + "<size=26>%</size>");
        // A rate of exactly 1 still has no state, while 10 is already fair and 100 is sure.
        if (_AwakeRateText) _AwakeRateText!.Object.State = awakeRate switch { <= 1 => "", < 10 => "low", < 50 => "fair", < 100 => "good", _ => "sure" };
        _AddRateImage.Show(false);
    }

    public void UpdateSelectState()
    {
        if (_data == null) return;
        _Lock.Show(_data.eqinfo?.lock_flag == "1");
        // Counts from 1, so 0 covers both a missing list and an entry that isn't chosen. The
        // current piece is highlighted even at 0.
        var number = _parentEqSelectionView?.NumberOf(_data) ?? 0;
        var chosen = number > 0 || _data.eqinfo != null && _data.eqinfo == EqSceneManager.TargetEqInfo;
        Object.State = chosen ? "chosen" : "";
        if (!_SelectNumberImage) return;
        _SelectNumberImage!.Shown = number > 0;
        if (number > 0) _SelectNumberImage.Picture = Resources.GetSprite("Texture/Equipment/AtlasEQ", $"select_number_{number:D2}");
    }

    public void OnClickEqScrollItemButton()
    {
        if (_data == null) return;
        SoundManager.Tap();
        EqSceneManager.Instance.Choose(_data);
    }
}
