/*
 * Plays back the result of the last draw as a sequence that OnUpdate and the player's taps push
 * forward. Init picks the movies, OnTapStart plays the opening one, and its end or OnFirstSkip
 * leads to DealCards, which makes one card per reward. When their start animations are over, the
 * cards open one after another through NextObjectCheck. After the last one, Styles already owned
 * are replaced and the close button appears. Closing it starts a loop that introduces one new
 * Style per OnFaded and then leaves the scene.
 */
using Manager;

namespace MirelQuorin;

/// <summary>
/// Shows the result of a draw in three parts: the opening movie, the cards, and the introduction of new Styles. The first two can be skipped.
/// </summary>
public sealed class GachaResultView : SingletonComponentFast<GachaResultView>, IIntroductionHost
{
    /// <summary>
    /// The state moves forward from START, which waits for the opening movie, through
    /// START_ANIMATION_CHECK, which waits for the dealt cards, to REWARD_OPEN_ANIMATION.
    /// </summary>
    public enum GACHA_RESULT_STATE_ID { START = 0, START_ANIMATION_CHECK = 1, REWARD_OPEN_ANIMATION = 2, FIRST_CHARACTER_VIEW = 3 }

    /// <summary>
    /// The text sound and the splash are both timed from the tap in OnTapStart, so they have to
    /// match the opening movie.
    /// </summary>
    const float TapDelay = .5f, TextSoundAt = 2.8f, SplashAt = 4.5f, CloseDelay = 1.5f;

    /// <summary>The highest rarity that has an opening movie of its own.</summary>
    const int HighestMovieRarity = 5;

    const int CardsPerRow = 5;

    /// <summary>The scale of a single card.</summary>
    const float SingleCardScale = 1.7f;

    /// <summary>The distance from one card to the next.</summary>
    static readonly System.Numerics.Vector2 cardDistance = new(304, 392);

    GACHA_RESULT_STATE_ID _stateID;
    SceneObject _CirtainImage;
    Template _gachaGetObjectTemplate;
    SceneObject _gachaGetObjectContents;
    Movie _gachaBackgroundUSMObject, _FirstEffectUSMObject, _splashUSMObject;
    Button _skipButtonObject;
    SceneObject _closeButtonObject;
    Button _tapScreenObject;

    /// <summary>The button that skips the opening movie.</summary>
    SceneObject _introSkipObject;

    /// <summary>The frame around the cards.</summary>
    SceneObject _Proscenium;

    /// <summary>The light behind the card that opens. Its colour shows the rarity.</summary>
    Image _Sun;
    /// <summary>
    /// Has the same order as Lots, because DealCards adds one card per reward.
    /// </summary>
    readonly List<GachaGetCardObject> _rewardObjectList = [];
    /// <summary>
    /// The first is the place in Lots where the search for the next new Style begins, the second
    /// the place of the card that is opening.
    /// </summary>
    int _checkNewRewardIndex, _currentObjectIndex;
    /// <summary>
    /// Kept so that OnFirstSkip can stop them; null until the tap.
    /// </summary>
    Timer? _timeObjEffect, _timeObjSound;

    /// <summary>
    /// Empty if there is no result, so callers needn't check for null.
    /// </summary>
    static List<UserGachaDto.GachaLotoInfo> Lots => ApiCommonDto.userGachaExec?.gacha_loto_list ?? [];

    public void Init()
    {
        LoadCurtain();
        (_gachaBackgroundUSMObject.PlaysWhenShown, _gachaBackgroundUSMObject.Loop) = (true, true);
        _gachaBackgroundUSMObject.Source = MovieOf("gacha_loop_bg");
        // The best reward decides the movie: rarities 3, 5 and 4 give gacha_5, and so would a 6,
        // because of the cap below. The appended 0 keeps Max from throwing on an empty list.
        var rarity = Lots.Select(lot => lot.reward_info.rarity.ToInt()).Append(0).Max();
        _FirstEffectUSMObject.Source = MovieOf($"gacha_{Math.Min(rarity, HighestMovieRarity)}");
        _FirstEffectUSMObject.Show();
        _skipButtonObject.Hide();
        _closeButtonObject.Hide();
        After(TapDelay, () => _tapScreenObject.Enabled = true);
    }

    /// <summary>Loads the picture of the curtain, unless it is loaded already.</summary>
    internal void LoadCurtain()
    {
        if (_CirtainImage.Get<Image>()?.Picture == null)
            new HttpTextureManager(this).LoadTexture((int)FileLoadType.LOCAL,
                ContentPath.Picture(FileType.Background, "gacha_curtain_bg", "common").Find(), _CirtainImage, true, null);
    }

