namespace MirelQuorin;

/// <summary>Arranges its children as lamps around an arch, from its left foot to the right one, and lights them one after the other.</summary>
public sealed class MirrorLamps : Component
{
    const float Step = .04f;

    public float Radius { get; set; }

    /// <summary>The height of the straight part below the arch.</summary>
    public float Straight { get; set; }

    protected override void OnCreate()
    {
        var lamps = Object.Children;
        var arch = MathF.PI * Radius;
        var gap = (arch + 2 * Straight) / (lamps.Count - 1);
        for (var i = 0; i < lamps.Count; i++)
        {
            var distance = i * gap - Straight;
            var angle = Math.Clamp(distance / Radius, 0, MathF.PI);
            var down = Math.Max(-distance, distance - arch);
            lamps[i].Position = new(-MathF.Cos(angle) * Radius, MathF.Sin(angle) * Radius - Math.Max(0, down));
        }
    }

    public void Light()
    {
        foreach (var (i, lamp) in Object.Children.Index())
        {
            var fade = lamp.Get<Fade>()!;
            fade.Delay = i * Step;
            fade.Replay();
        }
    }
}
