namespace MirelQuorin.Backend;

/// <summary>The equipment scene opens. The client takes the pieces themselves from its file.</summary>
sealed class UserEq : Call
{
    public override string Name => ApiConstants.API_USER_EQ;

    public override object Answer(Account player, Request request) => new UserEqDto.LocalEqInfo { eq_list = [], contents_list = [] };
}
