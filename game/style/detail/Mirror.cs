namespace MirelQuorin;

/// <summary>Lamps around a mirror. They light up from the bottom to the top when another Style is shown.</summary>
public sealed class Mirror : Component
{
    const float LampDelay = .02f;

    Template _Lamp;
    readonly List<SceneObject> lamps = [];

    /// <summary>The number of lamps in the upper and lower row, and on each side between them.</summary>
    public int Across { get; set; } = 6;
    public int Down { get; set; } = 7;

    /// <summary>The distance from the edge of the mirror to the centre of a lamp.</summary>
    public float Inset { get; set; } = 22;

    /// <summary>Whether the lower row is left out because something stands in front of it.</summary>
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
            After(i * LampDelay, () => lamp.Play("light"));
        }
    }
}
