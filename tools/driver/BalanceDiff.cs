using System.Globalization;
using System.Text.RegularExpressions;
using Engine;

namespace MirelQuorin.Tools;

/// <summary>
/// Describes the player's possessions in the diary only by their changes. So a diary doesn't depend on the money at the beginning, and another
/// price changes only the page on which it is paid.
/// </summary>
sealed partial class BalanceDiff
{
    static readonly string gold = $"34/1/{CommonConstants.ITEM_GOLD_ID}", jewels = $"34/1/{CommonConstants.ITEM_FREE_MONEY_ID}";

    /// <summary>Texts outside the headers that also show an amount.</summary>
    static readonly string[] counters = ["_UserGoldText", "_CostTextList[]", "_PlayerItemCountVer2"];

    /// <summary>Sums of gems, which change with any earlier reward. tests/app/panels.txt checks that they are correct.</summary>
    static readonly string[] sums =
        ["_TotalMoney", "_ChargeMoney", "_FreeMoney", "_TotalMoneyText", "_ChargeMoneyText", "_FreeMoneyText", "_StaminaMaxItemCountText"];

    /// <summary>The current amount of each thing, by its picture, and the amount before this page.</summary>
    readonly Dictionary<string, int> has = [];
    Dictionary<string, int> had = [];

    /// <summary>Begins a new page.</summary>
    public void Open() => had = new(has);

    public string Describe(SceneObject thing, string facts)
    {
        if (sums.Contains(thing.Name)) return "";
        if (Counted(thing) is not { } counted || !int.TryParse(Amount().Match(facts).Value, NumberStyles.AllowThousands, null, out var amount))
            return Payment().Replace(Held().Replace(facts, "…"), sum => had.ContainsValue(int.Parse(sum.Groups[1].Value))
                ? Change(int.Parse(sum.Groups[2].Value) - int.Parse(sum.Groups[1].Value)) : sum.Value);
        has[counted] = amount;
        // All other things begin with 0: the player has only what the script has given.
        var before = had.TryGetValue(counted, out var known) ? known : counted == gold || counted == jewels ? amount : 0;
        return amount == before ? "" : Amount().Replace(facts, Change(amount - before));
    }

    static string Change(int amount) => $"{amount:+#,0;-#,0}";

    /// <summary>Returns the picture of the thing whose amount is shown (gold, if there is no picture), or null if this isn't an amount.</summary>
    static string? Counted(SceneObject thing) =>
        counters.Contains(thing.Name) || thing.Name == "_ItemCount" && thing.Parent?.Get<DungeonFrame>() != null
            || thing.Get<AnimatedNumber>() != null && ScreenQuery.Around(thing).Any(part => part.Get<CommonHeader>() != null)
            ? thing.Parent!.Children.Select(part => part.Get<CommonImage>()?.Wanted.Split('_')[0]).FirstOrDefault(picture => picture is { Length: > 0 }) ?? gold
            : null;

    [GeneratedRegex(@"\d[\d,]*")]
    private static partial Regex Amount();

    /// <summary>Matches the amount in the message for a draw that the player can't pay.</summary>
    [GeneratedRegex(@"(?<=所持数：(<color=#\w+>)?)\d+")]
    private static partial Regex Held();

    /// <summary>Matches the amounts before and after a purchase in the question about it.</summary>
    [GeneratedRegex(@"(\d+)  →  (\d+)")]
    private static partial Regex Payment();
}
