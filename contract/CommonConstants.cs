namespace MirelQuorin;

/// <summary>Ids, codes and colours that many screens share. Numbered series include unused values, so that no number is used twice.</summary>
public static class CommonConstants
{
    /// <summary>The key that encrypts requests and the names of content files.</summary>
    public static readonly string AES_KEY = SharedSettings.Current.RequestKey;

    public const string LANG_JAPANESE = "ja";
    public const string LANG_ENGLISH = "en";

    // The beginning of an account id on each storefront.
    public const string DMM_ACCOUNT = "DMM-";
    public const string NIJI_ACCOUNT = "NIJI-";
    public const string HNG_ACCOUNT = "hangame:";
    public static readonly string MBG_ACCOUNT = SharedSettings.Current.MobageAccount;

    public const string ITEM_STAMINA_ID = "100000";
    public const string ITEM_CHARGE_MONEY_ID = "100001";
    public const string ITEM_FREE_MONEY_ID = "100002";
    public const string ITEM_GOLD_ID = "100003";
    public const string ITEM_MONEY_ID = "100004";
    public const string ITEM_STAMINA_S_ID = "100005";
    public const string ITEM_STAMINA_M_ID = "100006";
    public const string ITEM_STAMINA_L_ID = "100007";
    public static readonly string[] STAMINA_DRINKS = [ITEM_STAMINA_S_ID, ITEM_STAMINA_M_ID, ITEM_STAMINA_L_ID];
    public const string ITEM_QUEST_OPEN_ID = "100008";
    public const string ITEM_GACHA_TICKET_NORMAL_ID = "200001";
    public const string ITEM_GACHA_TICKET_4STAR_ID = "200002";
    public const string ITEM_GACHA_TICKET_5STAR_ID = "200003";
    public const string QUEST_SKIP_ITEM_ID = "110003";

    /// <summary>The presents, in the order in which they are shown.</summary>
    public static readonly string[] GIFT_IDS = [.. Enumerable.Range(500001, 15).Select(id => $"{id}")];

    /// <summary>芸の写し: the price for passing a skill from one Style to another.</summary>
    public const string ITEM_COPYBOOK_ID = "410001";

    public const string GACHA_GROUP_ID_USE_TICKET = "30001";

    /// <summary>Draws that have a screen of their own.</summary>
    public const int GACHA_TYPE_ID_OMIKUJI = 7;

    // The tutorial has a story, a fight and another story.
    public const string OPENING_STORY_ID = "10001000011";
    public const string FIRST_FIGHT_ID = "9000110000";
    public const string ENDING_STORY_ID = "10001000021";

    public const string LIMITED_BONUS_15_SHOP_ID = "200011";
    public const string LIMITED_BONUS_30_SHOP_ID = "200012";
    public const string HELP_ID_MIREL_IDEA = "2001";
    public const string HELP_ID_PVP = "7001";
    public const string EQ_INIT_MAX_LV = "40";

    /// <summary>The highest friendship level of a Style, and the level from which it tells its own story.</summary>
    public const int GIFT_MAX_LV = 10, GIFT_STORY_LV = 3;

    public const string CHARA_01_TIRUNE = "01";
    public const string CHARA_02_KAGARO = "02";
    public const string CHARA_03_MORUSHE = "03";
    public const string CHARA_04_RAZERU = "04";
    public const string CHARA_05_POKOTO = "05";
    public const string CHARA_06_YUENA = "06";
    public const string CHARA_07_HAURO = "07";
    public const string CHARA_08_NEJIKA = "08";
    public const string CHARA_09_BORUDAN = "09";
    public const string CHARA_0A_KANARIE = "0A";
    public const string CHARA_0B_MUGIRO = "0B";
    public const string CHARA_0C_KORUN = "0C";
    public const string CHARA_0D_SHIORUNA = "0D";
    public const string CHARA_FF_MONSTER = "FF";

    /// <summary>Number of characters, from ティルネ to シオルナ.</summary>
    public const int CHARA_COUNT = 13;

    public const string STYLE_ACTION_MOVE = "Move";
    public const string STYLE_ACTION_ABNORMAL = "abnormality";
    public const string STYLE_ACTION_ATTACK = "attack";
    public const string STYLE_ACTION_DAMAGE = "damage";
    public const string STYLE_ACTION_DOWN = "down";
    public const string STYLE_ACTION_SLEEP = "sleep";
    public const string STYLE_ACTION_SKILL_1 = "skill_1";
    public const string STYLE_ACTION_SKILL_2 = "skill_2";
    public const string STYLE_ACTION_VICTORY = "victory";
    public const string STYLE_ACTION_WAIT = "wait";

    public const string BATTLE_PARAM_NORMAL = "normal";
    public const string BATTLE_PARAM_ABNORMAL = "abnormal";
    public const string BATTLE_PARAM_CRITICAL = "critical";
    public const string BATTLE_PARAM_GUARD = "guard";
    public const string BATTLE_PARAM_HEAL = "heal";
    public const string BATTLE_PARAM_MISS = "miss";
    public const string BATTLE_PARAM_RESIST = "resist";
    public const string BATTLE_PARAM_WEAK = "weak";

    public const string QEUST_ANIME_LOOP = "loop";

    public const string COLORCODE_SKYBLUE = "#00fffc";
    public const string COLORCODE_WHITESMOKE = "#ededed";
    public const string COLORCODE_DARKRED = "#d84040";
    public const string COLORCODE_DARKORANGE = "#d99f54";
    public const string COLORCODE_WHITE = "#ffffff";
    public const string COLORCODE_LIGHT_YELLOW = "#e0e0e0";
    public const string COLORCODE_WHEAT = "#d4c6b5";
    public const string COLORCODE_GRAY = "#bebebe";
    public const string COLORCODE_BLACK = "#403535";
    public const string COLORCODE_INDIGO = "#714242";
    public const string COLORCODE_YELLOW = "#ffe400";

    // Vertical offsets for portraits with different cuts, in the order of the character list. Not needed at present, because all figures stand at
    // the same height.
    public static readonly List<int> CHARAVIEW_HEIGHTOFSET_CENTER = [57, 57, 234, -10, 76, 225, 161, 22, 32, 102, 70, 157, 96];
    public static readonly List<int> CHARAVIEW_HEIGHTOFSET_RIGHT = [-33, -33, 74, -71, -18, 72, 28, -53, -58, 0, -39, 28, -13];
    public static readonly List<int> CHARAVIEW_HEIGHTOFSET_LEFT = [16, 16, 123, -20, 29, 122, 85, 0, 0, 48, 48, 75, 40];
}
