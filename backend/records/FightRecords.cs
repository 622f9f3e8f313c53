/*
 * Builds the record with which the client starts a fight, either against an invented player's
 * troupe or for a quest. Both public overloads turn the party into fighters through Fighters and
 * Fighter, describe the other side, and finish with the colour table and the list of files to
 * load. The two sides are linked by style_id: party and wave entries only name a Style, and its
 * stats stand once in the fighter or monster list. Both overloads write into the party that they
 * receive, so the caller should pass one that belongs to this fight.
 */
namespace MirelQuorin.Backend;

/// <summary>Describes a fight for the client: both sides, the waves, the place, and the files that belong to them.</summary>
public sealed class FightRecords(ServerContext context, PlayerType player = PlayerType.Android)
{
    /// <summary>
    /// The pos_id and pos_no of a lent Style. The party's own positions are numbered from 1 to 5,
    /// so 6 can't collide with them.
    /// </summary>
    const string Lent = "6", Bench = "10";

    readonly Master master = context.Master;

    /// <summary>Describes a fight against another player's troupe. It can't be continued after a defeat.</summary>
    public UserQuestDto.UserQuestStartInfo Describe(BattleType type, UserPartyDto.PartyInfo party, List<StyleEntity.StyleInfo> styles, Player opponent)
    {
        // The opponent's party says who stands where, and members holds the same Styles with their
        // stats; the first becomes the monster list of the step, the second the enemies.
        var (theirs, members) = context.Records.Party(opponent);
        var (fighters, enemies) = (Fighters(party, styles), members.ConvertAll(style => Fighter(style, opponent.player_id)));
        // Replaces the party's total with the sum over the fighters that really take part. In a
        // fight for a higher rank, the next line reads the entry after the opponent's: 4 for rank
        // 3.
        party.total_agi = fighters.Sum(fighter => fighter.agi);
        // The fight for the next rank takes place where that rank fights.
        var place = master.BattleRanks[opponent.battle_rank + (type == BattleType.BATTLE_RANKUP ? 1 : 0)].place;
        return new()
        {
            battle_type_id = (int)type,
            battle_user_id = opponent.player_id,
            battle_info = new()
            {
                battle_count = 1, continue_flag = "0", bg_image_id = place, bg_image_folder = "1",
                // Some players' names already end in 座 (troupe).
                battle_name = opponent.user_name + (opponent.user_name.EndsWith('座') ? "" : "の一座"),
            },
            battle_step_list =
            [
                new()
                {
                    // Such a fight has only this one step, so the opponent's whole party is its
                    // wave, with the formation that he uses.
                    battle_step = 1,
                    formation_id = opponent.formation_id,
                    bgm_no = master.Rules.boss_music,
                    total_mp = theirs.total_mp,
                    total_agi = enemies.Sum(enemy => enemy.agi),
                    quest_monster_list = theirs.party_style_list,
                },
            ],
            party_info = party,
            battle_style_list = fighters,
            monster_list = enemies,
            style_type_list = Colours(),
            contents_list = Files([.. fighters, .. enemies], place),
        };
    }

    /// <summary>
    /// Keeps the order of the party and skips positions with style_id "0", which are empty. Any
    /// other id must occur in styles, because the result of Find is used without a check for null.
    /// </summary>
    static List<StyleEntity.BattleStyleInfo> Fighters(UserPartyDto.PartyInfo party, List<StyleEntity.StyleInfo> styles) =>
    [
        .. from member in party.party_style_list
        where member.style_id != "0"
        select Fighter(styles.Find(style => style.style_id == member.style_id)!, member.user_id),
    ];

