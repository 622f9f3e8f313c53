namespace MirelQuorin;

/// <summary>What a tap has opened is heard.</summary>
public sealed class TapSound : Component
{
    protected override void OnStart()
    {
        if (SoundManager.Exists) SoundManager.Tap();
    }
}
