namespace MirelQuorin.Backend;

/// <summary>A general figure of the game, as it is written in its table. <see cref="Rules"/> has them ready for use.</summary>
public class Rule
{
    public required string rule;
    public required string value;
    public string meaning = "";
}
