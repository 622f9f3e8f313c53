using System.ComponentModel.DataAnnotations;

namespace MirelQuorin.Backend;

public class News
{
    /// <summary>Stand in a text for the time of each half of an event's ranking.</summary>
    internal const string FirstHalf = "{first_half}", SecondHalf = "{second_half}";

    public required string news_id;

    /// <summary>Tab: 1 events, 2 information, 3 updates.</summary>
    [Range(1, 3)] public required int news_type_id;

    /// <summary>The visit of a player with which it appears. What tells of an event needs none: it comes with that.</summary>
    public int visit;
    public required string title;
    public required string detail_text;

    /// <summary>Where its button leads, and to which one there.</summary>
    public int link_id;
    public string link_url = "";

    /// <summary>These figures differ for each player, so they are still to be filled in when the tables are read.</summary>
    public string first_half => FirstHalf;
    public string second_half => SecondHalf;

    public bool TellsOfHalves => detail_text.Contains(FirstHalf) || detail_text.Contains(SecondHalf);
}
