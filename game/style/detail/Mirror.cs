namespace MirelQuorin;

/// <summary>Lamps round a mirror, which light up from below when somebody new comes.</summary>
public sealed class Mirror : Component
{
    const float Pace = .02f;

    Template _Lamp;
    readonly List<SceneObject> lamps = [];

    /// <summary>How many stand side by side above and below, and on each side between them.</summary>
    public int Across { get; set; } = 6;
    public int Down { get; set; } = 7;

    /// <summary>From the edge of the mirror to the middle of a lamp.</summary>
    public float Inset { get; set; } = 22;

    /// <summary>Something stands before the lower row.</summary>
    public bool Open { get; set; }

    protected override void OnCreate()
    {
        var room = Object.Size - new Vector2(2 * Inset);
        for (var i = 0; i < Across; i++)
        {
            if (!Open) Add(new(i / (Across - 1f), 0), room);
            Add(new(i / (Across - 1f), 1), room);
        }
        for (var i = 1; i < Down; i++)
            foreach (var side in new[] { 0, 1 }) Add(new(side, i / (float)Down), room);
        lamps.Sort((one, other) => one.Position.Y.CompareTo(other.Position.Y));
    }

    void Add(Vector2 place, Vector2 room)
    {
        var lamp = _Lamp.Copy(Object);
        lamp.Position = (place - new Vector2(.5f)) * room;
        lamps.Add(lamp);
    }

    public void Light()
    {
        for (var i = 0; i < lamps.Count; i++)
        {
            var lamp = lamps[i];
            lamp.Alpha = .25f;
            After(i * Pace, () => lamp.Play("light"));
        }
    }
}
