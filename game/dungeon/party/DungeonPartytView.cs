namespace MirelQuorin;

/// <summary>Chooses the party for the next floor. The Styles keep the HP that earlier floors have left them.</summary>
public sealed class DungeonPartytView : SingletonComponentFast<DungeonPartytView>
{
    public enum Sort { SCORE = 1, HP = 2 }
    public enum SortType { DESC = 1, ASC = 2 }

    /// <summary>The opacity of boards that the formation doesn't use.</summary>
    const float Unused = .3f;

    Label _PullDownText, _PullDownSortText;
    Template _StyleInfo;
    List<DungeonSelectParty> _PartyContentList = [];
    SceneObject _FormationFocusBg;
    // One entry for each of the nine boards, in the order of their numbers.
    List<Image> _FormationPosList = [], _BoardList = [];
    List<Figure> _FigureList = [];
    DropDown _FormationDrop;
    Button _StartButton;

    /// <summary>The place that is selected for the next tap.</summary>
    public DungeonSelectParty? selectPos { get; private set; }
    public bool isPartySelect => selectPos != null;

    List<StyleEntity.QuestStylePosInfo> _questStyleIds = [];
    string _formationId = "";

    // For each board: which place of the party stands there (0 if none), and the id of the Style that is shown there.
    readonly int[] places = new int[9];
    readonly string[] figures = ["", "", "", "", "", "", "", "", ""];
    Sort _sortId;
    SortType _sortTypeId;
    List<DungeonStyleInfo> _styleList = [];

    static UserQuestDto.UserDungeonInfo Info => ApiCommonDto.userDungeonInfo!;

    public IReadOnlyList<DungeonSelectParty> PartyContentList => _PartyContentList;
    public bool ShowsHp => _sortId == Sort.HP;

    /// <summary>The last party; null if there is none, or if the saved data can't be read.</summary>
    public static List<StyleEntity.QuestStylePosInfo>? SavedParty() =>
        Json.ReadOrNull<List<StyleEntity.QuestStylePosInfo>>(Settings.Player.Get(PrefsConstants.DUNGEON_STYLE_IDS, ""));

    public void Init()
    {
        Select(null);
        _formationId = Settings.Player.Get(PrefsConstants.DUNGEON_FORMATION_ID, "");
        _questStyleIds = SavedParty() ?? _questStyleIds;
        _sortId = (Sort)Settings.Player.Get(PrefsConstants.DUNGEON_SORT, (int)Sort.SCORE);
        _sortTypeId = (SortType)Settings.Player.Get(PrefsConstants.DUNGEON_SORT_TYPE, (int)SortType.DESC);
        foreach (var style in Info.quest_style_list)
            if (int.TryParse(Info.style_list.Find(own => own.style_id == style.style_id)?.total_score, out var score)) style.total_score = score;

        // Builds the list again, because the Styles and their HP may have changed.
        foreach (var place in _PartyContentList) place.Put(null);
        _styleList.Clear();
        CreateStyleList();
        foreach (var place in _questStyleIds)
            if (_styleList.Find(entry => entry.Style.style_id == place.style_id) is { Style.hp: > 0 } member)
                member.SetInParty(_PartyContentList[place.pos_id - 1]);
        CreateFormation();
        Refresh();
    }

    public void Select(DungeonSelectParty? place)
    {
        selectPos?.SelectFrame.Hide();
        selectPos = place;
        place?.SelectFrame.Show();
        Object.State = place == null ? "" : "choosing";
    }

    public void LightFormation(bool lit) => _FormationFocusBg.Shown = lit;

    public void CreateStyleList()
    {
        _PullDownText.Text = ShowsHp ? "H P" : "戦闘力";
        _PullDownSortText.Text = _sortTypeId == SortType.ASC ? "昇順" : "降順";
        if (_styleList.Count == 0)
            _styleList = _StyleInfo.Fill(Info.quest_style_list, (DungeonStyleInfo entry, StyleEntity.QuestStyleInfo style) => entry.Init(style));
        Func<DungeonStyleInfo, int> power = entry => entry.Style.total_score, hp = entry => entry.Style.hp;
        var (first, last) = ShowsHp ? (hp, power) : (power, hp);
        // Styles without HP come last in both directions.
        var order = _styleList.OrderBy(entry => entry.Style.hp < 1);
        var sorted = _sortTypeId == SortType.ASC
            ? order.ThenBy(first).ThenBy(entry => entry.Style.rarity).ThenBy(last)
            : order.ThenByDescending(first).ThenByDescending(entry => entry.Style.rarity).ThenByDescending(last);
        foreach (var (place, entry) in sorted.Index())
        {
            entry.SetSort();
            entry.Object.Index = place;
        }
    }

