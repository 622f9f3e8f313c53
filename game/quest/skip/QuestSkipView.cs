/*
 * Leads the player through skipping a quest, from the number of runs to the rewards. Init shows
 * the counter, which CountRefresh keeps within its limits, and OnDecideButton clears the log and
 * starts the first run. SendQuestApi and SendQuestSkipApiCallBack then take turns until
 * _currentApiCallCount reaches _apiCallCount. After that Finish and End play the closing
 * animations, CloseFinishToInit lists the collected rewards, and GetRewardListClose goes back to
 * Init.
 */
namespace MirelQuorin;

/// <summary>Runs a cleared quest several times without a fight. It has three pages: the number of runs, the runs themselves, and all their rewards.</summary>
public sealed class QuestSkipView : SingletonComponentFast<QuestSkipView>
{
    const float BetweenRuns = 1, Posing = 1.3f, BeforeTheEnd = .5f, ScrollDelay = .2f;
    const int DefaultMaxRuns = 10;

    SceneObject _useCountPanel, _skipRunningPanel, _rewardPanel;
    Label _staminaCountText, _clockCountText, _runCountText, _AttentionText, _skipCountText;
    LongTapCheck _countUpButton, _countDownButton;
    Button _desideButton;
    Scroll _logScrollView;
    Template _skipLogTextTemplate, _rewardItemTemplate;
    Figure _playerRigChara, _enemyRigChara;
    Rig _nextBoardRigObject, _finishRigObject;

    /// <summary>
    /// The first is the number of runs chosen, the second the number already answered by the
    /// server.
    /// </summary>
    int _apiCallCount, _currentApiCallCount;
    StepAccumulator steps;
    /// <summary>
    /// True from the end of the closing animation until the tap that opens the rewards, so that
    /// this tap can't come too early or count twice.
    /// </summary>
    bool _skipLoadingComplete;
    readonly List<SceneObject> _logScrollContents = [];
    List<UserQuestDto.QuestRewardInfo> _currentRewardList = [];

    static UserQuestDto.QuestInfo? Quest => QuestSceneManager.CurrentQuestInfo;

    /// <summary>Returns to the choice of the number of runs.</summary>
    public void Init()
    {
        (_apiCallCount, _currentApiCallCount) = (0, 0);
        (_useCountPanel.Shown, _skipRunningPanel.Shown, _rewardPanel.Shown) = (true, false, false);
        (_countUpButton._longTapDelegate, _countDownButton._longTapDelegate) = (CountRefresh, CountRefresh);
        // A delta of 0 gets past the early return in CountRefresh, so the labels and the button
        // are brought up to date for zero runs.
        CountRefresh(0);
        (_currentRewardList, _skipLoadingComplete) = ([], false);
        _AttentionText.Text = "※リミテッドボーナスを購入すると上限回数を増やせます。"
            + (QuestSceneManager.IsGrowEvent ? "\n使用回数がブーストアイテム数を超える場合、所有分だけ使用されます。" : "");
    }

    public void CountRefresh(float delta)
    {
        var whole = steps.Add(delta);
        if (whole == 0 && delta != 0) return;
        // If the limit is missing or isn't a number, DefaultMaxRuns applies.
        var most = int.TryParse(ApiCommonDto.userQuestInfo?.max_skip_count, out var limit) ? limit : DefaultMaxRuns;
        // Steps beyond the range are cut off: from 9 runs, a step of 3 under a limit of 10 gives
        // 10.
        _apiCallCount = Math.Clamp(_apiCallCount + whole, 0, most);

        var tickets = Possessions.AmountOf(CommonConstants.QUEST_SKIP_ITEM_ID);
        var clocks = (Quest?.skip_item_cost ?? 0) * _apiCallCount;
        var stamina = (Quest?.stamina).ToInt() * _apiCallCount;
        var left = ApiCommonDto.userQuestInfo?.user_info.stamina ?? 0;
        _runCountText.Text = $"{_apiCallCount}";
        Fill(_staminaCountText, stamina, left);
        Fill(_clockCountText, clocks, tickets);
        // The number isn't limited by what the player owns; the button is. If a run costs 2
        // tickets, 3 runs need 6, and with 5 owned the count stays at 3 but can't be confirmed.
        _desideButton.Enabled = clocks <= tickets && stamina <= left && _apiCallCount >= 1;
    }

    /// <summary>
    /// Marks the label as "dear" when the cost is above what is owned; an equal amount is still
    /// affordable, as for the button.
    /// </summary>
    static void Fill(Label label, int cost, int owned)
    {
        label.Text = $"{cost:#,0}";
        label.Object.State = cost > owned ? "dear" : "";
    }

    public void OnDecideButton()
    {
        if (!ClickManager.TryTap()) return;
        QuestStoryView.Instance.SelectPartyAndFriend();
        (_useCountPanel.Shown, _skipRunningPanel.Shown) = (false, true);
        _nextBoardRigObject.Hide();
        // The entries are copies in the scene, so they are destroyed before the list forgets them;
        // otherwise the old log would stay above the new one.
        foreach (var entry in _logScrollContents) entry.Destroy();
        _logScrollContents.Clear();
        _logScrollView.ToBeginning();
        LoadFighters();
        (_currentRewardList, _currentApiCallCount, _skipLoadingComplete) = ([], 0, false);
        ShowCount();
        SendQuestApi();
    }

