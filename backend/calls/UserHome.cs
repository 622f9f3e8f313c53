namespace MirelQuorin.Backend;

/// <summary>The home screen opens. The first time of a day is a visit.</summary>
sealed class UserHome : Call
{
    /// <summary>0 would be closed, 1 coming soon.</summary>
    const string Open = "2";
    const int ShownAtLogin = 1;

    /// <summary>Goals of posters that aren't always there.</summary>
    const int Summoning = 11, Event = 25, Forest = 26;

    public override string Name => ApiConstants.API_USER_HOME;

    public override object Answer(Account player, Request request)
    {
        var master = World.Master;
        var bonuses = new Calendars(World, player).Visit();
        new PaymentBook(World, player, request.Platform).SendTheRest();
        var shops = new ShopBook(World, player);
        var records = RecordsOf(player);
        // At each place of the screen one poster hangs, the latest; the others are shown at login, what is new before the rest.
        var posters = master.Banners.Where(banner => banner.visit <= player.Visits && Leads(banner, player)).GroupBy(banner => banner.banner_type_id)
            .SelectMany(place => place.Key == ShownAtLogin ? place.OrderByDescending(banner => banner.visit) : place.TakeLast(1));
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
            banner_list =
            [
                .. from poster in posters
                select new UserHomeDto.BannerInfo
                {
                    banner_id = poster.banner_id,
                    banner_type_id = poster.banner_type_id,
                    link_type_id = poster.link_type_id,
                    load_url = poster.load_url,
                },
            ],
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
            item_list = records.Items(),
            party_info = records.Party(0),
        };
    }

    /// <summary>A poster hangs as long as the way that it shows is open.</summary>
    bool Leads(Banner poster, Account player) => poster.link_type_id switch
    {
        Summoning when poster.load_url != "" => new GachaBook(World, player).Groups(omikuzi: false).Any(group => group.gacha_group_id == poster.load_url),
        Event when poster.load_url != "" => new QuestBook(World, player).HasBegun(poster.load_url),
        Forest => new QuestBook(World, player) is var book && book.Groups(QuestBook.Forest).Any(book.IsOpen),
        _ => true,
    };

    static string Left(int days) => days > 0 ? $"あと{days}日" : "";

    UserHomeDto.NewInfo News(Account player, bool firstToday)
    {
        var missions = new MissionBook(World.Master, player);
        var unread = UserNews.Visible(World, player).Any(article => !player.News.ContainsKey(article.news_id));
        return new()
        {
            banner_flag = Flag(firstToday),
            news_flag = Flag(firstToday && unread),
            present_flag = Flag(player.Presents.Exists(present => !present.Received)),
            mission_flag = Flag(World.Master.Missions.Any(mission => missions.Status(mission) == MissionStatus.RECEIVE)),
            panel_mission_flag = Flag(missions.Card().Exists(missions.IsNew)),
            friend_flag = Flag(player.Friends.ContainsValue(FriendStatus.RECEIVE)),
            free_gacha_flag = Flag(new GachaBook(World, player).Buttons().Any(button => button.price == null)),
        };
    }
}
