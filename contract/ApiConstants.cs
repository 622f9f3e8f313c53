namespace MirelQuorin;

/// <summary>The names and codes of the game server's protocol: its calls, the keys of their values and the result codes.</summary>
public static class ApiConstants
{
    // The address of all calls: https://HOST/PROJECT_NAME/END_POINT.
    public const string PROJECT_NAME = "MirelQuorin";
    public const string END_POINT = "RequestApi";

    // Calls of start, download, home, story and tutorial.
    public const string API_USER_DEVICE = "user_device";
    public const string API_USER_GAME_START = "user_game_start";
    public const string API_DOWNLOAD_CONTENTS = "download_contents";
    public const string API_DOWNLOAD_DATA = "download_data";
    public const string API_USER_HOME = "user_home";
    public const string API_USER_STORY = "user_story";
    public const string API_USER_TUTORIAL = "user_tutorial";

    // Calls of quests and the dungeon.
    public const string API_USER_QUEST = "user_quest";
    public const string API_USER_QUEST_AREA = "user_quest_area";
    public const string API_USER_QUEST_CHARA = "user_quest_chara";
    public const string API_USER_QUEST_EVENT = "user_quest_event";
    public const string API_USER_QUEST_EVENT_RANKING = "user_quest_event_ranking";
    public const string API_USER_QUEST_OPEN = "user_quest_open";
    public const string API_USER_QUEST_START = "user_quest_start";
    public const string API_USER_QUEST_CONTINUE = "user_quest_continue";
    public const string API_USER_QUEST_RETIRE = "user_quest_retire";
    public const string API_USER_QUEST_END = "user_quest_end";
    public const string API_USER_QUEST_SKIP = "user_quest_skip";
    public const string API_USER_QUEST_DUNGEON = "user_quest_dungeon";
    public const string API_USER_QUEST_DUNGEON_START = "user_quest_dungeon_start";
    public const string API_USER_QUEST_DUNGEON_RETURN = "user_quest_dungeon_return";

    // Calls of ranked fights.
    public const string API_USER_BATTLE = "user_battle";
    public const string API_USER_BATTLE_PLAYER = "user_battle_player";
    public const string API_USER_BATTLE_RANKING = "user_battle_ranking";
    public const string API_USER_BATTLE_START = "user_battle_start";
    public const string API_USER_BATTLE_END = "user_battle_end";
    public const string API_USER_BATTLE_RETIRE = "user_battle_retire";
    public const string API_USER_BATTLE_RANKUP_START = "user_battle_rankup_start";
    public const string API_USER_BATTLE_RANKUP_END = "user_battle_rankup_end";

    // Calls of Styles.
    public const string API_USER_STYLE = "user_style";
    public const string API_USER_STYLE_STRENGTH_INFO = "user_style_strength_info";
    public const string API_USER_STYLE_STRENGTH = "user_style_strength";
    public const string API_USER_STYLE_AWAKE_INFO = "user_style_awake_info";
    public const string API_USER_STYLE_AWAKE = "user_style_awake";
    public const string API_USER_STYLE_REVOLUTION_INFO = "user_style_revolution_info";
    public const string API_USER_STYLE_REVOLUTION = "user_style_revolution";
    public const string API_USER_STYLE_GIFT_INFO = "user_style_gift_info";
    public const string API_USER_STYLE_GIFT = "user_style_gift";
    public const string API_USER_STYLE_SKILL = "user_style_skill";
    public const string API_USER_STYLE_EQ = "user_style_eq";
    public const string API_USER_SUPPORT = "user_support";

    // Calls of equipment, orbs and items.
    public const string API_USER_EQ = "user_eq";
    public const string API_USER_EQ_STRENGTH_INFO = "user_eq_strength_info";
    public const string API_USER_EQ_STRENGTH = "user_eq_strength";
    public const string API_USER_EQ_AWAKE_INFO = "user_eq_awake_info";
    public const string API_USER_EQ_AWAKE = "user_eq_awake";
    public const string API_USER_EQ_SELL = "user_eq_sell";
    public const string API_USER_EQ_LOCK = "user_eq_lock";
    public const string API_USER_ORB_SKILL = "user_orb_skill";
    public const string API_USER_ORB_SELL = "user_orb_sell";
    public const string API_USER_ITEM_SELL = "user_item_sell";

