namespace MirelQuorin.Stories;

/// <summary>Carries a command out. What it brings onto the stage keeps it; all others remove themselves when they are done.</summary>
public abstract class ScriptBaseControl : Component
{
    const float Middle = 350;

    /// <summary>The colours that commands gave the object; the last one is its own.</summary>
    public readonly List<Ink> _changeColorList = [];

    /// <summary>The shade that lies on the object because of where others stand.</summary>
    public Ink _groupChangeColor = Ink.White;

    protected static StoryViewManager Story => StoryViewManager.Instance;

    /// <summary>The object whose colour is that of this one; none: it takes no colour.</summary>
    internal virtual SceneObject? Painted => null;

    /// <summary>On the stage, not in a window, so that a choice must not cover it.</summary>
    internal virtual bool StandsInTheMiddle =>
        Object.Parent == Story._scriptContolTransform && Math.Abs(Object.Position.X) < Middle && Painted?.Get<ITinted>()!.Color.A > 0;

    /// <summary>Later commands find the object by its name from now on.</summary>
    protected void SetToScriptSceneObjectList() => Story.Register(Object);

    /// <summary>Puts the object among the pictures and figures of the stage.</summary>
    protected void Enter(string name, Vector2 place, int depth)
    {
        Object.Name = name;
        Object.MoveTo(Story._scriptContolTransform, Math.Max(0, depth));
        Object.Position = place;
    }

    protected void Done() => Story.SeachObjectAndDelete(Object);

    /// <summary>The one tween of its sort that a thing has. Commands only give it another way to go.</summary>
    protected static T TweenOf<T>(SceneObject thing, float delay, float duration) where T : Tween, new()
    {
        var tween = thing.Get<T>() ?? thing.Add<T>();
        (tween.Delay, tween.Seconds, tween.Ease) = (delay, duration, Ease.Linear);
        return tween;
    }
}
