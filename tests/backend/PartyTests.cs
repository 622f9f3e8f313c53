
/*
 * Checks the three ways in which the server changes a party: one place at a time, filled
 * automatically, and rearranged as a formation. They share the call user_party_update, except for
 * the formation, which has its own. Changes are made over HTTP and compared as lists of Style ids
 * in the order of the places, with "0" for an empty one. Server.Cheats.Give hands out Styles
 * first, and may itself change party 1, because new Styles join it.
 */
namespace MirelQuorin.Tests.Backend;

/// <summary>How the server changes a party.</summary>
public sealed class PartyTests : ServerFixture
{
    /// <summary>
    /// Puts one Style into a place of party 2 and returns the party as the answer shows it. Places
    /// count from 1, and auto_type_id 0 means that a single place is changed.
    /// </summary>
    async Task<string[]> Put(int position, string style)
    {
        var answer = await Client.Get<UserPartyDto.UserPartyInfoUpdate>(
            "user_party_update", "party_id", "2", "auto_type_id", "0", "pos_id", $"{position}", "style_id", style);
        return Members(answer);
    }

    static string[] Members(UserPartyDto.UserPartyInfoUpdate answer) => [.. answer.party_info.party_style_list.Select(member => member.style_id)];

    [Fact]
    public async Task Members_are_added_moved_and_swapped_but_never_twice_in_a_party()
    {
        await Client.Begin();
        Server.Cheats.Give(Names("01000020", "02000010", "03000010"));
        Assert.Equal(["0", "01000020", "0", "0", "0"], await Put(2, "01000020"));
        Assert.Equal(["0", "01000020", "02000010", "0", "0"], await Put(3, "02000010"));
        // 02000010 already stands in place 3, so it trades places with the member in place 2
        // instead of appearing twice.
        Assert.Equal(["0", "02000010", "01000020", "0", "0"], await Put(2, "02000010"));
        // Repeating the same change, as after a lost answer, has no effect. A member who moves to an empty place leaves their own empty.
        Assert.Equal(["0", "02000010", "01000020", "0", "0"], await Put(2, "02000010"));
        Assert.Equal(["02000010", "0", "01000020", "0", "0"], await Put(1, "02000010"));

        // ティルネ is already in the party: another of her Styles can only take her own place.
        foreach (var (place, style) in new[] { ("1", "01000010"), ("1", "0D000030"), ("6", "0"), ("1", "x") })
            Assert.NotEqual("0", (await Client.Post("user_party_update", "party_id", "2", "auto_type_id", "0", "pos_id", place, "style_id", style)).error_code);
        // Also shows that the refused changes left no trace: place 1 is as before, and place 3
        // passes from 01000020 to 01000010, whose first two digits name the same character.
        Assert.Equal(["02000010", "0", "01000010", "0", "0"], await Put(3, "01000010"));

        Restart();
        // Index 1 is party 2, read back after the restart.
        var kept = (await Client.Get<UserPartyDto.UserPartyInfo>("user_party")).party_list[1];
        Assert.Equal(["02000010", "0", "01000010", "0", "0"], kept.party_style_list.Select(member => member.style_id));
        Assert.Equal(["02000010", "0", "0", "0", "0"], await Put(3, "0"));
    }

    [Fact]
    public async Task The_server_fills_a_party_with_the_strongest_one_of_each_Mirel()
    {
        await Client.Begin();
        Server.Cheats.Give("どんでん返しの魔女, 化けくらべのたぬき");
        // Any auto_type_id but 0 lets the server choose the members: here 9 for all colours and 3
        // for a single one.
        async Task<ApiRecords.ResultInfo> Fill(string colour) => await Client.Post("user_party_update", "party_id", "2", "auto_type_id", colour);
        var any = Json.Read<UserPartyDto.UserPartyInfoUpdate>((await Fill("9")).data)!.party_info;
        Assert.Equal(5, any.party_style_list.Select(member => member.chara_id).Distinct().Count());
        var scores = int.Parse(any.total_score);
        Assert.True(scores > 0);
        // The seventh digit of an id is its colour. Five members with the colours 3, 3, 3, 1, 2
        // give "33312", which is trimmed to "333". With a 3 behind another colour, "33132" would
        // leave "3313" and fail.
        var green = Members(Json.Read<UserPartyDto.UserPartyInfoUpdate>((await Fill("3")).data)!);
        // All Styles of the colour come first; others fill the remaining places.
        Assert.Equal(("333", 5), (string.Concat(green.Select(style => style[6])).TrimEnd('1', '2'), green.Select(style => style[..2]).Distinct().Count()));
    }

