namespace MirelQuorin;

/// <summary>Shows a place in a ranking: the first three as a medal on coloured paper, all others as text.</summary>
static class RankMedal
{
    const int Medals = 3;

    public static void Show(Image medal, Label label, int first, int last, string text, string picturePrefix = "")
    {
        var single = first == last && first is >= 1 and <= Medals;
        label.Text = single ? "" : text;
        if (single) medal.Picture = Pictures.Get($"{picturePrefix}rank_icon{first:D2}");
        medal.Shown = single;
        medal.Object.Parent!.State = single ? $"{first}" : "";
    }

    /// <summary>Whether a place is within a range. Players without a place have 0.</summary>
    public static bool IsInRange(int place, int first, int last) => place > 0 && place >= first && place <= last;
}
