/*
 * Tests the loaded tables against rules that a single cell can't show. Check names a table, a
 * field, a message and a condition for each rule, and CheckRows adds a mistake with the row's
 * location for each row that fails, so one run can report many. The conditions describe correct
 * rows, while most messages describe what is wrong. Pool, Card, SkillKinds and TargetExists
 * collect what the conditions need from other tables.
 */
using System.Text.RegularExpressions;

namespace MirelQuorin.Backend;

// Checks that concern several cells or rows.
public sealed partial class Master
{
    void Check()
    {
        // With chara_id "101" and style_type_id 2, "10123" is right: it begins with "101", and the
        // digit before the last is 2.
        CheckRows(Styles, nameof(Style.style_id), "begins with its chara_id and has its style_type_id before the last digit",
            style => style.style_id.StartsWith(style.chara_id) && style.style_id[^2] - '0' == style.style_type_id);
        // The pattern also fixes the order and the length: the ability must be third, and nothing
        // may follow it.
        CheckRows(Styles, nameof(Style.skill_ids), "are not two skills and an ability",
            style => SkillKinds(style) is [SkillType.SKILL, SkillType.SKILL, SkillType.ABILITY]);
        // Both bounds count as ailments, so a row with either of them is a mistake.
        CheckRows(Effects, nameof(EffectText.effect), "is an ailment: its texts are in contract/Ailment.cs",
            words => words.effect is < EffectType.BadStatusMin or > EffectType.BadStatusMax);
        CheckDescriptions(Skills, nameof(Skill.skill_effect_list), skill => skill.skill_effect_list.Select(effect => effect.effect_type_id));
        CheckRows(Formations, nameof(Formation.pos_no), "are not five cells from 1 to 9",
            formation => formation.pos_no.Distinct().Count() == 5 && formation.pos_no.All(cell => cell is >= 1 and <= 9));
        // Cells outside the formation have no Style on them that could receive the effect.
        CheckRows(Formations, nameof(Formation.effects), "has an effect on a cell that isn't in pos_no",
            formation => formation.effects.SelectMany(effect => effect.pos_no).All(formation.pos_no.Contains));
        CheckDescriptions(Orbs, nameof(Orb.skill_effect_list), orb => orb.skill_effect_list.Select(effect => effect.effect_type_id));
        CheckDescriptions(Formations, nameof(Formation.effects), formation => formation.effects.Select(effect => effect.effect_type_id));

        // Exactly one of the two must be present: a quest with both fails, and so does one with
        // neither.
        CheckRows(Quests, nameof(Quest.waves), "a quest has either a story or a fight", quest => quest.IsFight != (quest.story_id != ""));
        // This rule and the next two pass for every quest that isn't a fight.
        CheckRows(Quests, nameof(Quest.place), "a fight needs a place", quest => !quest.IsFight || quest.place != "");
        CheckRows(Quests, nameof(Quest.enemy_lv), "a fight needs a level", quest => !quest.IsFight || quest.enemy_lv > 0);
        CheckRows(Quests, nameof(Quest.seconds), "a fight needs a time", quest => !quest.IsFight || quest.seconds > 0);
        CheckRows(QuestGroups, nameof(QuestGroup.mission_rewards), "there must be one for each of mission_points",
            group => group.mission_points.Count == group.mission_rewards.Count);

        // Fractional rates may not add up to exactly 100, hence the small tolerance.
        CheckRows(GachaGroups, nameof(GachaGroup.star3), "the rates of all rarities must make 100",
            group => Math.Abs(group.Rates.Sum(rate => rate.Rate) - 100) < .001);
        // A rarity with rate 0 is never drawn, so its pool may be empty.
        CheckRows(GachaGroups, nameof(GachaGroup.pool), "has nothing to draw for one of its rates",
            group => group.Rates.All(rate => rate.Rate == 0 || Pool(group, rate.Rarity).Any()));
        CheckRows(GachaGroups, nameof(GachaGroup.gacha_group_id), "needs one to three buttons",
            group => GachaButtons.Count(button => button.gacha_group_id == group.gacha_group_id) is >= 1 and <= 3);
        // Only the first choice of a price is looked at, and a button without a price passes.
        CheckRows(GachaGroups, nameof(GachaGroup.half_price), "what is paid in ポイント has no half price",
            group => !group.half_price || !GachaButtons.Any(button =>
                button.gacha_group_id == group.gacha_group_id && button.price?.Choices[0].Id == CommonConstants.ITEM_MONEY_ID));
        // Each cell tests its whole card, so one missing or doubled number is reported for all
        // rows of that card. The numbers are sorted first, as the rows may be in any order.
        CheckRows(PanelCells, nameof(PanelCell.panel_id), "its card doesn't have exactly the cells 1 to 9",
            cell => Card(cell.panel_mission_id).Order().SequenceEqual(Enumerable.Range(1, 9)));

        // Compares characters, not Styles: two different Styles with the same chara_id also fail.
        CheckRows(Players, nameof(Player.style_ids), "nobody can stand in a party twice",
            player => player.style_ids.DistinctBy(id => Styles[id].chara_id).Count() == player.style_ids.Count);
        CheckRows(Players, nameof(Player.battle_rank), "isn't a rank", player => BattleRanks.Find($"{player.battle_rank}") != null);
        CheckRows(Banners, nameof(Banner.load_url), "there is no such draw or event", banner => TargetExists(banner.link_type_id, banner.load_url));
        CheckRows(News, nameof(Backend.News.link_url), "there is no such draw or event",
            news => TargetExists(news.link_id, news.link_url));
        // An empty or unknown link_url finds no event and fails as well, if the text mentions the
        // halves.
        CheckRows(News, nameof(Backend.News.detail_text), "names the halves of a ranking, but link_url isn't an event with such a ranking",
            news => !news.MentionsHalves || Events.Find(news.link_url) is { HasHalves: true });
        // Each "ID" followed by digits in the text must be the UserCode of one of the Players; a
        // text without any passes.
        CheckRows(News, nameof(Backend.News.detail_text), "nobody has this ID",
            news => Regex.Matches(news.detail_text, @"ID (\d+)").All(id => Players.Any(player => MasterRecords.UserCode(player) == id.Groups[1].Value)));
        CheckScreens();
    }

