namespace MirelQuorin;

/// <summary>A view of the Style scene.</summary>
public interface IStyleView
{
    /// <summary>Shows everything as it is now. What was chosen stays chosen, as far as it is still there.</summary>
    void Renew();

    /// <summary>Closes what the view has opened over itself; false if there is nothing.</summary>
    bool StepBack() => false;
}
