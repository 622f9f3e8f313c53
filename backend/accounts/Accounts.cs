using Engine;

namespace MirelQuorin.Backend;

/// <summary>All accounts of this machine, each in a file of its own.</summary>
public sealed class Accounts
{
    const int FirstId = 10001;

    /// <summary>More than a family of players will ever need; a program that runs wild stops here.</summary>
    const int Most = 1000;

    readonly string folder;
    Master master;
    readonly Dictionary<string, SavedAccount> accounts = [];

    /// <summary>Files that were damaged, and who plays on with what is left. Null: nobody knows whose it was.</summary>
    readonly List<(string Aside, SavedAccount? Saved)> damaged = [];

    public Accounts(string folder, Master master)
    {
        this.master = master;
        this.folder = PrivateFolder.Make(folder);
        // One that is gone altogether has left its copy.
        var copies = Directory.GetFiles(folder, "*.json" + WholeFile.Copy).Select(copy => copy[..^WholeFile.Copy.Length]);
        foreach (var file in Directory.GetFiles(folder, "*.json").Union(copies).Order(StringComparer.Ordinal))
            if (int.TryParse(Path.GetFileNameWithoutExtension(file), out _)) Load(file);
    }

    /// <summary>The tables have changed.</summary>
    public void Settle(Master master)
    {
        this.master = master;
        foreach (var saved in accounts.Values) saved.Settle(master);
    }

    /// <summary>A damaged file is put aside, as somebody may still mend it. Its copy goes on, or whatever can be read.</summary>
    void Load(string file)
    {
        byte[]? own = Content(file), copy = Content(file + WholeFile.Copy);
        var saved = Read(file, own);
        // The account may stand there still, and only the end is missing.
        var isCut = own?.Length < copy?.Length && copy.AsSpan().StartsWith(own);
        var isWhole = saved is { Lost.Count: 0 } && !isCut;
        if (!isWhole && Read(file, copy) is { } other && (saved == null || other.Lost.Count == 0)) saved = other;
        // What the disk doesn't give out today may be there tomorrow: it mustn't be taken for lost.
        if (own == null && saved == null || copy == null && !isWhole) throw new IOException($"{file} can't be read.");
        if (!isWhole && File.Exists(file)) damaged.Add((SetAside(file, own == null || saved == null ? File.Move : File.Copy), saved));
        if (saved == null) return;
        if (saved.Lost.Count > 0) Log.Error($"of the account {file} these can't be read: {string.Join(", ", saved.Lost)}");
        if (!isWhole) saved.Renew();
        else if (!own.AsSpan().SequenceEqual(copy)) WholeFile.KeepCopy(file);
        accounts.Add(saved.Account.UserId, saved);
    }

    /// <summary>Null: it is there, but can't be read.</summary>
    static byte[]? Content(string file)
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

    /// <summary>Null: there is no account in it. Nobody can foresee all that damage may lead to, and none of it may end the game.</summary>
    SavedAccount? Read(string file, byte[]? content)
    {
        if (content is null or []) return null;
        try
        {
            var saved = new SavedAccount(file, content);
            saved.Settle(master);
            return saved;
        }
        catch (Exception fault)
        {
            Log.Error($"there is no account in {file}: {fault.Message}");
            return null;
        }
    }

    static string SetAside(string file, Action<string, string> put)
    {
        var number = 1;
        while (File.Exists($"{file}.damaged-{number}")) number++;
        var aside = $"{file}.damaged-{number}";
        put(file, aside);
        Log.Error($"the account {file} is damaged. The file as it was: {aside}");
        return aside;
    }

    /// <summary>Where the damaged file of a player lies, or of somebody who seems to be new; each is told once.</summary>
    public string? DamagedFileOf(SavedAccount? saved)
    {
        var found = damaged.Find(file => file.Saved == saved);
        damaged.Remove(found);
        return Path.GetFileName(found.Aside);
    }

    public string Folder => folder;

    public string NewId() => accounts.Count < Most ? Text(1 + accounts.Keys.Select(int.Parse).DefaultIfEmpty(FirstId - 1).Max())
        : throw new Refusal("この端末には、これ以上\n新しい座長を迎えられません。") { Reason = $"{Most} accounts" };

    /// <summary>Those who have begun the game.</summary>
    public IEnumerable<SavedAccount> Playing => accounts.Values.Where(saved => saved.Account.Name != "");

    /// <summary>Where the answer to a call lies that a device has sent.</summary>
    public SavedAccount? Keeper(string number, string device) =>
        accounts.Values.FirstOrDefault(saved => saved.AnswerTo(number)?.Device == device);

    public SavedAccount? Find(string userId) => accounts.GetValueOrDefault(userId);

    /// <summary>Of several, the one that came to its device last.</summary>
    public SavedAccount? Where(Func<Account, bool> fits) => accounts.Values.Where(saved => fits(saved.Account)).MaxBy(saved => saved.Account.Moves);

    public int NextMove => 1 + accounts.Values.Max(saved => saved.Account.Moves);

    public SavedAccount Open(Account account) => accounts[account.UserId] = new SavedAccount(folder, account);
}
