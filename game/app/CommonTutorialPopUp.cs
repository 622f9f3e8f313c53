namespace MirelQuorin;

/// <summary>A picture that explains a screen to whoever sees it for the first time.</summary>
public sealed class CommonTutorialPopUp : Component
{
    Image _PopUpImage;
    SceneObject _CloseButton;

    public void Init(string filePath)
    {
        _CloseButton.Show();
    }

    public void OnButtonClose()
    {
        SoundManager.Tap();
        Object.Destroy();
    }
}
