/*
 * Checks who is offered for a place in a party, what a choice changes, and which values a member
 * has there. Style and Member make records from an id, and Choose completes them, opens the panel
 * and hands it to the test. The screens read the player's data and the current party from static
 * fields of ApiCommonDto, so these have to be set before a panel is initialised.
 */
using Engine;

namespace MirelQuorin.Tests;

/// <summary>Who can be chosen for a position, and their values there.</summary>
public class MemberTests
{
    /// <summary>
    /// The id carries the other values: "02000020" gives character "02" and, from its seventh
    /// character, type 2. It therefore needs at least seven characters, with a digit in that place.
    /// </summary>
    static StyleEntity.StyleInfo Style(string id, string skillFlag = "0") =>
        new() { style_id = id, image_id = id, chara_id = id[..2], style_type_id = id[6] - '0', skill_flag = skillFlag };

    /// <summary>
    /// "0" marks an empty place. It is too short for the first two characters to be taken, hence
    /// the separate case.
    /// </summary>
    static UserPartyDto.PartyStyleInfo Member(int position, string id) => new() { pos_id = $"{position}", style_id = id, chara_id = id == "0" ? "0" : id[..2] };

    /// <summary>ティルネ in red stands at 1, カガロ in blue at 2.</summary>
    [Theory]
    [InlineData("02000020", 0, "01000010 02000010 02000020 03000010")]
    [InlineData("01000010", 0, "01000010 01000020 02000020 03000010")]
    [InlineData("", 0, "01000010 02000020 03000010")]
    [InlineData("02000020", 2, "02000020")]
    public void A_character_can_be_in_a_party_only_once(string replaced, int colour, string expected) => GameScreens.Play(_ =>
    {
        // The last Style has the skill flag "1" and is expected in none of the lists.
        StyleEntity.StyleInfo[] owned = [Style("01000010"), Style("01000020"), Style("02000010"), Style("02000020"), Style("03000010"), Style("04000010", "1")];
        ApiCommonDto.userPartyInfo = new()
        {
            party_list = [new() { party_id = "1", party_style_list = [Member(1, "01000010"), Member(2, "02000020"), Member(3, "0")] }],
        };
        // When 02000020 is replaced, character 02 is free again and both her Styles are offered.
        // 01000020 is not, because 01000010 stands in the party, but that member herself is.
        // Colour 0 lets every type through; colour 2 leaves only 02000020.
        Assert.Equal(expected, string.Join(' ', PartyMemberSelectPanel.Candidates(owned, replaced, colour).Select(style => style.style_id)));
    });

    /// <summary>Opens the selection of members for a player who owns these Styles, and has two parties with the first of them.</summary>
    static void Choose(StyleEntity.StyleInfo[] owned, Action<PartyMemberSelectPanel> test) => GameScreens.Play(stage =>
    {
        // Completes the records in place, so the panel works with the same objects that the test
        // compares.
        foreach (var style in owned) (style.skill_list, style.base_param_info, style.total_param_info) = ([], new(), new());
        UserPartyDto.PartyInfo Party(string id) => new() { party_id = id, party_style_list = [Member(1, owned[0].style_id)] };
        ApiCommonDto.userPartyInfo =
            new() { party_list = [Party("1"), Party("2")], style_list = [.. owned], formation_list = [], chara_list = [], eq_list = [] };
        _ = Screens.Build("SceneServices", stage)!;
        SceneObjectManager.Instance.CreateSceneObject();
        var panel = stage.Build<PartyMemberSelectPanel>("PartyView");
        panel.Show();
        test(panel);
    });

    /// <summary>Otherwise one more tap would replace a member of the other party.</summary>
    [Fact]
    public void A_choice_belongs_to_the_party_that_it_was_made_for()
    {
        var (mine, other) = (Style("01000010"), Style("02000010"));
        Choose([mine, other], panel =>
        {
            // Nothing has been tapped yet, so the present member counts as chosen.
            Assert.Equal(mine, Chosen("1"));
            panel.InitBySelectStyleId(other.style_id);
            Assert.Equal(other, Chosen("1"));
            Assert.Equal(mine, Chosen("2"));

            // Opens the panel again for the given party, as a player would who switches between
            // them. SingleOrDefault throws if both Styles are marked as chosen.
            StyleEntity.StyleInfo? Chosen(string party)
            {
                ApiCommonDto._partyId = party;
                panel.InitByCurrentStyleIdAndPosId(mine.style_id, "1");
                return new[] { mine, other }.SingleOrDefault(panel.IsChosen);
            }
        });
    }

