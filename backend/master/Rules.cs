namespace MirelQuorin.Backend;

/// <summary>The general settings of the game's rules. Each field is a row of rules.txt.</summary>
public sealed class Rules
{
    public Growth player_need_exp, style_need_exp, eq_need_exp, gift_need_exp, chara_wins;
    public int chara_max_lv, eq_comp_lv;

    // Screens are designed for these values, so the table doesn't have them.
    public int gift_max_lv => CommonConstants.GIFT_MAX_LV;
    public int gift_story_lv => CommonConstants.GIFT_STORY_LV;
    public int eq_max_lv => int.Parse(CommonConstants.EQ_INIT_MAX_LV);

    /// <summary>The hours at which new challenges come, as a text.</summary>
    public string battle_hours => string.Join("、", ChallengeHours.All.Select(hour => $"{hour}時"));

    public Growth stamina_max, max_friend, max_eq_count;
    public int stamina_seconds, stamina_price, continue_price;

    public Slope style_figures, style_agi, eq_figures, recommended_power;
    public int skill_lv_percent;
    public float style_type_rate;
    /// <summary>Factor for the HP of the very first enemy.</summary>
    public float first_fight_hp;
    public int boss_agi, boss_total_mp, boss_poison, boss_ailments;

    public int skip_open_count, skip_item_cost, max_skip_count;
    public int battle_max_count, battle_recovery_count, update_max_count;
    public int battle_win_exp, battle_lose_exp, battle_win_gold, battle_lose_gold, season_days;
    public int forest_count, forest_stamina, forest_seconds;
    public int vote_count;
    public string home_bg, wave_music, boss_music;

    /// <summary>Returns the friendship level of a Style, which begins at 0.</summary>
    public Growth.LevelProgress Closeness(int exp)
    {
        var reached = gift_need_exp.At(exp, gift_max_lv + 1);
        return reached with { Level = reached.Level - 1 };
    }
}
