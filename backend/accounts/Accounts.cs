namespace MirelQuorin.Backend;

/// <summary>All accounts of this machine, each in a file of its own.</summary>
public sealed class Accounts
{
    readonly string _folder;
    readonly Dictionary<string, SavedAccount> _accounts = [];

    public Accounts(string folder)
    {
        _folder = Directory.CreateDirectory(folder).FullName;
        foreach (var file in Directory.EnumerateFiles(folder, "*.json"))
        {
            var saved = new SavedAccount(file);
            _accounts.Add(saved.Account.UserId, saved);
        }
    }

    public int Count => _accounts.Count;

    public SavedAccount? Find(string userId) => _accounts.GetValueOrDefault(userId);

    public SavedAccount? Where(Func<Account, bool> fits) => _accounts.Values.FirstOrDefault(saved => fits(saved.Account));

    public SavedAccount Open(Account account) => _accounts[account.UserId] = new SavedAccount(_folder, account);
}
