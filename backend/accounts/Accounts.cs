using System.Text;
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

    /// <summary>Copies of files that couldn't be read, or not as a whole, until their players have heard of it.</summary>
    readonly List<(string Copy, string Text)> damaged = [];

    public Accounts(string folder, Master master)
    {
        this.master = master;
        this.folder = Directory.CreateDirectory(folder).FullName;
        foreach (var file in Directory.GetFiles(folder, "*.json")) Load(file);
    }

    /// <summary>The tables have changed.</summary>
    public void Settle(Master master)
    {
        this.master = master;
        foreach (var saved in accounts.Values) saved.Settle(master);
    }

    void Load(string file)
    {
        try
        {
            var saved = new SavedAccount(file);
            if (saved.Lost.Count > 0)
            {
                var copy = SetAside(file, File.Copy);
                Log.Error($"of the account {file} these can't be read: {string.Join(", ", saved.Lost)}. The file as it was: {copy}");
            }
            saved.Settle(master);
            accounts.Add(saved.Account.UserId, saved);
        }
        catch (Exception e) when (e is not (IOException or UnauthorizedAccessException))
        {
            // Somebody may still mend it, so it must not be written over.
            var copy = SetAside(file, File.Move);
            Log.Error($"the account {file} can't be read, and lies now at {copy}: {e.Message}");
        }
    }

    string SetAside(string file, Action<string, string> put)
    {
        var number = 1;
        while (File.Exists($"{file}.damaged-{number}")) number++;
        var copy = $"{file}.damaged-{number}";
        damaged.Add((copy, Encoding.UTF8.GetString(File.ReadAllBytes(file))));
        put(file, copy);
        return copy;
    }

    /// <summary>The name of a damaged file that belonged to whoever plays on this installation; each is told once.</summary>
    public string? DamagedFileOf(string installation)
    {
        var found = damaged.Find(file => file.Text.Contains(installation));
        damaged.Remove(found);
        return found.Copy == null ? null : Path.GetFileName(found.Copy);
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

    public SavedAccount? Where(Func<Account, bool> fits) => accounts.Values.FirstOrDefault(saved => fits(saved.Account));

    public SavedAccount Open(Account account) => accounts[account.UserId] = new SavedAccount(folder, account);
}
