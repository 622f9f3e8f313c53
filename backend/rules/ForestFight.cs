namespace MirelQuorin.Backend;

/// <summary>The fights in the forest. Both sides keep their remaining HP from fight to fight.</summary>
sealed class ForestFight(ServerContext context, Account player)
{
    const int Places = 5;

    /// <summary>Returns the formation and the Styles that fight. The floor must be the next one of the run.</summary>
    public (Formation Formation, List<string?> Styles) Choose(Quest floor, Request request)
    {
        if (player.Forest is not { } run || run.Group != floor.quest_group_id) throw new RefusedException("森から出てしまいました。\n入りなおしてください。");
        if (context.UtcNow >= run.Started.AddSeconds(context.Master.Rules.forest_seconds)) throw new RefusedException("制限時間が切れました。\n「帰還」で森を出ましょう。");
        var next = new QuestBook(context, player).Quests(QuestType.DUNGEON, run.Group).Find(other => !run.Floors.Contains(other.quest_id));
        if (next != floor) throw new RefusedException("この階へは、まだ行けません。");
        // An interrupted fight begins again with the same party, which a new device may not know.
        if (run.Out is { } party) return (context.Master.Formations[party.Formation], party.Styles);
        if (context.Master.Formations.Find(request.Text(ApiConstants.FORMATION_ID)) is not { } formation || !player.Formations.Contains(formation.formation_id))
            throw new RefusedException("この陣形は、まだ使えません。");

        var styles = new string?[Places];
        foreach (var chosen in request.Read<List<StyleEntity.QuestStylePosInfo>>(ApiConstants.STYLE_IDS))
        {
            if (chosen.pos_id is < 1 or > Places || styles[chosen.pos_id - 1] != null
                || styles.Any(other => other != null && CharaOf(other) == CharaOf(chosen.style_id))
                || !player.Styles.Exists(style => style.Id == chosen.style_id)) throw new RefusedException("この編成では行けません。");
            if (run.Hp.GetValueOrDefault(chosen.style_id, 1) < 1) throw new RefusedException("力をつかいはたしたイデアがいます。");
            styles[chosen.pos_id - 1] = chosen.style_id;
        }
        if (styles.All(style => style == null)) throw new RefusedException("だれも編成されていません。");
        run.Out = new() { Formation = formation.formation_id, Styles = [.. styles] };
        return (formation, run.Out.Styles);
    }

    /// <summary>Each character can be in a party only once.</summary>
    string? CharaOf(string style) => context.Master.Styles.Find(style)?.chara_id;

    /// <summary>Gives both sides their remaining HP.</summary>
    public void ApplyRemainingHp(UserQuestDto.UserQuestStartInfo start)
    {
        foreach (var (units, left) in new[] { (start.battle_style_list, player.Forest!.Hp), (start.monster_list, player.Forest.Foes) })
            foreach (var unit in units)
                if (left.TryGetValue(unit.style_id, out var hp)) unit.hp_now = Math.Min(hp, unit.hp);
    }

    public void Win(Fight fight, List<BattleRecords.BattleParamLog> left)
    {
        if (player.Forest is not { } run) return;
        foreach (var style in fight.Styles) run.Hp[style] = Math.Max(0, left.Find(unit => unit.style_id == style)?.hp ?? 0);
        run.Floors.Add(fight.Quest);
        (run.Foes, run.Out) = ([], null);
    }

    /// <summary>
    /// Ends a fight that the player gave up. All Styles that fought have no HP left, and the enemies keep their damage. Enemies of one kind share a
    /// record, which keeps their average HP.
    /// </summary>
    public void GiveUp(Fight fight, List<BattleRecords.BattleParamLog> foes)
    {
        if (player.Forest is not { } run) return;
        run.Out = null;
        foreach (var style in fight.Styles) run.Hp[style] = 0;
        foreach (var kind in foes.GroupBy(foe => foe.style_id)) run.Foes[kind.Key] = (int)Math.Ceiling(kind.Average(foe => Math.Max(0, foe.hp)));
    }
}
