/*
 * Supplies the fixed pieces from which paths of content files are put together: folders, endings
 * of names, and extensions. ContentPath joins name and extension as they come and encrypts only
 * the name, with its ending, so a changed ending leads to a different stored file. All strings and
 * numbers here are const and therefore copied into each assembly that uses them; after a change,
 * those must be compiled again. The folder list is instead one shared object.
 */
namespace MirelQuorin;

/// <summary>Extensions, names and endings of content files and list files, including some that the current content doesn't use.</summary>
public static class FileConstants
{
    /// <summary>
    /// Extensions include the dot, because ContentPath puts them directly after the name and
    /// TryParse cuts them off with it.
    /// </summary>
    public const string EXTENTION_PNG = ".png";
    public const string EXTENTION_JPG = ".jpg";
    public const string EXTENTION_GIF = ".gif";
    public const string EXTENTION_BMP = ".bmp";
    public const string EXTENTION_USM = ".usm";
    public const string EXTENTION_ACB = ".acb";
    public const string EXTENTION_AWB = ".awb";
    public const string EXTENTION_BIN = ".bin";
    public const string EXTENTION_TXT = ".txt";
    public const string EXTENTION_META = ".meta";
    /// <summary>
    /// ContentPath.Archive pairs this with a name in lower case, so capitals in the name of an
    /// archive never reach its path.
    /// </summary>
    public const string EXTENTION_ASSET_BUNDLE = ".aba";

    /// <summary>Folder of the two cue sheets that come with the application.</summary>
    public const string ATOM_LOAD_PATH = "Android/";

    /// <summary>
    /// 1024 * 1024.
    /// </summary>
    public const int STREAMING_BYTE = 1048576;

    // List files. All of them are followed by ".txt", except for the list of all Styles.
    public const string LOCAL_HELP_LIST = "23c6048f";
    public const string LOCAL_MST_CHARA_LIST = "3f7d0618";
    /// <summary>
    /// Contains its own extension, so nothing may be appended.
    /// </summary>
    public const string LOCAL_MST_STYLE_LIST = "1088623h.ndq";
    public const string LOCAL_USER_CHARA_LIST = "45c90663";
    public const string LOCAL_USER_STYLE_LIST = "47830695";
    public const string LOCAL_USER_EQ_LIST = "3465059a";

    /// <summary>
    /// Folder names have no slashes, because ContentPath.Folder sets the separator between type and
    /// folder.
    /// </summary>
    public const string SUB_FOLDER_BATTLE = "battle";
    public const string SUB_FOLDER_GACHA = "gacha";
    public const string SUB_FOLDER_LOGIN_BONUS = "loginbonus";
    public const string SUB_FOLDER_QUEST = "quest";

    /// <summary>
    /// ContentPath.ToReadable cuts an address at the first "?", so "a.png?ver=3" is looked up as
    /// "a.png". This key and the next both bring the "?", so only one of them can open a query.
    /// </summary>
    public const string CONTENT_VERSION = "?ver=";
    public const string CONTENT_RELEASE = "?release_id=";

