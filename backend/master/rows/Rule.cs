namespace MirelQuorin.Backend;

/// <summary>A row of rules.txt, with its value as text. <see cref="Rules"/> contains the converted values.</summary>
public class Rule
{
    public required string rule;
    public required string value;
    public string meaning = "";
}
