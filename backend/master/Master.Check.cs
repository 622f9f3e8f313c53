namespace MirelQuorin.Backend;

// What a single cell can't tell: whether rows make sense together.
public sealed partial class Master
{
    void Check(Mistakes mistakes)
    {
        Among(Styles, style => SkillKinds(style) is [SkillType.SKILL, SkillType.SKILL, SkillType.ABILITY], nameof(Style.skill_ids), "are not two skills and an ability");
        Among(Skills, skill => Told(skill.skill_effect_list.Select(effect => effect.effect_type_id)), nameof(Skill.skill_effect_list), "has an effect without words in effects.txt");
        Among(Formations, formation => formation.pos_no.Distinct().Count() == 5 && formation.pos_no.All(cell => cell is >= 1 and <= 9), nameof(Formation.pos_no), "are not five cells from 1 to 9");
        Among(Formations, formation => formation.effects.SelectMany(effect => effect.pos_no).All(formation.pos_no.Contains), nameof(Formation.effects), "helps a cell where nobody stands");
        Among(Formations, formation => Told(formation.effects.Select(effect => effect.effect_type_id)), nameof(Formation.effects), "has an effect without words in effects.txt");

        Among(Quests, quest => quest.IsFight != (quest.story_id != ""), nameof(Quest.waves), "a quest has either a story or a fight");
        Among(Quests, quest => quest.waves.All(EnemiesExist), nameof(Quest.waves), "names an enemy that enemies.txt doesn't have");
        Among(Quests, quest => !quest.IsFight || quest.place != "", nameof(Quest.place), "a fight needs a place");
        Among(Quests, quest => !quest.IsFight || quest.enemy_lv > 0, nameof(Quest.enemy_lv), "a fight needs a level");
        Among(Quests, quest => !quest.IsFight || quest.seconds > 0, nameof(Quest.seconds), "a fight needs a time");
        Among(QuestGroups, group => group.mission_points.Count == group.mission_rewards.Count, nameof(QuestGroup.mission_rewards), "there must be one for each of mission_points");
        Among(EventBosses, boss => EnemiesExist(boss.wave), nameof(EventBoss.wave), "names an enemy that enemies.txt doesn't have");

        Among(GachaGroups, group => Math.Abs(group.Rates.Sum(rate => rate.Rate) - 100) < .001, nameof(GachaGroup.star3), "the rates of all rarities must make 100");
        Among(GachaGroups, group => group.Rates.All(rate => rate.Rate == 0 || Pool(group, rate.Rarity).Any()), nameof(GachaGroup.pool), "has nothing to draw for one of its rates");
        Among(GachaGroups, group => GachaButtons.Count(button => button.gacha_group_id == group.gacha_group_id) is >= 1 and <= 3, nameof(GachaGroup.gacha_group_id), "needs one to three buttons");
        Among(PanelCells, cell => PanelCells.Where(other => other.panel_mission_id == cell.panel_mission_id).Select(other => other.panel_id).Order().SequenceEqual(Enumerable.Range(1, 9)),
            nameof(PanelCell.panel_id), "its card has not the cells 1 to 9");

        Among(Players, player => player.style_ids.DistinctBy(id => Styles[id].chara_id).Count() == 5, nameof(Player.style_ids), "nobody can stand in a party twice");
        Among(Banners, banner => Leads(banner.link_type_id, banner.load_url), nameof(Banner.load_url), "leads nowhere");
        Among(News, news => news.link_id == "" || Leads(int.Parse(news.link_id), news.link_url), nameof(Backend.News.link_url), "leads nowhere");

        void Among<T>(Table<T> table, Predicate<T> right, string field, string what) where T : class
        {
            foreach (var row in table)
                if (!right(row)) mistakes.Add(table.PlaceOf(row), field, what);
        }
    }

    /// <summary>What a draw can bring of one rarity.</summary>
    public IEnumerable<Thing> Pool(GachaGroup group, int rarity) => group.pool switch
    {
        "styles" => Styles.Where(style => style.rarity == rarity && (group.style_type_id == 0 || style.style_type_id == group.style_type_id)).Select(style => Things[style.style_id]),
        "equipment" => Equipment.Where(eq => eq.rarity == rarity).Select(eq => Things[eq.eq_name]),
        _ => GachaPrizes.Where(prize => prize.gacha_group_id == group.gacha_group_id && prize.rarity == rarity).SelectMany(prize => prize.reward.Choices),
    };

    SkillType[] SkillKinds(Style style) => [.. style.skill_ids.Select(id => Skills[id].Type)];

    bool Told(IEnumerable<int> effects) => effects.All(effect => Effects.Any(words => (int)words.effect == effect));

    bool EnemiesExist(Wave wave) => wave.Foes.All(foe => Enemies.Find(foe.Enemy) != null);

    /// <summary>Links to one draw (11) or event (25) name it.</summary>
    bool Leads(int link, string target) => target == "" || link switch
    {
        11 => GachaGroups.Find(target) != null,
        25 => QuestGroups.Find(target) != null,
        _ => false,
    };
}
