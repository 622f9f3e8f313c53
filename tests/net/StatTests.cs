/*
 * Checks that the Stat table writes and reads its figures on four kinds of record, and how it
 * turns figures into text.
 */
namespace MirelQuorin.Tests;

public class StatTests
{
    [Fact]
    public void Every_record_with_figures_is_read_and_written_by_one_table()
    {
        object[] records = [new StyleEntity.TotalParamInfo(), new StyleEntity.BattleStyleInfo(), new EquipmentEntity.EqInfo(), new EquipmentEntity.EqLvInfo()];
        foreach (var record in records)
        {
            // Writing everything before reading reveals two figures that share a field. Whole ones
            // lose the fraction: 1.5 is read back as 1.
            for (var i = 0; i < Stat.All.Count; i++) Stat.All[i].Write(record, i + 1.5f);
            Assert.Equal(Stat.All.Select((stat, i) => stat.IsWhole ? i + 1 : i + 1.5f), Stat.All.Select(stat => stat.Read(record)));
        }
        Assert.Equal(0, Stat.Of("poison").Read(new StyleEntity.BaseParamInfo()));
        Assert.Equal(("1,234", "-", "12.5"), (Stat.Of("hp").Text(1234), Stat.Of("avd").Text(0), Stat.Of("avd").Text(12.5f)));
    }
}
