/*
 * Numbers the views of the scenes, with a separate enum for each group. The numbers hold only
 * within their own enum: CHARA_LIST is 4 for quests but 1 for styles, so a cast from one enum to
 * another picks a different view.
 */
namespace MirelQuorin;

// The views that each scene can open.

public enum HomeViewType
{
    HOME = 1,
    PROFILE = 2,
    SHOP = 3,
    PRESENT = 4,
    ITEM = 5,
}

public enum QuestViewType
{
    QUEST_TYPE_SELECT = 1,
    MAP = 2,
    STORY = 3,
    CHARA_LIST = 4,
    CHARA_DETAIL = 5,
    STYLE_LIST = 6,
    EVENT_LIST = 7,
    EVENT_BOSS = 8,
    DAILY_GROUPLIST = 9,
    DAILY_QUESTLIST = 10,
    LANDING_PAGE = 11,
    QUEST_LIST = 12,
    PARTY_LIST = 13,
    QUEST_SHOP = 14,
}

public enum StyleViewType
{
    CHARA_LIST = 1,
    CHARA_DETAIL = 2,
    STYLE_LIST_A = 3,
    STYLE_LIST_B = 4,
    STYLE_DETAIL = 5,
    STYLE_STR = 6,
    STYLE_AWAKE = 8,
    STYLE_AWAKE_ITEM = 9,
    STYLE_GIFT = 10,
    STYLE_GIFT_ITEM = 11,
    STYLE_EQUIPMENT = 13,
    STYLE_EQUIPMENT_ITEM = 14,
    STYLE_JEWEL_SELL = 15,
    STYLE_JEWEL_EQUIPMENT = 16,
}

public enum EqViewType
{
    EQ_LIST = 1,
    EQ_STR = 2,
    EQ_STR_ITEM = 3,
    EQ_AWAKE = 4,
    EQ_AWAKE_ITEM = 5,
    EQ_SELL = 6,
}

public enum FriendViewType
{
    FRIEND_SELECT = 1,
    FRIEND_DETAIL = 2,
}

public enum PartyViewType
{
    PARTY_LIST = 1,
    PARTY_EDIT = 2,
    FORMATION = 3,
}

/// <summary>
/// Starts at 0, unlike the other enums here, so an unset value already means DAILY; elsewhere 0
/// names no view.
/// </summary>
public enum MissionViewType
{
    DAILY = 0,
    WEEKLY = 1,
    SPECIAL = 2,
    EVENT = 3,
}

public enum DungeonViewType
{
    DUNGEON_SELECT = 1,
    DUNGEON_QUEST = 2,
    SHOP = 9,
}
