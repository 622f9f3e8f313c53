/*
 * Fills the season's result from ApiCommonDto.userBattle, which must be loaded before Init, and on
 * the button refreshes the rank list and closes.
 */
namespace MirelQuorin;

/// <summary>Shows the player's place and rewards at the end of a season.</summary>
public sealed class RoyalRankRewardPopup : SingletonComponentFast<RoyalRankRewardPopup>
{
    Label _SeasonRankingText, _RoyalRankText, _OpenDateText;
    Template _RewardItem;

    public void Init()
    {
        // Without a season record nothing is filled in, and the labels stay as they were.
        if (ApiCommonDto.userBattle?.battle_total_reward_info is not { } season) return;
        // A rank below 1 means no place: 0 gives "-", while 12345 is shown with its thousands
        // grouped.
        _SeasonRankingText.Text = season.rank_no < 1 ? "-" : $"{season.rank_no:#,0}";
        (_RoyalRankText.Text, _OpenDateText.Text) = (season.battle_rank ?? "", season.open_date ?? "");
        _RewardItem.Fill(season.reward_list, (RoyalRewardItem item, RewardEntity.RewardInfo reward) => item.Init(reward));
    }

    public void OnButtonSubmit()
    {
        SoundManager.Tap();
        if (PvpRoyalPanel.Exists) PvpRoyalPanel.Instance.UpdateRoyalRankList(true);
        Hide();
    }
}
