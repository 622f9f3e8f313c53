namespace MirelQuorin.Backend;

/// <summary>Chances to resist an ailment, in percent.</summary>
public class Resistances
{
    public float poison, paralysis, sleep, confusion, seal, darkness, curse, enchant, silence;
}
