using System.Collections;

namespace Engine;

/// <summary>A part of a <see cref="SceneObject"/>, such as a text, a button or a screen. Screen files create components by their class names.</summary>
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

    /// <summary>True if the component isn't null and hasn't been destroyed, so that code can write <c>if (_panel)</c>.</summary>
    public static implicit operator bool(Component? component) => component is { Alive: true };

    /// <summary>Returns false if the component removes itself before <see cref="OnCreate"/>, as a second singleton does.</summary>
    internal virtual bool Enter() => true;

    /// <summary>Called after the component's last hook has run.</summary>
    internal virtual void Forget() { }

    /// <summary>Called when the object and its children are complete, shown or not. Parents are called before children.</summary>
    protected internal virtual void OnCreate() { }
    /// <summary>Called once, before the first update while the object is shown.</summary>
    protected internal virtual void OnStart() { }
    protected internal virtual void OnUpdate() { }
    /// <summary>For animation: tweens, rigs, movies.</summary>
    protected internal virtual void OnAnimate() { }
    protected internal virtual void OnLateUpdate() { }
    protected internal virtual void OnShow() { }
    protected internal virtual void OnHide() { }
    protected internal virtual void OnDestroy() { }
    protected internal virtual void OnPause(bool paused) { }
    protected internal virtual void OnChildrenChanged() { }
    protected internal virtual void OnParentChanged() { }
    protected internal virtual void OnStateChanged() { }

    /// <summary>Draws in the object's own coordinates: origin at its pivot, y upwards.</summary>
    protected internal virtual void OnDraw(Batch batch, in Matrix3x2 place, float alpha) { }
    /// <summary>Draws above everything in the object.</summary>
    protected internal virtual void OnDrawOver(Batch batch, in Matrix3x2 place, float alpha) { }

    public T? Get<T>() where T : class => Object.Get<T>();
    public T? Find<T>(bool hidden = true) where T : class => Object.Find<T>(hidden);
    public void Show() => Object.Show();
    public void Hide() => Object.Hide();
    public void Destroy() => Object.Remove(this);

    /// <summary>Without <paramref name="clock"/> the scene's clock is used.</summary>
    public Timer After(float seconds, Action action, Clock? clock = null) => Timers.Add(this, seconds, 0, action, clock ?? Object.Clock);
    public Timer Every(float seconds, Action action, Clock? clock = null) => Timers.Add(this, seconds, seconds, action, clock ?? Object.Clock);
    /// <summary>Runs a coroutine. It may yield null (one frame), a number of seconds, a condition or another coroutine.</summary>
    public Timer Run(IEnumerator routine, Clock? clock = null) => Timers.Run(this, routine, clock ?? Object.Clock);
}
