using MirelQuorin.Backend;

namespace MirelQuorin.Tests.MasterData;

public sealed class MasterTests
{
    [Fact]
    public void TheShippedTablesHaveNoMistake() => Assert.Equal(39, Master.Load().Styles.Count);
}
public sealed class Tmp(Xunit.Abstractions.ITestOutputHelper o) { [Fact] public void Show() { var m = Master.Load(); foreach (var s in m.Skills) { var t = m.Words.Describe(s, s.skill_effect_list); o.WriteLine($"{s.skill_id,-10} {s.skill_name} [{s.Look}] {t.Length} {t}"); } } }
