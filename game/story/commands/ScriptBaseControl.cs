namespace MirelQuorin.Stories;

/// <summary>Executes a command. It stays as a component of what it puts on the stage; otherwise it removes itself with <see cref="Done"/>.</summary>
public abstract class ScriptBaseControl : Component
{
    const float Middle = 350;

    /// <summary>The colours that commands have given the object. The last one counts.</summary>
    public readonly List<Rgba> _changeColorList = [];

    /// <summary>The shade that <see cref="GroupChangeColorData"/> has put on the object. It is multiplied with the object's own colour.</summary>
    public Rgba _groupChangeColor = Rgba.White;

    protected static StoryViewManager Story => StoryViewManager.Instance;

    /// <summary>The object that commands colour; null if this one can't be coloured.</summary>
    internal virtual SceneObject? TintTarget => null;

    /// <summary>Whether the object stands in the middle of the stage, where choices must not cover it.</summary>
    internal virtual bool StandsInTheMiddle =>
        Object.Parent == Story._scriptContolTransform && Math.Abs(Object.Position.X) < Middle && TintTarget?.Get<ITinted>()!.Color.A > 0;

    /// <summary>Registers the object, so that later commands find it by its name.</summary>
    public void SetToScriptSceneObjectList() => Story.Register(Object);

    /// <summary>Puts the object among the pictures and figures of the stage.</summary>
    protected void AddToStage(string name, Vector2 place, int depth)
    {
        Object.Name = name;
        Object.MoveTo(Story._scriptContolTransform, Math.Max(0, depth));
        Object.Position = place;
    }

    protected void Done() => Story.SeachObjectAndDelete(Object);

    /// <summary>Returns the object's tween of this type. Each object has only one, which later commands change.</summary>
    protected static T TweenOf<T>(SceneObject thing, float delay, float duration) where T : Tween, new()
    {
        var tween = thing.Get<T>() ?? thing.Add<T>();
        (tween.Delay, tween.Seconds, tween.Ease) = (delay, duration, Ease.Linear);
        return tween;
    }
}
