namespace MirelQuorin;

/// <summary>A held button counts by parts of a step in each frame. Only whole steps do something.</summary>
struct WholeSteps
{
    float rest;

    public int Take(float value)
    {
        rest += value;
        var whole = (int)rest;
        rest -= whole;
        return whole;
    }
}
