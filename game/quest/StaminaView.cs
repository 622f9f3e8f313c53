namespace MirelQuorin;

/// <summary>Refills the lamp oil.</summary>
public sealed class StaminaView : Overlay<StaminaView>
{
    public override void OnClose()
    {
        SoundManager.Tap();
        Object.Destroy();
    }
}
