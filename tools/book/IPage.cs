namespace MirelQuorin.Tools;

/// <summary>A page that shows one exhibit in full size.</summary>
interface IPage
{
    void Open(Exhibit exhibit);
}
