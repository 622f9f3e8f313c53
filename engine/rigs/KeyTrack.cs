namespace Engine;

/// <summary>The keys of one value of a pose.</summary>
sealed class KeyTrack
{
    public readonly int Field;
    readonly float[] times, values, slopes;
    readonly char[] eases;

    public KeyTrack(int field, List<RigKey> keys, RigClip clip)
    {
        Field = field;
        times = [.. keys.Select(key => key.Time)];
        values = [.. keys.Select(key => key.Value)];
        eases = [.. keys.Select(key => key.Ease)];
        slopes = new float[keys.Count];
        var last = keys.Count - 1;
        for (var i = 1; i < last; i++) slopes[i] = Slope(Rise(i), Rise(i + 1));
        if (clip.Loop && last > 0 && times[0] == 0 && times[last] >= clip.Length - .001f) slopes[0] = slopes[last] = Slope(Rise(last), Rise(1));
    }

    float Rise(int i) => times[i] > times[i - 1] ? (values[i] - values[i - 1]) / (times[i] - times[i - 1]) : 0;

    // The harmonic mean never overshoots, and it makes turning points level.
    static float Slope(float before, float after) => before * after > 0 ? 2 * before * after / (before + after) : 0;

    /// <summary>Returns the value at a time. <paramref name="at"/> keeps the key that was found last: the next search begins there.</summary>
    public float At(float time, ref int at)
    {
        at = Find(times, time, at);
        if (at < 0) return values[0];
        var next = at + 1;
        if (next == times.Length) return values[at];
        float span = times[next] - times[at], u = (time - times[at]) / span, from = values[at], change = values[next] - from;
        switch (eases[next])
        {
            case 'i': return from + change * u * u * u;
            case 'o': u = 1 - u; return from + change * (1 - u * u * u);
            case 'b': u--; return from + change * (1 + u * u * (2.7f * u + 1.7f));
            case 'l': return from + change * u;
            case 'h': return from;
            default:
                float a = slopes[at] * span, b = slopes[next] * span;
                return from + u * (a + u * (3 * change - 2 * a - b + u * (a + b - 2 * change)));
        }
    }

    /// <summary>Returns the last key at this time or before it; -1 if there is none.</summary>
    public static int Find(float[] times, float time, int from)
    {
        if (from >= times.Length || from >= 0 && times[from] > time) from = -1;
        while (from + 1 < times.Length && times[from + 1] <= time) from++;
        return from;
    }
}
