/*
 * Fills the column for an event with quests, bosses to summon and either a ranking or a score.
 * SetEventTypeView calls SetRoundView for ROUND events, and the flags in Info decide which parts
 * appear. When a ranking has been loaded later, Renew writes it into the same Info and runs
 * ShowStanding again, so the page and the shared data agree.
 */
using static MirelQuorin.FileConstants;

namespace MirelQuorin;

// The layout for events in which quests give items, items summon bosses, and bosses give points.
public sealed partial class QuestLandingPageView
{
    Image _QuestEventButton, _BossEventButton;
    SceneObject _EventRankingButton, _SingleRanking, _TotalRanking, _ShopButton, _ChanceGroupQuest, _ChanceGroupBoss;
    Label _RankingNumText, _PointText, _TotalRankingNumText, _TotalPointText, _FirstRankingNumText, _FirstPointText, _SecondRankingNumText, _SecondPointText;
    List<QuestEventPriceTag> _MiraggeItemList = [];
    List<QuestEventMedalItem> _MedalItemList = [];
    List<SceneObject> _ChanceIconQuestList, _ChanceIconBossList;

    /// <summary>
    /// Rank 0 means no place and gives a dash; other ranks are written with their thousands
    /// grouped.
    /// </summary>
    public static string Rank(int rank) => rank == 0 ? " - 位" : $"{rank:#,0}位";

    void SetRoundView(Archive? archive)
    {
        _EventType2.Show();
        // ShowStanding brings back those it needs. Without this step a refresh that ends in
        // ShowScore would leave an earlier ranking on the page.
        foreach (var part in new[] { _EventRankingButton, _SingleRanking, _TotalRanking }) part.Hide();
        EventPicture.Show(_QuestEventButton, archive, Group + FILE_OPTION_BTN_QUEST);
        EventPicture.Show(_BossEventButton, archive, Group + FILE_OPTION_BTN_BOSS);
        _BossEventButton.Object.Parent!.Shown = Info.boss_flag == "1";
        _ShopButton.Shown = Info.exchange_flag == "1";
        // Both buttons follow quest_open_flag, while boss_flag decides whether the boss button is
        // there at all. It can therefore be visible but grey.
        Enable(_QuestEventButton, Info.quest_open_flag == "1");
        Enable(_BossEventButton, Info.quest_open_flag == "1");
        ShowChance(_ChanceGroupQuest, _ChanceIconQuestList, Info.chance_type_quest_id);
        ShowChance(_ChanceGroupBoss, _ChanceIconBossList, Info.chance_type_boss_id);
        if (Info.ranking_flag == "1") ShowStanding();
        else ShowScore();
        // The medal items go with the shop and the summoning items with the bosses: each list is
        // filled for its use only if the matching flag is "1", and for use 0 otherwise.
        EventItems.Fill(_MedalItemList, Info.exchange_flag == "1" ? EventUse.QUEST : 0, (slot, item) => slot.Init(item));
        EventItems.Fill(_MiraggeItemList, Info.boss_flag == "1" ? EventUse.BOSS : 0, (tag, item) => tag.Init(item, archive));
    }

    /// <summary>Called when the ranking was loaded. The page must show the same places, even if the season has ended since it was opened.</summary>
    public void Renew(UserQuestDto.UserBattleRankingInfo ranking)
    {
        (Info.rank_no, Info.point) = (ranking.my_ranking_info.rank_no, ranking.my_ranking_info.point);
        (Info.first_rank_no, Info.first_point) = (ranking.first_my_ranking_info.rank_no, ranking.first_my_ranking_info.point);
        (Info.second_rank_no, Info.second_point) = (ranking.second_my_ranking_info.rank_no, ranking.second_my_ranking_info.point);
        // Only the standing is drawn again; buttons, items and chance signs keep what SetRoundView
        // gave them.
        ShowStanding();
    }

    void ShowStanding()
    {
        _EventRankingButton.Show();
        var single = Info.single_ranking_flag == "1";
        (_SingleRanking.Shown, _TotalRanking.Shown) = (single, !single);
        // A single ranking fills one pair of labels. Otherwise three pairs are filled, and rank_no
        // and point then go to the total, beside the separate first and second results. Either way
        // rank_no and point come from the same fields.
        foreach (var (number, points, rank, point) in single
            ? new[] { (_RankingNumText, _PointText, Info.rank_no, Info.point) }
            : [(_TotalRankingNumText, _TotalPointText, Info.rank_no, Info.point), (_FirstRankingNumText, _FirstPointText, Info.first_rank_no, Info.first_point),
                (_SecondRankingNumText, _SecondPointText, Info.second_rank_no, Info.second_point)])
            (number.Text, points.Text) = (Rank(rank), $"{point:#,0}");
    }
}
