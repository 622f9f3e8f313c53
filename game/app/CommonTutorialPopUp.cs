namespace MirelQuorin;

/// <summary>A picture that explains a screen when the player sees it for the first time.</summary>
public sealed class CommonTutorialPopUp : Component
{
    SceneObject _PopUpImage;
    SceneObject _CloseButton;

    public void Init(string filePath)
    {
        var address = ContentPath.Picture(FileType.CpBanner, filePath).FindOnHost();
        new Manager.HttpTextureManager(this).UrlLoadTexture(address, _PopUpImage, true, _ => _CloseButton.Show());
    }

    public void OnButtonClose()
    {
        SoundManager.Tap();
        Object.Destroy();
    }
}
