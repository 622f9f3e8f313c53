namespace MirelQuorin;

/// <summary>Lets a Style say something. It shines as long as the voice is heard.</summary>
public sealed class VoiceButton : Button
{
    public int Voice { get; set; }

    protected override void OnTap() => StyleDetailView.Instance.OnButtonVoice(Voice);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Selected = StyleDetailView.Exists && StyleDetailView.Instance.IsSpeaking(Voice);
    }
}
