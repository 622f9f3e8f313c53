namespace MirelQuorin;

/// <summary>What there was to win comes down on threads, while the last enemy runs.</summary>
public sealed class ResultRewardView : SingletonComponentFast<ResultRewardView>
{
    const float First = .3f, Step = .1f;

    Figure _Enemy;
    Template _RewardIcon;

    public void Init()
    {
        var i = 0;
        _RewardIcon.Fill<CommonImage, UserQuestDto.QuestRewardInfo>(ApiCommonDto.userQuestEndInfo!.quest_reward_list, (icon, reward) =>
        {
            icon.SetImage(reward.reward_type_id, reward.reward_id, FileConstants.FILE_OPTION_SS, false);
            icon.SetCount(reward.reward_count);
            var fade = icon.Get<Fade>()!;
            fade.Delay = First + Step * i++;
            fade.Restart();
            fade.Play();
            icon.Get<SceneObjectComponent>()!.GetSceneObject()!.Shown = reward.quest_reward_type_id == (int)QuestRewardType.CLEAR;
        });
        _Enemy.Data = BattleView.Instance._battleMemberRightList[^1].StyleRig.Data;
        var state = _Enemy.State;
        state.Play(0, CommonConstants.STYLE_ACTION_ABNORMAL).Then(() => state.Play(0, CommonConstants.STYLE_ACTION_ATTACK).Then(() =>
        {
            state.Flip = true;
            state.Play(0, CommonConstants.STYLE_ACTION_MOVE);
            _Enemy.Get<Move>()!.Play();
        }));
    }
}
