/*
 * Presents one draw, which must be set in _gachaGroupInfo before Init. Init sets up the texts,
 * tabs and pictures, InitDataShow shows the current featured Style, and SetGachaButtonObjectActive
 * chooses the buttons. Step changes the Style within the draw, while OnTab changes the draw itself
 * and runs Init again. Draws with a tab use their own set of buttons and show no figure, so
 * _tabFlag decides most of what is visible.
 */
using Manager;

namespace MirelQuorin;

/// <summary>Shows the chosen draw: its featured Styles one at a time, and the buttons to draw.</summary>
public sealed class GachaCharaShowInfoPanel : SingletonComponentFast<GachaCharaShowInfoPanel>
{
    SceneObject _backgroundPanel;
    Figure _rigObjectTemplate;
    SceneObject _LeftRightButton, _StyleDetailButton, _ButtonLayout;
    List<SceneObject> _gachaButtonList = [];
    SceneObject _OptionImage;
    Label _Counter, _TitleText;
    List<GachaExecButtonObject> _gachaButtonSingleTwiceList = [], _gachaButtonSingleList = [], _gachaButtonTwiceList = [], _gachaButtonTripleList = [];
    SceneObject _GachaDetailButton, _GachaBannerListView, _BannerImage, _TabImage, _TabLeftRightButton, _TabStyleDetailButton;
    GachaExecButtonObject _TabGachaButton;

    /// <summary>The name plates of the featured Style that is shown, and of the two beside it.</summary>
    StylePlate _Plate;
    /// <summary>
    /// Filled if exactly three Styles are featured, otherwise cleared with null. With Style 0 in
    /// the middle, plate 0 gets (0 + 2) % 3 = 2 and plate 1 gets (0 + 1) % 3 = 1.
    /// </summary>
    List<StylePlate> _SidePlates = [];

    public UserGachaDto.GachaGroupInfo? _gachaGroupInfo;
    StyleEntity.StyleInfo? _styleInfo;
    int _currentCharaIndex, bannerIndex;
    /// <summary>
    /// The draw of the last Init, by which the next Init knows whether to keep the current Style.
    /// </summary>
    string shownGroupId = "";
    bool _tabFlag;
    /// <summary>
    /// The draws that share the current tab_id, this one included, in the order of the tabs; empty
    /// without tabs.
    /// </summary>
    List<string> _gachaGroupIds = [];

    UserGachaDto.GachaGroupInfo Group => _gachaGroupInfo!;
    List<RewardEntity.RewardInfo> Featured => Group.pickup_list ?? [];

    public void Init()
    {
        _GachaDetailButton.Shown = Group.banner_list is { Count: > 0 };
        _TitleText.Text = Group.gacha_title;
        // A tab_id of "0" means that the draw belongs to no tab.
        _tabFlag = Group.tab_id != "0";
        _TabImage.Shown = _tabFlag;
        _gachaGroupIds = _tabFlag
            ? [.. ApiCommonDto.userGachaInfo!.gacha_group_list.Where(group => group.tab_id == Group.tab_id).Select(group => group.gacha_group_id)] : [];
        if (_tabFlag) Show(_TabImage, Group.gacha_group_id + "_tab");
        // If the same draw is shown again, its current Style stays.
        if (shownGroupId != Group.gacha_group_id || _currentCharaIndex >= Featured.Count) _currentCharaIndex = 0;
        shownGroupId = Group.gacha_group_id;
        InitDataShow();
        GachaView.Instance.SetUserStockObject(Group);
        SetGachaButtonObjectActive();
        _OptionImage.Shown = !string.IsNullOrEmpty(Group.option_image);
        if (_OptionImage.Shown) Show(_OptionImage, Group.gacha_group_id + Group.option_image);
    }

