namespace MirelQuorin;

/// <summary>The rewards come down on threads, while the last enemy runs away.</summary>
public sealed class ResultRewardView : SingletonComponentFast<ResultRewardView>
{
    const float First = .3f, Step = .1f, Falls = 60;
    const float Middle = -50, Top = 278, Lower = 34;

    /// <summary>Up to this many rewards hang in one row, which leaves room below it for a member of the troupe.</summary>
    const int OneRow = 6;
    const float AboveSomebody = 46;

    /// <summary>Up to this many rewards fit at full size: six in the first row, the others in the gaps below.</summary>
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
        PlayEnemyEscape();
    }

    /// <summary>If one row of rewards leaves enough room, shows a member of the troupe in the light.</summary>
    void Cheer(int rewards)
    {
        var winner = BattleView.Instance._battleMemberLeftList.FirstOrDefault();
        _Winner.Object.Parent!.Shown = winner != null && rewards <= OneRow;
        if (winner == null) return;
        _Winner.Data = winner.StyleRig.Data;
        _Winner.State.Play(0, CommonConstants.STYLE_ACTION_VICTORY);
    }

    /// <summary>Hangs a reward in its row. The rows are staggered: the threads of the lower ones pass between and behind those above.</summary>
    void Hang(CommonImage icon, int number, int count)
    {
        var (scale, step, most) = count <= Large ? (1f, 232f, 6) : (.745f, 176, 8);
        var (row, left) = (0, number);
        while (left >= most - row % 2) left -= most - row++ % 2;
        var inRow = Math.Min(most - row % 2, count - number + left);
        // A row that isn't full is shifted into the gaps, too.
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

    /// <summary>Lets the last enemy stagger, strike once more and run away.</summary>
    void PlayEnemyEscape()
    {
        var enemies = BattleView.Instance._battleMemberRightList;
        // If there was a boss, it is shown, not one of its companions.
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
