namespace MirelQuorin;

/// <summary>The troupe's wagon, which moves along a progress bar up to its filled part, in front of a moving landscape.</summary>
public sealed class WagonRide : Component
{
    /// <summary>The seconds for the whole bar at full speed.</summary>
    const float Longest = 1.6f;
    const float WheelRadius = 31, LandPassing = 40;

    Gauge _Bar;
    Scenery _Land;
    SceneObject _Wagon;
    List<SceneObject> _WheelList;

    float progress;

    protected override void OnUpdate()
    {
        progress = progress < _Bar.Fill ? Math.Min(_Bar.Fill, progress + Frame.RealDelta / Longest) : _Bar.Fill;
        var x = _Bar.Object.Width * progress;
        _Wagon.Position = new(x, _Wagon.Position.Y);
        // The wagon rocks twice for each turn of a wheel.
        _Wagon.Turn = MathF.Sin(x / WheelRadius * 2) * .6f;
        foreach (var wheel in _WheelList) wheel.Turn = -x / WheelRadius * 180 / MathF.PI;
        _Land.Camera = LandPassing * (1 - 2 * progress);
    }
}
