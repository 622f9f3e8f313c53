namespace MirelQuorin;

/// <summary>Plays a voice of the Style, and is lit as long as it plays.</summary>
public sealed class VoiceButton : Button
{
    public int Voice { get; set; }

    protected override void OnCreate() => Click = () => StyleDetailView.Instance.OnButtonVoice(Voice);

    protected override void OnUpdate()
    {
        base.OnUpdate();
        Selected = StyleDetailView.Exists && StyleDetailView.Instance.IsSpeaking(Voice);
    }
}
