namespace MirelQuorin.Backend;

/// <summary>One of a player's parties: a formation and who stands at its positions, null where nobody does.</summary>
public class Party
{
    public string Formation = "";
    public string?[] Styles = new string?[Places];

    public const int Places = 5;
}
