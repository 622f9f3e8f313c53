namespace MirelQuorin;

/// <summary>Chooses materials automatically, so that they reach a goal and exceed it as little as possible.</summary>
public static class EqAutoChoice
{
    /// <summary>
    /// Adds the candidates in their order as long as the choice stays below the goal. The last one is the one that exceeds the goal by the least.
    /// Candidates that would make the choice too expensive are skipped.
    /// </summary>
    /// <param name="reached">Returns the total of a choice if it reaches the goal, otherwise a negative number.</param>
    /// <param name="exact">The total at which nothing is wasted. If a choice reaches it, the search ends.</param>
    public static List<EqPanelData> Choose(
        IEnumerable<EqPanelData> candidates, int most, Func<List<EqPanelData>, bool> tooDear, Func<List<EqPanelData>, float> reached, float exact)
    {
        var chosen = new List<EqPanelData>();
        (EqPanelData? Row, float Comes) last = default;
        foreach (var row in candidates)
        {
            if (chosen.Count >= most) return chosen;
            chosen.Add(row);
            var comes = tooDear(chosen) ? float.MaxValue : reached(chosen);
            if (comes == exact) return chosen;
            if (comes < 0 && last.Row == null) continue;
            chosen.RemoveAt(chosen.Count - 1);
            if (comes is >= 0 and < float.MaxValue && (last.Row == null || comes < last.Comes)) last = (row, comes);
        }
        if (last.Row != null) chosen.Add(last.Row);
        return chosen;
    }

    /// <summary>Sorts items before pieces of equipment, and in both those of the given colour first.</summary>
    public static IEnumerable<EqPanelData> InTurn(IEnumerable<EqPanelData> rows, int colour) =>
        rows.OrderBy(row => row.iteminfo == null).ThenBy(row => row.Colour != colour);
}