    /// <param name="party">The player's party. A lent Style is added to it.</param>
    /// <param name="styles">All Styles of the player.</param>
    public UserQuestDto.UserQuestStartInfo Describe(
        Quest quest, QuestGroup group, UserPartyDto.PartyInfo party, List<StyleEntity.StyleInfo> styles, UserInfoEntity.FriendInfo? helper)
    {
        // The helper isn't among the player's styles, so the party's fighters are looked up before
        // he is added to it.
        var fighters = Fighters(party, styles);
        if (helper != null)
        {
            // Appended last, so that fighters[^1] means the helper in the next two lines. Calling
            // this twice with the same party would add him twice.
            fighters.Add(Fighter(helper.style_info, helper.user_id));
            party.party_style_list.Add(Member(fighters[^1], Lent, Bench));
            // The total is kept as text and must be a number: "120" and a helper with 30 give
            // "150".
            party.total_mp = Text(int.Parse(party.total_mp) + fighters[^1].total_mp);
        }
        // Summed after the helper was added, so that his agility counts too.
        party.total_agi = fighters.Sum(fighter => fighter.agi);

        // An enemy that appears several times is described once, and the waves find it again by
        // its StyleId. Waves with A, A and B give two entries.
        var enemies = quest.waves.SelectMany(wave => wave.Foes).DistinctBy(foe => foe.StyleId)
            .Select(foe => context.Records.Describe(foe, quest.enemy_lv, quest.enemy_atk)).ToList();
        var first = group.Type == QuestType.TUTORIAL;
        // Lowers or raises both values together, so that the enemies still start with full health;
        // fractions are cut off. The records were created just above for this fight, so changing
        // them affects no other.
        if (first) foreach (var enemy in enemies) enemy.hp = enemy.max_hp = (int)(enemy.hp * master.Rules.first_fight_hp);
        return new()
        {
            battle_type_id = (int)BattleType.BATTLE_QUEST,
            quest_type_id = group.quest_type_id,
            quest_group_id = group.quest_group_id,
            quest_id = quest.quest_id,
            event_type_id = master.Events.Find(group.quest_group_id)?.event_type_id ?? 0,
            battle_info = new()
            {
                battle_count = quest.waves.Count,
                battle_name = quest.quest_name,
                continue_flag = Flag(!first),
                continue_price = master.Rules.continue_price,
                bg_image_id = quest.place,
                bg_image_folder = "1",
            },
            battle_step_list = [.. quest.waves.Select((wave, i) => Describe(wave, i + 1, enemies))],
            party_info = party,
            battle_style_list = fighters,
            monster_list = enemies,
            style_type_list = Colours(),
            contents_list = Files([.. fighters, .. enemies], quest.place),
        };
    }

    /// <summary>
    /// Copies a Style into a new record, so that changes during the setup of a fight don't reach
    /// the Style's own record, which may be cached and shared.
    /// </summary>
    static StyleEntity.BattleStyleInfo Fighter(StyleEntity.StyleInfo style, string user)
    {
        // The sort of the skills is stable: all that are neither the Style's own nor from its
        // weapon share the last rank and keep their order.
        var fighter = new StyleEntity.BattleStyleInfo
        {
            user_id = user,
            chara_id = style.chara_id,
            style_id = style.style_id,
            image_id = style.image_id,
            style_type_id = style.style_type_id,
            style_role_id = style.style_role_id,
            rarity = style.rarity,
            style_name = style.style_name,
            chara_name = style.chara_name,
            lv = style.lv,
            total_mp = int.Parse(style.total_mp),
            // The panel shows the Style's own skills first, then that of its weapon, then an inherited one.
            skill_list = [.. style.skill_list.OrderBy(skill => skill.skill_org_id == style.style_id ? 0 : skill.skill_org_id == "1" ? 1 : 2)],
        };
        // Copies the totals, not the bare stats of the Style. max_hp can only be set afterwards,
        // because hp gets its value in this loop.
        foreach (var stat in Stat.All) stat.Write(fighter, stat.Read(style.total_param_info));
        fighter.max_hp = fighter.hp;
        return fighter;
    }

