namespace MirelQuorin;

/// <summary>The home screen with the player's favourite Mirel.</summary>
public sealed class HomeView : SingletonComponentFast<HomeView>
{
    Figure _StyleAnimation;
    Label _VoiceText;

    public void Init(UserHomeDto.UserHomeInfo home)
    {
        if (home.style_info is { } style) _StyleAnimation.Wear(style.image_id, style.chara_id);
        if (home.voice_list is { Count: > 0 } lines) _VoiceText.Text = lines[Random.Shared.Next(lines.Count)].voice_text;
    }
}
