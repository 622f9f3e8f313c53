/*
 * Plays the completion animation with the dungeon's rewards put into its slots. StageCompletion
 * loads the rig, ShowRewards fills the slots and tells which clip to play, and ClearComplete
 * unlocks the button when the clip has ended.
 */
namespace MirelQuorin;

// The animation that shows the rewards when the last floor is won.
public sealed partial class DungeonQuestView
{
    const string Archive = "500000" + FileConstants.FILE_OPTION_QUEST, Staging = "dungeon_reward";
    const int Digits = 8;

    Figure _CompleteRig;
    Button _CompleteButton;

    void StageCompletion()
    {
        _CompleteButton.Enabled = false;
        _CompleteRig.Load(ContentPath.Archive(FileType.Animation, Archive, FileConstants.SUB_FOLDER_QUEST), Staging, worn =>
        {
            // Without the animation a plain popup reports the completion, and confirming it calls
            // OnReload.
            if (!worn)
            {
                CommonLoading.Instance.SystemPopup("確認", Title + "をクリアしました。", OnReload);
                return;
            }
            var first = ShowRewards();
            _CompleteRig.Show();
            // Holds the filled rig still for a second before the clip starts.
            _CompleteRig.Enabled = false;
            After(1, () =>
            {
                _CompleteRig.Enabled = true;
                _CompleteRig.State.Play(0, first ? "first" : "clear").Then(ClearComplete);
            });
        });
    }

    public void ClearComplete() => _CompleteButton.Enabled = true;

    /// <summary>Puts the rewards into the animation. Returns true if the dungeon was completed for the first time.</summary>
    bool ShowRewards()
    {
        // Empties all slots first, because the loop below fills only those for which a reward
        // exists.
        foreach (var slot in new[] { "reward_first", "result_reward_fon_first", "reward_clear", "result_reward_fon_clear" })
            _CompleteRig.State.SetPicture(slot, null);
        for (var i = 1; i <= Digits; i++) _CompleteRig.State.SetPicture($"count_{i}", null);
        var isFirst = false;
        foreach (var reward in Info.reward_list ?? [])
        {
            var kind = (QuestRewardType)reward.quest_reward_type_id switch { QuestRewardType.CLEAR => "first", QuestRewardType.DROP => "clear", _ => "" };
            if (kind == "") continue;
            isFirst |= kind == "first";
            _CompleteRig.ShowPicture("reward_" + kind, reward.reward_id + FileConstants.FILE_OPTION_SS);
            _CompleteRig.ShowPicture("result_reward_fon_" + kind, "result_reward_fon_" + kind);
            if (kind != "clear") continue;
            var count = $"x{reward.reward_count}";
            for (var i = 1; i <= Digits; i++)
            {
                // Aligns the count to the right. For 12 the text "x12" has 3 characters, so the
                // offset is 5: slots 1 to 5 stay empty, and 6, 7 and 8 show x, 1 and 2.
                var place = i - 1 - Math.Max(0, Digits - count.Length);
                _CompleteRig.State.SetPicture($"count_{i}", place < 0 ? null : "counter/count_no_" + count[place]);
            }
        }
        return isFirst;
    }
}