    /// <summary>
    /// Makes an entry for a normal member. For enemies, the caller then replaces boss_flag and
    /// size.
    /// </summary>
    static UserPartyDto.PartyStyleInfo Member(StyleEntity.BattleStyleInfo fighter, string place, string cell) => new()
    {
        user_id = fighter.user_id,
        pos_id = place,
        pos_no = cell,
        chara_id = fighter.chara_id,
        style_id = fighter.style_id,
        image_id = fighter.image_id,
        style_lv = fighter.lv,
        boss_flag = "0",
        size = "1",
        party_effect_list = [],
    };

    /// <summary>
    /// Needs every foe of the wave in enemies, which holds because that list was made from all
    /// waves of the quest. The number counts from 1.
    /// </summary>
    BattleRecords.BattleStepInfo Describe(EnemyWave wave, int number, List<StyleEntity.BattleStyleInfo> enemies)
    {
        // Equal foes share one Info but get places of their own, and the totals count each of
        // them: two with 40 MP give 80.
        var members = wave.Foes.Select((foe, i) => (Foe: foe, Info: enemies.Find(enemy => enemy.style_id == foe.StyleId)!, Place: i + 1)).ToList();
        return new()
        {
            battle_step = number,
            formation_id = "1",
            bgm_no = MusicOf(wave),
            total_mp = Text(members.Sum(member => member.Info.total_mp)),
            total_agi = members.Sum(member => member.Info.agi),
            quest_monster_list = members.ConvertAll(member =>
            {
                var info = Member(member.Info, Text(member.Place), Text(member.Foe.Cell));
                // Looked up again because size depends on the form: the same enemy can be larger
                // as a boss.
                var enemy = master.Enemies[member.Foe.Enemy];
                info.boss_flag = Flag(member.Foe.Boss);
                info.size = $"{(member.Foe.Boss ? enemy.boss_size : enemy.size)}";
                return info;
            }),
        };
    }

    string MusicOf(EnemyWave wave)
    {
        // Only bosses decide the music. Without one the wave music plays; otherwise the first boss
        // with music of its own wins, and the general boss music is used if none has any.
        var bosses = wave.Foes.Where(foe => foe.Boss).Select(foe => master.Enemies[foe.Enemy].boss_music).ToList();
        return bosses.Count == 0 ? master.Rules.wave_music : bosses.Find(music => music != "") ?? master.Rules.boss_music;
    }

    /// <summary>
    /// The position in the inner list gives the number of the colour that is hit: on_red becomes 1,
    /// on_blue 2 and on_green 3. Their order must not change.
    /// </summary>
    List<BattleRecords.StyleTypeInfo> Colours() =>
    [
        .. master.Colours.Select(colour => new BattleRecords.StyleTypeInfo
        {
            style_type_id = int.Parse(colour.style_type_id),
            param_list =
            [
                .. new[] { colour.on_red, colour.on_blue, colour.on_green }
                .Select((percent, i) => new BattleRecords.ParamInfo { style_type_id = i + 1, effect_param = percent }),
            ],
        }),
    ];

    List<ContentsEntity.ContentsInfo> Files(List<StyleEntity.BattleStyleInfo> fighters, string place)
    {
        // Fighters can share a picture, so each id is searched for only once. A file is chosen if
        // it is battle music, belongs to the place's battle, or contains one of these ids and is a
        // unit file or a unit's battle sound.
        var images = fighters.Select(fighter => fighter.image_id).Distinct().ToList();
        return context.Contents.List(player, file => file.Name.StartsWith(SoundConstants.CUESHEET_BGM_BATTLE) || file.Name.StartsWith(place + "_battle")
            || images.Exists(image => file.Name.Contains(image, StringComparison.OrdinalIgnoreCase)
                && (file.FileTypeId == (int)FileType.Unit || file.Name.StartsWith(SoundConstants.CUESHEET_UNIT_BATTLE))));
    }
}
