namespace MirelQuorin;

/// <summary>Animates a gain of experience. At a new level the gauge fills up and starts again from zero.</summary>
static class ExpGainAnimation
{
    const float Begins = 1, BeginsAnew = 1.3f, LevelUpDelay = 1.6f;

    public static bool IsNewLevel(this BattleEntity.ExpInfo exp) => exp.before_lv < exp.after_lv;

    /// <param name="previousGauge">The gauge on top of the other one, which keeps showing the experience from before the fight.</param>
    /// <param name="onLevelUp">Called when a new level has been reached.</param>
    public static void Show(Component page, Gauge gauge, Gauge previousGauge, BattleEntity.ExpInfo exp, Action onLevelUp)
    {
        var (start, end) = (Part(exp.before_exp, exp.before_need_exp), Part(exp.after_exp, exp.after_need_exp));
        gauge.Fill = previousGauge.Fill = start;
        page.After(Begins, () => Rise(gauge, start, exp.IsNewLevel() ? 1 : end));
        if (!exp.IsNewLevel()) return;
        page.After(BeginsAnew, () =>
        {
            previousGauge.Fill = 0;
            Rise(gauge, 0, end);
        });
        page.After(LevelUpDelay, () =>
        {
            BattleSceneManager.Instance.Cheer();
            onLevelUp();
        });
    }

    static void Rise(Gauge gauge, float from, float to)
    {
        var pour = gauge.Get<Pour>()!;
        (pour.From, pour.To) = (from, to);
        pour.Replay();
    }

    /// <summary>Returns how full the gauge is. At the highest level it is full.</summary>
    static float Part(int exp, int need) => exp + need < 1 ? 1 : (float)exp / (exp + need);
}
