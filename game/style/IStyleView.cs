namespace MirelQuorin;

/// <summary>A view of the Style scene.</summary>
public interface IStyleView
{
    /// <summary>Shows the current data. The player's choices are kept as far as they are still valid.</summary>
    void Renew();

    /// <summary>Closes what the view has opened over itself. Returns false if nothing was open.</summary>
    bool StepBack() => false;
}