    /// <summary>The parties cover the page of a Style, which needs her voice again when they close, whether she was chosen or not.</summary>
    [Fact]
    public void Choosing_a_member_keeps_the_voices_that_are_in_use()
    {
        var (mine, below) = (Style("01000010"), Style("02000010"));
        Choose([mine, below], panel =>
        {
            string[] voices = [SoundConstants.CUESHEET_UNIT + mine.style_id, SoundConstants.CUESHEET_UNIT + below.style_id];
            // Cue sheets outlast a test, so leftovers are removed before anything is checked.
            foreach (var voice in voices) CueSheet.Remove(voice);
            // Stands for the page below the parties, which already uses this voice.
            SoundManager.Instance.RegisterCueSheet(voices[1]);
            panel.InitByCurrentStyleIdAndPosId(mine.style_id, "1");
            foreach (var tapped in new[] { below, below, mine, below }) panel.InitBySelectStyleId(tapped.style_id);
            Assert.All(voices, voice => Assert.True(SoundManager.Instance.IsCueSheet(voice)));
            panel.Hide();
            // The voice that was loaded while choosing is released. The other was there before the
            // panel and stays, although its Style was tapped as well.
            Assert.Equal([false, true], voices.Select(SoundManager.Instance.IsCueSheet));
        });
    }

    /// <summary>By rarity, by level, by date, and from the beginning again.</summary>
    [Fact]
    public void Each_tap_sorts_the_members_in_another_way()
    {
        // Each Style leads in one respect only, so the name at the top tells which order is in
        // use.
        var (rare, high, fresh) = (Style("01000010"), Style("02000010"), Style("03000010"));
        (rare.style_name, rare.rarity, high.style_name, high.lv, fresh.style_name, fresh.regist_date) = ("rare", 5, "high", "9", "new", 1);
        Settings.Player.Set(PrefsConstants.P_PARTY_LIST_SORT, 1);
        Choose([rare, high, fresh], panel =>
        {
            panel.InitByCurrentStyleIdAndPosId(rare.style_id, "1");
            var first = new List<string>();
            // The name is read before the tap, so four readings show the orders 1, 2, 3 and 1
            // again. The fourth tap then leaves the setting at 2.
            for (var tap = 0; tap < 4; tap++)
            {
                Simulation.Pass(.2f);
                first.Add(panel.Object.FindAll<PartyMemberItemPanel>(false).First().Object.Find("_StyleNameText")!.Get<Label>()!.Text);
                panel.OnClickSortButton();
            }
            Assert.Equal(["rare", "high", "new", "rare"], first);
            Assert.Equal(2, Settings.Player.Get(PrefsConstants.P_PARTY_LIST_SORT, 0));
        });
    }

    /// <summary>ティルネ stands on the first board in one party and on the last one in the other.</summary>
    [Fact]
    public void No_member_walks_over_from_another_party() => Choose([Style("01000010")], select =>
    {
        var info = ApiCommonDto.userPartyInfo!;
        info.formation_list = [new() { formation_id = "1", formation_no_list = [new() { pos_id = "1", pos_no = "1" }, new() { pos_id = "2", pos_no = "9" }] }];
        var (page, formations) = (select.Object.Parent!.Find<PartyInfoPanel>()!, select.Object.Parent.Find<PartyFormationSelectPanel>()!);
        // The first party puts its member at position 1, on board 1, and the second at position 2,
        // on board 9. Both panels are filled twice, so the second time they hold a figure that
        // stood elsewhere.
        foreach (var (index, party) in info.party_list.Index())
        {
            (party.formation_id, party.party_style_list[0].pos_id, party.party_style_list[0].image_id) = ("1", $"{index + 1}", "01000010");
            ApiCommonDto._partyId = party.party_id;
            page.Init();
            formations.Open(party);
        }
        foreach (var panel in new[] { page.Object, formations.Object })
        {
            var member = Assert.Single(panel.FindAll<Figure>(), figure => figure.Object.Parent!.Shown);
            // A start other than 0 would make her walk in from the board of the first party.
            Assert.Equal(0, member.Get<Move>()!.From.X);
        }
    });

    /// <summary>Each piece has higher values for its own colour and for the Style that it was made for, and is rounded down separately.</summary>
    [Fact]
    public void Equipment_counts_piece_by_piece() => GameScreens.Play(_ =>
    {
        var style = Style("01000010");
        style.base_param_info = new() { hp = 1000, atk = 50 };
        // The rate is set on every piece, but has an effect only where the target is the wearer.
        EquipmentEntity.EqInfo Piece(int type, string slot, int hp, int atk, string target) => new()
        {
            eq_type_id = type, slot_id = slot, style_id = "01000010", style_type_id = 1, hp = hp, atk = atk, style_target_id = target, style_target_rate = 1.5f,
        };
        ApiCommonDto.userPartyInfo = new()
        {
            chara_list = [new() { chara_id = "01", hp = 200 }],
            eq_list = [Piece(1, "11", 100, 3, "01000010"), Piece(3, "32", 0, 3, ""), Piece(3, "32", 0, 3, ""), Piece(3, "34", 0, 900, "")],
        };
        // hp is 1000 + 200 + 100 × 1.5 × 1.2 = 1380. The first piece adds 5.4 to atk, cut to 5,
        // and one of slot "32" adds 3.6, cut to 3. The second piece of that slot and the 900 of
        // slot "34" don't count.
        var total = MemberStats.GetTotalStyleEqParamInfo(style)!;
        Assert.Equal((1380, 50 + 5 + 3), (total.hp, total.atk));
        // The list has five places, with null for each that is empty.
        Assert.Equal([true, false, false, true, false], MemberStats.GetEqListByStyleId("01000010").Select(piece => piece != null));
    });
}
