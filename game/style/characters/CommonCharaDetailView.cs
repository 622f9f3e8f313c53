/*
 * Presents one character at a time from the list handed to Init, with name, story, stats and the
 * figure of a Style. The chosen id is kept in ApiCommonDto._charaId: an arrow writes the
 * neighbour's id there, and RefreshCharaDetailView reads it back and redraws the page. The stat
 * toggles redraw only the numbers through ShowStats, which needs a current character, so a refresh
 * has to come first.
 */
namespace MirelQuorin;

/// <summary>The page of one character: profile, stats, and a picture that can be enlarged.</summary>
public sealed class CommonCharaDetailView : SingletonComponentFast<CommonCharaDetailView>
{
    Label _CharacterNameText, _DescText;
    SceneObject _LeftButton, _RightButton, _Page;
    Image _Glass;
    CharaPlace _Figure;
    ZoomPanel _Zoom;
    Toggle _BaseOn, _AddOn;
    StyleEntity.CharaInfo? _CurrentCharaInfo;
    StyleEntity.StyleInfo? _RepresentStyle;
    List<StyleEntity.StyleInfo> _StyleMasterData = [];
    List<StyleEntity.CharaInfo> _BaseCharaList = [];

    /// <param name="charaList">The characters through which the arrows lead.</param>
    public void Init(List<StyleEntity.CharaInfo> charaList)
    {
        _BaseCharaList = charaList;
        _StyleMasterData = LocalTextHelper.LoadList<StyleEntity.StyleInfo>(FileConstants.LOCAL_MST_STYLE_LIST);
        _LeftButton.Shown = _RightButton.Shown = charaList.Count > 1;
        RefreshCharaDetailView(false);
    }

    public void RefreshCharaDetailView(bool isFadeAnime)
    {
        if (_BaseCharaList.Count == 0) return;
        var chara = _BaseCharaList.Find(chara => chara.chara_id == ApiCommonDto._charaId) ?? _BaseCharaList[0];
        // Another character starts with both kinds of stats on and the zoom closed; a refresh of
        // the same one keeps them. Hiding the page clears the current character, so reopening also
        // starts afresh.
        if (chara.chara_id != _CurrentCharaInfo?.chara_id)
        {
            _BaseOn.On = _AddOn.On = true;
            _Zoom.Close();
        }
        _CurrentCharaInfo = chara;
        _RepresentStyle = _StyleMasterData.Find(style => style.chara_id == chara.chara_id);
        // The first letter is set larger and in its own colour, so the name needs at least one
        // letter or the range throws.
        _CharacterNameText.Text = $"<size=100><color=#8f3c40>{chara.chara_name[..1]}</color></size>{chara.chara_name[1..]}";
        _DescText.Text = chara.story_text;
        ShowStats();
        if (isFadeAnime) _Page.Play("turn");
        // Without a Style for the character, the text and stats are already new at this point,
        // while glass, figure and preloading are skipped.
        if (_RepresentStyle is not { } style) return;
        _Glass.Picture = StyleColour.PictureOf("glass", style.style_type_id);
        _Figure.Change(style, !isFadeAnime, 0, 0);
        foreach (var side in new[] { 1, -1 })
            if (_StyleMasterData.Find(next => next.chara_id == Neighbour(side).chara_id) is { } next) Figure.Preload(this, next.image_id, next.chara_id);
    }

    protected override void OnHide() => _CurrentCharaInfo = null;

    /// <summary>
    /// Wraps round at both ends, for steps of one: among five characters, place 4 plus 1 gives 0,
    /// and 0 minus 1 gives 4. It starts from the current character, so RefreshCharaDetailView sets
    /// that before it preloads the neighbours.
    /// </summary>
    StyleEntity.CharaInfo Neighbour(int add)
    {
        var (count, place) = (_BaseCharaList.Count, _BaseCharaList.IndexOf(_CurrentCharaInfo!) + add);
        return _BaseCharaList[place < 0 ? count - 1 : place >= count ? 0 : place];
    }

    public void SetSelectCharaIndex(int add)
    {
        if (_CurrentCharaInfo == null) return;
        (ApiCommonDto._charaId, ApiCommonDto._styleId) = (Neighbour(add).chara_id, "");
        RefreshCharaDetailView(true);
    }

    public void OnBaseParam(bool isActive)
    {
        SoundManager.Tap();
        OnSetParam(1, isActive);
    }

    public void OnAddParam(bool isActive)
    {
        SoundManager.Tap();
        OnSetParam(2, isActive);
    }

    /// <param name="buttonType">1 for the base stats, 2 for the added ones.</param>
    public void OnSetParam(int buttonType, bool isActive)
    {
        (buttonType == 1 ? _BaseOn : _AddOn).On = isActive;
        ShowStats();
    }

    /// <summary>Shows the character's base stats, the added ones, or their sum. Rates have no added part.</summary>
    void ShowStats()
    {
        var chara = _CurrentCharaInfo!;
        // Whole stats are split into base and added parts. Rates are read from the character even
        // with only the base on, and give 0 with only the added part on. With both off, the result
        // is 0.
        StatLabel.ShowAll(Object, stat => (_BaseOn.On, _AddOn.On) switch
        {
            (true, true) => stat.Read(chara),
            (true, false) => stat.Read(stat.IsWhole ? chara.base_param_info : chara),
            (false, true) when stat.IsWhole => stat.Read(chara.add_param_info),
            _ => 0,
        });
    }

    public void OnButtonCharaSelectRight() => Step(1);
    public void OnButtonCharaSelectLeft() => Step(-1);

    void Step(int direction)
    {
        if (ClickManager.TryTap()) SetSelectCharaIndex(direction);
    }

    public void OnButtonZoomIn()
    {
        SoundManager.Tap();
        if (_RepresentStyle is { } style) _Zoom.Open(style);
    }

    public void OnButtonHelp() => CommonView.Instance.OnHelp(CommonConstants.HELP_ID_MIREL_IDEA);

    /// <summary>Closes the enlarged picture first.</summary>
    public bool StepBack() => _Zoom.TryClose();
}