    public const string FILE_OPTION_S = "_s";
    public const string FILE_OPTION_SS = "_ss";
    public const string FILE_OPTION_XS = "_xs";
    public const string FILE_OPTION_M = "_m";
    public const string FILE_OPTION_L = "_l";
    /// <summary>
    /// Longer endings such as "_summon_bg" and "_item_number_bg" also end like this, so a test with
    /// EndsWith must try those first.
    /// </summary>
    public const string FILE_OPTION_BG = "_bg";
    public const string FILE_OPTION_SUMMON_BG = "_summon_bg";
    public const string FILE_OPTION_Z = "_z";
    public const string FILE_OPTION_ZM = "_zm";
    public const string FILE_OPTION_BN = "_bn";
    public const string FILE_OPTION_PLUS = "_plus";
    public const string FILE_OPTION_HOME = "_home";
    public const string FILE_OPTION_MENU = "_menu";
    public const string FILE_OPTION_PARTY = "_party";
    public const string FILE_OPTION_QUEST = "_quest";
    public const string FILE_OPTION_LIST = "_list";
    public const string FILE_OPTION_DETAIL = "_detail";
    public const string FILE_OPTION_ICON = "_icon";
    public const string FILE_OPTION_MAIN = "_main";
    public const string FILE_OPTION_EFFECT = "_ef";
    public const string FILE_OPTION_LOOP = "_loop";
    /// <summary>
    /// With the character's id as name and folder, this gives "31/0A/0A_download.png".
    /// </summary>
    public const string FILE_OPTION_DOWNLOAD = "_download";
    public const string FILE_OPTION_GACHA = "_gacha";
    /// <summary>
    /// Has no underscore in front, so joined to an id it would follow without a separator.
    /// </summary>
    public const string FILE_OPTION_BATTLE_BG = "battle_bg";
    public const string FILE_OPTION_DUNGEON_AREA = "_dungeon_area";
    public const string FILE_OPTION_DUNGEON_EDGE = "_dungeon_edge";
    public const string FILE_OPTION_DUNGEON_BRUSH = "_dungeon_brush";
    public const string FILE_OPTION_DUNGEON_LOCK = "_dungeon_lock";
    /// <summary>
    /// This and the next three also begin without an underscore.
    /// </summary>
    public const string FILE_OPTION_QUEST_BG = "quest_bg";
    public const string FILE_OPTION_QUEST_FRAME = "quest_frame";
    public const string FILE_OPTION_QUEST_FRAME_PARTY = "quest_frame_party";
    public const string FILE_OPTION_QUEST_STORY_FRAME = "quest_frame_story";
    /// <summary>
    /// The default of ContentPath.Style. Plain enemy 12 has the id "FF010020", so its figure is
    /// named "ff010020_style.aba"; the folder keeps its capitals.
    /// </summary>
    public const string FILE_OPTION_STYLE = "_style";
    public const string FILE_OPTION_CUTIN = "_cut";
    public const string FILE_OPTION_SKILL = "_skill";
    public const string FILE_OPTION_STORY = "_story";
    public const string FILE_OPTION_LP = "_lp";
    public const string FILE_OPTION_BTN_BOSS = "_btn_boss";
    public const string FILE_OPTION_BTN_QUEST = "_btn_quest";
    public const string FILE_OPTION_BTN_GACHA = "_btn_gacha";
    public const string FILE_OPTION_BTN_BATTLE = "_btn_battle";
    public const string FILE_OPTION_BTN_BATTLE_GRAY = "_btn_battle_gray";
    public const string FILE_OPTION_BTN_DELETE = "_btn_delete";
    public const string FILE_OPTION_BTN_ADD = "_btn_add";
    public const string FILE_OPTION_ITEM_NUMBER_BG = "_item_number_bg";
    public const string FILE_OPTION_BALLOON = "_balloon";
    public const string FILE_OPTION_BTN_STORY_L = "_btn_story_l";
    public const string FILE_OPTION_BTN_STORY_S = "_btn_story_s";
    public const string FILE_OPTION_BTN_MISSION = "_btn_mission";
    /// <summary>
    /// Also ends with "_detail", so the ending alone doesn't tell the two apart.
    /// </summary>
    public const string FILE_OPTION_BTN_DETAIL = "_btn_detail";

    /// <summary>Ending of a rig's entry inside an archive.</summary>
    public const string FILE_RIG_DATA = "_SkeletonData";

    /// <summary>The content folders below the download root.</summary>
    public static readonly List<string> localDirList =
    [
        "11", "12", "13", "14", "15", "21", "21/1", "21/2", "21/3", "21/4", "21/9", "22", "23", "24", "30", "31", "32",
        "33", "33/1", "33/2", "33/3", "34", "34/1", "34/2", "34/3", "34/4", "34/5", "34/6", "34/7", "34/11", "34/12",
        "35", "40", "50", "60", "90", "90/1", "90/2", "90/3",
    ];
}
