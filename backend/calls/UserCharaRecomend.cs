/*
 * Shows and takes votes for characters, both through a VoteBook made for the player. Posting
 * checks the character and the tickets before it votes, and then describes the same book, so the
 * answer includes the new votes.
 */
namespace MirelQuorin.Backend;

/// <summary>Returns the votes for the favourite character so far.</summary>
sealed class UserCharaRecomend : Call
{
    public override string Name => ApiConstants.API_USER_CHARA_RECOMMEND;

    public override object Answer(Account player, Request request) => new VoteBook(Context, player).Describe();
}

/// <summary>Votes, with one ticket or with all that are left.</summary>
sealed class UserCharaRecomendPost : Call
{
    public override string Name => ApiConstants.API_USER_CHARA_RECOMMEND_POST;

    public override object Answer(Account player, Request request)
    {
        var chara = Context.Master.Characters.Find(request.Text(ApiConstants.CHARA_ID)) ?? throw new RefusedException("その人には、投票できません。");
        var book = new VoteBook(Context, player);
        if (book.Tickets == 0) throw new RefusedException("今日の投票チケットは\nもうありません。");
        // With 3 tickets left, the flag casts 3 votes at once; without it, 1 is cast and 2 remain.
        book.Vote(chara, request.Flag(ApiConstants.ALL_FLAG) ? book.Tickets : 1);
        // Tickets is read again after the vote. The message appears only when this vote used the
        // last ticket; otherwise it is empty.
        return book.Describe(book.Tickets == 0 ? $"{chara.chara_name}に届きました。\nまた明日も、投票できます。" : "");
    }
}
