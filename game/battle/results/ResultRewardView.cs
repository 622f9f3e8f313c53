namespace MirelQuorin;

/// <summary>What there was to win comes down on threads, while the last enemy runs.</summary>
public sealed class ResultRewardView : SingletonComponentFast<ResultRewardView>
{
    const float First = .3f, Step = .1f, Falls = 60;
    const float Middle = -50, Top = 278, Lower = 34;

    /// <summary>So many hang in one row, which leaves the room below it to somebody.</summary>
    const int OneRow = 6;
    const float AboveSomebody = 46;

    /// <summary>So many fit in full size: six, and in the gaps below them the others.</summary>
    const int Large = 11;

    Figure _Enemy, _Winner;
    Image _Dust;
    SceneObject _RewardContent;
    Template _RewardIcon;

    public void Init()
    {
        var rewards = ApiCommonDto.userQuestEndInfo!.quest_reward_list;
        var icons = _RewardIcon.Fill<CommonImage, UserQuestDto.QuestRewardInfo>(rewards, (icon, reward) =>
        {
            icon.SetImage(reward.reward_type_id, reward.reward_id, FileConstants.FILE_OPTION_SS, false);
            icon.SetCount(reward.reward_count);
            icon.Get<SceneObjectComponent>()!.GetSceneObject()!.Shown = reward.quest_reward_type_id == (int)QuestRewardType.CLEAR;
        });
        foreach (var (i, icon) in icons.Index()) Hang(icon, i, icons.Count);
        Cheer(icons.Count);
        Leave();
    }

    /// <summary>Where one row leaves the stage free, somebody who has won stands in the light.</summary>
    void Cheer(int rewards)
    {
        var winner = BattleView.Instance._battleMemberLeftList.FirstOrDefault();
        _Winner.Object.Parent!.Shown = winner != null && rewards <= OneRow;
        if (winner == null) return;
        _Winner.Data = winner.StyleRig.Data;
        _Winner.State.Play(0, CommonConstants.STYLE_ACTION_VICTORY);
    }

    /// <summary>Rows with gaps: the threads of the lower ones pass between those above, and behind them.</summary>
    void Hang(CommonImage icon, int number, int count)
    {
        var (scale, step, most) = count <= Large ? (1f, 232f, 6) : (.745f, 176, 8);
        var (row, left) = (0, number);
        while (left >= most - row % 2) left -= most - row++ % 2;
        var inRow = Math.Min(most - row % 2, count - number + left);
        // A short row stands in gaps, too.
        var shift = row > 0 && (inRow - most) % 2 == 0 ? step / 2 : 0;
        var top = count <= OneRow ? Top + AboveSomebody : Top;
        var place = new Vector2(Middle + (left - (inRow - 1) / 2f) * step + shift, top - row * 304 * scale - left % 2 * Lower * scale);
        icon.Object.Scale = new(scale);
        if (row > 0) icon.Object.Index = 0;
        var fall = icon.Get<Move>()!;
        (fall.From, fall.To) = (place + new Vector2(0, Falls), place);
        foreach (var tween in icon.Object.Components.OfType<Tween>())
        {
            tween.Delay = First + Step * number;
            tween.Replay();
        }
    }

    /// <summary>He has had his scene: he reels, strikes once more, and is off.</summary>
    void Leave()
    {
        var enemies = BattleView.Instance._battleMemberRightList;
        // Whoever came with the boss doesn't stand for the fight.
        if ((enemies.Find(enemy => enemy.IsBoss) ?? enemies.LastOrDefault()) is not { } last)
        {
            _Enemy.Hide();
            return;
        }
        _Enemy.Data = last.StyleRig.Data;
        var state = _Enemy.State;
        state.Play(0, CommonConstants.STYLE_ACTION_ABNORMAL).Then(() => state.Play(0, CommonConstants.STYLE_ACTION_ATTACK).Then(() =>
        {
            state.Flip = true;
            state.Play(0, CommonConstants.STYLE_ACTION_MOVE);
            _Enemy.Object.Parent!.Get<Move>()!.Play();
            _Dust.Get<Fade>()!.Replay();
        }));
    }
}
