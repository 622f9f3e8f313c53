namespace MirelQuorin;

/// <summary>
/// The troupe on its stage, in front of thirteen footlights: whose lamp burns stands in the light, with the player's Styles of that
/// character on boards beside. Two scenes have one.
/// </summary>
public sealed class CommonCharaListView : SingletonComponentFast<CommonCharaListView>
{
    const string Chosen = "S_STYLE_SELECT_CHARA_INDEX";

    /// <summary>Seconds between two boards that come down.</summary>
    const float BoardPace = .06f;

    Image _CharaNameImage;
    Label _IdeaListText;
    Template _StyleItem, _CharaButton;
    Button _DetailButton;
    CharaPlace _CharacterCenter, _CharacterRight, _CharacterLeft;
    List<StyleEntity.CharaInfo> _CharaMasterData = [];
    List<StyleEntity.StyleInfo> _StyleMasterData = [], _BaseStyleList = [];
    List<StyleCharaButton> _CharaButtonItemList = [];
    StyleEntity.CharaInfo? _CurrentCharaInfo;
    int _CurrentSelectCharaIndex;
    bool init;

    /// <summary>Whose boards have come down already.</summary>
    string? hung;

    /// <summary>The Style that was current when the troupe was last seen. Only one that was looked at since then brings its Mirel on.</summary>
    string? known;

    /// <param name="styleList">The player's Styles.</param>
    public void Init(List<StyleEntity.StyleInfo> styleList)
    {
        _BaseStyleList = styleList;
        if (!init) Begin();
        else if (ApiCommonDto._styleId != known && _StyleMasterData.Find(style => style.style_id == ApiCommonDto._styleId) is { } current)
            ApiCommonDto._charaId = current.chara_id;
        known = ApiCommonDto._styleId;
        if (_CharaMasterData.Count == 0) return;
        if (_CurrentCharaInfo == null || _CurrentCharaInfo.chara_id != ApiCommonDto._charaId && !string.IsNullOrEmpty(ApiCommonDto._charaId))
            SetSelectCharaIndex(Math.Max(0, _CharaMasterData.FindIndex(chara => chara.chara_id == ApiCommonDto._charaId)), true, 0);
        else ShowStyles();
    }

    protected override void OnHide() => (known, hung) = (ApiCommonDto._styleId, null);

    void Begin()
    {
        init = true;
        _CharaMasterData = LocalTextHelper.LoadList<StyleEntity.CharaInfo>(FileConstants.LOCAL_MST_CHARA_LIST);
        _StyleMasterData = LocalTextHelper.LoadList<StyleEntity.StyleInfo>(FileConstants.LOCAL_MST_STYLE_LIST);
        var index = 0;
        _CharaButtonItemList = _CharaButton.Fill(
            _CharaMasterData, (StyleCharaButton button, StyleEntity.CharaInfo chara) => button.Init(index++, chara.chara_id, _CharaMasterData.Count));
        ApiCommonDto._charaId = Settings.Player.Get(Chosen, "");
    }

    /// <summary>Whoever was looked at last stands in the light next time, also if another way than this list led to them.</summary>
    public static void Remember(string chara)
    {
        ApiCommonDto._charaId = chara;
        if (Settings.Player.Get(Chosen, "") == chara) return;
        Settings.Player.Set(Chosen, chara);
        Settings.Player.Save();
    }

    /// <param name="changeImmediate">They stand there at once; otherwise they step into the light.</param>
    /// <param name="dir">1 for a step to the right, -1 to the left.</param>
    public void SetSelectCharaIndex(int index, bool changeImmediate, int dir)
    {
        var count = _CharaMasterData.Count;
        _CurrentSelectCharaIndex = index < 0 ? count - 1 : index >= count ? 0 : index;
        for (var i = 0; i < _CharaButtonItemList.Count; i++) _CharaButtonItemList[i].ShowSelect(i == _CurrentSelectCharaIndex);
        var chara = _CurrentCharaInfo = _CharaMasterData[_CurrentSelectCharaIndex];
        Remember(chara.chara_id);

        // Who walks ahead goes first.
        var (left, middle, right) = dir switch { > 0 => (.05f, .15f, .3f), < 0 => (.3f, .15f, .05f), _ => (0, 0, 0) };
        UpdateCharaImage(_CharacterLeft, _CurrentSelectCharaIndex - 1, changeImmediate, dir, left);
        UpdateCharaImage(_CharacterCenter, _CurrentSelectCharaIndex, changeImmediate, dir, middle);
        UpdateCharaImage(_CharacterRight, _CurrentSelectCharaIndex + 1, changeImmediate, dir, right);
        ExpectNeighbours();
        _CharaNameImage.Picture = Resources.GetSprite("Texture/Style/AtlasCharacter", "chara_select_name_" + chara.chara_id);
        ShowStyles();
    }

    /// <summary>The costume in which everybody knows them.</summary>
    StyleEntity.StyleInfo? Usual(int index) =>
        _StyleMasterData.Find(style => style.chara_id == _CharaMasterData[(index + _CharaMasterData.Count) % _CharaMasterData.Count].chara_id);

    void UpdateCharaImage(CharaPlace place, int index, bool changeImmediate, int moveDir, float delay)
    {
        if (Usual(index) is { } style) place.Change(style, changeImmediate, moveDir, delay);
    }

    /// <summary>Whoever may be asked for next is ready by then: those beside first, but any lamp can be tapped.</summary>
    void ExpectNeighbours()
    {
        var number = 0;
        for (var step = 2; step <= _CharaMasterData.Count / 2 + 1; step++)
            foreach (var side in new[] { step, -step })
                if (Usual(_CurrentSelectCharaIndex + side) is { } style) After(.1f * number++, () => Figure.Expect(this, style.image_id, style.chara_id));
    }

    void ShowStyles()
    {
        _IdeaListText.Text = $"<size=42>{_CurrentCharaInfo!.chara_name}</size>のイデア";
        var own = _BaseStyleList.FindAll(style => style.chara_id == _CurrentCharaInfo.chara_id && style.skill_flag != "1");
        var number = 0;
        _StyleItem.Fill(own, (StyleCharaItem item, StyleEntity.StyleInfo style) =>
        {
            item.Init(style, true);
            if (hung != style.chara_id) item.ComeDown(BoardPace * number++);
        });
        hung = _CurrentCharaInfo.chara_id;
        _DetailButton.Enabled = own.Count > 0;
    }

    public void OnButtonCharaSelectRight() => Step(1);
    public void OnButtonCharaSelectLeft() => Step(-1);

    void Step(int way)
    {
        if (_CharaMasterData.Count > 0 && ClickManager.Tapped()) SetSelectCharaIndex(_CurrentSelectCharaIndex + way, false, way);
    }

    public void OnButtonOpenCharaDetail()
    {
        SoundManager.Tap();
        if (Stage.SceneName == Scenes.Style) StyleSceneManager.Instance.OpenView((int)StyleViewType.CHARA_DETAIL);
        else if (Stage.SceneName == Scenes.Quest) QuestSceneManager.Instance.OpenView((int)QuestViewType.CHARA_DETAIL);
    }
}
