using System.Text.Json;
using Engine;

namespace MirelQuorin.Backend;

/// <summary>
/// An account and its file. After a checksum comes a line with the account, and then two for each device that has changed something: the call, and
/// its answer. The file is replaced as a whole, so a server that was killed continues exactly from its last answer.
/// </summary>
public sealed class SavedAccount
{
    readonly string file;
    byte[] savedJson;
    bool onDisk;
    List<SavedAnswer> answers = [];

    public Account Account { get; private set; }

    /// <summary>Creates a new account. It is written to disk after its first call.</summary>
    public SavedAccount(string folder, Account account)
    {
        file = Path.Combine(folder, account.UserId + ".json");
        Account = account;
        savedJson = Json.WriteBytes(account);
    }

    public SavedAccount(string file) : this(file, Checksum.RemoveFrom(File.ReadAllBytes(file))) { }

    /// <summary>Throws a <see cref="JsonException"/> if the content is damaged.</summary>
    /// <param name="content">What follows the checksum, in the file or in its copy.</param>
    public SavedAccount(string file, ReadOnlySpan<byte> content)
    {
        this.file = file;
        var lines = content;
        Account = Json.Read<Account>(Line(ref lines))!;
        // The id is the name of the file.
        Account.UserId = Path.GetFileNameWithoutExtension(file);
        savedJson = Json.WriteBytes(Account);
        while (lines.Length > 0)
        {
            var answer = Json.Read<SavedAnswer>(Line(ref lines))!;
            answer.StoredText = Line(ref lines).ToArray();
            answers.Add(answer);
        }
        onDisk = true;
    }

    static ReadOnlySpan<byte> Line(ref ReadOnlySpan<byte> lines)
    {
        var end = lines.IndexOf((byte)'\n');
        var line = end < 0 ? lines : lines[..end];
        lines = lines[(end < 0 ? lines.Length : end + 1)..];
        return line;
    }

    /// <summary>Returns the saved answer to a call, if that was the last call of its device that changed something.</summary>
    public SavedAnswer? AnswerTo(string number) => answers.Find(answer => answer.Number == number);

    /// <summary>Ends a call: saves the account and the answer if the account has changed. A call that changed nothing can simply be repeated.</summary>
    /// <param name="answer">Null if the game won't ask about this call. Earlier answers are kept then.</param>
    public void Save(SavedAnswer? answer = null)
    {
        var account = Json.WriteBytes(Account);
        if (onDisk && account.AsSpan().SequenceEqual(savedJson)) return;
        var next = answer == null ? answers : [.. answers.Where(other => other.Device != answer.Device && Account.HasDevice(other.Device)), answer];
        var (parts, lineEnd) = (new List<byte[]> { account }, "\n"u8.ToArray());
        foreach (var one in next) parts.AddRange([lineEnd, Json.WriteBytes(one), lineEnd, one.StoredText]);
        SafeFile.Write(file, parts);
        (savedJson, onDisk, answers) = (account, true, next);
    }

    /// <summary>Undoes the changes of a failed call.</summary>
    public void Undo()
    {
        Account = Json.Read<Account>(savedJson)!;
        if (tables != null) Account.AdaptToTables(tables);
    }

    /// <summary>Adapts the account to the tables. The file is written at the end of the account's next call.</summary>
    public void AdaptToTables(Master master) => Account.AdaptToTables(tables = master);

    Master? tables;
}
