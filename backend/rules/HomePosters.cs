namespace MirelQuorin.Backend;

/// <summary>The posters of the home screen, which show a player what is new.</summary>
public sealed class HomePosters(ServerContext context, Account player)
{
    const int ShownAtLogin = 1, Small = 2, Large = 3;

    /// <summary>Link types whose target isn't always available, or where new scenes can wait.</summary>
    const int Summoning = 11, Projector = 24, Event = 25, Forest = 26;

    readonly QuestBook book = new(context, player);

    /// <summary>
    /// Two posters stay on the home screen, a large and a small one: those for the latest unread scene, or else the latest that are due. The small one
    /// never leads to the same place as the large one. The others are shown at login, the newest first.
    /// </summary>
    public List<UserHomeDto.BannerInfo> Posters()
    {
        var due = context.Master.Banners.Where(poster => poster.visit <= player.Visits && IsAvailable(poster.link_type_id, poster.load_url))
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
                load_url = poster.link_type_id == Projector ? StyleOf(Scene(poster)) : poster.load_url,
            },
        ];

        int Newest(Banner poster) => OpeningVisit(Scene(poster));
        static (int, string) Goal(Banner poster) => (poster.link_type_id, poster.load_url);
    }

    /// <summary>Whether the target of a link is available. Otherwise posters and news about it aren't shown.</summary>
    public bool IsAvailable(int link, string target) => link switch
    {
        Summoning when target != "" => new GachaBook(context, player).Groups(omikuzi: false).Any(group => group.gacha_group_id == target),
        Event when target != "" => book.HasBegun(target),
        Forest => book.IsOpen(QuestType.DUNGEON),
        _ => true,
    };

    /// <summary>Returns the latest unread scene at the target of a poster.</summary>
    Quest? Scene(Banner poster) => poster.link_type_id switch
    {
        // Scenes of a character can only be reached if the player has one of its Styles.
        Projector => book.Unread(QuestType.CHARA).Where(scene => StyleOf(scene) != "").MaxBy(OpeningVisit),
        Event => book.Unread(QuestType.EVENT).Where(scene => scene.quest_group_id == poster.load_url).MaxBy(OpeningVisit),
        _ => null,
    };

    /// <summary>Returns the number of visits that opened a scene; 0 if it needed none.</summary>
    int OpeningVisit(Quest? scene) => scene == null ? 0 : Math.Max(scene.visit, book.Group(scene).visit);

    /// <summary>Returns the Style under which a character's scenes are listed, or "" if the player has none.</summary>
    string StyleOf(Quest? scene) => player.Styles.Find(style => context.Master.Styles[style.Id].chara_id == scene?.chara_id)?.Id ?? "";
}
