namespace MirelQuorin.Backend;

/// <summary>The master data in the words of the game's records: everything as it is for everybody.</summary>
public sealed partial class MasterRecords
{
    readonly Master master;

    public MasterRecords(Master master)
    {
        this.master = master;
        MakeLists();
    }
}
