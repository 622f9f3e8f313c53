/*
 * Repairs the start data of a fight in place, then tells whether both sides have somebody to send.
 * Settle first fills missing objects and lists and drops null entries, down to the effects of each
 * skill, because Stands then looks up fighters by style_id without checking for null.
 */
namespace MirelQuorin;

/// <summary>Makes the best of what is told of a fight: what lacks is empty, and what can't fight is left out.</summary>
public static class FightSense
{
    /// <summary>False: no fight can come of it.</summary>
    public static bool Settle(UserQuestDto.UserQuestStartInfo fight)
    {
        fight.user_info ??= new();
        fight.battle_info ??= new() { battle_name = "" };
        fight.party_info ??= new();
        fight.battle_style_list = Units(fight.battle_style_list);
        fight.monster_list = Units(fight.monster_list);
        fight.contents_list ??= [];
        fight.party_info.party_style_list = [.. Known(fight.party_info.party_style_list)];
        fight.battle_step_list = [.. Known(fight.battle_step_list)];
        foreach (var wave in fight.battle_step_list) wave.quest_monster_list = [.. Known(wave.quest_monster_list)];
        // Nobody wins by meeting nobody.
        fight.battle_step_list.RemoveAll(wave => !wave.quest_monster_list.Exists(enemy => Stands(enemy, fight.monster_list)));
        // Stands accepts the bench too, so it is excluded here: a party whose only living member
        // sits there gives false.
        return fight.battle_step_list.Count > 0
            && fight.party_info.party_style_list.Exists(member => member.pos_no != $"{BattleUIView.Bench}" && Stands(member, fight.battle_style_list));
    }

    /// <summary>
    /// Runs lazily, so callers spread the result into a new list.
    /// </summary>
    static IEnumerable<T> Known<T>(List<T>? list) where T : class => (list ?? []).Where(entry => entry != null);

    /// <summary>
    /// A place that is no number, 0 or beyond the bench fails, as does a style_id without a unit.
    /// </summary>
    static bool Stands(UserPartyDto.PartyStyleInfo member, List<StyleEntity.BattleStyleInfo> units) =>
        int.TryParse(member.pos_no, out var place) && place is >= 1 and <= BattleUIView.Bench && units.Exists(unit => unit.style_id == member.style_id && unit.hp_now != 0);

    /// <summary>
    /// Returns a new list of the same unit objects, whose skill lists are replaced in place.
    /// </summary>
    static List<StyleEntity.BattleStyleInfo> Units(List<StyleEntity.BattleStyleInfo>? units)
    {
        List<StyleEntity.BattleStyleInfo> known = [.. Known(units)];
        foreach (var unit in known)
        {
            unit.skill_list = [.. Known(unit.skill_list)];
            foreach (var skill in unit.skill_list) skill.skill_effect_list = [.. Known(skill.skill_effect_list)];
        }
        return known;
    }
}
