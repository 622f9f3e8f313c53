namespace MirelQuorin;

/// <summary>A held button counts by parts of a step in each frame. Only whole steps do something.</summary>
struct WholeSteps
{
    float rest;

    public int Take(float value)
    {
        // What was begun in the other direction would swallow the first tap.
        if (rest * value < 0) rest = 0;
        rest += value;
        var whole = (int)rest;
        rest -= whole;
        return whole;
    }
}
