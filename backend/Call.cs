namespace MirelQuorin.Backend;

/// <summary>
/// One thing that a client can ask for. A subclass states the call's name and its rule: what it reads of the request, what it
/// changes in the account, and the record that it answers. The server finds it by its name; nothing else has to know it.
/// </summary>
public abstract class Call
{
    public abstract string Name { get; }

    /// <summary>One of each.</summary>
    public static IEnumerable<Call> All() => typeof(Call).Assembly.GetTypes()
        .Where(type => type.IsSubclassOf(typeof(Call)) && !type.IsAbstract)
        .Select(type => (Call)Activator.CreateInstance(type)!);

    /// <summary>Whether it can be called before the first game start, when there is no player yet.</summary>
    public virtual bool NeedsPlayer => true;

    /// <summary>Its answer tells a secret: nobody who comes upon the account may read it.</summary>
    public virtual bool TellsSecret => false;

    public World World { get; internal set; } = null!;

    /// <summary>The account that asks. It must know the device that the request comes from.</summary>
    public virtual SavedAccount Caller(Request request)
    {
        var saved = World.Accounts.Find(request.Text(ApiConstants.USER_ID));
        if (saved?.Account.Knows(request.Text(ApiConstants.UUID)) == false)
            throw new Refusal("この一座は、別の端末に\n引き継がれました。\n\nタイトルに戻ります。", ApiConstants.ERROR_CODE_SESSION);
        return saved != null && (saved.Account.Name != "" || !NeedsPlayer)
            ? saved
            : throw new Refusal("接続が切れました。\nタイトルに戻ります。", ApiConstants.ERROR_CODE_SESSION);
    }

    /// <summary>
    /// Carries the call out. Whatever it changed in the account is kept before the answer leaves. Throwing a <see cref="Refusal"/>,
    /// or anything else, undoes it all.
    /// </summary>
    public abstract object Answer(Account player, Request request);

    /// <summary>The player's side of an answer. Ask for it after all changes: it remembers what it has worked out.</summary>
    protected PlayerRecords RecordsOf(Account player) => new(World, player);
}
