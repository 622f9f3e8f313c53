/*
 * Checks that the news and posters of the home screen follow what the player has done. Each test
 * logs in, moves the clock or makes a call, and then asks for the news or for user_home again. A
 * poster's goal is the pair of link_type_id and load_url, the kind of scene and which one.
 */
namespace MirelQuorin.Tests.Backend;

/// <summary>The home screen announces what is new.</summary>
public sealed class PosterTests : ServerFixture
{
    /// <summary>
    /// Hall and AtLogin are compared with banner_type_id, Projector and Event with link_type_id.
    /// </summary>
    const int Hall = 3, AtLogin = 1, Projector = 24, Event = 25;
    const string Teller = "01000010", Meeting = "20000100011", Stall = "300001";

    /// <summary>A draw that can be made only once is no longer announced afterwards.</summary>
    [Fact]
    public async Task News_tell_of_no_draw_that_was_used()
    {
        const string flags = "旗あげの招待状";
        await Client.Begin();
        async Task<bool> Told() => (await Client.Get<UserHomeDto.UserNewsInfo>("user_news")).news_list.Exists(news => news.title.StartsWith(flags));
        Assert.True(await Told());
        await Client.Get<UserGachaDto.UserGachaExec>("user_gacha_exec", "gacha_id", "100011", "gacha_count", "1");
        Assert.False(await Told());
    }

    async Task<List<UserHomeDto.BannerInfo>> Posters() => (await Client.Get<UserHomeDto.UserHomeInfo>("user_home")).banner_list;

    [Fact]
    public async Task Posters_lead_to_the_scene_that_opened_last_until_it_is_read()
    {
        await Client.Begin();
        for (var visit = 1; visit <= 7; visit++)
        {
            Server.Cheats.Pass("1d");
            // Posters shown at login are left out. On each of the seven days the others must lead
            // to exactly two different goals.
            var hung = (await Posters()).FindAll(poster => poster.banner_type_id != AtLogin);
            Assert.Equal(2, hung.Select(Goal).Distinct().Count());
        }

        var posters = await Posters();
        Assert.Equal((Projector, Teller), Goal(posters.Single(poster => poster.banner_type_id == Hall)));
        Assert.Equal((Projector, Teller), Goal(posters.First(poster => poster.banner_type_id == AtLogin)));

        // Reading this scene is what moves the hall's poster on to the event.
        await Client.Get<UserStoryDto.UserStoryInfo>("user_story", "story_id", Meeting);
        Assert.Equal((Event, Stall), Goal((await Posters()).Single(poster => poster.banner_type_id == Hall)));

        static (int, string) Goal(UserHomeDto.BannerInfo poster) => (poster.link_type_id, poster.load_url);
    }

    /// <summary>The scenes of a character are listed with their Styles. Most Mirel haven't joined yet when their scene opens.</summary>
    [Fact]
    public async Task Posters_lead_only_to_characters_who_have_joined()
    {
        await Client.Begin();
        var shown = new List<string>();
        // Posters change from day to day, so many days are gathered before judging.
        for (var visit = 1; visit <= 40; visit++)
        {
            Server.Cheats.Pass("1d");
            shown.AddRange((await Posters()).Where(poster => poster.link_type_id == Projector).Select(poster => poster.load_url));
        }
        // Without this, the next check would also pass if no such poster had ever been shown.
        Assert.NotEmpty(shown);
        Assert.DoesNotContain("", shown);
    }
}
