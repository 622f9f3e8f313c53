/*
 * Checks what is computed from the shipped tables: levels, skill texts, closeness, equipment
 * values and rewards. xUnit creates an instance for each test case, so each loads its own Master.
 * Many expected numbers come from the tables, and balancing the game can make them change.
 */
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.Backend;

public sealed class LevelAndSkillTests
{
    readonly Master master = Master.Load();

    [Fact]
    public void Levels_begin_where_their_total_is_reached()
    {
        var growth = master.Rules.style_need_exp;
        for (var level = 1; level < 80; level++)
        {
            // The three values are the level, the points gained within it and the points still
            // missing. One point before the next level, all but one are gained and 1 is missing.
            Assert.Equal(new(level, 0, growth.ValueAt(level)), growth.At(growth.Total(level)));
            Assert.Equal(new(level, growth.ValueAt(level) - 1, 1), growth.At(growth.Total(level + 1) - 1));
        }
        // With a limit of 40, the total for level 60 gives level 40 with nothing gained or
        // missing.
        Assert.Equal(new(40, 0, 0), growth.At(growth.Total(60), 40));
    }

    /// <summary>
    /// The third value would be 50 and is cut to 45.
    /// </summary>
    [Fact]
    public void A_value_grows_up_to_its_limit() =>
        Assert.Equal([30, 40, 45, 45], Enumerable.Range(1, 4).Select(Growth.Parse("30 +10 to 45").ValueAt));

    [Theory]
    [InlineData("01000030", "敵全体に80%のダメージ、能力アップを消す、65%で混乱（2ターン）")]
    [InlineData("0D000010", "敵1体に盾を通りぬける245の固定ダメージ×4")]
    [InlineData("08000020", "味方全体に能力ダウンと状態異常を1回防ぐ盾、DEF+15%（3ターン）")]
    [InlineData("a0C", "通常攻撃のとき、60%で敵1体の能力アップを1ターン縮める")]
    public void Skills_say_what_they_do(string id, string text) =>
        Assert.Equal(text, master.SkillTexts.Describe(master.Skills[id], master.Skills[id].skill_effect_list));

    [Fact]
    public void Skill_texts_fit_their_two_lines() =>
        Assert.All(master.Skills, skill => Assert.InRange(master.SkillTexts.Describe(skill, skill.skill_effect_list).Length, 1, 48));

    [Fact]
    public void Closeness_begins_at_none_and_ends_at_ten()
    {
        var rules = master.Rules;
        Assert.Equal([0, 0, 1, 9, 10, 10], new[] { 0, 29, 30, 974, 975, 5000 }.Select(exp => rules.Closeness(exp).Level));
        // Level 1 begins at 30, so 45 points are 15 into it.
        Assert.Equal((1, 15, 30), (rules.Closeness(45).Level, rules.Closeness(45).Exp, rules.Closeness(45).Need));
    }

    [Fact]
    public void Only_what_can_be_strengthened_grows()
    {
        var records = new MasterRecords(master);
        Assert.Equal((500, 300), (records.Describe(master.Equipment["3001"], 1).hp, records.Describe(master.Equipment["2001"], 1).hp));
    }

    [Fact]
    public void Rewards_follow_the_colour_where_there_is_a_choice()
    {
        var books = master.QuestGroups["110001"].rewards[1];
        // Each draw starts from the same seed, so the colour alone makes the difference.
        Assert.Equal(["赤の書き抜き", "青の書き抜き", "緑の書き抜き"], new[] { 1, 2, 3 }.Select(colour => books.Draw(new Random(1), colour).reward_name));
        Assert.Equal(2, books.Draw(new Random(1)).reward_count);
    }
}
