namespace MirelQuorin;

/// <summary>The pages that explain the game.</summary>
public sealed class HelpView : Overlay<HelpView>
{
    public override void OnClose()
    {
        SoundManager.Tap();
        Object.Destroy();
    }
}
