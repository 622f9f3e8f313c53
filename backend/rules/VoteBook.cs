namespace MirelQuorin.Backend;

/// <summary>The vote for the favourite character. The server adds invented votes, a few more each day.</summary>
public sealed class VoteBook(ServerContext context, Account player)
{
    public int Tickets => Math.Max(0, context.Master.Rules.vote_count - player.Today["vote"]);

    public void Vote(Chara chara, int tickets)
    {
        player.CountAction("vote", tickets);
        player.CountAction(Key(chara), tickets);
    }

    public int Votes(Chara chara)
    {
        // The character's id is the seed of the invented votes. It is multiplied because the results of consecutive seeds would rise in the order of the list.
        var random = new Random(unchecked(Convert.ToInt32(chara.chara_id, 16) * (int)2654435761));
        return random.Next(700, 1900) + random.Next(12, 60) * player.Visits + player.Ever[Key(chara)];
    }

    static string Key(Chara chara) => "vote " + chara.chara_id;

    public UserHomeDto.UserCharaRecomend Describe(string message = "") => new()
    {
        post_count = Text(Tickets),
        post_max_count = Text(context.Master.Rules.vote_count),
        post_image_bg = "vote_bg",
        post_image_detail = "vote_detail",
        recomend_list = [.. context.Master.Characters.Select(chara =>
            new UserHomeDto.CharaRecomendInfo { chara_id = chara.chara_id, post_count = Text(Votes(chara)) })],
        post_message = message,
    };
}
