namespace MirelQuorin;

/// <summary>A call to the game server, as <see cref="Endpoints"/> and <see cref="HttpManager"/> see it.</summary>
interface ICall
{
    /// <summary>
    /// The player's word for what the call changes. Such a call is over only when the player has seen its result. "": messages only mention what it
    /// has brought. Null: it changes nothing, and can be repeated.
    /// </summary>
    string? ActionName { get; }

    /// <summary>Whether the call reports something that can't be repeated, such as a won fight. A later start of the game sends it if necessary.</summary>
    bool IsReport { get; }

    /// <summary>Whether the open call's result is shown with this one's, so that the server isn't asked about it first.</summary>
    bool ContinuesSeries { get; }

    /// <summary>Whether the call waits until the server is back, because the player would lose something at the title, such as a won fight.</summary>
    bool WaitsForServer { get; }

    /// <summary>A text that is added to the message if the server can't answer: for example, that the player won't have to pay again.</summary>
    string PaidNote { get; }

    void OnLoadComplete(bool result, ApiCommonDto.ResultInfo? entity);

    /// <summary>Called if the call has never reached the server.</summary>
    void OnNotReceived();

    /// <summary>Called if the server can't answer at present, and the player has read why.</summary>
    void OnServerUnavailable();
}
