namespace MirelQuorin;

public interface IFightReport
{
    /// <summary>Saves the result after the last blow, so that a won fight counts even if the game is closed then.</summary>
    void Save();
}
