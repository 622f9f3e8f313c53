namespace MirelQuorin.Backend;

/// <summary>The figures of a fighter. Rates are in percent.</summary>
public class Figures : Resistances
{
    public int hp, atk, def, skt, agi;
    public float avd, cri_rate, cri_dmg, guard_rate, guard_dmg;
}
