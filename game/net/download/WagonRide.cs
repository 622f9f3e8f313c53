namespace MirelQuorin;

/// <summary>The troupe's wagon rides along a bar, as far as the bar is filled, and the land passes by.</summary>
public sealed class WagonRide : Component
{
    /// <summary>Seconds for the whole way at full speed.</summary>
    const float Longest = 1.6f;
    const float WheelRadius = 31, LandPassing = 40;

    Gauge _Bar;
    Scenery _Land;
    SceneObject _Wagon;
    List<SceneObject> _WheelList;

    float way;

    protected override void OnUpdate()
    {
        way = way < _Bar.Fill ? Math.Min(_Bar.Fill, way + Frame.RealDelta / Longest) : _Bar.Fill;
        var x = _Bar.Object.Width * way;
        _Wagon.Position = new(x, _Wagon.Position.Y);
        // Two strokes of the drum to each round of a wheel.
        _Wagon.Turn = MathF.Sin(x / WheelRadius * 2) * .6f;
        foreach (var wheel in _WheelList) wheel.Turn = -x / WheelRadius * 180 / MathF.PI;
        _Land.Camera = LandPassing * (1 - 2 * way);
    }
}
