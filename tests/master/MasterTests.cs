/*
 * Loads the shipped tables, so an exception while loading fails the test too, and expects 39
 * styles.
 */
using MirelQuorin.Backend;

namespace MirelQuorin.Tests.MasterData;

public sealed class MasterTests
{
    [Fact]
    public void TheShippedTablesHaveNoMistake() => Assert.Equal(39, Master.Load().Styles.Count);
}
