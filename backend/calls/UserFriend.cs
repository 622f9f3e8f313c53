/*
 * Serves the friend scene: the list of friends, another player's details, suggestions and the
 * search by code. Other players come from the master data, while the player's relation to them is
 * kept in player.Friends. Only opening the scene changes anything here; the other calls just read.
 */
namespace MirelQuorin.Backend;

/// <summary>Opens the friend scene. Players whom the player asked for friendship last time have accepted by now.</summary>
sealed class UserFriend : Call
{
    public override string Name => ApiConstants.API_USER_FRIEND;

    public override object Answer(Account player, Request request)
    {
        // A request sent during one visit turns into a mutual friendship at the next opening. This
        // only replaces values of existing keys, and it runs before the list is built, so the
        // answer already shows the new friends.
        foreach (var (other, status) in player.Friends)
            if (status == FriendStatus.SEND) player.Friends[other] = FriendStatus.EACH;
        return new UserFriendDto.UserFriendInfo { friend_list = RecordsOf(player).Friends() };
    }
}

/// <summary>Returns another player's card and party.</summary>
sealed class UserFriendDetail : Call
{
    public override string Name => ApiConstants.API_USER_FRIEND_DETAIL;

    public override object Answer(Account player, Request request)
    {
        var other = Context.Master.Players.Find(request.Text(ApiConstants.FRIEND_USER_ID)) ?? throw new RefusedException("この座長は、もう旅に出てしまいました。");
        return new UserFriendDto.UserFriendDetail { friend_info = RecordsOf(player).Describe(other), party_info = Context.Records.Party(other).Party };
    }
}

/// <summary>Suggests some players as friends, different ones each time.</summary>
sealed class UserFriendRecomend : Call
{
    const int AtOnce = 5;

    public override string Name => ApiConstants.API_USER_FRIEND_RECOMEND;

    public override object Answer(Account player, Request request)
    {
        var records = RecordsOf(player);
        // Only players without any relation to the player are suggested. ToArray makes a copy, so
        // that the shuffle doesn't reorder the master data.
        var strangers = Context.Master.Players.Where(other => records.FriendStatusOf(other) == FriendStatus.NONE).ToArray();
        Context.Random.Shuffle(strangers);
        // With fewer than five strangers left, all of them are returned, and with none the list is
        // empty.
        return new UserFriendDto.UserFriendInfo { friend_list = [.. strangers.Take(AtOnce).Select(records.Describe)] };
    }
}

/// <summary>Finds a player by their code.</summary>
sealed class UserFriendSearch : Call
{
    public override string Name => ApiConstants.API_USER_FRIEND_SEARCH;

    public override object Answer(Account player, Request request)
    {
        var code = request.Code(ApiConstants.USER_CODE);
        // Checked before the search, so that the player's own code gets its own message instead of
        // "not found".
        if (code == player.UserCode) throw new RefusedException("自分には、申請できません。");
        // Codes are derived from each player by MasterRecords.UserCode, so the search compares
        // them one by one. Unlike the suggestions, it also finds players who are already friends.
        var found = Context.Master.Players.FirstOrDefault(other => MasterRecords.UserCode(other) == code)
            ?? throw new RefusedException("このIDの座長は\n見つかりませんでした。");
        return new UserFriendDto.UserFriendInfo { friend_list = [RecordsOf(player).Describe(found)] };
    }
}
