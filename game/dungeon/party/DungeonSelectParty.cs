namespace MirelQuorin;

/// <summary>A place of the party. Tapping two places exchanges their members; a selected place that is tapped again loses its member.</summary>
public sealed class DungeonSelectParty : Component
{
    SceneObject _SelectFrame, _Free, _styleObject;
    CommonImage _Icon;
    Gauge _HpGauge;
    Label _Hp;

    /// <summary>The number of the place, from 1.</summary>
    public int posId { get; set; }

    public SceneObject SelectFrame => _SelectFrame;

    /// <summary>The member's entry in the list, or null if the place is free.</summary>
    public DungeonStyleInfo? Entry { get; private set; }

    static DungeonPartytView View => DungeonPartytView.Instance;

    public void Put(DungeonStyleInfo? entry)
    {
        Entry = entry;
        (_styleObject.Shown, _Free.Shown) = (entry != null, entry == null);
        if (entry == null) return;
        var style = entry.Style;
        _Icon.SetImage((int)FileType.Unit, style.style_id, style.chara_id, FileConstants.FILE_OPTION_SS, true);
        _HpGauge.Fill = style.max_hp > 0 ? (float)style.hp / style.max_hp : 0;
        _Hp.Text = $"{style.hp:#,0}";
    }

    public void OnClick()
    {
        SoundManager.Tap();
        SetSelect(!_SelectFrame.Shown);
    }

    /// <summary>Selects the place, or exchanges its member with that of the selected one. False removes the member of the selected place.</summary>
    public void SetSelect(bool isSelect)
    {
        var (before, mine) = (View.selectPos, Entry);
        View.Select(isSelect ? this : null);
        if (before == null || (before.Entry ?? mine) == null || isSelect == (before == this)) return;
        Put(isSelect ? before.Entry : null);
        if (isSelect) before.Put(mine);
        View.Select(null);
        View.SaveParty();
    }
}
