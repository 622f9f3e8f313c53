namespace Engine;

public static class Clips
{
    /// <summary>Starts all tweens of a clip on the object and below it. Other clips on the same objects stop without raising their events.</summary>
    public static void Play(this SceneObject thing, string clip)
    {
        var all = thing.FindAll<Tween>();
        // The latest tween is set first: if several animate a value one after the other, it must begin where the first of them does.
        foreach (var tween in all.Where(tween => tween.Clip == clip).OrderByDescending(tween => tween.Delay).ToList())
        {
            foreach (var other in all)
                if (other.Object == tween.Object && other.Clip != clip && other.Clip != "") other.Stop();
            tween.Replay();
        }
    }

    /// <summary>Sets everything that a clip animates to its final value. No events are raised.</summary>
    public static void Finish(this SceneObject thing, string clip)
    {
        foreach (var tween in thing.FindAll<Tween>().Where(tween => tween.Clip == clip).OrderBy(tween => tween.Delay + tween.Seconds).ToList()) tween.Finish();
    }
}
