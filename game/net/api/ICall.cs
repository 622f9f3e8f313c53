namespace MirelQuorin;

/// <summary>A call to the game server, as <see cref="Endpoints"/> and <see cref="HttpManager"/> know it.</summary>
interface ICall
{
    /// <summary>
    /// What the player calls it, if it changes something: it is over only when its own answer has been seen. "": only what it has brought is worth
    /// a word. Null: it changes nothing, and can be asked again.
    /// </summary>
    string? Deed { get; }

    /// <summary>It tells of something that nobody can do again, such as a won fight: a later start of the game sends it, too.</summary>
    bool IsReport { get; }

    /// <summary>What the open call has brought is shown with what this one brings: nobody asks after it before.</summary>
    bool GoesOn { get; }

    /// <summary>The title would cost the player what it is about, such as a won fight: so it waits until the server is there again.</summary>
    bool IsPatient { get; }

    /// <summary>What the player must know of it, whatever keeps the server from answering.</summary>
    string Comfort { get; }

    void OnLoadComplete(bool result, ApiCommonDto.ResultInfo? entity);

    /// <summary>The call never reached the server.</summary>
    void NeverCame();

    /// <summary>It won't be answered as things are, and the player has read why.</summary>
    void GoOn();
}
