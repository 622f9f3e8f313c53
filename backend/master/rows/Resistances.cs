namespace MirelQuorin.Backend;

/// <summary>How often somebody shakes off an ailment, in percent.</summary>
public class Resistances
{
    public float poison, paralysis, sleep, confusion, seal, darkness, curse, enchant, silence;
}
