/*
 * Fills the screen with the large picture of one Style under a pinch zoom that is reset on each
 * opening; TryClose tells the caller whether there was anything to close.
 */
namespace MirelQuorin;

/// <summary>Shows a Style over the whole screen, where it can be zoomed.</summary>
public sealed class ZoomPanel : Component
{
    CommonImage _ZoomInImage;
    PinchZoom _ZoomInPanel;

    public void Open(StyleEntity.StyleInfo style)
    {
        Show();
        _ZoomInPanel.Reset();
        _ZoomInImage.Clear();
        _ZoomInImage.SetImage((int)FileType.Unit, style.image_id, style.chara_id, FileConstants.FILE_OPTION_L, true);
    }

    public void Close() => Hide();

    public bool TryClose()
    {
        if (!Shown) return false;
        Hide();
        return true;
    }

    public void OnButtonZoomOut()
    {
        SoundManager.Tap();
        Hide();
    }
}