    public void CreateFormation()
    {
        // No formation was chosen yet, or the player doesn't have it any more.
        if (!Info.formation_list.Exists(formation => formation.formation_id == _formationId)) ChooseFormation(0);
        foreach (var board in _FormationPosList) board.Hide();
        foreach (var board in _BoardList) board.Object.Alpha = Unused;
        Array.Clear(places);
        if (_FormationDrop.Words.Count == 0) _FormationDrop.SetOptions(Info.formation_list.Select(formation => formation.formation_name));
        var index = Info.formation_list.FindIndex(formation => formation.formation_id == _formationId);
        foreach (var place in Info.formation_list[index].formation_no_list)
        {
            var cell = place.pos_no.ToInt() - 1;
            var board = _FormationPosList[cell];
            board.Picture = Resources.GetSprite(ResourcesConstants.TEXTURE_ATLAS_DUNGEON, "pt_number_" + place.pos_id);
            board.Show();
            _BoardList[cell].Object.Alpha = 1;
            places[cell] = place.pos_id.ToInt();
        }
        _FormationDrop.Value = index;
        ShowTroupe();
    }

    /// <summary>Shows the members on their boards, as in the fight.</summary>
    void ShowTroupe()
    {
        foreach (var (board, figure) in _FigureList.Index())
        {
            var member = _PartyContentList.Find(place => place.posId == places[board])?.Entry?.Style;
            var wanted = member?.style_id ?? "";
            if (figures[board] == wanted) continue;
            figures[board] = wanted;
            figure.Clear();
            if (member != null) figure.Load(wanted, member.chara_id);
        }
    }

    void ChooseFormation(int index)
    {
        _formationId = Info.formation_list[index].formation_id;
        Save(PrefsConstants.DUNGEON_FORMATION_ID, _formationId);
    }

    public void OnChnageFormation()
    {
        SoundManager.Tap();
        ChooseFormation(_FormationDrop.Value);
        CreateFormation();
    }

    public void OnSort()
    {
        SoundManager.Tap();
        _sortId = ShowsHp ? Sort.SCORE : Sort.HP;
        Settings.Player.Set(PrefsConstants.DUNGEON_SORT, (int)_sortId);
        Settings.Player.Save();
        CreateStyleList();
    }

    public void OnSortType()
    {
        SoundManager.Tap();
        _sortTypeId = _sortTypeId == SortType.ASC ? SortType.DESC : SortType.ASC;
        Settings.Player.Set(PrefsConstants.DUNGEON_SORT_TYPE, (int)_sortTypeId);
        Settings.Player.Save();
        CreateStyleList();
    }

    /// <summary>Saves the members and their places.</summary>
    public void SaveParty()
    {
        _questStyleIds =
        [
            .. from place in _PartyContentList
            where place.Entry != null
            select new StyleEntity.QuestStylePosInfo { style_id = place.Entry!.Style.style_id, pos_id = place.posId },
        ];
        Save(PrefsConstants.DUNGEON_STYLE_IDS, Json.Write(_questStyleIds));
        Refresh();
    }

    /// <summary>Marks members of the party, and other Styles of the same characters, which can't join.</summary>
    void Refresh()
    {
        foreach (var entry in _styleList)
        {
            var mine = _PartyContentList.Find(place => place.Entry?.Style.chara_id == entry.Style.chara_id)?.Entry?.Style;
            entry.SetParty(mine?.style_id == entry.Style.style_id);
            if (mine != null && mine.style_id != entry.Style.style_id) entry.SetPartyDuplicate(true);
        }
        _StartButton.Enabled = _PartyContentList.Exists(place => place.Entry != null);
        ShowTroupe();
    }

    static void Save(string key, string value)
    {
        Settings.Player.Set(key, value);
        Settings.Player.Save();
    }

    public void OnQuestStart()
    {
        if (!ClickManager.TryTap()) return;
        // The saved party of an earlier climb may contain Styles that aren't shown here.
        SaveParty();
        (ApiCommonDto._formationId, ApiCommonDto._questStyleIds) = (_formationId, _questStyleIds);
        DungeonQuestView.Instance.OnDungeonStart();
    }

    public void OnClose()
    {
        SoundManager.Tap();
        Hide();
    }
}
