/*
 * Checks that fighter figures return exactly as set, and that JSON without hp_now gives -1.
 */
namespace MirelQuorin.Tests;

public sealed class BattleRecordTests
{
    [Fact]
    public void Masked_figures_come_back_whole()
    {
        var fighter = new BattleEntity.BattleParamater { Hp = 0, Atk = int.MinValue, Avd = -0.0f, CriRate = 12.5f };
        Assert.Equal((0, int.MinValue, 12.5f), (fighter.Hp, fighter.Atk, fighter.CriRate));
        // Negative zero equals zero in a comparison, so its sign is checked separately.
        Assert.True(float.IsNegative(fighter.Avd));
    }

    [Fact]
    public void A_fighter_without_current_HP_is_unhurt() => Assert.Equal(-1, Json.Read<StyleEntity.BattleStyleInfo>("{\"hp\":500}")!.hp_now);
}
