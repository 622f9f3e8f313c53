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

    /// <summary>Damaged files that were set aside, each with the account that continues from what could be saved, or null.</summary>
    readonly List<(string Aside, SavedAccount? Saved)> damaged = [];

    public Accounts(string folder, Master master)
    {
        this.master = master;
        this.folder = PrivateFolder.Make(folder);
        // If a file is missing, its backup copy may still exist.
        var copies = Directory.GetFiles(folder, "*.json" + AtomicFile.BackupSuffix).Select(copy => copy[..^AtomicFile.BackupSuffix.Length]);
        foreach (var file in Directory.GetFiles(folder, "*.json").Union(copies).Order(StringComparer.Ordinal))
            if (int.TryParse(Path.GetFileNameWithoutExtension(file), out _)) Load(file);
    }

    /// <summary>Adapts all accounts to changed tables.</summary>
    public void AdaptToTables(Master master)
    {
        this.master = master;
        foreach (var saved in accounts.Values) saved.AdaptToTables(master);
    }

    /// <summary>Loads an account. A damaged file is set aside, in case it can be repaired, and replaced from its copy or from what can still be read.</summary>
    void Load(string file)
    {
        byte[]? own = ReadFile(file), copy = ReadFile(file + AtomicFile.BackupSuffix);
        var saved = Read(file, own);
        // The account may be complete even if the end of the file is missing.
        var isCut = own?.Length < copy?.Length && copy.AsSpan().StartsWith(own);
        var isWhole = saved is { Lost.Count: 0 } && !isCut;
        if (!isWhole && Read(file, copy) is { } other && (saved == null || other.Lost.Count == 0)) saved = other;
        // A file that can't be read now may be readable later, so it must not count as lost.
        if (own == null && saved == null || copy == null && !isWhole) throw new IOException($"{file} can't be read.");
        if (!isWhole && File.Exists(file)) damaged.Add((SetAside(file, own == null || saved == null ? File.Move : File.Copy), saved));
        if (saved == null) return;
        if (saved.Lost.Count > 0) Log.Error($"these fields of the account {file} can't be read: {string.Join(", ", saved.Lost)}");
        if (!isWhole) saved.Rewrite();
        else if (!own.AsSpan().SequenceEqual(copy)) AtomicFile.WriteBackup(file);
        accounts.Add(saved.Account.UserId, saved);
    }

    /// <summary>Returns null if the file exists but can't be read.</summary>
    static byte[]? ReadFile(string file)
    {
        try
        {
            return File.Exists(file) ? File.ReadAllBytes(file) : [];
        }
        catch (Exception fault) when (fault is IOException or UnauthorizedAccessException)
        {
            Log.Error(fault.Message);
            return null;
        }
    }

    /// <summary>Returns null if the content has no account. Damage can cause exceptions of any kind, and none of them may end the game.</summary>
    SavedAccount? Read(string file, byte[]? content)
    {
        if (content is null or []) return null;
        try
        {
            var saved = new SavedAccount(file, content);
            saved.AdaptToTables(master);
            return saved;
        }
        catch (Exception fault)
        {
            Log.Error($"there is no account in {file}: {fault.Message}");
            return null;
        }
    }

    static string SetAside(string file, Action<string, string> moveOrCopy)
    {
        var number = 1;
        while (File.Exists($"{file}.damaged-{number}")) number++;
        var aside = $"{file}.damaged-{number}";
        moveOrCopy(file, aside);
        Log.Error($"the account {file} is damaged. The file as it was: {aside}");
        return aside;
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
