/*
 * Mixes From and To into Object.Alpha by the eased part.
 */
namespace Engine;

public sealed class Fade : Tween
{
    public float From { get; set; }
    public float To { get; set; } = 1;
    protected override void Apply(float part) => Object.Alpha = Mix(From, To, part);
}
