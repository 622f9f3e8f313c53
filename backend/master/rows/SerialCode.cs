namespace MirelQuorin.Backend;

/// <summary>A code that players can enter, once each.</summary>
public class SerialCode
{
    public required string serial_code;
    public required string title;
    public required List<Reward> rewards;
}
