/*
 * Settles what is due and then describes the home screen. Visit comes first and returns the login
 * bonuses, then undelivered payments, event rankings and a finished Royale season are dealt with.
 * The answer is built only after these steps, so it shows the account as they left it. News works
 * out the marks for the screen's buttons.
 */
namespace MirelQuorin.Backend;

/// <summary>Opens the home screen. The first time on a day counts as a visit.</summary>
sealed class UserHome : Call
{
    /// <summary>Other values are 0 for closed and 1 for coming soon.</summary>
    const string Open = "2";

    public override string Name => ApiConstants.API_USER_HOME;

    public override object Answer(Account player, Request request)
    {
        var master = Context.Master;
        // A list that isn't empty is taken below as the sign of the day's first visit.
        var bonuses = new Calendars(Context, player).Visit();
        new PaymentBook(Context, player, request.Platform).SendUndelivered();
        EventRanking.PayAll(Context, player);
        new Royale(Context, player).EndFinishedSeason();
        // Flag and remaining time of a pass both come from DaysOfPass, so they agree: 3 days give
        // a set flag and "あと3日", 0 days a cleared flag and no text.
        var shops = new ShopBook(Context, player);
        return new UserHomeDto.UserHomeInfo
        {
            limited_15_flag = Flag(shops.DaysOfPass(CommonConstants.LIMITED_BONUS_15_SHOP_ID) > 0),
            limited_15_time = Left(shops.DaysOfPass(CommonConstants.LIMITED_BONUS_15_SHOP_ID)),
            limited_30_flag = Flag(shops.DaysOfPass(CommonConstants.LIMITED_BONUS_30_SHOP_ID) > 0),
            limited_30_time = Left(shops.DaysOfPass(CommonConstants.LIMITED_BONUS_30_SHOP_ID)),
            home_bg = master.Rules.home_bg,
            battle_open_flag = Open,
            panel_open_flag = Flag(new MissionBook(master, player).Card().Count > 0),
            post_open_flag = "1",
            omikuzi_open_flag = "1",
            new_info = News(player, firstToday: bonuses.Count > 0),
            login_bonus_list = bonuses,
            banner_list = new HomePosters(Context, player).Posters(),
            voice_list =
            [
                .. from line in master.Lines
                where line.chara_id == master.Styles.Find(player.IconStyle)?.chara_id
                select new UserHomeDto.VoiceInfo { cue_id = line.cue_id, voice_text = line.voice_text },
            ],
            item_type_list =
            [
                .. from tab in master.ItemTabs
                select new ItemEntity.ItemTypeInfo { tab_id = int.Parse(tab.tab_id), name = tab.name, item_type_ids = tab.item_type_ids },
            ],
            party_info = RecordsOf(player).Party(0),
        };
    }

    static string Left(int days) => days > 0 ? $"あと{days}日" : "";

    /// <summary>
    /// The banner and news marks depend on firstToday, so they are set only in the answer that
    /// brings the bonuses. The other marks are set whenever their own condition holds.
    /// </summary>
    UserHomeDto.NewInfo News(Account player, bool firstToday)
    {
        var missions = new MissionBook(Context.Master, player);
        // Only looks whether an article is missing from player.News and doesn't enter it. That
        // happens when UserNews is opened, so looking at the home screen leaves the news unread.
        var unread = UserNews.Visible(Context, player).Any(article => !player.News.ContainsKey(article.news_id));
        return new()
        {
            banner_flag = Flag(firstToday),
            news_flag = Flag(firstToday && unread),
            present_flag = Flag(player.Presents.Exists(present => !present.Received)),
            mission_flag = Flag(Context.Master.Missions.Any(mission => missions.Status(mission) == MissionStatus.RECEIVE)),
            panel_mission_flag = Flag(missions.Card().Exists(missions.IsNew)),
            friend_flag = Flag(player.Friends.ContainsValue(FriendStatus.RECEIVE)),
            free_gacha_flag = Flag(new GachaBook(Context, player).Buttons().Any(button => button.price == null)),
        };
    }
}
