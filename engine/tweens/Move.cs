/*
 * Overwrites Object.Position at each step; Ease.Back carries it briefly beyond To.
 */
namespace Engine;

public sealed class Move : Tween
{
    public Vector2 From { get; set; }
    public Vector2 To { get; set; }
    protected override void Apply(float part) => Object.Position = Vector2.Lerp(From, To, part);
}
