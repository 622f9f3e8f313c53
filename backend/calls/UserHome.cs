namespace MirelQuorin.Backend;

/// <summary>The home screen opens. The first time of a day is a visit.</summary>
sealed class UserHome : Call
{
    const string Open = "2";

    enum Place { Login = 1, Small = 2, Large = 3 }

    public override string Name => ApiConstants.API_USER_HOME;
    public override TimeSpan Repeats => AskedAgain;

    public override object Answer(Account player, Request request)
    {
        var master = World.Master;
        var bonuses = new Calendars(World, player).Visit();
        var records = Tell(player);
        var banners = master.Banners.Where(banner => banner.visit <= player.Visits).ToList();
        return new UserHomeDto.UserHomeInfo
        {
            limited_15_flag = "0",
            limited_15_time = "",
            limited_30_flag = "0",
            limited_30_time = "",
            home_bg = master.Rules.home_bg,
            battle_open_flag = Open,
            panel_open_flag = MasterRecords.Flag(new MissionBook(master, player).Card().Count > 0),
            post_open_flag = "1",
            omikuzi_open_flag = "1",
            new_info = News(player, firstToday: bonuses.Count > 0),
            login_bonus_list = bonuses,
            // One poster hangs at each of the two places: the latest.
            banner_list =
            [
                .. from banner in banners
                where banner.banner_type_id == (int)Place.Login || banner == banners.Last(other => other.banner_type_id == banner.banner_type_id)
                select new UserHomeDto.BannerInfo
                {
                    banner_id = banner.banner_id, banner_type_id = banner.banner_type_id, link_type_id = banner.link_type_id, load_url = banner.load_url,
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

    UserHomeDto.NewInfo News(Account player, bool firstToday)
    {
        var missions = new MissionBook(World.Master, player);
        return new()
        {
            banner_flag = MasterRecords.Flag(firstToday),
            news_flag = MasterRecords.Flag(firstToday && UserNews.Visible(World.Master, player).Any(article => !player.News.ContainsKey(article.news_id))),
            present_flag = MasterRecords.Flag(player.Presents.Exists(present => !present.Received)),
            mission_flag = MasterRecords.Flag(World.Master.Missions.Any(mission => missions.Status(mission) == MissionStatus.RECEIVE)),
            panel_mission_flag = MasterRecords.Flag(missions.Card().Exists(cell => missions.IsReached(cell) && !player.Ever.Paid.Contains(cell.cell_id))),
            friend_flag = MasterRecords.Flag(player.Friends.ContainsValue(FriendStatus.RECEIVE)),
            free_gacha_flag = MasterRecords.Flag(new GachaBook(World, player).Buttons().Any(button => button.price == null)),
        };
    }
}