    [Fact]
    public async Task No_role_is_filled_three_times_while_others_wait()
    {
        await Client.Begin();
        Server.Cheats.Give("押し花の薬草師, おもちゃ箱の医者, 紙吹雪の雨ふらし, しおり配りの妖精, 氷上の決闘者, 物忘れの老騎士");
        var members = Members(await Client.Get<UserPartyDto.UserPartyInfoUpdate>("user_party_update", "party_id", "2", "auto_type_id", "9"));
        // The roles come from the list of Styles, matched to the members by id.
        var roles = (await Client.Get<UserStyleDto.LocalStyleInfo>("user_style")).style_list.Where(style => members.Contains(style.style_id))
            .CountBy(style => style.style_role_id).ToList();
        // Makes sure that each member was found in that list; a missing one would otherwise slip
        // past the check of the roles.
        Assert.Equal(5, roles.Sum(role => role.Value));
        Assert.All(roles, role => Assert.InRange(role.Value, 1, 2));
    }

    [Fact]
    public async Task New_Styles_join_the_party_until_the_player_removes_a_member()
    {
        await Client.Begin();
        async Task<string[]> OnStage() =>
            [.. (await Client.Get<UserPartyDto.UserPartyInfo>("user_party")).party_list[0].party_style_list.Select(member => member.style_id)];
        async Task Change(string party, string place, string style) => await Client.Get<UserPartyDto.UserPartyInfoUpdate>(
            "user_party_update", "party_id", party, "auto_type_id", "0", "pos_id", place, "style_id", style);
        // Swapping places, bringing a member back, or changing another party doesn't count as removing a member.
        await Change("1", "1", (await OnStage())[1]);
        // Noted before the place is emptied, so that the same member can be brought back.
        var last = (await OnStage())[2];
        await Change("1", "3", "0");
        await Change("1", "3", last);
        await Change("2", "1", (await OnStage())[0]);
        await Change("2", "1", "0");
        var first = await OnStage();
        Server.Cheats.Give("旅立ちの語り部, 激辛なべの料理番, 一本足のかかし, 物忘れの老騎士");
        var full = await OnStage();
        // The old members must keep their places at the front. The two sides also differ if there
        // was a gap: for a, 0, b the left one stops after a, while the right one takes two.
        Assert.Equal(first.TakeWhile(style => style != "0"), full.Take(first.Count(style => style != "0")));
        Assert.DoesNotContain("0", full);
        Assert.Equal(5, full.Select(style => style[..2]).Distinct().Count());

        // This place stays empty, unlike place 3 above. From now on a new Style may not fill it.
        await Change("1", "5", "0");
        Server.Cheats.Give("麦わらの庭師");
        Assert.Equal(full.Take(4).Append("0"), await OnStage());
    }

    [Fact]
    public async Task A_formation_takes_the_same_members_in_any_order_and_no_others()
    {
        await Client.Begin();
        var party = (await Client.Get<UserPartyDto.UserPartyInfo>("user_party")).party_list[0].party_style_list;
        // The ids are copied before the entries of party are changed below.
        var before = party.Select(member => member.style_id).ToArray();
        (party[0].pos_id, party[1].pos_id) = ("2", "1");
        async Task<ApiRecords.ResultInfo> Save(string formation) =>
            await Client.Post("user_party_formation", "party_id", "1", "formation_id", formation, "party_list", Json.Write(party));

        // The members are valid here, so the refusal can only be due to formation 8.
        Assert.NotEqual("0", (await Save("8")).error_code);
        var saved = Json.Read<UserPartyDto.UserPartyInfoUpdate>((await Save("2")).data)!.party_info;
        // The saved list follows pos_id, not the order sent: the former second member now comes
        // first.
        Assert.Equal(("2", before[1], "2"), (saved.formation_id, saved.party_style_list[0].style_id, saved.party_style_list[0].pos_no));
        party[0].style_id = "0C000030";
        Assert.NotEqual("0", (await Save("2")).error_code);
        // Takes out the entry with the foreign Style again, so this time the list is refused only
        // for being one member short.
        party.RemoveAt(0);
        Assert.NotEqual("0", (await Save("2")).error_code);
    }
}
