using System.Text;
using Engine;

namespace MirelQuorin.Backend;

/// <summary>
/// An account and its file. The file has three lines: the account, the number of the call that changed it last, and the answer to that
/// call. All three change at once or not at all, so a killed server wakes up with exactly what it last said.
/// </summary>
public sealed class SavedAccount
{
    readonly string file;
    byte[] kept;
    bool onDisk;
    string lastCall = "";
    byte[] lastAnswer = [];

    public Account Account { get; private set; }

    /// <summary>What of the file couldn't be read, by the names of the fields.</summary>
    public List<string> Lost { get; private set; } = [];

    /// <summary>A new account. It is on disk after its first call.</summary>
    public SavedAccount(string folder, Account account)
    {
        file = Path.Combine(folder, account.UserId + ".json");
        Account = account;
        kept = Json.WriteBytes(account);
    }

    public SavedAccount(string file) : this(file, File.ReadAllBytes(file)) { }

    /// <param name="content">What the file has, or its copy.</param>
    public SavedAccount(string file, byte[] content)
    {
        this.file = file;
        var lines = content.AsSpan();
        var first = lines.IndexOf((byte)'\n');
        var second = first + 1 + lines[(first + 1)..].IndexOf((byte)'\n');
        kept = lines[..first].ToArray();
        lastCall = Encoding.ASCII.GetString(lines[(first + 1)..second]);
        lastAnswer = lines[(second + 1)..].ToArray();
        Account = Read();
        onDisk = true;
    }

    /// <summary>The answer that this very call got, if it was the last one that changed anything.</summary>
    public byte[]? AnswerTo(string number) => number != "" && number == lastCall ? lastAnswer : null;

    /// <summary>Ends a call: writes the account if the call changed it. One that changed nothing can simply be carried out again.</summary>
    public void Keep(string number, byte[] answer)
    {
        var account = Json.WriteBytes(Account);
        if (onDisk && account.AsSpan().SequenceEqual(kept)) return;
        WholeFile.Write(file, stream =>
        {
            stream.Write(account);
            stream.Write(Encoding.ASCII.GetBytes($"\n{number}\n"));
            stream.Write(answer);
        });
        (kept, onDisk, lastCall, lastAnswer) = (account, true, number, answer);
        WholeFile.KeepCopy(file);
    }

    /// <summary>Writes what has changed without a call of the player, whose last one can still be repeated.</summary>
    public void Keep() => Keep(lastCall, lastAnswer);

    /// <summary>Writes the file anew, though nothing has changed.</summary>
    public void Renew()
    {
        onDisk = false;
        Keep();
    }

    /// <summary>Takes back what a failed call has changed so far.</summary>
    public void Undo()
    {
        Account = Json.Read<Account>(kept)!;
        if (tables != null) Account.Settle(tables);
    }

    /// <summary>Brings the account in line with the tables. The file follows with the next call that changes something.</summary>
    public void Settle(Master master) => Account.Settle(tables = master);

    Master? tables;

    Account Read()
    {
        var mending = new Mending();
        var account = mending.Read(kept, Path.GetFileNameWithoutExtension(file));
        account.Number();
        Lost = mending.Lost;
        kept = Json.WriteBytes(account);
        return account;
    }
}
