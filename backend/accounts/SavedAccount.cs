using Engine;

namespace MirelQuorin.Backend;

/// <summary>
/// An account and its file. The first line is the account. Two lines follow for each device that has changed something: which call it was,
/// and the answer to it. All of them change at once or not at all, so a killed server wakes up with exactly what it last said.
/// </summary>
public sealed class SavedAccount
{
    readonly string file;
    byte[] kept;
    bool onDisk;
    List<KeptAnswer> answers = [];

    public Account Account { get; private set; }

    /// <summary>What of the file couldn't be read, by the names of the fields.</summary>
    public IReadOnlyList<string> Lost { get; } = [];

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
        var mending = new Mending();
        Account = mending.Read<Account>(Line(ref lines));
        // The file is named after it.
        Account.UserId = Path.GetFileNameWithoutExtension(file);
        Account.Number();
        kept = Json.WriteBytes(Account);
        while (lines.Length > 0)
            if (KeptAnswer.Read(Line(ref lines), Line(ref lines), mending) is { } answer) answers.Add(answer);
        Lost = mending.Lost;
        onDisk = true;
    }

    static Span<byte> Line(ref Span<byte> lines)
    {
        var end = lines.IndexOf((byte)'\n');
        var line = end < 0 ? lines : lines[..end];
        lines = lines[(end < 0 ? lines.Length : end + 1)..];
        return line;
    }

    /// <summary>The answer that this very call got, if it has changed something and is the last one of its device that did.</summary>
    public KeptAnswer? AnswerTo(string number) => answers.Find(answer => answer.Number == number);

    /// <summary>
    /// Ends a call: writes the account if the call changed it, and the answer with it. One that changed nothing can simply be carried out again.
    /// </summary>
    /// <param name="answer">Null: the game doesn't ask after this call, and earlier answers stay.</param>
    public void Keep(KeptAnswer? answer = null)
    {
        var account = Json.WriteBytes(Account);
        if (onDisk && account.AsSpan().SequenceEqual(kept)) return;
        var next = answer == null ? answers : [.. answers.Where(other => other.Device != answer.Device && Account.Knows(other.Device)), answer];
        WholeFile.Write(file, stream =>
        {
            stream.Write(account);
            foreach (var one in next)
            {
                stream.WriteByte((byte)'\n');
                stream.Write(Json.WriteBytes(one));
                stream.WriteByte((byte)'\n');
                stream.Write(one.Written);
            }
        });
        (kept, onDisk, answers) = (account, true, next);
        WholeFile.KeepCopy(file);
    }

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
}
