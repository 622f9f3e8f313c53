namespace MirelQuorin;

// The meaning of numbers in the records.

public enum StyleType { RED = 1, BULE = 2, GREEN = 3 }

public enum RarityType { R = 3, SR = 4, SSR = 5, SSSR = 6 }

public enum SkillType { SKILL = 1, ABILITY = 2 }

/// <summary>When an ability takes effect.</summary>
public enum TriggerType { BATTLE = 1, WAVE = 2, ATTACK = 3, DAMAGE = 4, DEAD = 5 }

/// <summary>The side on which an effect has its targets.</summary>
public enum TargetType { ALL = 0, ALLY = 1, ENEMY = 2 }

/// <summary>Which fighters on that side are the targets: the caster, a number of them, a colour, a role, or a line of the formation.</summary>
public enum TargetRangeType { SELF = 1, COUNT = 2, STYLE = 3, ROLE = 4, FORMATION = 5 }

public enum ItemType
{
    OTHER = 1,
    TICKET = 2,
    STYLE_STR = 3,
    STYLE_AWAKE = 4,
    GIFT = 5,
    EQ_STR = 6,
    EQ_AWAKE = 7,
    STYLE_SKILL = 8,
    EVENT = 11,
    EVENT_SP = 12,
}

public enum EqType { WEAPON = 1, PROTECTOR = 2, ACCESSORY = 3 }

public enum SlotType { WEAPON_A = 11, PROTECTOR_A = 21, ACCESSORY_A = 31, ACCESSORY_B = 32, ACCESSORY_C = 33 }

public enum RewardType { ITEM = 1, EVENT_ITEM = 2, STYLE = 3, EQ = 4, SKILL = 5, FORMATION = 6, SKILL_ORB = 8 }

public enum PresentStatus { RECEIVE = 0, RECEIVED = 1 }

public enum MissionStatus { NONE = 0, RECEIVE = 1, RECEIVED = 2 }

public enum BuyType { MONEY = 1, ITEM = 2, GACHA = 3 }

public enum ShopType { NONORMAL = 1, PERIOD = 2, LIMIT = 3 }

public enum FriendStatus { NONE = 0, SEND = 1, RECEIVE = 2, EACH = 3 }

public enum FriendUpdateType { REQUEST = 1, CANCEL = 2, APPLY = 3, REJECT = 4, DELETE = 5 }

public enum QuestType { STORY = 1, CHARA = 2, EVENT = 3, DAILY = 4, DUNGEON = 5, TUTORIAL = 9 }

/// <summary>The names of the kinds of quests, on their posters, buttons and pages.</summary>
public static class QuestNames
{
    public const string Story = "物語", Projector = "錆びた映写機", Doors = "七曜の大扉", Forest = "dezaの深い森";

    public static string Of(QuestType type) => type switch
    {
        QuestType.STORY => Story,
        QuestType.CHARA => Projector,
        QuestType.DAILY => Doors,
        QuestType.DUNGEON => Forest,
        _ => "",
    };
}

public enum QuestEventType { NORAML = 1, ROUND = 2, GROW = 3, ENDLESS = 4, QUEST = 5 }

/// <summary>The purpose of a quest or an item within an event.</summary>
public enum EventUse { QUEST = 1, BOSS = 2, STORY = 3 }

public enum QuestStatus { NO_OPEN = 0, NEW = 1, PLAY = 2, CLEAR = 3, CONTINUE = 4, RETIRE = 5, GAMEORVER = 6 }

public enum QuestMode { NORMAL = 1, HARD = 2 }

public enum QuestRewardType { CLEAR = 1, DROP = 2 }

public enum BattleType { BATTLE_QUEST = 1, BATTLE_PVP = 2, BATTLE_RANKUP = 3, BATTLE_DUNGEON = 4 }

public enum BattleStatus { SUSPEND = 0, WIN = 1, LOSE = 2, RETIRE = 3 }

public enum BattleAction { ATTACK = 1, SKILL = 2, ABILITY = 3, NONE = 9 }

/// <summary>How a party is changed: one member by hand, or all members by colour or strength.</summary>
public enum AutoType { SET_MANUAL = 0, SET_AUTO_RED = 1, SET_AUTO_BULE = 2, SET_AUTO_GREEN = 3, SET_AUTO_SCORE = 9 }
