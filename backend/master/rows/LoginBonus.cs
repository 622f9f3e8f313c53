namespace MirelQuorin.Backend;

/// <summary>Seven days of a login bonus. Longer ones have several of these rows.</summary>
public class LoginBonus
{
    public required string week_id;
    public required string login_bonus_id;

    /// <summary>1 weekly, 2 monthly, 3 once, for new players.</summary>
    public required int login_bonus_type_id;
    public required string login_bonus_name;
    public required int week_count;
    public required List<Reward> day1, day2, day3, day4, day5, day6, day7;

    public IEnumerable<List<Reward>> Days => [day1, day2, day3, day4, day5, day6, day7];
}
