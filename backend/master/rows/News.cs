using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

public class News
{
    /// <summary>Placeholders in a text for the times of the two halves of an event's ranking.</summary>
    internal const string FirstHalf = "{first_half}", SecondHalf = "{second_half}";

    public required string news_id;

    /// <summary>Tab: 1 events, 2 information, 3 updates.</summary>
    [Range(1, 3)] public required int news_type_id;

    /// <summary>At which visit of the player it appears. News about an event need none, because they appear with the event.</summary>
    public int visit;
    public required string title;
    public required string detail_text;

    /// <summary>Where its button leads: the kind of the link, and its target.</summary>
    public int link_id;
    public string link_url = "";

    /// <summary>The times differ for each player, so their placeholders stay in the text when the tables are read.</summary>
    public string first_half => FirstHalf;
    public string second_half => SecondHalf;

    public bool MentionsHalves => detail_text.Contains(FirstHalf) || detail_text.Contains(SecondHalf);
}
