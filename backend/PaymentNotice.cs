namespace MirelQuorin.Backend;

/// <summary>What the address says at which a storefront tells of a payment: who has paid, for what, where, and how much.</summary>
sealed record PaymentNotice(string UserId, string Sold, PlatformType Platform, int Price)
{
    public const string Path = $"/{ApiConstants.PROJECT_NAME}/DmmApi/payment_callback/";

    /// <summary>Null: it isn't written as it should be.</summary>
    public static PaymentNotice? Read(string target) =>
        target[Path.Length..].Split('/') is [var user, var sold, var platform, _, _, _, var price]
        && Enum.TryParse<PlatformType>(platform, out var where) && int.TryParse(price, out var paid) && paid > 0
            ? new(user, sold, where, paid) : null;
}
