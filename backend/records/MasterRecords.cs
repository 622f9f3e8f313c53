namespace MirelQuorin.Backend;

/// <summary>Converts the master data into records for the client, without any player's changes.</summary>
public sealed partial class MasterRecords
{
    readonly Master master;

    public MasterRecords(Master master)
    {
        this.master = master;
        MakeLists();
    }
}
