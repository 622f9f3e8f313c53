using System.Globalization;

namespace MirelQuorin.Stories.Editor;

/// <summary>A panel with a preview of what the command puts on the stage. The author can drag the preview to its place.</summary>
public abstract class PreviewConfig<T> : BaseConfig<T> where T : ScriptBaseData, new()
{
    protected Input _x, _y;

    /// <summary>The last coordinates that were read from the inputs.</summary>
    protected float _lastx, _lasty;

    /// <summary>The position of the preview in the last frame. If it is another one now, the author has dragged the preview.</summary>
    Vector2 seen;

    /// <summary>Adds an empty object that can be dragged, at the coordinates of the inputs.</summary>
    protected SceneObject AddPreview(string name)
    {
        var place = new SceneObject(name) { Size = default };
        place.MoveTo(EditorToolsManager.Instance._PreviewStage);
        place.Add<DragObject>();
        (_lastx, _lasty) = ((int)(ConfigForm.Typed(_x) ?? 0), (int)(ConfigForm.Typed(_y) ?? 0));
        place.Position = seen = new(_lastx, _lasty);
        return place;
    }

    /// <summary>Adds the frame that shows the size of the preview. Must be called last, so that the frame lies on top.</summary>
    protected static void AddFrame(SceneObject place) => Resources.Load("Prefab/StoryEdit/PlacedFrame")!.Copy(place);

    /// <summary>Moves the preview to the coordinates of the inputs. If it was dragged, the inputs get its coordinates instead.</summary>
    protected void SyncPosition(SceneObject place)
    {
        if (ConfigForm.Typed(_x) is not { } x || ConfigForm.Typed(_y) is not { } y) return;
        var dragged = x == _lastx && y == _lasty && place.Position != seen;
        (_lastx, _lasty) = dragged ? ((int)place.Position.X, (int)place.Position.Y) : ((int)x, (int)y);
        if (dragged)
        {
            WriteNumber(_x, _lastx);
            WriteNumber(_y, _lasty);
        }
        // Fractions are kept while the author drags. Otherwise a slow movement would have no effect.
        else place.Position = new(_lastx, _lasty);
        seen = place.Position;
    }

    /// <summary>Writes a number into an input, unless it is there already: the author may be typing in it.</summary>
    protected static void WriteNumber(Input input, float number)
    {
        var text = ((int)number).ToString(CultureInfo.InvariantCulture);
        if (input.Text != text) input.Text = text;
    }

    /// <summary>Updates the preview in the same frame in which something is typed.</summary>
    protected sealed override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (!_ControlObject) return;
        Show(_ControlObject!);
        _ControlObject!.Find("frame")!.Shown = _ControlObject.Width > 0;
    }

    protected abstract void Show(SceneObject preview);
}
