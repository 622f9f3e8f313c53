using System.Collections;

namespace Engine;

/// <summary>Something that an object can do or be: a text, a button, a screen. Screens create components by their class name.</summary>
public abstract class Component
{
    public SceneObject Object { get; internal set; } = null!;
    public bool Alive { get; internal set; } = true;
    internal bool Started;
    internal readonly Frame.Hooks Hooks;

    protected Component() => Hooks = Frame.HooksOf(GetType());

    public bool Active => Alive && Object.Active;
    public bool Shown { get => Object.Shown; set => Object.Shown = value; }
    public string Name => Object.Name;

    /// <summary>True for a living component: <c>if (_panel)</c> reads like the question that it asks.</summary>
    public static implicit operator bool(Component? component) => component is { Alive: true };

    /// <summary>False: it isn't wanted, and goes before it was there.</summary>
    internal virtual bool Enter() => true;

    /// <summary>Its last hook has run.</summary>
    internal virtual void Forget() { }

    /// <summary>The object stands complete, shown or not. Parents come first.</summary>
    protected internal virtual void OnCreate() { }
    /// <summary>Once, before the first update of a shown object.</summary>
    protected internal virtual void OnStart() { }
    protected internal virtual void OnUpdate() { }
    /// <summary>Movement that belongs to pictures: tweens, rigs, movies.</summary>
    protected internal virtual void OnAnimate() { }
    protected internal virtual void OnLateUpdate() { }
    protected internal virtual void OnShow() { }
    protected internal virtual void OnHide() { }
    protected internal virtual void OnDestroy() { }
    protected internal virtual void OnPause(bool paused) { }
    protected internal virtual void OnChildrenChanged() { }
    protected internal virtual void OnParentChanged() { }
    protected internal virtual void OnStateChanged() { }

    /// <summary>Draws in the object's own points: its pivot is 0,0, y grows upwards.</summary>
    protected internal virtual void OnDraw(Batch batch, in Matrix3x2 place, float alpha) { }
    /// <summary>Draws above all that stands in the object.</summary>
    protected internal virtual void OnDrawOver(Batch batch, in Matrix3x2 place, float alpha) { }

    public T? Get<T>() where T : class => Object.Get<T>();
    public T? Find<T>(bool hidden = true) where T : class => Object.Find<T>(hidden);
    public void Show() => Object.Show();
    public void Hide() => Object.Hide();
    public void Destroy() => Object.Remove(this);

    /// <summary>Without a clock the scene's own counts.</summary>
    public Timer After(float seconds, Action action, Clock? clock = null) => Timers.Add(this, seconds, 0, action, clock ?? Object.Clock);
    public Timer Every(float seconds, Action action, Clock? clock = null) => Timers.Add(this, seconds, seconds, action, clock ?? Object.Clock);
    /// <summary>Runs a routine across frames. It may yield null (one frame), a number of seconds, a condition or another routine.</summary>
    public Timer Run(IEnumerator routine, Clock? clock = null) => Timers.Run(this, routine, clock ?? Object.Clock);
}
