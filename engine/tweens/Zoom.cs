/*
 * Scales each axis separately between From and To; Ease.Back briefly overshoots.
 */
namespace Engine;

public sealed class Zoom : Tween
{
    public Vector2 From { get; set; } = Vector2.One;
    public Vector2 To { get; set; } = Vector2.One;
    protected override void Apply(float part) => Object.Scale = Vector2.Lerp(From, To, part);
}
