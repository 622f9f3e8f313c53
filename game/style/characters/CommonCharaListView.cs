namespace MirelQuorin;

/// <summary>
/// The characters of the troupe on a stage with thirteen footlights, one for each. The chosen one stands in the middle; the player's Styles of that
/// character hang beside it on boards. Used by the Style and the quest scene.
/// </summary>
public sealed class CommonCharaListView : SingletonComponentFast<CommonCharaListView>
{
    const string CharaSetting = "S_STYLE_SELECT_CHARA_INDEX";

    /// <summary>Seconds between two boards that drop down.</summary>
    const float BoardDelay = .06f;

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

    /// <summary>The id of the character whose boards have already dropped down.</summary>
    string? shownCharaId;

    /// <summary>The current Style when the view was last shown. If another Style is current by now, its character is chosen.</summary>
    string? lastStyleId;

    /// <param name="styleList">The player's Styles.</param>
    public void Init(List<StyleEntity.StyleInfo> styleList)
    {
        _BaseStyleList = styleList;
        if (!init) Begin();
        else if (ApiCommonDto._styleId != lastStyleId && _StyleMasterData.Find(style => style.style_id == ApiCommonDto._styleId) is { } current)
            ApiCommonDto._charaId = current.chara_id;
        lastStyleId = ApiCommonDto._styleId;
        if (_CharaMasterData.Count == 0) return;
        if (_CurrentCharaInfo == null || _CurrentCharaInfo.chara_id != ApiCommonDto._charaId && !string.IsNullOrEmpty(ApiCommonDto._charaId))
            SetSelectCharaIndex(Math.Max(0, _CharaMasterData.FindIndex(chara => chara.chara_id == ApiCommonDto._charaId)), true, 0);
        else ShowStyles();
    }

    protected override void OnHide() => (lastStyleId, shownCharaId) = (ApiCommonDto._styleId, null);

    void Begin()
    {
        init = true;
        _CharaMasterData = LocalTextHelper.LoadList<StyleEntity.CharaInfo>(FileConstants.LOCAL_MST_CHARA_LIST);
        _StyleMasterData = LocalTextHelper.LoadList<StyleEntity.StyleInfo>(FileConstants.LOCAL_MST_STYLE_LIST);
        var index = 0;
        _CharaButtonItemList = _CharaButton.Fill(
            _CharaMasterData, (StyleCharaButton button, StyleEntity.CharaInfo chara) => button.Init(index++, chara.chara_id, _CharaMasterData.Count));
        ApiCommonDto._charaId = Settings.Player.Get(CharaSetting, "");
    }

    /// <summary>Saves the character as the one that is chosen the next time, also when it was opened from another view.</summary>
    public static void Remember(string chara)
    {
        ApiCommonDto._charaId = chara;
        if (Settings.Player.Get(CharaSetting, "") == chara) return;
        Settings.Player.Set(CharaSetting, chara);
        Settings.Player.Save();
    }

    /// <param name="changeImmediate">Whether the figures change without a transition.</param>
    /// <param name="dir">1 if the player went to the right, -1 to the left.</param>
    public void SetSelectCharaIndex(int index, bool changeImmediate, int dir)
    {
        var count = _CharaMasterData.Count;
        _CurrentSelectCharaIndex = index < 0 ? count - 1 : index >= count ? 0 : index;
        for (var i = 0; i < _CharaButtonItemList.Count; i++) _CharaButtonItemList[i].ShowSelect(i == _CurrentSelectCharaIndex);
        var chara = _CurrentCharaInfo = _CharaMasterData[_CurrentSelectCharaIndex];
        Remember(chara.chara_id);

        // A step to the right moves the figures to the left, so the left one changes first. A step to the left does the opposite.
        var (left, middle, right) = dir switch { > 0 => (.05f, .15f, .3f), < 0 => (.3f, .15f, .05f), _ => (0, 0, 0) };
        UpdateCharaImage(_CharacterLeft, _CurrentSelectCharaIndex - 1, changeImmediate, dir, left);
        UpdateCharaImage(_CharacterCenter, _CurrentSelectCharaIndex, changeImmediate, dir, middle);
        UpdateCharaImage(_CharacterRight, _CurrentSelectCharaIndex + 1, changeImmediate, dir, right);
        PreloadFigures();
        _CharaNameImage.Picture = Resources.GetSprite("Texture/Style/AtlasCharacter", "chara_select_name_" + chara.chara_id);
        ShowStyles();
    }

    /// <summary>The first Style of the character at this index, which shows its usual costume.</summary>
    StyleEntity.StyleInfo? StyleAt(int index) =>
        _StyleMasterData.Find(style => style.chara_id == _CharaMasterData[(index + _CharaMasterData.Count) % _CharaMasterData.Count].chara_id);

    void UpdateCharaImage(CharaPlace place, int charaArrayIndex, bool changeImmediate, int moveDir, float delay)
    {
        if (StyleAt(charaArrayIndex) is { } style) place.Change(style, changeImmediate, moveDir, delay);
    }

    /// <summary>Preloads the figures that may be shown next: the nearest first, then all others, because any footlight can be tapped.</summary>
    void PreloadFigures()
    {
        var number = 0;
        for (var step = 2; step <= _CharaMasterData.Count / 2 + 1; step++)
            foreach (var side in new[] { step, -step })
                if (StyleAt(_CurrentSelectCharaIndex + side) is { } style) After(.1f * number++, () => Figure.Preload(this, style.image_id, style.chara_id));
    }

    void ShowStyles()
    {
        _IdeaListText.Text = $"<size=42>{_CurrentCharaInfo!.chara_name}</size>のイデア";
        var own = _BaseStyleList.FindAll(style => style.chara_id == _CurrentCharaInfo.chara_id && style.skill_flag != "1");
        var number = 0;
        _StyleItem.Fill(own, (StyleCharaItem item, StyleEntity.StyleInfo style) =>
        {
            item.Init(style, true);
            if (shownCharaId != style.chara_id) item.DropIn(BoardDelay * number++);
        });
        shownCharaId = _CurrentCharaInfo.chara_id;
        _DetailButton.Enabled = own.Count > 0;
    }

    public void OnButtonCharaSelectRight() => Step(1);
    public void OnButtonCharaSelectLeft() => Step(-1);

    void Step(int direction)
    {
        if (_CharaMasterData.Count > 0 && ClickManager.TryTap()) SetSelectCharaIndex(_CurrentSelectCharaIndex + direction, false, direction);
    }

    public void OnButtonOpenCharaDetail()
    {
        SoundManager.Tap();
        if (Stage.SceneName == Scenes.Style) StyleSceneManager.Instance.OpenView((int)StyleViewType.CHARA_DETAIL);
        else if (Stage.SceneName == Scenes.Quest) QuestSceneManager.Instance.OpenView((int)QuestViewType.CHARA_DETAIL);
    }
}
