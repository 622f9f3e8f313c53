using System.Text.Json;
using System.Text.Json.Serialization;

namespace MirelQuorin;

/// <summary>
/// The books of the stand-ins for storefronts. They outlive the game, as those of a real storefront do: what was paid is told to the game
/// server, at once or after the next start.
/// </summary>
public static class Till
{
    /// <summary>Something that was paid for. Its copy knows what a damaged one lacks.</summary>
    public sealed class Bill
    {
        [JsonRequired] public string Id = Guid.NewGuid().ToString("N");

        /// <summary>The address at which the game server takes note of it.</summary>
        [JsonRequired] public string Callback = "";
        [JsonRequired] public bool Told;

        // What a phone's store delivers until it is confirmed.
        [JsonRequired] public string ProductId = "";
        [JsonRequired] public string Receipt = "";
    }

    static string Place => Path.Combine(PlayerFolder.Path, "storefront.json");

    static List<Bill>? bills;

    public static List<Bill> Bills => bills ??= Read(Place) ?? Read(Place + WholeFile.Copy) ?? [];

    static List<Bill>? Read(string place)
    {
        try
        {
            return System.IO.File.Exists(place) ? Json.Read<List<Bill>>(System.IO.File.ReadAllText(place)) : null;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException or JsonException)
        {
            Log.Error($"can't read {place}: {fault.Message}");
            return null;
        }
    }

    /// <summary>The program starts: the books are read.</summary>
    public static void Open()
    {
        bills = null;
        ReportAll();
    }

    /// <summary>The game is started, there or from its title: those who paid before and weren't heard are heard now.</summary>
    public static void ReportAll()
    {
        foreach (var bill in Bills.Where(bill => !bill.Told).ToList()) Report(bill, () => { });
    }

    /// <summary>Takes the money. It is on disk before anybody hears of it.</summary>
    public static void Take(Bill bill)
    {
        Bills.Add(bill);
        Save();
    }

    const float Rest = 10;

    /// <summary>Tells the game server, as often as it takes. If it can't be reached, the next start goes on trying.</summary>
    public static void Report(Bill bill, Action then) =>
        Http.Send(new(bill.Callback) { Form = new Dictionary<string, string> { [ApiConstants.PAYMENT_ID] = bill.Id } }, answer =>
        {
            bill.Told = answer.Good;
            Close(bill);
            then();
            if (!bill.Told && CommonLoading.Exists) CommonLoading.Instance.After(Rest, () =>
            {
                if (!bill.Told) Report(bill, () => { });
            });
        });

    /// <summary>What was told, and has nothing left to deliver, is done.</summary>
    public static void Close(Bill bill)
    {
        if (bill.Told && bill.Receipt == "") Bills.Remove(bill);
        Save();
    }

    /// <summary>False: nothing can be noted, so nobody may pay.</summary>
    public static bool Save()
    {
        try
        {
            WholeFile.Write(Place, Json.WriteBytes(Bills));
            WholeFile.KeepCopy(Place);
            return true;
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error($"can't keep {Place}: {fault.Message}");
            return false;
        }
    }
}
