namespace Engine;

/// <summary>The keys of one value of a pose.</summary>
sealed class KeyTrack
{
    public readonly int Field;
    readonly float[] _times, _values, _slopes;
    readonly char[] _eases;

    public KeyTrack(int field, List<RigKey> keys, RigClip clip)
    {
        Field = field;
        _times = [.. keys.Select(key => key.Time)];
        _values = [.. keys.Select(key => key.Value)];
        _eases = [.. keys.Select(key => key.Ease)];
        _slopes = new float[keys.Count];
        int last = keys.Count - 1;
        for (int i = 1; i < last; i++) _slopes[i] = Slope(Rise(i), Rise(i + 1));
        if (clip.Loop && last > 0 && _times[0] == 0 && _times[last] >= clip.Length - .001f) _slopes[0] = _slopes[last] = Slope(Rise(last), Rise(1));
    }

    float Rise(int i) => _times[i] > _times[i - 1] ? (_values[i] - _values[i - 1]) / (_times[i] - _times[i - 1]) : 0;

    // The harmonic mean never overshoots, and turning points get a level curve.
    static float Slope(float before, float after) => before * after > 0 ? 2 * before * after / (before + after) : 0;

    /// <summary><paramref name="at"/> is the key where the search ended last time.</summary>
    public float At(float time, ref int at)
    {
        at = Find(_times, time, at);
        if (at < 0) return _values[0];
        int next = at + 1;
        if (next == _times.Length) return _values[at];
        float span = _times[next] - _times[at], u = (time - _times[at]) / span, from = _values[at], way = _values[next] - from;
        switch (_eases[next])
        {
            case 'i': return from + way * u * u * u;
            case 'o': u = 1 - u; return from + way * (1 - u * u * u);
            case 'b': u--; return from + way * (1 + u * u * (2.7f * u + 1.7f));
            case 'l': return from + way * u;
            case 'h': return from;
            default:
                float a = _slopes[at] * span, b = _slopes[next] * span;
                return from + u * (a + u * (3 * way - 2 * a - b + u * (a + b - 2 * way)));
        }
    }

    /// <summary>The last key that lies at this time or before it; -1 before the first.</summary>
    public static int Find(float[] times, float time, int from)
    {
        if (from >= times.Length || from >= 0 && times[from] > time) from = -1;
        while (from + 1 < times.Length && times[from + 1] <= time) from++;
        return from;
    }
}
