namespace MirelQuorin.Backend;

/// <summary>What fighters are measured by, with rates in percent.</summary>
public class Figures : Resistances
{
    public int hp, atk, def, skt, agi;
    public float avd, cri_rate, cri_dmg, guard_rate, guard_dmg;
}
