namespace MirelQuorin;

/// <summary>The pictures of the stars that show a rarity.</summary>
static class RarityStars
{
    public static Picture? Large(int rarity) =>
        Resources.GetSprite(ResourcesConstants.TEXTURE_ATLAS_PARTS, string.Format(ResourcesConstants.RARE_STAR, rarity));

    public static Picture? Small(string rarity) =>
        Resources.GetSprite(ResourcesConstants.TEXTURE_ATLAS_GACHA, ResourcesConstants.TEXTURE_GACHA_RARERITY_FILE_PATH + rarity);
}
