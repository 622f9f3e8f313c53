namespace MirelQuorin;

/// <summary>How much there may be. The game asks for no more, and the server takes no more.</summary>
public static class Limits
{
    public const int Parties = 6;

    public const int ShortestName = 2, LongestName = 12;
    public static readonly string NameWanted = $"{ShortestName}文字以上{LongestName}文字以内で\n入力してください。";

    /// <summary>How often something is bought at once: more than anybody can pay.</summary>
    public const int Bought = 9999;

    /// <summary>What a piece of equipment takes at once.</summary>
    public const int ToStrengthen = 20, ToAwaken = 10;

    /// <summary>So many items together call a boss.</summary>
    public const int ToSummon = 3;

    /// <summary>Letters of a message to those who run the game, and of the address for their answer.</summary>
    public const int Inquiry = 2000, Mail = 254;
}
