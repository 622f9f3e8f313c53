/*
 * Gives code a shared vocabulary for picking a sound: the name of a cue sheet and the number of a
 * cue. Nothing here runs or holds state; these are compile-time constants in groups for music,
 * system, battle, character lines and stories. A number alone doesn't identify a sound, because 1
 * to 13 occur both as attacks and as character lines, so callers must know which sheet they mean.
 * The compiler copies constants into the assemblies that use them, so after a change those must be
 * compiled again too.
 */
namespace MirelQuorin;

/// <summary>Names of cue sheets and numbers of cues. They include cues that stories, rigs and tables play by number, so that no number is used twice.</summary>
public static class SoundConstants
{
    public const string CUESHEET_BGM = "CS-BGM-Main";
    public const string CUESHEET_BGM_GACHA = "CS-BGM-Gacha";
    public const string CUESHEET_BGM_BATTLE = "CS-BGM-Battle";
    /// <summary>
    /// Begins with the whole of CUESHEET_BGM_BATTLE, as CUESHEET_BGM_STORY_EVENT does with
    /// CUESHEET_BGM_STORY. Compare complete names, since a test of the beginning would confuse the
    /// two.
    /// </summary>
    public const string CUESHEET_BGM_BATTLE_CLEAR = "CS-BGM-BattleClear";
    public const string CUESHEET_BGM_STORY = "CS-BGM-Story";
    public const string CUESHEET_BGM_STORY_EVENT = "CS-BGM-StoryEvent";
    public const string CUESHEET_BGM_PV = "CS-BGM-PV";
    public const string CUESHEET_SYSTEM = "CS-SE-System";
    public const string CUESHEET_GACHA = "CS-SE-Gacha";
    public const string CUESHEET_STYLE_EQ = "CS-SE-StyleEQ";
    public const string CUESHEET_STAGE = "CS-SE-Stage";
    public const string CUESHEET_BATTLE = "CS-SE-Battle";

    // Followed by the id of a picture or of a story.
    public const string CUESHEET_UNIT = "CS-SE-Unit-";
    /// <summary>
    /// The closing hyphen keeps the prefixes apart: "CS-SE-UnitBattle-" doesn't begin with
    /// "CS-SE-Unit-". An id is appended directly, so CUESHEET_STORY and "12" give "CS-SE-Story-12".
    /// </summary>
    public const string CUESHEET_UNIT_BATTLE = "CS-SE-UnitBattle-";
    public const string CUESHEET_STORY = "CS-SE-Story-";

    public const int BGM_BASE = 1001;
    public const int BGM_QUEST = 2001;
    public const int BGM_GACHA = 3001;
    public const int BGM_IN_BATTLE = 4001;
    public const int BGM_BATTLE_CLEAR = 4010;
    public const int BGM_STORY = 5001;
    public const int BGM_PV = 9001;
    /// <summary>
    /// Lies below the other music numbers, which start at 1001, so a test for 1000 and above would
    /// miss it.
    /// </summary>
    public const int BGM_ADULT = 999;

    public const int SYSTEM_START = 101;
    public const int SYSTEM_CLICK = 102;
    public const int SYSTEM_REWARD = 103;
    /// <summary>
    /// The numbers have gaps, here from 104 to 109, so a cue can't be found by counting on from
    /// SYSTEM_START.
    /// </summary>
    public const int SYSTEM_GOLD = 110;
    public const int SYSTEM_GIFT = 111;
    public const int SYSTEM_REVOLUTION_START = 112;
    public const int SYSTEM_REVOLUTION_EFFECT = 113;
    public const int SYSTEM_STR_EFFECT = 116;
    public const int SYSTEM_AWAKE_EFFECT = 117;
    public const int SYSTEM_AWAKE_SUCCESS = 118;
    public const int SYSTEM_AWAKE_FAILD = 119;
    public const int SYSTEM_GACHA_START = 121;
    public const int SYSTEM_GACHA_START_TEXT = 122;
    public const int SYSTEM_GACHA_RESULT = 123;
    public const int SYSTEM_GACHA_CARD = 124;
    public const int SYSTEM_GACHA_CHARA_TEXT = 125;
    public const int SYSTEM_GACHA_CHARA = 126;
    public const int SYSTEM_GACHA_CHANGE = 127;
    public const int SYSTEM_GACHA_WHITE_OUT = 128;

