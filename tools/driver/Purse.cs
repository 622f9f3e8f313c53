using System.Globalization;
using System.Text.RegularExpressions;
using Engine;

namespace MirelQuorin.Tools;

/// <summary>
/// Tells of what the player has only what has come and gone: no evening plays for the money that it begins with, and another price changes
/// nothing but the page on which it is paid.
/// </summary>
sealed partial class Purse
{
    static readonly string gold = $"34/1/{CommonConstants.ITEM_GOLD_ID}", jewels = $"34/1/{CommonConstants.ITEM_FREE_MONEY_ID}";

    /// <summary>They count it, too, beside the headers.</summary>
    static readonly string[] counters = ["_UserGoldText", "_CostTextList[]", "_PlayerItemCountVer2"];

    /// <summary>Sums of gems, which any reward before them changes. That they are right is seen in tests/app/panels.txt.</summary>
    static readonly string[] sums =
        ["_TotalMoney", "_ChargeMoney", "_FreeMoney", "_TotalMoneyText", "_ChargeMoneyText", "_FreeMoneyText", "_StaminaMaxItemCountText"];

    /// <summary>How much there is of each thing, by its picture, and how much there was before this page.</summary>
    readonly Dictionary<string, int> has = [];
    Dictionary<string, int> had = [];

    /// <summary>A new page.</summary>
    public void Open() => had = new(has);

    public string Tell(SceneObject thing, string facts)
    {
        if (sums.Contains(thing.Name)) return "";
        if (Counted(thing) is not { } counted || !int.TryParse(Amount().Match(facts).Value, NumberStyles.AllowThousands, null, out var amount))
            return Payment().Replace(Held().Replace(facts, "…"), sum => had.ContainsValue(int.Parse(sum.Groups[1].Value))
                ? Change(int.Parse(sum.Groups[2].Value) - int.Parse(sum.Groups[1].Value)) : sum.Value);
        has[counted] = amount;
        // Of all else somebody has as much as the evening's text has given.
        var before = had.TryGetValue(counted, out var known) ? known : counted == gold || counted == jewels ? amount : 0;
        return amount == before ? "" : Amount().Replace(facts, Change(amount - before));
    }

    static string Change(int amount) => $"{amount:+#,0;-#,0}";

    /// <summary>The picture of the thing of which the player has so many. Without one it is money.</summary>
    static string? Counted(SceneObject thing) =>
        counters.Contains(thing.Name) || thing.Name == "_ItemCount" && thing.Parent?.Get<DungeonFrame>() != null
            || thing.Get<RunningNumber>() != null && Sight.Around(thing).Any(part => part.Get<CommonHeader>() != null)
            ? thing.Parent!.Children.Select(part => part.Get<CommonImage>()?.Wanted.Split('_')[0]).FirstOrDefault(picture => picture is { Length: > 0 }) ?? gold
            : null;

    [GeneratedRegex(@"\d[\d,]*")]
    private static partial Regex Amount();

    /// <summary>As a summoning that can't be paid tells it.</summary>
    [GeneratedRegex(@"(?<=所持数：(<color=#\w+>)?)\d+")]
    private static partial Regex Held();

    /// <summary>As a purchase is asked about: what there is, and what will be left.</summary>
    [GeneratedRegex(@"(\d+)  →  (\d+)")]
    private static partial Regex Payment();
}