    void ShowCount() => _skipCountText.Text = $"{_currentApiCallCount}<size=44>/{_apiCallCount}</size>";

    void LoadFighters()
    {
        var player = ApiCommonDto.userQuestInfo!.user_info;
        // Each figure stays hidden until its loading reports back, and is shown only if that
        // succeeded.
        _playerRigChara.Hide();
        _playerRigChara.Load(player.icon_image_id, player.icon_chara_id, worn => _playerRigChara.Shown = worn);
        _enemyRigChara.Hide();
        // With summon items, or without both ids of the monster's picture, no enemy is loaded and
        // its figure remains hidden.
        if (QuestSceneManager.SummonItems == null && Quest?.monster_info is { image_id: { Length: > 0 } image, chara_id: { Length: > 0 } chara })
            _enemyRigChara.Load(image, chara, worn =>
            {
                _enemyRigChara.Shown = worn;
                if (worn) _enemyRigChara.State.Play(0, CommonConstants.STYLE_ACTION_WAIT, true);
            });
    }

    /// <summary>Starts a run: shows a blow, then sends the request.</summary>
    void SendQuestApi()
    {
        _skipRunningPanel.Play("run");
        Play(_playerRigChara, CommonConstants.STYLE_ACTION_ATTACK).On(_ => Play(_enemyRigChara, CommonConstants.STYLE_ACTION_DAMAGE));
        // The answer to this request leads to the next run, so runs never overlap. The last one is
        // marked "1": three runs send "0", "0", "1".
        After(BetweenRuns, () => UserQuestSkipApi.Instance.PostData(_currentApiCallCount + 1 < _apiCallCount ? "0" : "1"));
    }

    /// <summary>Plays an animation once. Then the figure waits again, except after the victory and the defeat: it keeps those poses.</summary>
    static RigTrack Play(Figure figure, string clip)
    {
        var track = figure.State.Play(0, clip);
        return clip is CommonConstants.STYLE_ACTION_VICTORY or CommonConstants.STYLE_ACTION_DOWN ? track
            : track.Then(() => figure.State.Play(0, CommonConstants.STYLE_ACTION_WAIT, true));
    }

    /// <summary>Called when the server has counted a run.</summary>
    public void SendQuestSkipApiCallBack()
    {
        var run = ApiCommonDto.userQuestSkipInfo!;
        // Counted before anything else, because the heading, the counter and the test for the last
        // run all need the new number. The first answer is run 1.
        _currentApiCallCount++;
        var last = _currentApiCallCount >= _apiCallCount;
        var entry = _skipLogTextTemplate.Copy();
        entry.Get<Label>()!.Text = QuestSkipLog.Paint(QuestSkipLog.Write(_currentApiCallCount, run)) + (last ? QuestSkipLog.WriteEnd(run) : "");
        _logScrollContents.Add(entry);
        ShowCount();
        // Rewards are appended, not summed: an item won in three runs has three entries.
        _currentRewardList.AddRange(run.quest_reward_list);
        After(ScrollDelay, AdjustScrollPosition);
        if (!last) SendQuestApi();
        else
        {
            QuestStoryView.Instance.UpdateBoostItem();
            Finish();
        }
    }

    /// <summary>Scrolls to the end of the log.</summary>
    void AdjustScrollPosition() => _logScrollView.NormalizedPosition = default;

    void Finish()
    {
        Play(_enemyRigChara, CommonConstants.STYLE_ACTION_DOWN);
        Play(_playerRigChara, CommonConstants.STYLE_ACTION_VICTORY);
        // By then the figure has reached its pose, and keeps it.
        After(_playerRigChara.Shown ? Posing : BeforeTheEnd, End);
    }

    /// <summary>
    /// The flag is set last, so a tap during the finishing animation has no effect in
    /// CloseFinishToInit.
    /// </summary>
    void End() => _finishRigObject.Perform("bt_finish").Then(() =>
    {
        _finishRigObject.Hide();
        QuestStoryView.Instance.RefreshSkipItemCount();
        _nextBoardRigObject.Perform("next_in");
        _skipLoadingComplete = true;
    });

    /// <summary>Goes on to the rewards.</summary>
    public void CloseFinishToInit()
    {
        if (!_skipLoadingComplete) return;
        SoundManager.Tap();
        _skipLoadingComplete = false;
        _nextBoardRigObject.Hide();
        _finishRigObject.Hide();
        _rewardPanel.Show();
        _rewardPanel.Find<Scroll>()!.ToBeginning();
        _rewardItemTemplate.Fill(_currentRewardList, (QuestSkipGetRewardIcon icon, UserQuestDto.QuestRewardInfo reward) => icon.Init(reward));
        _currentRewardList = [];
        HttpManager.MarkAnswerShown();
    }

    public void GetRewardListClose()
    {
        SoundManager.Tap();
        // This sets the number of runs back to 0, so it has to be chosen again.
        Init();
    }

    public void OnCancelButton()
    {
        SoundManager.Tap();
        Hide();
    }
}
