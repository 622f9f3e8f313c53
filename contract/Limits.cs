namespace MirelQuorin;

/// <summary>Limits that the game and the server share.</summary>
public static class Limits
{
    public const int Parties = 6;

    public const int ShortestName = 2, LongestName = 12;
    public static readonly string NameMessage = $"{ShortestName}文字以上{LongestName}文字以内で\n入力してください。";

    /// <summary>The most pieces in one purchase, which is more than anybody can pay for.</summary>
    public const int MaxPurchase = 9999;

    /// <summary>The most materials for strengthening or awakening a piece of equipment at once.</summary>
    public const int ToStrengthen = 20, ToAwaken = 10;

    /// <summary>Number of items that call a boss.</summary>
    public const int ToSummon = 3;

    /// <summary>The most letters in a message to the operators of the game, and in the address for their answer.</summary>
    public const int Inquiry = 2000, Mail = 254;
}
