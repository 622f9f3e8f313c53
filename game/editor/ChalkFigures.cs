/*
 * Keeps one child object for each actor that Blocking.After returns, placed and scaled like the
 * actor. Draw removes the previous children first, then Stand fills a child with a figure, or Hang
 * with a picture. Both finish in a callback, once loading has succeeded.
 */
using System.Globalization;

namespace MirelQuorin.Stories.Editor;

/// <summary>Outlines of those who stand on the stage, for whoever places something among them.</summary>
public sealed class ChalkFigures : Component
{
    const float Strength = .5f;

    protected override void OnCreate() => Object.Look.Chalk = Strength;

    public void Clear() => Object.DestroyChildren();

    public void Draw(IEnumerable<ScriptBaseData> before)
    {
        Clear();
        foreach (var actor in Blocking.After(before))
        {
            var place = Object.Add(actor.Name);
            (place.Position, place.Scale) = (actor.Place, actor.Scale);
            // A picture needs exactly four parts; with any other number the child stays empty.
            if (actor.Figure is { } figure) Stand(place.Add("figure"), figure);
            else if (actor.Picture.Split('/') is [var type, var folder, var name, var option]) Hang(place, type, folder, name, option);
        }
    }

    static void Stand(SceneObject place, RigData data)
    {
        if (!int.TryParse(data._fileTypeID, CultureInfo.InvariantCulture, out var type)) return;
        // The figure's own size goes on the inner object, so that it doesn't overwrite the scale
        // that the commands gave the outer one.
        place.Scale = new(data._size);
        var figure = place.Add<Figure>();
        figure.Shadow = 0;
        figure.Wear(ContentPath.Archive((FileType)type, data._imageID, data._subfolderID), data._imageID, came =>
        {
            if (came) figure.State.Play(0, data._animationName, true);
        });
    }

    void Hang(SceneObject place, string type, string folder, string name, string option)
    {
        place.Size = default;
        StoryPicture.Load(this, place, type, name, folder, option, came =>
        {
            // A new Draw may have destroyed the object before its picture came.
            if (came && place) place.Size = place.Get<Image>()!.Picture!.Size;
        });
    }
}
