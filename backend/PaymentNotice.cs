namespace MirelQuorin.Backend;

/// <summary>
/// A payment that a storefront reports. All of it is in the address that the storefront calls: the user, what was sold, the platform and the price.
/// </summary>
sealed record PaymentNotice(string UserId, string Sold, PlatformType Platform, int Price)
{
    public const string Path = $"/{ApiConstants.PROJECT_NAME}/DmmApi/payment_callback/";

    /// <summary>Returns null if the address is malformed.</summary>
    public static PaymentNotice? Read(string target) =>
        target[Path.Length..].Split('/') is [var user, var sold, var platform, _, _, _, var price]
        && Enum.TryParse<PlatformType>(platform, out var where) && int.TryParse(price, out var paid) && paid > 0
            ? new(user, sold, where, paid) : null;
}
