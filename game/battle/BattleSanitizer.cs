namespace MirelQuorin;

/// <summary>Repairs the data of a fight: fills in what is missing and removes waves without enemies.</summary>
public static class BattleSanitizer
{
    /// <summary>Returns false if no fight is possible with this data.</summary>
    public static bool TryRepair(UserQuestDto.UserQuestStartInfo fight)
    {
        MissingValues.Fill(fight);
        // A wave without enemies would be won at once.
        fight.battle_step_list.RemoveAll(wave => !wave.quest_monster_list.Exists(enemy => CanFight(enemy, fight.monster_list)));
        return fight.battle_step_list.Count > 0
            && fight.party_info.party_style_list.Exists(member => member.pos_no != $"{BattleUIView.Bench}"
                && CanFight(member, fight.battle_style_list.FindAll(unit => unit.user_id == member.user_id)));
    }

    static bool CanFight(UserPartyDto.PartyStyleInfo member, List<StyleEntity.BattleStyleInfo> units) =>
        int.TryParse(member.pos_no, out var place) && place is >= 1 and <= BattleUIView.Bench
            && units.Exists(unit => unit.style_id == member.style_id && unit.hp_now != 0);
}
