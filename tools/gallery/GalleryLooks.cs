/*
 * Loads a picture from an archive and hands it to Fill, which sets up the swaying mesh; OnSway
 * then pushes the figure by 10, in alternating directions.
 */
using Engine;
using MirelQuorin.Desktop;

namespace MirelQuorin.Tools;

/// <summary>Shaders, and a figure whose lower part sways when it is pushed.</summary>
sealed class GalleryLooks : Component
{
    const float Amount = 30, Seconds = 1.6f;

    SceneObject _Sway;
    float direction = 1;

    protected internal override void OnCreate()
    {
        if (Archive.Open(Path.Combine(Installation.Content, "files/31/01/01000010_style.aba")) is not { } archive) return;
        Pictures.Load(archive, "01000010_m", Fill);
    }

    void Fill(Picture picture)
    {
        // Fill runs as a callback, so the component may be gone by then.
        if (!Alive || _Sway.Find<VertexAnimationImage>() is not { } image) return;
        image.SetTexture(picture);
        image.Init(360 / picture.Height, Amount, Seconds);
        // Weight grows downwards: y of -90 gives 0.5, y of 0 or more gives 0.
        for (var i = 0; i < image._vertexWeight.Length; i++)
            image._vertexWeight[i] = Math.Max(0, -image._list_backup[i].position.Y / 180);
    }

    public void OnSway()
    {
        _Sway.Find<VertexAnimationImage>()!.Object.Position += new System.Numerics.Vector2(10 * direction, 0);
        direction = -direction;
    }
}
