namespace MirelQuorin.Backend;

/// <summary>How an effect is put into words.</summary>
public class EffectWords
{
    public required EffectType effect;

    /// <summary>Joins the text to the name of its target; without one the target isn't named.</summary>
    public string particle = "";

    /// <summary>{0} stands for the strength, {1} for the count.</summary>
    public required string text;
}
