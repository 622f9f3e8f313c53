using System.Globalization;

namespace MirelQuorin.Stories.Editor;

/// <summary>A panel beside which the author sees what the command puts on the stage, and drags it to its place.</summary>
public abstract class PreviewConfig<T> : BaseConfig<T> where T : ScriptBaseData, new()
{
    protected Input _x, _y;

    /// <summary>What the inputs said last.</summary>
    protected float _lastx, _lasty;

    /// <summary>Where the preview was in the last frame. A hand may have moved it since.</summary>
    Vector2 seen;

    /// <summary>An empty place on the stage, which can be dragged, with a frame that shows how large it is.</summary>
    protected SceneObject Place(string name)
    {
        var place = new SceneObject(name) { Size = default };
        place.MoveTo(EditorToolsManager.Instance._PreviewStage);
        place.Add<DragObject>();
        (_lastx, _lasty) = ((int)(ConfigForm.Typed(_x) ?? 0), (int)(ConfigForm.Typed(_y) ?? 0));
        place.Position = seen = new(_lastx, _lasty);
        return place;
    }

    /// <summary>To be called when all else stands in the place: the frame lies on it.</summary>
    protected static void Framed(SceneObject place) => Resources.Load("Prefab/StoryEdit/PlacedFrame")!.Copy(place);

    /// <summary>The place follows the numbers, or the numbers follow the hand.</summary>
    protected void Follow(SceneObject place)
    {
        if (ConfigForm.Typed(_x) is not { } x || ConfigForm.Typed(_y) is not { } y) return;
        var dragged = x == _lastx && y == _lasty && place.Position != seen;
        (_lastx, _lasty) = dragged ? ((int)place.Position.X, (int)place.Position.Y) : ((int)x, (int)y);
        if (dragged)
        {
            Say(_x, _lastx);
            Say(_y, _lasty);
        }
        // Parts of a point are only kept while the hand moves, or a slow one would never get anywhere.
        else place.Position = new(_lastx, _lasty);
        seen = place.Position;
    }

    /// <summary>Only a text that differs is set: the author's caret may stand in it.</summary>
    protected static void Say(Input input, float number)
    {
        var text = ((int)number).ToString(CultureInfo.InvariantCulture);
        if (input.Text != text) input.Text = text;
    }

    /// <summary>What the inputs say is seen in the same frame in which it was typed.</summary>
    protected sealed override void OnLateUpdate()
    {
        base.OnLateUpdate();
        if (!_ControlObject) return;
        Show(_ControlObject!);
        _ControlObject!.Find("frame")!.Shown = _ControlObject.Width > 0;
    }

    protected abstract void Show(SceneObject preview);
}
