namespace MirelQuorin;

/// <summary>Adds up the fractions of a step that a held button counts in each frame, and returns the whole steps.</summary>
struct StepAccumulator
{
    float remainder;

    public int Add(float value)
    {
        // A remainder in the other direction would swallow the first tap.
        if (remainder * value < 0) remainder = 0;
        remainder += value;
        var whole = (int)remainder;
        remainder -= whole;
        return whole;
    }
}
