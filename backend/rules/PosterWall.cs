namespace MirelQuorin.Backend;

/// <summary>The posters of the home screen. They show a player what is new.</summary>
public sealed class PosterWall(World world, Account player)
{
    const int ShownAtLogin = 1, Small = 2, Large = 3;

    /// <summary>Goals of posters that aren't always there, or where scenes wait.</summary>
    const int Summoning = 11, Projector = 24, Event = 25, Forest = 26;

    readonly QuestBook book = new(world, player);

    /// <summary>
    /// Two hang on the home screen: to the latest scene that waits to be read, else the last that is due, and the small one never to the same
    /// as the large one above it. The others are shown at login, what is new before the rest.
    /// </summary>
    public List<UserHomeDto.BannerInfo> Posters()
    {
        var due = world.Master.Banners.Where(poster => poster.visit <= player.Visits && Leads(poster.link_type_id, poster.load_url))
            .ToLookup(poster => poster.banner_type_id);
        var large = due[Large].OrderBy(Newest).TakeLast(1).ToList();
        var small = due[Small].Where(poster => !large.Exists(other => Goal(other) == Goal(poster))).OrderBy(Newest).TakeLast(1);
        return
        [
            .. from poster in due[ShownAtLogin].OrderByDescending(poster => Math.Max(poster.visit, Newest(poster))).Concat(small).Concat(large)
            select new UserHomeDto.BannerInfo
            {
                banner_id = poster.banner_id,
                banner_type_id = poster.banner_type_id,
                link_type_id = poster.link_type_id,
                load_url = poster.link_type_id == Projector ? Page(Scene(poster)) : poster.load_url,
            },
        ];

        int Newest(Banner poster) => Since(Scene(poster));
        static (int, string) Goal(Banner poster) => (poster.link_type_id, poster.load_url);
    }

    /// <summary>Posters hang, and news are told, as long as the way that they show is open.</summary>
    public bool Leads(int link, string target) => link switch
    {
        Summoning when target != "" => new GachaBook(world, player).Groups(omikuzi: false).Any(group => group.gacha_group_id == target),
        Event when target != "" => book.HasBegun(target),
        Forest => book.IsOpen(QuestType.DUNGEON),
        _ => true,
    };

    /// <summary>The latest scene that waits where a poster leads.</summary>
    Quest? Scene(Banner poster) => poster.link_type_id switch
    {
        // A scene whose Mirel has no Style here yet can't be reached.
        Projector => book.Unread(QuestType.CHARA).Where(scene => Page(scene) != "").MaxBy(Since),
        Event => book.Unread(QuestType.EVENT).Where(scene => scene.quest_group_id == poster.load_url).MaxBy(Since),
        _ => null,
    };

    /// <summary>The login that opened a scene; 0 for one that needed none.</summary>
    int Since(Quest? scene) => scene == null ? 0 : Math.Max(scene.visit, book.Group(scene).visit);

    /// <summary>Before the projector everybody's scenes lie with their Styles.</summary>
    string Page(Quest? scene) => player.Styles.Find(style => world.Master.Styles[style.Id].chara_id == scene?.chara_id)?.Id ?? "";
}