    internal static string MovieOf(string name) =>
        new ContentPath((int)FileType.Animation, FileConstants.SUB_FOLDER_GACHA, name, FileConstants.EXTENTION_USM).Find();

    static void PlaySound(int cue) => SoundManager.Instance.PlayCue((int)SoundManager.PlayType.SE, SoundConstants.CUESHEET_GACHA, cue);

    public void OnTapStart()
    {
        _gachaBackgroundUSMObject.Show();
        // OnFirstSkip takes the hidden tap screen as the sign that the movie has been started.
        _tapScreenObject.Hide();
        _introSkipObject.Show();
        _FirstEffectUSMObject.Play();
        _timeObjEffect = After(SplashAt, ShowSplash);
        PlaySound(SoundConstants.SYSTEM_GACHA_START);
        _timeObjSound = After(TextSoundAt, () => PlaySound(SoundConstants.SYSTEM_GACHA_START_TEXT));
    }

    /// <summary>
    /// Reached by the timer or by a skip, whichever comes first; the skip stops the timer, so the
    /// splash doesn't start again over the cards.
    /// </summary>
    void ShowSplash()
    {
        _splashUSMObject.PlaysWhenShown = true;
        _splashUSMObject.Source = MovieOf("gacha_splash_add");
        _splashUSMObject.Show();
    }

    protected override void OnUpdate()
    {
        switch (_stateID)
        {
            // DealCards changes the state at once, so the ended movie can't deal the cards again
            // in the next update.
            case GACHA_RESULT_STATE_ID.START when _FirstEffectUSMObject is { Shown: true, Status: MovieStatus.Ended }: DealCards(); break;
            case GACHA_RESULT_STATE_ID.START_ANIMATION_CHECK when _rewardObjectList.TrueForAll(card => card.IsStartAnimationEnd()):
                _stateID = GACHA_RESULT_STATE_ID.REWARD_OPEN_ANIMATION;
                _skipButtonObject.Show();
                _rewardObjectList[0].OpenAnimation();
                break;
            case GACHA_RESULT_STATE_ID.REWARD_OPEN_ANIMATION: _splashUSMObject.Hide(); break;
        }
        // The curtain stays until the background movie really plays, so that no gap is seen while
        // it loads.
        if (_gachaBackgroundUSMObject.Status == MovieStatus.Playing) _CirtainImage.Hide();
    }

    public void OnFirstSkip()
    {
        // Ignores a skip before the tap, and one after the cards are dealt, which would deal them
        // twice.
        if (_stateID != GACHA_RESULT_STATE_ID.START || _tapScreenObject.Shown) return;
        _timeObjEffect?.Stop();
        _timeObjSound?.Stop();
        ShowSplash();
        DealCards();
    }

    /// <summary>
    /// Ends the opening, whether the movie ran out or was skipped, and fills _rewardObjectList for
    /// the checks in OnUpdate.
    /// </summary>
    void DealCards()
    {
        _stateID = GACHA_RESULT_STATE_ID.START_ANIMATION_CHECK;
        _FirstEffectUSMObject.Hide();
        _introSkipObject.Hide();
        _Proscenium.Show();
        var lots = Lots;
        // A single card is enlarged through its parent; PlaceOf puts it at (0, 0), so the scale
        // doesn't move it.
        if (lots.Count == 1) _gachaGetObjectContents.Scale = new(SingleCardScale);
        for (var i = 0; i < lots.Count; i++)
        {
            var card = _gachaGetObjectTemplate.Copy<GachaGetCardObject>(_gachaGetObjectContents);
            card.Object.Position = PlaceOf(i, lots.Count);
            card.Init(lots[i], i);
            _rewardObjectList.Add(card);
        }
        PlaySound(SoundConstants.SYSTEM_GACHA_RESULT);
    }

    /// <summary>Arranges the cards in rows of five, with the last row centred.</summary>
    static System.Numerics.Vector2 PlaceOf(int card, int all)
    {
        // The number of rows is rounded up, and the last row may be shorter. With 7 cards, card 5
        // is in row 1 of 2 with 2 cards in its row, so it is placed at x = (0 - 0.5) * 304 = -152
        // and y = (0.5 - 1) * 392 = -196.
        int row = card / CardsPerRow, rows = (all + CardsPerRow - 1) / CardsPerRow, inRow = Math.Min(CardsPerRow, all - row * CardsPerRow);
        return new((card % CardsPerRow - (inRow - 1) / 2f) * cardDistance.X, ((rows - 1) / 2f - row) * cardDistance.Y);
    }

