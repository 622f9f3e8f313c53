namespace Engine;

public static class Clips
{
    /// <summary>
    /// Starts all tweens of a clip on the object and below it. Another clip ends where this one begins, and calls nobody any more.
    /// </summary>
    public static void Play(this SceneObject thing, string clip)
    {
        var all = thing.FindAll<Tween>();
        foreach (var tween in all.Where(tween => tween.Clip == clip).ToList())
        {
            foreach (var other in all)
                if (other.Object == tween.Object && other.Clip != clip && other.Clip != "") other.Stop();
            tween.Restart();
            tween.Play();
        }
    }
}
