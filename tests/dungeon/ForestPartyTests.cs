/*
 * Taps places of the dungeon party view and compares the party that is saved with the expected
 * one, written as place:style.
 */
using Engine;

namespace MirelQuorin.Tests;

public class ForestPartyTests
{
    /// <summary>Two members stand at the places 1 and 2.</summary>
    [Theory]
    [InlineData("1 1", "2:b")]
    [InlineData("1 2", "1:b 2:a")]
    [InlineData("1 3", "2:b 3:a")]
    [InlineData("3 1", "2:b 3:a")]
    [InlineData("3 3 1 1", "2:b")]
    [InlineData("3 4 2", "1:a 4:b")]
    public void Tapped_places_exchange_or_lose_their_members(string taps, string expected) => GameScreens.Play(stage =>
    {
        // Member a starts at place 1 and b at place 2; the other places are empty.
        StyleEntity.QuestStylePosInfo[] party = [new() { style_id = "a", pos_id = 1 }, new() { style_id = "b", pos_id = 2 }];
        Settings.Player.Set(PrefsConstants.DUNGEON_STYLE_IDS, Json.Write(party));
        ApiCommonDto.userDungeonInfo = new()
        {
            quest_style_list = [new() { style_id = "a", chara_id = "a", hp = 1 }, new() { style_id = "b", chara_id = "b", hp = 1 }],
            style_list = [], formation_list = [new() { formation_id = "1", formation_no_list = [] }],
        };
        stage.Build<SceneObjectManager>("SceneServices").CreateSceneObject();
        var view = stage.Build<DungeonPartytView>("DungeonPartytView");
        view.Init();
        // Places count from 1, the list from 0. In "3 4 2" the second empty place takes over from
        // the first, so b goes to 4. In "3 3 1 1" the first pair changes nothing and the second
        // removes a.
        foreach (var place in taps.Split(' ')) view.PartyContentList[int.Parse(place) - 1].OnClick();
        var saved = DungeonPartytView.SavedParty()!.Select(member => $"{member.pos_id}:{member.style_id}");
        Assert.Equal((expected, false), (string.Join(' ', saved), view.isPartySelect));
    });
}
