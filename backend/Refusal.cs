namespace MirelQuorin.Backend;

/// <summary>Ends a call that can't be carried out. Nothing of it stays, and the player reads the message.</summary>
public sealed class Refusal(string message, string code = ApiConstants.ERROR_CODE_POP_MSG) : Exception(message)
{
    public string Code { get; } = code;

    /// <summary>What a developer wants to know beyond the message.</summary>
    public string Reason { get; init; } = "";
}