    // Calls of gacha and shop.
    public const string API_USER_GACHA = "user_gacha";
    public const string API_USER_GACHA_EXEC = "user_gacha_exec";
    public const string API_USER_GACHA_LOG = "user_gacha_log";
    public const string API_USER_SHOP = "user_shop";
    public const string API_USER_SHOP_BUY = "user_shop_buy";
    public const string API_USER_PAYMENT_LOG = "user_payment_log";

    // Calls of presents, missions and the account.
    public const string API_USER_PRESENT = "user_present";
    public const string API_USER_PRESENT_PAGE = "user_present_page";
    public const string API_USER_PRESENT_RECEIVE = "user_present_receive";
    public const string API_USER_MISSION = "user_mission";
    public const string API_USER_MISSION_REWARD = "user_mission_reward";
    public const string API_USER_MISSION_PANEL = "user_mission_panel";
    public const string API_USER_SERIAL_ENTRY = "user_serial_entry";
    public const string API_USER_STAMINA = "user_stamina";
    public const string API_USER_DATA_PASS = "user_data_pass";
    public const string API_USER_DATA_COPY = "user_data_copy";

    // Calls of friends, party and the rest.
    public const string API_USER_FRIEND = "user_friend";
    public const string API_USER_FRIEND_UPDATE = "user_friend_update";
    public const string API_USER_FRIEND_DETAIL = "user_friend_detail";
    public const string API_USER_FRIEND_RECOMEND = "user_friend_recomend";
    public const string API_USER_FRIEND_SEARCH = "user_friend_search";
    public const string API_USER_ICON = "user_icon";
    public const string API_USER_INQUIRY = "user_inquiry";
    public const string API_USER_NEWS = "user_news";
    public const string API_USER_CHARA_RECOMMEND = "user_chara_recomend";
    public const string API_USER_CHARA_RECOMMEND_POST = "user_chara_recomend_post";
    public const string API_USER_PARTY = "user_party";
    public const string API_USER_PARTY_UPDATE = "user_party_update";
    public const string API_USER_PARTY_FORMATION = "user_party_formation";

    /// <summary>Asks for the result of a call whose answer never came.</summary>
    public const string API_USER_ANSWER = "user_answer";

    // Values that every request contains, and the form field that contains the request.
    public const string API_NAME = "api_name";
    public const string USER_ID = "user_id";
    public const string UUID = "uuid";
    public const string PLATFORM_ID = "platform_id";
    public const string PLAYER_TYPE_ID = "player_type_id";
    public const string DEVICE_TYPE_ID = "device_type_id";
    public const string VERSION = "version";
    public const string APP_ID = "app_id";
    public const string VIEWER_ID = "viewer_id";
    public const string SESSION_TIME = "session_time";
    public const string JSON_DATA = "json_data";

    /// <summary>Header with the number of a call that changes something. The server carries it out only once, even if it arrives several times.</summary>
    public const string CALL_NUMBER = "Call-Number";

    // Keys of API_USER_ANSWER: the call's number, and "1" if its answer can't be shown any more. A call whose result is shown together with that of
    // an earlier call sends the earlier number.
    public const string OPEN_NUMBER = "open_number";
    public const string LEFT_FLAG = "left_flag";

    /// <summary>Key of the report of a fight: the number of the call that began the fight.</summary>
    public const string FIGHT_NUMBER = "fight_number";

    // Keys of the start, the download and stories.
    public const string UIID = "uiid";
    public const string UDID = "udid";
    public const string DEVICE_MODEL = "device_model";
    public const string INSTALL_DATE = "install_date";
    public const string USER_NAME = "user_name";
    public const string DEVICE_TOKEN = "device_token";
    public const string TUTORIAL_ID = "tutorial_id";
    public const string LIGHT_FLAG = "light_flag";
    public const string STORY_ID = "story_id";

