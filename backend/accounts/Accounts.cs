using Engine;

namespace MirelQuorin.Backend;

/// <summary>All accounts of this machine, each in a file of its own.</summary>
public sealed class Accounts
{
    const int FirstId = 10001;

    readonly string folder;
    readonly Dictionary<string, SavedAccount> accounts = [];

    public Accounts(string folder)
    {
        this.folder = Directory.CreateDirectory(folder).FullName;
        foreach (var file in Directory.GetFiles(folder, "*.json")) Load(file);
    }

    void Load(string file)
    {
        try
        {
            var saved = new SavedAccount(file);
            accounts.Add(saved.Account.UserId, saved);
        }
        catch (Exception e) when (e is not IOException)
        {
            // Somebody may still mend it, so it must not be written over.
            File.Move(file, file + ".damaged", true);
            Log.Error($"the account {file} can't be read and was set aside: {e.Message}");
        }
    }

    public string NewId() => Text(1 + accounts.Keys.Select(int.Parse).DefaultIfEmpty(FirstId - 1).Max());

    public SavedAccount? Find(string userId) => accounts.GetValueOrDefault(userId);

    public SavedAccount? Where(Func<Account, bool> fits) => accounts.Values.FirstOrDefault(saved => fits(saved.Account));

    public SavedAccount Open(Account account) => accounts[account.UserId] = new SavedAccount(folder, account);
}
