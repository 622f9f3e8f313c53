/*
 * Checks what QuestFormationPanel shows for a party, and that the name plates leave the faces
 * free. Both tests put the owned Styles into ApiCommonDto.userQuestInfo before Init, because the
 * party's members carry only ids and places and the names and levels come from there. The second
 * test goes through the formations of the backend's master data, so a new formation is checked
 * without a change here.
 */
using Engine;
using MirelQuorin.Backend;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Tests;

public class QuestFormationTests
{
    static UserPartyDto.PartyStyleInfo Member(string style, string place) => new() { style_id = style, pos_no = place, image_id = style, chara_id = "01" };

    /// <summary>An empty place, a Style that is gone and a place that doesn't exist: the others are still shown where they belong.</summary>
    [Fact]
    public void A_party_shows_its_valid_members() => GameScreens.Play(stage =>
    {
        ApiCommonDto.userQuestInfo =
            new() { style_list = [new() { style_id = "01000010", chara_name = "ティルネ", lv = "12", style_type_id = 1, style_role_id = 1 }] };
        var wagon = stage.Build<QuestFormationPanel>("QuestFormationPanel");
        // Only the member at place 5 is valid. The others are an empty place, a Style that isn't
        // in style_list, and the places "10" and "", which don't exist.
        wagon.Init(2, new()
        {
            party_id = "3", formation_name = "車座の陣", total_score = "4321",
            party_style_list = [Member("0", "1"), Member("02000020", "2"), Member("01000010", "5"), Member("01000010", "10"), Member("01000010", "")],
        });
        // Labels without text are left out, so a name or level shown for one of the invalid
        // members would lengthen the list.
        Assert.Equal(["パーティ3", "車座の陣", "4,321", "ティルネ", "12"],
            new[] { "_PartyIndex", "_FormationName", "_TotalValue" }.Select(name => wagon.Object.Find(name)!.Get<Label>()!.Text)
                .Concat(wagon.Object.FindAll<Label>()
                .Where(label => label.Active && label.Name is "_StyleName" or "_StyleLevel" && label.Text != "").Select(label => label.Text)));

        // Each party is drawn on a wagon. Only the party in the middle can be edited.
        ApiCommonDto._partyId = "1";
        wagon.OnButtonPartyEdit();
        Assert.Equal("1", ApiCommonDto._partyId);

        // The same panel is filled again, and a score of 0 is shown as a dash.
        wagon.Init(0, new() { party_id = "1", formation_name = "旗あげの陣", total_score = "0" });
        Assert.Equal("-", wagon.Object.Find("_TotalValue")!.Get<Label>()!.Text);
    });

    /// <summary>Holds for every formation, although the rows are closer together than the figures are tall.</summary>
    [Fact]
    public void No_name_hides_a_face() => GameScreens.Play(stage =>
    {
        ApiCommonDto.userQuestInfo =
            new() { style_list = [new() { style_id = "01000010", chara_name = "ティルネ", lv = "80", style_type_id = 1, style_role_id = 1 }] };
        var wagon = stage.Build<QuestFormationPanel>("QuestFormationPanel");
        foreach (var formation in Master.Load().Formations)
        {
            // The same Style stands on every place of the formation, so each name plate has the
            // same text.
            var party = formation.pos_no.Select(place => Member("01000010", $"{place}"));
            wagon.Init(0, new() { party_id = "1", formation_name = "", total_score = "0", party_style_list = [.. party] });
            // Items with a "_Tag" carry the names, the others the figures.
            var places = wagon.Object.FindAll<QuestFormationCharaItem>().ToLookup(item => item.Object.Find("_Tag") != null);
            var names = places[true].Where(item => item.Shown).ToList();
            Assert.Equal(5, names.Count);
            // Keeps the figures within 50 of a name that is shown, which are those on occupied
            // places.
            var feet = places[false].Select(item => item.Object.Middle).Where(at => names.Exists(name => (name.Object.Middle - at).Length() < 50)).ToList();
            foreach (var name in names.Select(item => item.Object.Find("_Tag")!))
                foreach (var at in feet)
                {
                    // The face is taken as an area 60 wide and 80 high that begins 150 from the
                    // figure's middle.
                    var face = new Area(at + new Vector2(-30, 150), at + new Vector2(30, 230));
                    var hidden = face.Intersect(new(name.Middle - name.Size / 2, name.Middle + name.Size / 2));
                    // Each name is held against each face, its own included. An overlap counts
                    // only if it exceeds 12 in both directions: 40 by 10 passes, 13 by 13 fails.
                    Assert.False(hidden.Size is { X: > 12, Y: > 12 }, $"{formation.formation_name}: {name.Middle}, {at}");
                }
        }
    });
}
