namespace MirelQuorin.Backend;

/// <summary>Opens the equipment scene. The client reads the pieces themselves from its file.</summary>
sealed class UserEq : Call
{
    public override string Name => ApiConstants.API_USER_EQ;

    public override object Answer(Account player, Request request) => new UserEqDto.LocalEqInfo { eq_list = [], contents_list = [] };
}
