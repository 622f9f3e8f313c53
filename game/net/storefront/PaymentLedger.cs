using System.Text.Json.Serialization;

namespace MirelQuorin;

/// <summary>
/// The payments taken by the stand-ins for storefronts. They are saved on disk, as a real storefront would do, and reported to the game server, at
/// once or after the next start.
/// </summary>
public static class PaymentLedger
{
    /// <summary>A payment. Unknown fields are errors, because the first players' files have no checksum that would show a damaged name.</summary>
    [JsonUnmappedMemberHandling(JsonUnmappedMemberHandling.Disallow)]
    public sealed class Bill
    {
        public string Id = Guid.NewGuid().ToString("N");

        /// <summary>The address that tells the game server of the payment.</summary>
        public string Callback = "";
        public bool Told;

        // What a phone's store delivers until the purchase is confirmed.
        public string ProductId = "";
        public string Receipt = "";

        public bool IsFrom(string userId) => Callback.Contains($"/payment_callback/{userId}/");
    }

    static string FilePath => Path.Combine(PlayerFolder.Path, "storefront.json");

    public static List<Bill> Bills { get; private set; } = [];

    /// <summary>Called when the program starts. Throws an <see cref="IOException"/> if the file can't be read now.</summary>
    public static void Read() => Bills = SafeFile.Read(FilePath, content => Json.Read<List<Bill>>(content)) ?? [];

    /// <summary>Reports payments that the game server doesn't know yet. Called at each start of the program and of the game.</summary>
    public static void ReportAll()
    {
        foreach (var bill in Bills.Where(bill => !bill.Told).ToList()) Report(bill, () => { });
    }

    /// <summary>Records a payment. It must be on disk before it is reported.</summary>
    public static void Add(Bill bill)
    {
        Bills.Add(bill);
        Save();
    }

    /// <summary>Removes the reported payments of an account that was lost, when a new one gets its number.</summary>
    public static void Forget(string userId)
    {
        if (Bills.RemoveAll(bill => bill.Told && bill.IsFrom(userId)) > 0) Save();
    }

    const float RetryDelay = 10;

    /// <summary>Reports a payment to the game server until it succeeds, if necessary after the next start.</summary>
    public static void Report(Bill bill, Action then) =>
        Http.Send(new(bill.Callback) { Form = new Dictionary<string, string> { [ApiConstants.PAYMENT_ID] = bill.Id } }, answer =>
        {
            bill.Told = answer.IsSuccess;
            RemoveIfDone(bill);
            then();
            if (!bill.Told && CommonLoading.Exists) CommonLoading.Instance.After(RetryDelay, () =>
            {
                if (!bill.Told) Report(bill, () => { });
            });
        });

    /// <summary>Removes a payment that was reported and has nothing left to deliver.</summary>
    public static void RemoveIfDone(Bill bill)
    {
        if (bill.Told && bill.Receipt == "") Bills.Remove(bill);
        Save();
    }

    /// <summary>Returns false if the payments can't be saved; then none may be taken.</summary>
    public static bool Save()
    {
        try
        {
            SafeFile.Write(FilePath, Json.WriteBytes(Bills));
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"can't save {FilePath}: {fault.Message}");
            return false;
        }
    }
}
