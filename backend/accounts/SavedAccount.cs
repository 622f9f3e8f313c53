using System.Text.Json;
using System.Text.Json.Nodes;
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
    public List<string> Lost { get; } = [];

    /// <summary>A new account. It is on disk after its first call.</summary>
    public SavedAccount(string folder, Account account)
    {
        file = Path.Combine(folder, account.UserId + ".json");
        Account = account;
        kept = Json.WriteBytes(account);
    }

    public SavedAccount(string file)
    {
        this.file = file;
        var lines = File.ReadAllBytes(file).AsSpan();
        kept = Line(ref lines).ToArray();
        while (lines.Length > 0)
            if (KeptAnswer.Read(Line(ref lines), Line(ref lines)) is { } answer) answers.Add(answer);
        Account = ReadOrMend();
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

    /// <summary>One value that can't be read costs that value, not the account.</summary>
    Account ReadOrMend()
    {
        try
        {
            return Json.Read<Account>(kept)!;
        }
        catch (JsonException)
        {
            var account = new Account();
            foreach (var (name, value) in JsonNode.Parse(kept)!.AsObject())
                if (typeof(Account).GetField(name) is not { } field) continue;
                else
                    try
                    {
                        field.SetValue(account, value.Deserialize(field.FieldType, Json.Options));
                    }
                    catch (JsonException)
                    {
                        Lost.Add(name);
                    }
            if (account is { UserId: null } or { Installations: null } or { Devices: null }) throw;
            kept = Json.WriteBytes(account);
            return account;
        }
    }
}
