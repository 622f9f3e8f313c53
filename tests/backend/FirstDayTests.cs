/*
 * Plays a new account against the server that ServerFixture provides, then reads back what was
 * stored. The name tests start a game with one name and log in afterwards to see whether it was
 * refused, kept or altered. The long test follows the order of a first session, with the download
 * lists before the home screen, and then restarts the server to compare a second visit with the
 * first. Post serves where a refusal is expected, because its answer carries error_msg.
 */
using System.Security.Cryptography;
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

/// <summary>A new player's way from the title to the home screen, and back on the next day.</summary>
public sealed class FirstDayTests : ServerFixture
{
    /// <summary>
    /// White space at the ends doesn't count towards the length: the third name has three
    /// characters and is still too short. The fourth has 13, one too many, and gets the same
    /// message as the short ones.
    /// </summary>
    [Theory]
    [InlineData("", "2文字以上")]
    [InlineData("あ", "2文字以上")]
    [InlineData("　 \u00a0", "2文字以上")]
    [InlineData("あいうえおかきくけこさしす", "2文字以上")]
    [InlineData("改\n行", "見えない")]
    [InlineData("\u200b\u200b\u200b", "見えない")]
    [InlineData("ねむ\u200dり", "見えない")]
    [InlineData("\u202eさかさま", "見えない")]
    [InlineData("\u3099\u3099\u3099", "見えない")]
    [InlineData("\u3164\u3164", "見えない")]
    public async Task Name_must_be_seen_and_fit(string name, string message)
    {
        Assert.Contains(message, (await Client.Post("user_game_start", "user_name", name)).error_msg);
        // A refused name must not leave a started game behind, so the flag is still "0" at the
        // next login.
        Assert.Equal("0", (await Client.LogIn()).user_data_flag);
    }

    /// <summary>Combining characters, characters with a variation selector, and a space within.</summary>
    [Theory]
    [InlineData("か\u3099く")]
    [InlineData("葛\U000e0100城")]
    [InlineData("月 の座")]
    public async Task Name_may_be_written_in_any_way(string name)
    {
        await Client.Get<UserDeviceDto.GameStartInfo>("user_game_start", "user_name", name);
        // The strings are compared character by character, so a server that composed か and U+3099
        // into one letter would fail here.
        Assert.Equal(name, (await Client.LogIn()).user_name);
    }

    /// <summary>The storefront sends the name, so the player can't correct it.</summary>
    [Theory]
    [InlineData("\u200b\u202e", "座長")]
    [InlineData("ユ\u200b", "ユ座長")]
    [InlineData("　月の 座長 ", "月の 座長")]
    [InlineData("あいうえおかきくけこさしす", "あいうえおかきくけこさし")]
    public async Task Name_of_a_storefront_is_made_to_fit(string chosen, string name)
    {
        // With platform_id, a name that would be refused above is repaired: invisible characters
        // and outer spaces go, a rest of fewer than two characters gets 座長 appended ("ユ" becomes
        // "ユ座長"), and a name of 13 characters is cut to 12.
        await Client.Get<UserDeviceDto.GameStartInfo>("user_game_start", "user_name", chosen, "platform_id", "1");
        Assert.Equal(name, (await Client.LogIn()).user_name);
    }

    [Fact]
    public async Task Start_download_and_home()
    {
        WriteContent("31/0A/0A_download.png", "picture");
        // Only shown on the first evening, so it isn't downloaded afterwards.
        WriteContent("50/tutorial/pv_30s.usm", "film");
        // The markup and both kinds of quotes must come back unchanged from the home call below,
        // neither escaped nor stripped.
        await Client.Begin("<b>'座長'\"</b>");

        var contents = await Client.Get<UserDownloadDto.DownloadContentsInfo>("download_contents");
        Assert.True(contents.contents_list.Count == 1, $"{contents.contents_list.Count} files are to be fetched, not the picture alone");
        var file = contents.contents_list[0];
        var body = await (await Client.Download(file.file_url)).Content.ReadAsByteArrayAsync();
        // ToHexString writes capital letters and the comparison is case-sensitive, so file_hash
        // has to be in capitals too.
        Assert.Equal(file.file_hash, Convert.ToHexString(MD5.HashData(body)));
        // The game saves a file under its directory and name, and requests it by its address: these must match.
        Assert.EndsWith("/" + file.directory + file.file_name, Uri.UnescapeDataString(file.file_url));

        var data = await Client.Get<UserDownloadDto.DownloadDataInfo>("download_data");
        var master = Master.Load();
        Assert.Equal((master.Characters.Count, master.Styles.Count), (data.chara_list.Count, data.style_list.Count));
        Assert.All(data.user_style_list, style => Assert.Contains(data.style_list, other => other.style_id == style.style_id));

        var home = await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        Assert.Equal(("<b>'座長'\"</b>", "1"), (home.user_info.user_name, home.user_info.tutorial_flag));
        Assert.True(home.login_bonus_list.Count > 0, "no calendar greets a new player");
        Assert.True(home.voice_list.Count > 0, $"Style {home.user_info.icon_style_id} has nothing to say at home");
        Assert.Equal("1", home.new_info.news_flag);
        Assert.Contains(home.party_info.party_style_list, member => member.style_id == home.user_info.icon_style_id);

        // No time is passed here, so the second home call belongs to the same day: the calendar
        // must not appear again, and the equal gold shows that nothing was paid twice.
        Restart();
        var device = await Client.LogIn();
        Assert.Equal((home.user_id, "1", "1"), (device.user_id, device.user_data_flag, device.tutorial_flag));
        var again = await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        Assert.Empty(again.login_bonus_list);
        Assert.Equal("0", again.new_info.news_flag);
        Assert.Equal(home.user_info.gold, again.user_info.gold);
    }

    /// <summary>The most popular characters may stand anywhere in the list.</summary>
    [Fact]
    public async Task Votes_neither_climb_nor_fall_in_the_order_of_the_list()
    {
        await Client.Begin();
        var votes = (await Client.Get<UserHomeDto.UserCharaRecomend>("user_chara_recomend")).recomend_list.ConvertAll(chara => int.Parse(chara.post_count));
        // Counts the neighbours where the votes rise: 5, 9, 3, 7 has two such pairs. A list sorted
        // downwards would give 0 and one sorted upwards would exceed the range if it is long
        // enough.
        Assert.InRange(votes.Zip(votes.Skip(1)).Count(pair => pair.First < pair.Second), 4, 8);
    }

    [Fact]
    public async Task A_calendar_names_all_that_a_day_brings()
    {
        await Client.Begin();
        await Client.Get<UserHomeDto.UserHomeInfo>("user_home");
        // The first home call used up the first day, so the next one stands at the second entry,
        // bonus_list[1]. Its name must join all three rewards of that day.
        Server.Cheats.Pass("1d");
        var calendar = (await Client.Get<UserHomeDto.UserHomeInfo>("user_home")).login_bonus_list[0];
        Assert.Equal("赤・青・緑の書き抜き", calendar.bonus_list[1].reward_info.reward_name);
    }
}
