using System.Diagnostics;
using static MirelQuorin.EqSelectionView;

namespace MirelQuorin.Tests;

/// <summary>Sorts far more equipment than a player can own by the order with the most keys, as a tap on the button does.</summary>
sealed class ManyPieces : Benchmark
{
    const int Pieces = 1000;

    static readonly List<EqPanelData> all = [.. Enumerable.Range(0, Pieces).Select(i => new EqPanelData
    {
        eqinfo = new()
        {
            user_eq_id = $"{i}", eq_id = $"{i % 30}", eq_type_id = 1 + i % 3, style_type_id = 1 + i % 3, rarity = 3 + i % 4, lv = $"{1 + i % 40}",
            max_lv = "40", comp_lv = "50", style_id = "0", lock_flag = "0", atk = i % 7, def = i % 5,
        },
    })];

    public override string Name => $"a new order for {Pieces:#,0} pieces of equipment";
    public override string Reference => "";
    public override double Limit => 5;

    public override double MeasureOurs()
    {
        var start = Stopwatch.GetTimestamp();
        EqLists.FilterAndSortEqInfoList(all, EqViewType.EQ_LIST, null, new(FILTER_EQTYPE.NONE, FILTER_STYLETYPE.NONE, SORT_ID.RARITY_DESCENDING, true));
        return Stopwatch.GetElapsedTime(start).TotalMilliseconds;
    }
}
