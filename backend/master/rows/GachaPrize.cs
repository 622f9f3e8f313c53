/*
 * Holds one prize that a draw of a GachaGroup can give, with its rarity and reward.
 */
using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

public class GachaPrize
{
    public required string prize_id;
    [IdOf(typeof(GachaGroup))] public required string gacha_group_id;
    [Range(3, 6)] public required int rarity;
    public required string name;
    public required Reward reward;
}
