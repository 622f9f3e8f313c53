/*
 * Fills the column for an event whose buttons change between its two halves. SetEventTypeView
 * calls SetEventView for QUEST events. A table settles which buttons are visible and which picture
 * each one gets, and Enable then decides which of the visible ones can be pressed.
 */
using static MirelQuorin.FileConstants;

namespace MirelQuorin;

// The layout for events with a story in two halves. The second half has quests and bosses of its own.
public sealed partial class QuestLandingPageView
{
    Image _QuestStoryLButton, _QuestStorySButton, _NormalQuestButton, _BossQuestButton, _QuestDetailButton, _MissionButton;
    SceneObject _ExchangeButton, _EventChanceGroupQuest, _EventChanceGroupBoss;
    List<QuestEventMedalItem> _EventItemList = [];
    List<SceneObject> _EventChanceIconQuestList, _EventChanceIconBossList;

    void SetEventView(Archive? archive)
    {
        _EventType4.Show();
        var (open, later, story) = (Info.quest_open_flag == "1", Info.event_time == "2", Info.story_flag == "1");
        // While quests are open and there is a story, the first half shows _QuestStoryLButton. An
        // event_time of "2" replaces it with _QuestStorySButton and _NormalQuestButton. When
        // quests are closed, only the detail and mission buttons remain of these six.
        foreach (var (button, shown, picture) in new[]
        {
            (_QuestStoryLButton, open && !later && story, FILE_OPTION_BTN_STORY_L),
            (_QuestStorySButton, open && later && story, FILE_OPTION_BTN_STORY_S),
            (_NormalQuestButton, open && later, FILE_OPTION_BTN_QUEST),
            (_BossQuestButton, open, FILE_OPTION_BTN_BOSS),
            (_QuestDetailButton, true, FILE_OPTION_BTN_DETAIL),
            (_MissionButton, true, FILE_OPTION_BTN_MISSION),
        })
        {
            button.Object.Parent!.Shown = shown;
            EventPicture.Show(button, archive, Group + picture);
        }
        // In the first half the boss button is already visible but grey; it can be pressed from
        // the second half on.
        Enable(_BossQuestButton, later);
        // The mission button is shown regardless, and is grey unless mission_flag is "1".
        Enable(_MissionButton, Info.mission_flag == "1");
        _ExchangeButton.Shown = Info.exchange_flag == "1";
        EventItems.Fill(_EventItemList, Info.exchange_flag == "1" ? EventUse.QUEST : 0, (slot, item) => slot.Init(item));
        ShowChance(_EventChanceGroupQuest, _EventChanceIconQuestList, Info.chance_type_quest_id);
        ShowChance(_EventChanceGroupBoss, _EventChanceIconBossList, Info.chance_type_boss_id);
        ShowScore();
    }
}
