namespace MirelQuorin;

/// <summary>Chooses materials that reach a goal and go beyond it as little as possible.</summary>
public static class EqAutoChoice
{
    /// <summary>
    /// Takes one after the other as long as they stay below the goal, and at last the one that passes it by the least. What would cost too
    /// much is left out.
    /// </summary>
    /// <param name="reached">What a choice comes to when it reaches the goal; below 0 as long as it doesn't.</param>
    /// <param name="exact">With this nothing is wasted, so the search ends.</param>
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

    /// <summary>Items before pieces, and what has the colour of the target before what hasn't.</summary>
    public static IEnumerable<EqPanelData> InTurn(IEnumerable<EqPanelData> rows, int colour) =>
        rows.OrderBy(row => row.iteminfo == null).ThenBy(row => row.Colour != colour);
}
