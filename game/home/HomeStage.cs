namespace MirelQuorin;

/// <summary>The stage behind the home screen. It has a parallax effect: its layers move slightly against the pointer, near ones more than far ones.</summary>
public sealed class HomeStage : Component
{
    /// <summary>How far the floor moves to each side, in points: against the pointer, and by a slow drift of its own.</summary>
    const float PointerShift = 22, Drift = 6;
    const float FollowSpeed = 2.5f;
    const double DriftSeconds = 17;

    Scenery _Scenery;
    SceneObject _Floor;
    float camera;

    /// <summary>The name of the background that is built from layers here.</summary>
    public string Source => _Scenery.Source;

    protected override void OnAnimate()
    {
        var pointer = Pointer.Now.Position;
        var side = Canvas.Area.Contains(pointer) ? pointer.X / Canvas.Area.Max.X : 0;
        var target = -side * PointerShift + Drift * (float)Math.Sin(Frame.RealTime * Math.Tau / DriftSeconds);
        camera += (target - camera) * (1 - MathF.Exp(-FollowSpeed * Frame.RealDelta));
        _Scenery.Camera = camera;
        _Floor.Position = new(camera, 0);
    }
}
