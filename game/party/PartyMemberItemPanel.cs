/*
 * Fills one cell of the member list with a Style's icon, name and party position. The select panel
 * calls Init for each candidate, and UpdateSelectState again whenever the choice changes. The
 * choice itself is kept in that panel, so a tap only passes on the style_id.
 */
namespace MirelQuorin;

/// <summary>A Style in the list of possible party members.</summary>
public sealed class PartyMemberItemPanel : Component
{
    /// <summary>
    /// Counted in characters. A longer name stays on one line if it has no の, or if its first の is
    /// the first or last character.
    /// </summary>
    const int LongestLine = 7;

    PartyMemberSelectPanel _parentPartyMemberSelectPanel;
    Label _StyleNameText;
    CommonImage _Icon;
    Image _IconIndexFrame;
    SceneObject _SelectedOnPartyImage;
    StyleEntity.StyleInfo? _data;

    public void Init(StyleEntity.StyleInfo style)
    {
        // Compares with the Style shown before, so it must run before _data is replaced. A
        // refilled cell with the same Style keeps its icon.
        if (_data?.style_id != style.style_id) _Icon.SetImage((int)FileType.Unit, style.style_id, style.chara_id, FileConstants.FILE_OPTION_SS, true);
        _data = style;
        _StyleNameText.Text = InTwo(style.style_name ?? "style_name読取失敗");
        var position = PartyView.GetPartyPosIdByStyleId(ApiCommonDto._partyId, style.style_id);
        _IconIndexFrame.Shown = _SelectedOnPartyImage.Shown = position != "";
        if (position != "") _IconIndexFrame.Picture = StageTape.NumberPicture(position);
        UpdateSelectState();
    }

    /// <summary>Breaks a long name after its の: 「化けくらべの　たぬき」.</summary>
    static string InTwo(string name) =>
        name.Length > LongestLine && name.IndexOf('の') is var of and > 0 && of < name.Length - 1 ? name.Insert(of + 1, "\n") : name;

    public void UpdateSelectState() => Object.State = _data != null && _parentPartyMemberSelectPanel.IsChosen(_data) ? "chosen" : "";

    public void OnClickMemberSelectItemButton()
    {
        if (_data == null) return;
        SoundManager.Tap();
        Log.Debug($"クリックしたスタイル:{_data.style_id}");
        _parentPartyMemberSelectPanel.InitBySelectStyleId(_data.style_id);
    }
}
