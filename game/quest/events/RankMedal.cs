namespace MirelQuorin;

/// <summary>Each of the first three places has a medal, and paper of its own colour; all others are told in words.</summary>
static class RankMedal
{
    const int Medals = 3;

    public static void Show(Image medal, Label words, int first, int last, string text, string kind = "")
    {
        var single = first == last && first is >= 1 and <= Medals;
        words.Text = single ? "" : text;
        if (single) medal.Picture = Pictures.Get($"{kind}rank_icon{first:D2}");
        medal.Shown = single;
        medal.Object.Parent!.State = single ? $"{first}" : "";
    }

    /// <summary>Who has no place yet has 0.</summary>
    public static bool IsAmong(int place, int first, int last) => place > 0 && place >= first && place <= last;
}
