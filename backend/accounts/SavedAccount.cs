using System.Globalization;
using System.Text;
using Engine;

namespace MirelQuorin.Backend;

/// <summary>
/// An account and its file. The file has three lines: the account, the request that changed it last with its time, and the answer to
/// that one where it may be asked for again. All three change at once or not at all, so a killed server wakes up with exactly what
/// it last said.
/// </summary>
public sealed class SavedAccount
{
    readonly string file;
    byte[] kept;
    bool onDisk;
    byte[] lastRequest = [];
    DateTime answered;
    byte[] lastAnswer = [];

    public Account Account { get; private set; }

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
        var first = lines.IndexOf((byte)'\n');
        var second = first + 1 + lines[(first + 1)..].IndexOf((byte)'\n');
        kept = lines[..first].ToArray();
        var words = Encoding.ASCII.GetString(lines[(first + 1)..second]).Split(' ');
        (lastRequest, answered) = (Convert.FromHexString(words[0]), DateTime.Parse(words[1], CultureInfo.InvariantCulture));
        lastAnswer = lines[(second + 1)..].ToArray();
        Account = Read();
        onDisk = true;
    }

    /// <summary>The answer that the very same request got, if it was the latest one of this account and came after a moment.</summary>
    public byte[]? AnswerTo(byte[] fingerprint, DateTime after) =>
        lastAnswer.Length > 0 && answered > after && fingerprint.AsSpan().SequenceEqual(lastRequest) ? lastAnswer : null;

    /// <summary>Ends a call: writes the account if the call changed it.</summary>
    public void Keep(byte[] fingerprint, byte[] answer, DateTime now)
    {
        var account = Json.WriteBytes(Account);
        if (!onDisk || !account.AsSpan().SequenceEqual(kept))
        {
            WholeFile.Write(file, stream =>
            {
                stream.Write(account);
                stream.Write(Encoding.ASCII.GetBytes($"\n{Convert.ToHexString(fingerprint)} {now:s}\n"));
                stream.Write(answer);
            });
            kept = account;
            onDisk = true;
        }
        // A call that changed nothing ends the time in which the one before it could be repeated.
        (lastRequest, lastAnswer, answered) = (fingerprint, answer, now);
    }

    /// <summary>Takes back what a failed call has changed so far.</summary>
    public void Undo() => Account = Read();

    Account Read() => Json.Read<Account>(kept)!;
}
