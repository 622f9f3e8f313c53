namespace MirelQuorin.Backend;

/// <summary>A code that each player can enter once.</summary>
public class SerialCode
{
    public required string serial_code;
    public required string title;
    public required List<Reward> rewards;
}
