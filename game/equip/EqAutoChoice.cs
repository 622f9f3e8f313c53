namespace MirelQuorin;

/// <summary>Chooses materials automatically, so that they reach a goal and exceed it as little as possible.</summary>
public static class EqAutoChoice
{
    /// <summary>
    /// Adds the candidates in their order as long as the choice stays below the goal. The last one is the one that exceeds the goal by the least.
    /// Candidates that would make the choice too expensive are skipped.
    /// </summary>
    /// <param name="getTotal">Returns the total of a choice if it reaches the goal, otherwise a negative number.</param>
    /// <param name="exact">The total at which nothing is wasted. If a choice reaches it, the search ends.</param>
    public static List<EqPanelData> Choose(
        IEnumerable<EqPanelData> candidates, int maxCount, Func<List<EqPanelData>, bool> tooExpensive, Func<List<EqPanelData>, float> getTotal, float exact)
    {
        var chosen = new List<EqPanelData>();
        (EqPanelData? Row, float Total) last = default;
        foreach (var row in candidates)
        {
            if (chosen.Count >= maxCount) return chosen;
            chosen.Add(row);
            var total = tooExpensive(chosen) ? float.MaxValue : getTotal(chosen);
            if (total == exact) return chosen;
            if (total < 0 && last.Row == null) continue;
            chosen.RemoveAt(chosen.Count - 1);
            if (total is < 0 or float.MaxValue || last.Row != null && total >= last.Total) continue;
            Log.Debug($"tooMuchAmount={total}");
            last = (row, total);
        }
        if (last.Row != null) chosen.Add(last.Row);
        return chosen;
    }

    /// <summary>Sorts items before pieces of equipment, and in both those of the given colour first.</summary>
    public static IEnumerable<EqPanelData> Sort(IEnumerable<EqPanelData> rows, int colour) =>
        rows.OrderBy(row => row.iteminfo == null).ThenBy(row => row.Colour != colour);
}
