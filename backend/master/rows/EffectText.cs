namespace MirelQuorin.Backend;

/// <summary>The words that describe an effect.</summary>
public class EffectText
{
    public required EffectType effect;

    /// <summary>The Japanese particle between the target's name and the text. Without one, the target isn't named.</summary>
    public string particle = "";

    /// <summary>{0} stands for the strength, {1} for the count.</summary>
    public required string text;
}