    /// <summary>
    /// The field only labels the mistake; the condition gets the whole row and may look into other
    /// tables.
    /// </summary>
    void CheckRows<T>(Table<T> table, string field, string what, Predicate<T> right) where T : class
    {
        foreach (var row in table.Where(row => !right(row))) mistakes.Add(table.LocationOf(row), field, what);
    }

    /// <summary>Returns what a draw can give of one rarity.</summary>
    public IEnumerable<Thing> Pool(GachaGroup gacha, int rarity) => gacha.pool switch
    {
        "styles" => from style in Styles
                    where style.rarity == rarity && (gacha.style_type_id == 0 || style.style_type_id == gacha.style_type_id)
                    select Things[style.style_id],
        "equipment" => from eq in Equipment where eq.rarity == rarity && eq.style_target_id == "" select Things[eq.eq_name],
        _ => from prize in GachaPrizes
             where prize.gacha_group_id == gacha.gacha_group_id && prize.rarity == rarity
             from thing in prize.reward.Choices
             select thing,
    };

    /// <summary>
    /// Returns the numbers in table order and keeps duplicates, which the check of the cards relies
    /// on to notice them.
    /// </summary>
    IEnumerable<int> Card(string id) => PanelCells.Where(cell => cell.panel_mission_id == id).Select(cell => cell.panel_id);

    /// <summary>
    /// Keeps the order of skill_ids, since the check compares the kinds by position.
    /// </summary>
    SkillType[] SkillKinds(Style style) => [.. style.skill_ids.Select(id => Skills[id].Type)];

    /// <summary>Players read what each effect does.</summary>
    void CheckDescriptions<T>(Table<T> table, string field, Func<T, IEnumerable<int>> effects) where T : class => CheckRows(table, field,
        "has an effect without a description: these are in effects.txt, those of ailments in contract/Ailment.cs", row => effects(row).All(SkillTexts.Has));

    /// <summary>
    /// The link types whose targets TargetExists can look up, in GachaGroups and QuestGroups. With
    /// another type, any target that isn't empty is a mistake.
    /// </summary>
    const int Summoning = 11, Event = 25;

    /// <summary>Whether a link's target exists. Only links to draws and events can have one.</summary>
    bool TargetExists(int link, string target) => target == "" || link switch
    {
        Summoning => GachaGroups.Find(target) != null,
        Event => QuestGroups.Find(target) != null,
        _ => false,
    };
}
