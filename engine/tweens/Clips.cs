namespace Engine;

public static class Clips
{
    /// <summary>Starts all tweens of a clip on the object and below it.</summary>
    public static void Play(this SceneObject thing, string clip)
    {
        foreach (var tween in thing.FindAll<Tween>())
            if (tween.Clip == clip)
            {
                tween.Restart();
                tween.Play();
            }
    }
}
