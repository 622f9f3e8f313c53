/*
 * Holds one page of the help, tied to its section by help_type_id.
 */
namespace MirelQuorin.Backend;

public class HelpPage
{
    public required string help_id;
    [IdOf(typeof(HelpType))] public required string help_type_id;
    public required string help_name;
    public required string description;
}
