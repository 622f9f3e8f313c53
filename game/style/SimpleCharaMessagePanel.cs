namespace MirelQuorin;

/// <summary>A Style that the player meets for the first time introduces itself.</summary>
public sealed class SimpleCharaMessagePanel : Component
{
    string voices = "";

    public void Init(UserPresentDto.PresentInfo present)
    {
        voices = SoundConstants.CUESHEET_UNIT + present.reward_id;
        if (HomeView.Exists) HomeView.Instance.CharaBackground.Get<Image>()!.Color = Ink.White;
    }

    public void OnCloseButton()
    {
        SoundManager.Tap();
        if (HomeView.Exists) HomeView.Instance.CharaBackground.Hide();
        // The Mirel on the home screen keeps its voice.
        if (voices != SoundConstants.CUESHEET_UNIT + ApiCommonDto.userHomeInfo?.user_info.icon_image_id)
            SoundManager.Instance.RemoveCueSheet(voices);
        Object.Destroy();
    }
}
