namespace MirelQuorin.Backend;

/// <summary>Ends a call that can't be carried out. Its changes are undone, and the player sees the message.</summary>
public sealed class RefusedException(string message, string code = ApiConstants.ERROR_CODE_POP_MSG) : Exception(message)
{
    public string Code { get; } = code;

    /// <summary>Details for developers, which are only logged.</summary>
    public string Reason { get; init; } = "";
}
