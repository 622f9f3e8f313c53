/*
 * Lists the articles that the player may see, those with the highest visit number first, and marks
 * them as read. player.News maps an article to the day it was first listed, so it serves both as
 * the read mark and as the displayed date. The home screen uses Visible, too, to tell whether
 * anything is unread.
 */
using System.Globalization;

namespace MirelQuorin.Backend;

/// <summary>Opens the news and marks them as read.</summary>
sealed class UserNews : Call
{
    const int Tabs = 3;

    public override string Name => ApiConstants.API_USER_NEWS;
    public override bool NeedsPlayer => false;

    public override object Answer(Account player, Request request)
    {
        var news = Visible(Context, player).OrderByDescending(article => article.visit).ToList();
        // Must be evaluated before the loop below enters the articles, or no tab would be marked
        // as new. ToHashSet does that at once.
        var unread = news.Where(article => !player.News.ContainsKey(article.news_id)).Select(article => article.news_type_id).ToHashSet();
        var pictures = Context.Contents.Names(FileType.News).ToHashSet();
        // TryAdd keeps the date of an article that was listed before. It also makes sure that the
        // lookup for display_date finds an entry.
        foreach (var article in news) player.News.TryAdd(article.news_id, Context.Now.Date);
        return new UserHomeDto.UserNewsInfo
        {
            new_list = [.. Enumerable.Range(1, Tabs).Select(tab => Flag(unread.Contains(tab)))],
            news_list = news.ConvertAll(article => new UserHomeDto.NewsInfo
            {
                news_id = article.news_id,
                news_type_id = Text(article.news_type_id),
                title = article.title,
                display_date = player.News[article.news_id].ToString("yyyy/MM/dd", CultureInfo.InvariantCulture),
                image_url = pictures.Contains(article.news_id)
                    ? Context.Contents.AddressOf(ContentPath.Picture(FileType.News, article.news_id)) : "",
                link_id = article.link_id == 0 ? "" : Text(article.link_id),
                link_url = article.link_url,
                detail_text = FillRankingTimes(article, player),
            }),
        };
    }

    /// <summary>Fills in the times of an event's ranking, which differ for each player.</summary>
    string FillRankingTimes(News article, Account player)
    {
        // For an article that mentions the halves, link_url is the id of its event. Others return
        // here, before that lookup.
        if (!article.MentionsHalves) return article.detail_text;
        var ranking = new EventRanking(Context, player, Context.Master.Events[article.link_url]);
        return article.detail_text
            .Replace(News.FirstHalf, ranking.DatesOf(EventRanking.Period.First)).Replace(News.SecondHalf, ranking.DatesOf(EventRanking.Period.Second));
    }

    /// <summary>Returns the news, without those about events that haven't begun for this player, or about draws that are over.</summary>
    public static IEnumerable<News> Visible(ServerContext context, Account player)
    {
        var posters = new HomePosters(context, player);
        // A player without any visit is treated as being on the first, so articles for visit 1 can
        // be read before the home screen was ever opened. After 5 visits, those numbered up to 5
        // are shown.
        return context.Master.News.Where(article => article.visit <= Math.Max(1, player.Visits) && posters.IsAvailable(article.link_id, article.link_url));
    }
}