    // Keys of quests.
    public const string QUEST_TYPE_ID = "quest_type_id";
    public const string QUEST_GROUP_ID = "quest_group_id";
    public const string WEB_DEBUG = "web_debug";
    public const string QUEST_ID = "quest_id";
    public const string TOTAL_QUEST_COUNT = "total_quest_count";
    public const string PARTY_ID = "party_id";
    public const string FRIEND_USER_ID = "friend_user_id";
    public const string FRIEND_STYLE_ID = "friend_style_id";
    public const string SKIP_FLAG = "skip_flag";
    public const string LAST_SKIP_FLAG = "last_skip_flag";
    public const string ITEM_IDS = "item_ids";
    public const string STATUS = "status";
    public const string PARAM_LIST = "param_list";
    public const string BATTLE_INFO = "battle_info";
    public const string FORMATION_ID = "formation_id";
    public const string STYLE_IDS = "style_ids";
    public const string QUEST_SELECT_PARTY_ID = "select_party_id";

    // Keys of ranked fights.
    public const string BATTLE_USER_ID = "battle_user_id";
    public const string BATTLE_TYPE_ID = "battle_type_id";
    public const string BATTLE_TARGET_NO = "target_no";

    // Keys of Styles.
    public const string STYLE_ID = "style_id";
    public const string USER_STYLE_ID = "user_style_id";
    public const string SET_STYLE_ID = "set_style_id";
    public const string SKILL_ID = "skill_id";
    public const string AWAKE_COUNT = "awake_count";
    public const string ITEM_LIST = "item_list";
    public const string EDIT_TYPE_ID = "edit_type_id";
    public const string SLOT_ID = "slot_id";

    // Keys of equipment, orbs and items.
    public const string EQ_ID = "eq_id";
    public const string EQ_TYPE_ID = "eq_type_id";
    public const string USER_EQ_ID = "user_eq_id";
    public const string USER_EQ_IDS = "user_eq_ids";
    public const string APP_RATE = "app_rate";
    public const string LOCK_FLAG = "lock_flag";
    public const string USER_ORB_ID = "user_orb_id";
    public const string USER_ORB_IDS = "user_orb_ids";
    public const string ITEM_ID = "item_id";
    public const string ITEM_COUNT = "item_count";

    // Keys of gacha and shop.
    public const string GACHA_TYPE_ID = "gacha_type_id";
    public const string GACHA_ID = "gacha_id";
    public const string GACHA_COUNT = "gacha_count";

    /// <summary>Whether the button at half price was pressed, and not the one at full price.</summary>
    public const string HALF_PRICE_FLAG = "half_price_flag";
    public const string PAYMENT_ID = "payment_id";
    public const string BUY_TYPE_ID = "buy_type_id";
    public const string SHOP_ID = "shop_id";
    public const string BUY_COUNT = "buy_count";
    public const string RECEIPT = "receipt";

    // Keys of presents, missions and the account.
    public const string PRESENT_TYPE_ID = "present_type_id";
    public const string PAGE_NO = "page_no";
    public const string PRESENT_IDS = "present_ids";
    public const string MISSION_TYPE_ID = "mission_type_id";
    public const string MISSION_IDS = "mission_ids";
    public const string SERIAL_CODE = "serial_code";
    public const string PASS = "pass";
    public const string TRANCEFAR_ID = "trancefar_id";

    // Keys of friends, inquiries, the vote and the party.
    public const string USER_CODE = "user_code";
    public const string UPDATE_TYPE_ID = "update_type_id";
    public const string INQUIRY_TYPE_ID = "inquiry_type_id";
    public const string REPLY_FLAG = "reply_flag";
    public const string MAIL_ADDRESS = "mail_address";
    public const string BODY_TEXT = "body_text";
    public const string CHARA_ID = "chara_id";
    public const string ALL_FLAG = "all_flag";
    public const string AUTO_TYPE_ID = "auto_type_id";
    public const string POS_ID = "pos_id";
    public const string PARTY_LIST = "party_list";

    // Result codes.
    public const string ERROR_CODE_NONE = "0";
    public const string ERROR_CODE_POP_MSG = "1000";
    public const string ERROR_CODE_HOME_MSG = "2000";
    public const string ERROR_CODE_QUEST_MSG = "3000";
    public const string ERROR_CODE_BAD_STATUS = "9999";
    public const string ERROR_CODE_DATA_NOT_FOUND = "10000";
    public const string ERROR_CODE_MAINTENACE = "10001";
    public const string ERROR_CODE_FORCE_APP_UPDATE = "10002";
    public const string ERROR_CODE_FORCE_DOWNLOAD = "10003";
    public const string ERROR_CODE_SESSION = "10004";
}
