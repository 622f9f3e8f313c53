/*
 * Lists the last saved party in order of place, with each member's current state from the server's
 * answer.
 */
namespace MirelQuorin;

/// <summary>Those who went out last, with what they have left.</summary>
public sealed class DungeonTroupe : Component
{
    const float Weak = .35f;

    Template _Member;

    public void Init()
    {
        var styles = ApiCommonDto.userDungeonInfo!.quest_style_list;
        // Saved Styles missing from the current list become null and are dropped by OfType.
        var party = (DungeonPartytView.SavedParty() ?? []).OrderBy(place => place.pos_id)
            .Select(place => styles.Find(style => style.style_id == place.style_id)).OfType<StyleEntity.QuestStyleInfo>().ToList();
        Object.Shown = party.Count > 0;
        _Member.Fill(party, (DungeonEnemyInfo row, StyleEntity.QuestStyleInfo style) => row.Init(style, Weak));
    }
}
