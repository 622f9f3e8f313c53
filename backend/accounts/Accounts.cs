using Engine;

namespace MirelQuorin.Backend;

/// <summary>All accounts of this machine, each in a file of its own.</summary>
public sealed class Accounts
{
    const int FirstId = 10001;

    /// <summary>More than a family of players will ever need. It stops a program that creates accounts without end.</summary>
    const int MaxAccounts = 1000;

    readonly string folder;
    Master master;
    readonly Dictionary<string, SavedAccount> accounts = [];

    /// <summary>Damaged files that were set aside, each with the account that continues from its copy, or null.</summary>
    readonly List<(string Aside, SavedAccount? Saved)> damaged = [];

    public Accounts(string folder, Master master)
    {
        this.master = master;
        this.folder = PrivateFolder.Make(folder);
        // If a file is missing, its copy may still exist.
        var copies = Directory.GetFiles(folder, "*.json" + SafeFile.CopySuffix).Select(copy => copy[..^SafeFile.CopySuffix.Length]);
        foreach (var file in Directory.GetFiles(folder, "*.json").Union(copies).Order(StringComparer.Ordinal))
            if (int.TryParse(Path.GetFileNameWithoutExtension(file), out _)) Load(file);
    }

    /// <summary>Adapts all accounts to changed tables.</summary>
    public void AdaptToTables(Master master)
    {
        this.master = master;
        foreach (var saved in accounts.Values) saved.AdaptToTables(master);
    }

    void Load(string file)
    {
        var saved = SafeFile.Read(file, content => new SavedAccount(file, content), out var aside);
        if (aside != null) damaged.Add((aside, saved));
        if (saved == null) return;
        saved.AdaptToTables(master);
        accounts.Add(saved.Account.UserId, saved);
    }

    /// <summary>Returns the name of the damaged file of an account, only once. Null stands for a player without an account, who may have lost it.</summary>
    public string? TakeDamagedFile(SavedAccount? saved)
    {
        var found = damaged.Find(file => file.Saved == saved);
        damaged.Remove(found);
        return Path.GetFileName(found.Aside);
    }

    public string Folder => folder;

    public string NewId() => accounts.Count < MaxAccounts ? Text(1 + accounts.Keys.Select(int.Parse).DefaultIfEmpty(FirstId - 1).Max())
        : throw new RefusedException("この端末には、これ以上\n新しい座長を迎えられません。") { Reason = $"{MaxAccounts} accounts" };

    /// <summary>The accounts of players who have begun the game.</summary>
    public IEnumerable<SavedAccount> Playing => accounts.Values.Where(saved => saved.Account.Name != "");

    /// <summary>Returns the account that keeps the answer to this call of this device.</summary>
    public SavedAccount? FindByCall(string number, string device) =>
        accounts.Values.FirstOrDefault(saved => saved.AnswerTo(number)?.Device == device);

    public SavedAccount? Find(string userId) => accounts.GetValueOrDefault(userId);

    /// <summary>Returns the account that fits. Of several, it is the one that was transferred last.</summary>
    public SavedAccount? FindLatest(Func<Account, bool> fits) => accounts.Values.Where(saved => fits(saved.Account)).MaxBy(saved => saved.Account.Moves);

    public int NextTransferNumber => 1 + accounts.Values.Max(saved => saved.Account.Moves);

    public SavedAccount Add(Account account) => accounts[account.UserId] = new SavedAccount(folder, account);
}
