using Engine;

namespace MirelQuorin.Tests;

/// <summary>A player who arrives once; the scripts go on from there.</summary>
public sealed class NewPlayer : IDisposable
{
    public string Folder { get; } = Directory.CreateTempSubdirectory("mirelquorin-home-").FullName;

    /// <summary>What went wrong on the first evening; "" if nothing did.</summary>
    public string Arrival { get; }

    public NewPlayer() => Arrival = Play("first-evening");

    public string Play(string script, string options = "")
    {
        var (code, errors) = DrivenGame.Play($"tests/home/{script}.txt --data \"{Folder}\" --speed 4 {options}");
        return code == 0 ? "" : errors;
    }

    public void Dispose() => Directory.Delete(Folder, true);
}

public class HomeTests(NewPlayer player) : IClassFixture<NewPlayer>
{
    [Fact]
    public void The_first_evening_brings_calendars_posters_and_news_in_this_order() => Assert.Equal("", player.Arrival);

    [Theory]
    [InlineData("ways", "")]
    [InlineData("developers", "--environment Development")]
    public void Whoever_has_arrived_can(string script, string options) => Assert.Equal("", player.Play(script, options));

    /// <summary>Calendars of an unknown kind, without pictures or without a day for today, and an evening without posters.</summary>
    [Fact]
    public void Nothing_that_cannot_be_shown_keeps_a_player_from_home() => GameScreens.Play(_ =>
    {
        ApiCommonDto.userHomeInfo = new()
        {
            user_info = new() { user_name = "座長", player_lv = "1", exp = "0", need_exp = "30", icon_style_id = "0", icon_image_id = "0" },
            home_bg = "home",
            new_info = new() { banner_flag = "1" },
            login_bonus_list =
            [
                new() { login_bonus_id = "1", login_bonus_type_id = "4", bonus_list = [] },
                new() { login_bonus_id = "2", login_bonus_type_id = "1", bonus_list = [] },
                new() { login_bonus_id = "3", login_bonus_type_id = "3", bonus_list = [new() { status = 3 }] },
            ],
        };
        Stage.Load("SCENE_HOME");
        Assert.True(GameScreens.Comes(() => HomeView.Exists && HomeView.Instance.Shown));
        Assert.False(LoginBonusView.Instance.Shown || LoginBannerView.Instance.Shown);
        ApiCommonDto.userHomeInfo = null;
    });

    [Theory]
    [InlineData(0, "")]
    [InlineData(5, "10x 1:5")]
    [InlineData(1200, "10000x 1000:1 100:2 10:0 1:0")]
    [InlineData(30000, "10000:3 1000:0 100:0 10:0 1:0")]
    [InlineData(125000, "")]
    public void A_calendar_draws_counts_sign_by_sign(int count, string signs) => Assert.Equal(signs,
        string.Join(' ', LoginBonusView.CountPictures(count).Select(sign => sign.Picture == "x" ? $"{sign.Power}x" : $"{sign.Power}:{sign.Picture}")));

    [Theory]
    [InlineData("06:00", 67)]
    [InlineData("06:01", 45)]
    [InlineData("17:59", 45)]
    [InlineData("18:00", 67)]
    public void Who_has_no_lines_greets_by_the_time_of_day(string time, int cue) => Assert.Equal(cue, HomeView.CueAt(DateTime.Parse(time)));
}
