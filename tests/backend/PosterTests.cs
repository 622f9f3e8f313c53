namespace MirelQuorin.Tests.Backend;

/// <summary>What is new is seen on the home screen.</summary>
public sealed class PosterTests : ServerFixture
{
    const int Hall = 3, AtLogin = 1, Projector = 24, Event = 25;
    const string Teller = "01000010", Meeting = "20000100011", Stall = "300001";

    async Task<List<UserHomeDto.BannerInfo>> Posters() => (await Client.Get<UserHomeDto.UserHomeInfo>("user_home")).banner_list;

    [Fact]
    public async Task They_lead_to_the_scene_that_opened_last_until_it_is_read()
    {
        await Client.Begin();
        for (var visit = 1; visit <= 7; visit++)
        {
            Server.Trial.Pass("1d");
            await Posters();
        }

        var posters = await Posters();
        Assert.Equal((Projector, Teller), Goal(posters.Single(poster => poster.banner_type_id == Hall)));
        Assert.Equal((Projector, Teller), Goal(posters.First(poster => poster.banner_type_id == AtLogin)));

        await Client.Get<UserStoryDto.UserStoryInfo>("user_story", "story_id", Meeting);
        Assert.Equal((Event, Stall), Goal((await Posters()).Single(poster => poster.banner_type_id == Hall)));

        static (int, string) Goal(UserHomeDto.BannerInfo poster) => (poster.link_type_id, poster.load_url);
    }
}
