namespace MirelQuorin;

/// <summary>A picture that explains a screen to whoever sees it for the first time.</summary>
public sealed class CommonTutorialPopUp : Component
{
    SceneObject _PopUpImage;
    SceneObject _CloseButton;

    public void Init(string filePath)
    {
        var address = HttpManager.CreateContentsPath((int)FileLoadType.DOWNLOAD, (int)FileType.CpBanner, filePath,
            FileConstants.EXTENTION_PNG, "", "", false);
        new Manager.HttpTextureManager(this).UrlLoadTexture(address, _PopUpImage, true, _ => _CloseButton.Show());
    }

    public void OnButtonClose()
    {
        SoundManager.Tap();
        Object.Destroy();
    }
}
