using Engine;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Tools;

sealed class BookPicture : Component, IPage
{
    static readonly Vector2 room = new(1330, 780);

    Image _Picture;
    Label _Size;
    Picture? picture;

    public void Open(Exhibit exhibit) => _Picture.Picture = picture = ((StillPicture)exhibit).Load();

    // The size isn't known before the picture is loaded. Small pictures are enlarged at most to twice their size.
    protected internal override void OnUpdate()
    {
        if (picture is not { Ready: true, Width: > 0 }) return;
        _Picture.Object.Size = Vector2.Min(room, picture.Size * 2);
        _Size.Text = $"{picture.Width:0} × {picture.Height:0}";
        picture = null;
    }
}
