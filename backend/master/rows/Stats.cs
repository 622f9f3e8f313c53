namespace MirelQuorin.Backend;

/// <summary>The stats of a fighter or a piece of equipment. Rates are in percent.</summary>
public class Stats : Resistances
{
    public int hp, atk, def, skt, agi;
    public float avd, cri_rate, cri_dmg, guard_rate, guard_dmg;
}
