/*
 * Changes one place of a party by hand, or fills all of them automatically. Answer chooses Put or
 * Fill by the requested type, and both write directly into the party's array. A change of members
 * counts as an action for the player, while a request that leaves them the same doesn't.
 */
namespace MirelQuorin.Backend;

/// <summary>Changes or removes a member of a party, or fills the whole party.</summary>
sealed class UserPartyUpdate : Call
{
    const string Nobody = "0";

    public override string Name => ApiConstants.API_USER_PARTY_UPDATE;

    public override object Answer(Account player, Request request)
    {
        var number = request.Number(ApiConstants.PARTY_ID, 1, player.Parties.Count);
        var party = player.Parties[number - 1];
        // Needs a copy, because the array is changed in place and would otherwise be compared with
        // itself.
        var (before, free) = (party.Styles.ToArray(), party.Free);
        var auto = (AutoType)request.Number(ApiConstants.AUTO_TYPE_ID, 0, 9);
        if (auto == AutoType.SET_MANUAL)
        {
            Put(player, party.Styles, request.Number(ApiConstants.POS_ID, 1, party.Styles.Length) - 1, request.Text(ApiConstants.STYLE_ID));
            // Follows the change in Free: if it rises from 1 to 2, KeptFree rises by 1. It never
            // falls below 0.
            party.KeptFree = Math.Max(0, party.KeptFree + party.Free - free);
        }
        else Fill(player, party, auto);
        if (!before.SequenceEqual(party.Styles)) player.CountAction("party");
        return new UserPartyDto.UserPartyInfoUpdate { party_info = RecordsOf(player).Party(number - 1) };
    }

    /// <summary>Puts a Style at a position. If it is already in the party, the two members change places.</summary>
    void Put(Account player, string?[] members, int place, string style)
    {
        if (style == Nobody)
        {
            members[place] = null;
            return;
        }
        if (!player.Styles.Exists(owned => owned.Id == style)) throw new RefusedException("このイデアは、手もとにありません。");
        // Changing places keeps the same members, so the check for a repeated character isn't
        // needed for it.
        var from = Array.IndexOf(members, style);
        if (from >= 0)
        {
            (members[from], members[place]) = (members[place], members[from]);
            return;
        }
        members[place] = style;
        var chara = Chara(style);
        // The new member is already in the array and counts itself, so 2 means another Style of
        // the same character. Replacing that Style at its own place is allowed.
        if (members.Count(member => member != null && Chara(member) == chara) > 1)
            throw new RefusedException("同じミレルは、ひとつのパーティに\nひとりしか入れません。");
    }

    string Chara(string style) => Context.Master.Styles[style].chara_id;

    void Fill(Account player, Party party, AutoType auto)
    {
        var best = new AutoParty(Context, player).Best(auto == AutoType.SET_AUTO_SCORE ? null : (int)auto);
        if (best.Count == 0) throw new RefusedException("この色のイデアは、まだありません。");
        // Places beyond the end of the list are emptied: 3 Styles for 5 places leave the last two
        // without a member.
        for (var place = 0; place < party.Styles.Length; place++) party.Styles[place] = place < best.Count ? best[place].style_id : null;
        party.KeptFree = auto == AutoType.SET_AUTO_SCORE ? 0 : party.Free;
    }
}
