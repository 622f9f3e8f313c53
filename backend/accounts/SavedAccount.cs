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
    readonly string _file;
    byte[] _kept;
    bool _onDisk;
    byte[] _fingerprint = [];
    DateTime _answered;
    byte[] _answer = [];

    public Account Account { get; private set; }

    /// <summary>A new account. It is on disk after its first call.</summary>
    public SavedAccount(string folder, Account account)
    {
        _file = Path.Combine(folder, account.UserId + ".json");
        Account = account;
        _kept = Json.WriteBytes(account);
    }

    public SavedAccount(string file)
    {
        _file = file;
        var lines = File.ReadAllBytes(file).AsSpan();
        var first = lines.IndexOf((byte)'\n');
        var second = first + 1 + lines[(first + 1)..].IndexOf((byte)'\n');
        _kept = lines[..first].ToArray();
        var words = Encoding.ASCII.GetString(lines[(first + 1)..second]).Split(' ');
        (_fingerprint, _answered) = (Convert.FromHexString(words[0]), DateTime.Parse(words[1], CultureInfo.InvariantCulture));
        _answer = lines[(second + 1)..].ToArray();
        Account = Read();
        _onDisk = true;
    }

    /// <summary>The answer that the very same request got, if it was the latest one of this account and came after a moment.</summary>
    public byte[]? AnswerTo(byte[] fingerprint, DateTime after) =>
        _answer.Length > 0 && _answered > after && fingerprint.AsSpan().SequenceEqual(_fingerprint) ? _answer : null;

    /// <summary>Ends a call: writes the account if the call changed it.</summary>
    public void Keep(byte[] fingerprint, byte[] answer, DateTime now)
    {
        var account = Json.WriteBytes(Account);
        if (!_onDisk || !account.AsSpan().SequenceEqual(_kept))
        {
            WholeFile.Write(_file, stream =>
            {
                stream.Write(account);
                stream.Write(Encoding.ASCII.GetBytes($"\n{Convert.ToHexString(fingerprint)} {now:s}\n"));
                stream.Write(answer);
            });
            _kept = account;
            _onDisk = true;
        }
        // A call that changed nothing ends the time in which the one before it could be repeated.
        (_fingerprint, _answer, _answered) = (fingerprint, answer, now);
    }

    /// <summary>Takes back what a failed call has changed so far.</summary>
    public void Undo() => Account = Read();

    Account Read() => Json.Read<Account>(_kept)!;
}
