namespace MirelQuorin.Backend;

/// <summary>A section of the help.</summary>
public class HelpType
{
    public required string help_type_id;
    public required string help_type_name;
}
