namespace MirelQuorin;

/// <summary>Adds up the fractions of a step that a held button counts in each frame, and returns the whole steps.</summary>
struct WholeSteps
{
    float rest;

    public int Take(float value)
    {
        // A remainder in the other direction would swallow the first tap.
        if (rest * value < 0) rest = 0;
        rest += value;
        var whole = (int)rest;
        rest -= whole;
        return whole;
    }
}
