namespace MirelQuorin;

/// <summary>Plays the sound of a tap when its object appears.</summary>
public sealed class TapSound : Component
{
    protected override void OnStart()
    {
        if (SoundManager.Exists) SoundManager.Tap();
    }
}
