namespace MirelQuorin;

/// <summary>The stage behind the home screen. It follows the player's hand a little, near things more than far ones.</summary>
public sealed class HomeStage : Component
{
    /// <summary>Points that the floor moves to each side: after the hand, and by itself.</summary>
    const float Reach = 22, Drift = 6;
    const float Haste = 2.5f;
    const double DriftSeconds = 17;

    Scenery _Scenery;
    SceneObject _Floor;
    float camera;

    /// <summary>The stage that is built of layers here.</summary>
    public string Source => _Scenery.Source;

    protected override void OnAnimate()
    {
        var hand = Pointer.Now.Position;
        var side = Canvas.Area.Contains(hand) ? hand.X / Canvas.Area.Max.X : 0;
        var wanted = -side * Reach + Drift * MathF.Sin((float)(Frame.RealTime * Math.Tau / DriftSeconds));
        camera += (wanted - camera) * (1 - MathF.Exp(-Haste * Frame.RealDelta));
        _Scenery.Camera = camera;
        _Floor.Position = new(camera, 0);
    }
}
