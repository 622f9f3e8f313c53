using Engine;

namespace MirelQuorin.Tests;

/// <summary>Shows every widget in every state: the picture book of the theme.</summary>
sealed class Gallery : Component
{
    Button _off;
    Toggle _toggle;

    protected internal override void OnCreate()
    {
        _off.Enabled = false;
        _toggle.On = true;
    }

    public void OnPopup() => Screens.Build("GalleryPopup", Object);
}

sealed class GalleryPopup : Component
{
    public void OnClose() => Object.Destroy();
}