    /// <summary>
    /// Needs dealt cards and an index within the list; after the last card the index equals the
    /// count.
    /// </summary>
    public GachaGetCardObject GetCurrentRewardObject() => _rewardObjectList[_currentObjectIndex];

    /// <summary>Shows the light behind a card that opens.</summary>
    internal void ShowLight(GachaGetCardObject card, string rarity)
    {
        card.Object.Index = int.MaxValue;
        _Sun.Object.Position = card.Object.Position;
        // Keeps the previous picture if there is no sprite for this rarity.
        _Sun.Picture = Resources.LoadSprite(ResourcesConstants.TEXTURE_ATLAS_GACHA, $"draw_sun_{rarity}") ?? _Sun.Picture;
        _Sun.Show();
        _Sun.Object.Play("shine");
    }

    public void NextObjectCheck()
    {
        // Counts up before the test: with 10 cards the tenth call makes the index 10 and ends the
        // opening.
        if (++_currentObjectIndex >= _rewardObjectList.Count)
        {
            GachaCheckChangeFragment();
            return;
        }
        // Undoes the lock that OnSkipAnimation set for the previous card.
        _skipButtonObject.Enabled = true;
        _rewardObjectList[_currentObjectIndex].OpenAnimation();
    }

    public void OnSkipAnimation()
    {
        // A new Style is still shown on its poster, and its card hasn't begun to open.
        if (GetCurrentRewardObject().IsUnopened) return;
        // Allows one skip per card; the button works again when the next card begins.
        _skipButtonObject.Enabled = false;
        GetCurrentRewardObject().Skip();
    }

    public void GachaCheckChangeFragment()
    {
        HttpManager.CloseOpenCall();
        _skipButtonObject.Hide();
        // The introductions search Lots from the beginning, whichever cards were skipped.
        _checkNewRewardIndex = 0;
        CheckAlreadyCharaFragment();
    }

    /// <summary>Replaces Styles that the player already has with other rewards.</summary>
    public void CheckAlreadyCharaFragment()
    {
        var changing = _rewardObjectList.FindAll(card => card.Lot.new_flag != "1");
        foreach (var card in changing) card.ShowReplacement();
        if (changing.Count > 0) PlaySound(SoundConstants.SYSTEM_GACHA_CHANGE);
        // The button also comes if nothing was replaced, since it is the way on to the
        // introductions.
        After(CloseDelay, _closeButtonObject.Show);
    }

    public void FirstGetMessagePanelClose()
    {
        if (!ClickManager.TryTap()) return;
        // Hidden first, so that it can't start a second introduction while one is running.
        _closeButtonObject.Hide();
        FirstGetCharaMessagePanelCallback();
    }

    /// <summary>Introduces the next new Style. After the last one, goes back to the list of draws.</summary>
    public void FirstGetCharaMessagePanelCallback()
    {
        var lots = Lots;
        // FindIndex accepts a start equal to the count and then returns -1, but throws beyond it,
        // hence the Min. With new Styles at 2 and 5, the searches start at 0, 3 and 6 and give 2,
        // 5 and -1.
        var next = lots.FindIndex(Math.Min(_checkNewRewardIndex, lots.Count), lot => lot.IsNewStyle);
        if (next >= 0)
        {
            _checkNewRewardIndex = next + 1;
            FirstGetMessageOpen(lots[next]);
            return;
        }
        // Removes the sound sheets of the new Styles here, after the last introduction, when no
        // panel is left to use them.
        foreach (var lot in lots)
            if (lot.IsNewStyle) SoundManager.Instance.RemoveCueSheet(SoundConstants.CUESHEET_UNIT + lot.reward_info.reward_id);
        if (GachaSceneManager.IsTutorial) GachaSceneManager.Instance.TutorialGachaFinish();
        else NextSceneManager.Go(Scenes.Gacha);
    }

    public void FirstGetMessageOpen(UserGachaDto.GachaLotoInfo lot) =>
        Resources.Load(ResourcesConstants.COMMON_FIRST_MESSAGE_CHARA_PANEL_TEMPLATE)!.Copy<SimpleCharaMessagePanel>(Object).Init(lot);

    public void SetGachaGetObjectContentsActive(bool active) => _gachaGetObjectContents.Shown = active;

    void IIntroductionHost.OnCovered() => SetGachaGetObjectContentsActive(false);
    void IIntroductionHost.OnTextRead() => SetGachaGetObjectContentsActive(false);
    /// <summary>
    /// Closes the loop: each faded introduction asks for the next one, until none is left and the
    /// scene changes.
    /// </summary>
    void IIntroductionHost.OnFaded() => FirstGetCharaMessagePanelCallback();
}
