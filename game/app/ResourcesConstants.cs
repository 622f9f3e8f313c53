namespace MirelQuorin;

/// <summary>Names for <see cref="Resources"/>: templates, atlases of small pictures, and parts of these pictures' names.</summary>
public static class ResourcesConstants
{
    public const string COMMON_FIRST_MESSAGE_CHARA_PANEL_TEMPLATE = "Prefab/Common/SimpleCharaMessagePanelPrefab";
    public const string COMMON_TUTORIAL_POPUP_TEMPLATE = "Prefab/Common/CommonTutorialPopUp";
    public const string COMMON_LOGIN_TEMPLATE = "Prefab/Common/DLSiteLoginPrefab";
    public const string GACHA_FIRST_GET_CHARA_PANEL_TEMPLATE = "Prefab/Gacha/GachaFirstGetCharacterUSMPanel";

    public const string TEXTURE_ATLAS_PARTS = "Texture/Common/AtlasParts";
    public const string TEXTURE_ATLAS_STYLE_TYPE_ROLE = "Texture/Common/AtlasStyleTypeRole";
    public const string TEXTURE_ATLAS_PARTY = "Texture/Party/AtlasParty";
    public const string TEXTURE_ATLAS_QUEST = "Texture/Quest/AtlasQuest";
    public const string TEXTURE_ATLAS_DUNGEON = "Texture/Dungeon/AtlasDungeon";
    public const string TEXTURE_ATLAS_GACHA = "Texture/Gacha/AtlasGacha";

    /// <summary>Followed by a rarity.</summary>
    public const string TEXTURE_GACHA_RARERITY_FILE_PATH = "gacha_rare_";

    /// <summary>The format of a rarity's large picture.</summary>
    public const string RARE_STAR = "rare_{0:D1}_l";
}
