namespace MirelQuorin.Tools;

/// <summary>Shows one exhibit large.</summary>
interface IPage
{
    void Open(Exhibit exhibit);
}
