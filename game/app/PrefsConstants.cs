namespace MirelQuorin;

/// <summary>The names of the settings that are stored on this machine.</summary>
public static class PrefsConstants
{
    public const string INSTALL_DATE = "install_date";
    public const string QUALITY_LEVEL = "quality_level";
    public const string DEVICE_TOKEN = "device_token";
    public const string QUEST_DECK_ID = "quest_deck_id";

    /// <summary>The selected difficulty of the map.</summary>
    public const string QUEST_MODE = "quest_mode";

    /// <summary>The chapter that was open last.</summary>
    public const string QUEST_GROUP_ID = "quest_group_id";

    /// <summary>The quest or story that was played last, if it had been cleared before; otherwise "".</summary>
    public const string QUEST_LATEST_ID = "quest_latest_id";
    public const string COMMON_USER_ID = "common_user_id";
    public const string TERMS_APPLY = "terms_apply";
    public const string IOS_ACCOUNT_SELECT = "iOS-Account-Select";

    /// <summary>The mail address of the last inquiry that was sent.</summary>
    public const string MAIL_ADDRESS = "mail_address";

    public const string GRAPHIC_SETTING = "GRAPHIC_SETTING";
    public const string GRAPHIC_CUTIN = "GRAPHIC_CUTIN";

    public const string BATTLE_AUTO = "battle_auto";
    public const string BATTLE_SPEED = "battle_speed";
    /// <summary>Followed by the number of a party.</summary>
    public const string P_AUTO_SELECT_ATTRIBUTEID = "P_AUTO_SELECT_ATTRIBUTEID_";
    public const string P_PARTY_LIST_FILTER = "P_PARTY_LIST_FILTER";
    public const string P_PARTY_LIST_SORT = "P_PARTY_LIST_SORT";
    public const string PVP_PARTY_ID = "PVP_PARTY_ID";

    // The sort orders and colour filters of the lists of Styles.
    public const string S_STYLE_LIST_SORT = "S_STYLE_LIST_SORT", S_STYLE_LIST_FILTER = "S_STYLE_LIST_FILTER";
    public const string S_STR_STYLE_LIST_SORT = "S_STR_STYLE_LIST_SORT", S_STR_STYLE_LIST_FILTER = "S_STR_STYLE_LIST_FILTER";
    public const string S_AWAKE_STYLE_LIST_SORT = "S_AWAKE_STYLE_LIST_SORT", S_AWAKE_STYLE_LIST_FILTER = "S_AWAKE_STYLE_LIST_FILTER";
    public const string S_GIFT_STYLE_LIST_SORT = "S_GIFT_STYLE_LIST_SORT", S_GIFT_STYLE_LIST_FILTER = "S_GIFT_STYLE_LIST_FILTER";
    public const string S_EQ_STYLE_LIST_SORT = "S_EQ_STYLE_LIST_SORT", S_EQ_STYLE_LIST_FILTER = "S_EQ_STYLE_LIST_FILTER";

    public const string DUNGEON_HELP = "DUNGEON_HELP";
    public const string DUNGEON_FORMATION_ID = "DUNGEON_FORMATION_ID";

    /// <summary>The party for the forest, as it is sent.</summary>
    public const string DUNGEON_STYLE_IDS = "DUNGEON_STYLE_IDS";
    public const string DUNGEON_SORT = "DUNGEON_SORT";
    public const string DUNGEON_SORT_TYPE = "DUNGEON_SORT_TYPE";

    public const string VOLUME_BGM = "sound_bgm";
    public const string VOLUME_SYSTEM = "sound_system";
    public const string VOLUME_VOICE = "sound_voice";
    public const string VOLUME_SWITCH_BGM = "sound_switch_bgm";
    public const string VOLUME_SWITCH_SYSTEM = "sound_switch_system";
    public const string VOLUME_SWITCH_VOICE = "sound_switch_voice";

    /// <summary>The call whose result the player hasn't seen yet, with all its values if the server must still receive it. See HttpManager.Open.cs.</summary>
    public const string OPEN_CALL = "open_call";

    /// <summary>Messages that the player hasn't read yet.</summary>
    public const string UNREAD_NEWS = "unread_news";

    /// <summary>Purchases that were begun and haven't been credited yet.</summary>
    public const string PENDING_LIST = "pending_list";

    /// <summary>
    /// Whether a setting stays when another player begins on this device. The others are choices in the game and explanations that were read. Reports and
    /// purchases that the server must still receive stay, and so does the message that an account was transferred, since it is stored before the new id.
    /// </summary>
    public static bool BelongsToDevice(string name) =>
        name is INSTALL_DATE or QUALITY_LEVEL or DEVICE_TOKEN or GRAPHIC_SETTING or GRAPHIC_CUTIN or TERMS_APPLY or OPEN_CALL or UNREAD_NEWS or PENDING_LIST
        || name.StartsWith("sound_", StringComparison.Ordinal) || name.StartsWith("window_", StringComparison.Ordinal);
}
