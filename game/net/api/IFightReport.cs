namespace MirelQuorin;

public interface IFightReport
{
    /// <summary>The last blow has fallen. Whoever closes the game before the curtain has won all the same.</summary>
    void Keep();
}
