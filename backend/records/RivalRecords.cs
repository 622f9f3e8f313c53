/*
 * Builds the same kind of battle record from two sources. Other players come from the master data,
 * with their rank and experience taken from their standing in the Royale; the account's own entry
 * takes them from the Royale's state and place, and its icon and party from PlayerRecords.
 */
namespace MirelQuorin.Backend;

/// <summary>Describes the players in ミレルロワイヤル.</summary>
sealed class RivalRecords(ServerContext context, Royale royale)
{
    public UserBattleDto.BattleUserInfo Describe(Player other)
    {
        // The first Style stands for the whole party, so style_ids must not be empty.
        var leader = context.Master.Styles[other.style_ids[0]];
        var (party, styles) = context.Records.Party(other);
        var standing = royale.Standing(other);
        return new()
        {
            user_id = other.player_id,
            user_name = other.user_name,
            chara_id = leader.chara_id,
            style_id = leader.style_id,
            image_id = leader.style_id,
            battle_rank = Text(standing.Rank),
            rank_no = royale.PlaceOf(standing),
            battle_exp = standing.Exp,
            total_score = party.total_score,
            party_info = party,
            user_style_list = styles,
        };
    }

    /// <summary>Describes the player as one of them.</summary>
    public UserBattleDto.BattleUserInfo Describe(Account player, PlayerRecords records)
    {
        // Header also refills the account's stamina. The party is number 0, and unlike for the
        // others, the list of Styles stays empty.
        var (header, party) = (records.Header(), records.Party(0));
        return new()
        {
            user_id = player.UserId,
            user_name = player.Name,
            chara_id = header.icon_chara_id,
            style_id = header.icon_style_id,
            image_id = header.icon_image_id,
            battle_rank = Text(royale.State.Rank),
            rank_no = royale.Place,
            battle_exp = royale.State.Exp,
            total_score = party.total_score,
            party_info = party,
            user_style_list = [],
        };
    }
}
