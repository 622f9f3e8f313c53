namespace MirelQuorin;

/// <summary>A Style in the list, with its score or its HP.</summary>
public sealed class DungeonStyleInfo : Component
{
    CommonImage _StyleIcon;
    SceneObject _TotalScoreBg, _NowHpBg;
    Label _TotalScore, _NowHp;
    Gauge _HpGauge;
    SceneObject _SameStyle, _UnableStyle, _SelectedStyle;
    StyleEntity.QuestStyleInfo _questStyleInfo;

    public StyleEntity.QuestStyleInfo Style => _questStyleInfo;

    static DungeonPartytView View => DungeonPartytView.Instance;

    public void Init(StyleEntity.QuestStyleInfo questStyleInfo)
    {
        _questStyleInfo = questStyleInfo;
        if (ApiCommonDto.userDungeonInfo!.style_list.Find(own => own.style_id == questStyleInfo.style_id) is { } own) questStyleInfo.chara_id = own.chara_id;
        _StyleIcon.SetImage((int)FileType.Unit, questStyleInfo.style_id, questStyleInfo.chara_id, FileConstants.FILE_OPTION_SS, true);
        _HpGauge.Fill = questStyleInfo.max_hp > 0 ? (float)questStyleInfo.hp / questStyleInfo.max_hp : 0;
        (_TotalScore.Text, _NowHp.Text) = ($"{questStyleInfo.total_score:#,0}", $"{questStyleInfo.hp:#,0}");
        InPartyStyle();
        _UnableStyle.Shown = questStyleInfo.hp == 0;
        SetSort();
    }

    /// <summary>Removes the marks that tell whether the Style or another one of the same character is in the party.</summary>
    public void InPartyStyle()
    {
        _SameStyle.Hide();
        _SelectedStyle.Hide();
    }

    public void SetSort() => (_NowHpBg.Shown, _TotalScoreBg.Shown) = (View.ShowsHp, !View.ShowsHp);

    /// <summary>Puts the Style on the selected place. If none is selected, opens the details of the Style.</summary>
    public void OnClick()
    {
        if (View.selectPos is not { } place)
        {
            OnDetail();
            return;
        }
        SoundManager.Tap();
        if (_UnableStyle.Shown || _SameStyle.Shown && place.Entry?.Style.chara_id != Style.chara_id) return;
        // A Style can't have two places: its former one gets the member that it replaces.
        View.PartyContentList.FirstOrDefault(other => other != place && other.Entry == this)?.Put(place.Entry);
        SetInParty(place);
        View.SaveParty();
        View.Select(null);
    }

    public void OnDetail()
    {
        // The details don't open while a place is selected.
        if (View.isPartySelect) return;
        SoundManager.Tap();
        if (ApiCommonDto.userDungeonInfo!.style_list.Find(own => own.style_id == Style.style_id) is not { } own) return;
        ApiCommonDto._styleId = own.style_id;
        CommonView.Instance.OnCommonStyleDetail(own, View.Object.Parent);
    }

    /// <summary>Puts the Style on a place; if none is given, on the selected one.</summary>
    public void SetInParty(DungeonSelectParty? place = null) => (place ?? View.selectPos)?.Put(this);

    public void SetParty(bool isActive) => Mark(_SelectedStyle, _SameStyle, isActive);
    public void SetPartyDuplicate(bool isActive) => Mark(_SameStyle, _SelectedStyle, isActive);

    void Mark(SceneObject mark, SceneObject other, bool isActive)
    {
        if (_UnableStyle.Shown) return;
        other.Hide();
        mark.Shown = isActive;
    }
}