    void Show(SceneObject image, string picture)
    {
        // Hides the old picture until the new one is loaded.
        if (image.Get<Image>() is { } shown) shown.Color = Rgba.White.Fade(0);
        var path = ContentPath.Picture(FileType.GachaBanner, picture).Find();
        new HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL, path, image, true, null);
    }

    /// <summary>Shows the current featured Style.</summary>
    public void InitDataShow()
    {
        // Null if nothing is featured; the background then comes from the group id alone.
        var featured = _currentCharaIndex < Featured.Count ? Featured[_currentCharaIndex] : null;
        _styleInfo = StyleOf(featured);
        _StyleDetailButton.Shown = _styleInfo != null && !_tabFlag;
        _TabStyleDetailButton.Shown = _styleInfo != null && _tabFlag;
        _LeftRightButton.Shown = Featured.Count > 1 && !_tabFlag;
        _TabLeftRightButton.Shown = Featured.Count > 1 && _tabFlag;
        _Plate.Init(_styleInfo);
        // The previous Style stands on the left, the next one on the right.
        for (var i = 0; i < _SidePlates.Count; i++) _SidePlates[i].Init(Featured.Count == 3 ? StyleOf(Featured[(_currentCharaIndex + 2 - i) % 3]) : null);

        Show(_backgroundPanel, Group.gacha_group_id + (featured == null ? "" : "_" + featured.reward_id) + FileConstants.FILE_OPTION_L);
        // The old figure is hidden at once, and stays so for draws with tabs or without a Style.
        _rigObjectTemplate.Enabled = false;
        if (_tabFlag || _styleInfo == null) return;
        // Remembers the Style of this request. The player may step on before the figure is loaded,
        // and the callback then sees another _styleInfo and doesn't show the late figure.
        var wanted = _styleInfo;
        _rigObjectTemplate.Load(wanted.style_id, wanted.chara_id, good =>
        {
            if (!good) Log.Error($"there is no figure of {wanted.style_id}");
            _rigObjectTemplate.Enabled = good && _styleInfo == wanted && !_tabFlag;
        });
    }

    /// <summary>
    /// Gives null for a reward that isn't a Style or isn't in the list, which hides the detail
    /// button and the figure.
    /// </summary>
    static StyleEntity.StyleInfo? StyleOf(RewardEntity.RewardInfo? featured) => featured?.reward_type_id == (int)RewardType.STYLE
        ? ApiCommonDto.userGachaInfo!.style_list.Find(style => style.style_id == featured.reward_id) : null;

    public void SetGachaButtonObjectActive()
    {
        var draws = Group.gacha_list ?? [];
        _ButtonLayout.Shown = !_tabFlag;
        _TabGachaButton.Shown = _tabFlag && draws.Count > 0;
        _Counter.Hide();
        if (_tabFlag)
        {
            // The layout with tabs has a single button, so it offers the first draw.
            if (draws.Count > 0) _TabGachaButton.Init(Group, draws[0], false);
            return;
        }
        foreach (var layout in _gachaButtonList) layout.Hide();
        _Counter.Text = "";
        // One draw with this flag gets layout 0, whose two buttons both stand for it; the second
        // is set up below with true as its last argument.
        var half = draws.Count == 1 && Group.harf_price_flag == "1";
        if (draws.Count == 0) return;
        // The number picks the layout in _gachaButtonList, so that list must have the order half
        // price, one, two, three. More than three draws are cut to three.
        var (number, buttons) = Math.Min(draws.Count, 3) switch
        {
            1 when half => (0, _gachaButtonSingleTwiceList),
            1 => (1, _gachaButtonSingleList),
            2 => (2, _gachaButtonTwiceList),
            _ => (3, _gachaButtonTripleList),
        };
        _gachaButtonList[number].Show();
        for (var i = 0; i < Math.Min(draws.Count, 3); i++)
        {
            // In the tutorial this is the only button, and it gets the look that stands out.
            if (GachaSceneManager.IsTutorial) buttons[i]._SpriteImage = "gacha_btn_red_s";
            buttons[i].Init(Group, draws[i], false);
            // Each pass overwrites the text, so the counter of the last button's draw is shown.
            _Counter.Text = draws[i].counter;
        }
        if (half) buttons[1].Init(Group, draws[0], true);
        _Counter.Shown = !string.IsNullOrEmpty(_Counter.Text);
    }

    public void OnLeftCharaDetailButton() => Step(-1);
    public void OnRightCharaDetailButton() => Step(1);

    void Step(int direction)
    {
        if (Featured.Count < 2 || !ClickManager.TryTap()) return;
        // Adding the count keeps the remainder from being negative: from 0 of 3, a step of -1
        // gives 2.
        _currentCharaIndex = (_currentCharaIndex + direction + Featured.Count) % Featured.Count;
        InitDataShow();
    }

    /// <summary>Shows another draw of the same label in the list.</summary>
    public void OnTab(int tabIndex)
    {
        if (tabIndex >= _gachaGroupIds.Count) return;
        SoundManager.Tap();
        // Looks the draw up again by its id and stays with the current one if it is gone.
        _gachaGroupInfo = ApiCommonDto.userGachaInfo!.gacha_group_list.Find(group => group.gacha_group_id == _gachaGroupIds[tabIndex]) ?? Group;
        Init();
    }

    public void OnBannerList()
    {
        SoundManager.Tap();
        bannerIndex = 0;
        // Loaded before the list is shown, so that the banner of the last visit doesn't appear.
        ShowBanner();
        _GachaBannerListView.Show();
    }

    public void OnBannerNext(int step)
    {
        SoundManager.Tap();
        bannerIndex += step;
        // Stepping past either end closes the banners instead of wrapping around.
        if (bannerIndex < 0 || bannerIndex >= Group.banner_list.Count) _GachaBannerListView.Hide();
        else ShowBanner();
    }

    public void OnBannerClose()
    {
        SoundManager.Tap();
        _GachaBannerListView.Hide();
    }

    void ShowBanner()
    {
        // Hides the previous banner while the next one, which comes from the host and not from
        // local files, is loading.
        if (_BannerImage.Get<Image>() is { } shown) shown.Color = Rgba.White.Fade(0);
        var address = ContentPath.Picture(FileType.GachaBanner, Group.banner_list[bannerIndex]).FindOnHost();
        new HttpTextureManager(this).LoadTexture((int)FileLoadType.DOWNLOAD, address, _BannerImage, true, null);
    }

    public void OnGachaLotoDetailDescriptionButton()
    {
        if (_gachaGroupInfo != null && ClickManager.TryTap()) GachaView.Instance.OpenGachaLotoDetailPanel(_gachaGroupInfo);
    }

    public void OnStyleDetailPanelButton()
    {
        // There is nothing to open for a reward that isn't a Style.
        if (_styleInfo != null && ClickManager.TryTap()) GachaView.Instance.OpenGachaStylePanel(_styleInfo);
    }
}
