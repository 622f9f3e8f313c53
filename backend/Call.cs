namespace MirelQuorin.Backend;

/// <summary>
/// A call that clients can make. A subclass defines its name and its rule: what it reads from the request, what it changes in the account, and the
/// record that it answers with. The server finds it by reflection; it needs no registration.
/// </summary>
public abstract class Call
{
    public abstract string Name { get; }

    /// <summary>Creates one instance of each call.</summary>
    public static IEnumerable<Call> All() => typeof(Call).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Call)) && !type.IsAbstract)
        .Select(type => (Call)Activator.CreateInstance(type)!);

    /// <summary>False for calls that can be made before the first game start, when the account has no player yet.</summary>
    public virtual bool NeedsPlayer => true;

    /// <summary>Whether the answer contains a secret. It is then saved encrypted.</summary>
    public virtual bool HasSecret => false;

    public ServerContext Context { get; internal set; } = null!;

    /// <summary>Returns the account that makes the call. Refuses devices that the account doesn't know.</summary>
    public virtual SavedAccount FindCaller(Request request)
    {
        var saved = Context.Accounts.Find(request.Text(ApiConstants.USER_ID));
        if (saved?.Account.HasDevice(request.Text(ApiConstants.UUID)) == false)
            throw new RefusedException("この一座は、別の端末に\n引き継がれました。\n\nタイトルに戻ります。", ApiConstants.ERROR_CODE_SESSION);
        return saved != null && (saved.Account.Name != "" || !NeedsPlayer)
            ? saved
            : throw new RefusedException("接続が切れました。\nタイトルに戻ります。", ApiConstants.ERROR_CODE_SESSION);
    }

    /// <summary>Carries out the call. Its changes are saved before the answer is sent. Any exception, such as a <see cref="RefusedException"/>, undoes them.</summary>
    public abstract object Answer(Account player, Request request);

    /// <summary>Returns the player's part of an answer. Must be called after all changes, because it caches what it computes.</summary>
    protected PlayerRecords RecordsOf(Account player) => new(Context, player);
}