    public const int BATTLE_START = 201;
    public const int BATTLE_CLEAR = 202;
    public const int BATTLE_GAME_ORVER = 203;
    public const int BATTLE_LVUP = 205;

    // The sound of an attack: the attacker's character id, read as a hexadecimal number.
    public const int BATTLE_ATTACK_01 = 1;
    public const int BATTLE_ATTACK_02 = 2;
    public const int BATTLE_ATTACK_03 = 3;
    public const int BATTLE_ATTACK_04 = 4;
    public const int BATTLE_ATTACK_05 = 5;
    public const int BATTLE_ATTACK_06 = 6;
    public const int BATTLE_ATTACK_07 = 7;
    public const int BATTLE_ATTACK_08 = 8;
    public const int BATTLE_ATTACK_09 = 9;
    /// <summary>
    /// From here on the hexadecimal reading matters: "0A" gives 10, while "10" would give 16.
    /// </summary>
    public const int BATTLE_ATTACK_0A = 10;
    public const int BATTLE_ATTACK_0B = 11;
    public const int BATTLE_ATTACK_0C = 12;
    public const int BATTLE_ATTACK_0D = 13;
    /// <summary>
    /// "FF" is 15 * 16 + 15 = 255, far outside the run from 1 to 13, so a loop over that run
    /// doesn't reach it.
    /// </summary>
    public const int BATTLE_ATTACK_FF = 255;

    // The lines of a character.
    public const int STYLE_INTRO = 1;
    public const int STYLE_WARD = 2;
    public const int STYLE_LOGIN = 3;
    public const int STYLE_WaitDayA = 4;
    public const int STYLE_WaitDayB = 5;
    public const int STYLE_WaitNightA = 6;
    public const int STYLE_WaitNightB = 7;
    public const int STYLE_PARTY = 8;
    public const int STYLE_LVUP = 9;
    public const int STYLE_STRENGTH = 10;
    public const int STYLE_AWAKE = 11;
    public const int STYLE_LIKE = 12;
    public const int STYLE_LOVE = 13;
    public const int STYLE_ADULT = 14;
    public const int STYLE_PANT = 15;
    public const int STYLE_BATTLE_START = 16;
    public const int STYLE_ATTACK = 17;
    public const int STYLE_CRITICAL = 18;
    public const int STYLE_DAMAGE = 19;
    public const int STYLE_STATE = 20;
    public const int STYLE_DOWN = 21;
    public const int STYLE_MONSTER_KILL = 22;
    public const int STYLE_BATTLE_CLEAR = 23;
    public const int STYLE_SKILL_ATTACK_A = 24;
    public const int STYLE_SKILL_ATTACK_B = 25;
    public const int STYLE_SKILL_ATTACK_W = 26;
    public const int STYLE_SKILL_BOOST_A = 27;
    public const int STYLE_SKILL_BOOST_B = 28;
    public const int STYLE_SPECIAL = 29;
    public const int STYLE_WaitDayRandom = 45;
    public const int STYLE_WaitNightRandom = 67;

    // Values that stories can use instead of the number of a cue.
    public const int STORY_SCRIPT_CONTROL_SOUND_STOP = -1;
    /// <summary>
    /// The control values are negative and the cue numbers here are positive, so one field can hold
    /// either without a clash.
    /// </summary>
    public const int STORY_SCRIPT_CONTROL_SOUND_PAUSE_ON = -2;
    public const int STORY_SCRIPT_CONTROL_SOUND_PAUSE_OFF = -3;

    /// <summary>
    /// The suffix is required, because a plain .7 is a double, which C# doesn't convert to float
    /// implicitly.
    /// </summary>
    public const float DEFAULT_VOLUME = .7f;
}
