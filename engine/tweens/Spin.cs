/*
 * Mixes Object.Turn without wrapping, so the sign of To - From decides the direction.
 */
namespace Engine;

public sealed class Spin : Tween
{
    public float From { get; set; }
    public float To { get; set; }
    protected override void Apply(float part) => Object.Turn = Mix(From, To, part);
}
