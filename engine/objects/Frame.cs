using System.Collections.Concurrent;
using System.Reflection;

namespace Engine;

/// <summary>The game loop. All frames run on one thread and depend only on the elapsed time and the player's input.</summary>
public static class Frame
{
    const float LongestStep = .1f;

    static readonly ConcurrentQueue<Action> posted = new();
    static readonly List<Component> active = [];
    // Stored as int: a dictionary with our own enum would be JIT-compiled at each start.
    static readonly Dictionary<Type, int> hooks = [];

    [Flags]
    internal enum Hooks { None = 0, Start = 1, Update = 2, Animate = 4, LateUpdate = 8 }

    public static double GameTime { get; private set; }
    public static double RealTime { get; private set; }
    public static float GameDelta { get; private set; }
    public static float RealDelta { get; private set; }
    public static long Count { get; private set; }

    /// <summary>Speed of game time, set through <see cref="GameSpeed"/>. Real time isn't affected.</summary>
    public static float TimeScale => GameSpeed.Now;

    /// <summary>Target frame rate of the window, in frames per second.</summary>
    public static int Rate { get; set; } = 30;

    public static double Now(Clock clock) => clock == Clock.Game ? GameTime : RealTime;
    public static float Delta(Clock clock) => clock == Clock.Game ? GameDelta : RealDelta;

    /// <summary>Runs the action on the frame thread in one of the next frames. May be called from any thread.</summary>
    public static void Post(Action action) => posted.Enqueue(action);

    public static void Step(float seconds, in PointerState pointer)
    {
        Stage.EndFrame();
        seconds = Math.Min(seconds, LongestStep);
        RealDelta = seconds;
        GameDelta = seconds * TimeScale;
        RealTime += RealDelta;
        GameTime += GameDelta;
        Count++;

        Pointer.Update(pointer);
        CollectActive(Stage.Root);
        RunHooks(Hooks.Start);
        RunHooks(Hooks.Update);
        RunPosted();
        Sounds.Update(RealDelta);
        Timers.Update();
        RunHooks(Hooks.Animate);
        RunHooks(Hooks.LateUpdate);
        active.Clear();
    }

    /// <summary>Stops game time in the middle of a frame: the time already added for this frame is taken back.</summary>
    internal static void StopGameTime()
    {
        GameTime -= GameDelta;
        GameDelta = 0;
    }

    public static void Draw(Batch batch) => Stage.Root.Draw(batch, Matrix3x2.Identity, 1);

    static void CollectActive(SceneObject thing)
    {
        if (!thing.Shown) return;
        var components = thing.Components;
        for (var i = 0; i < components.Count; i++)
            if (components[i].Hooks != Hooks.None) active.Add(components[i]);
        var children = thing.Children;
        for (var i = 0; i < children.Count; i++) CollectActive(children[i]);
    }

    static void RunHooks(Hooks hook)
    {
        for (var i = 0; i < active.Count; i++)
        {
            var component = active[i];
            if ((component.Hooks & hook) == 0 || hook == Hooks.Start && component.Started || !component.Active) continue;
            try
            {
                switch (hook)
                {
                    case Hooks.Start:
                        component.Started = true;
                        component.OnStart();
                        break;
                    case Hooks.Update: component.OnUpdate(); break;
                    case Hooks.Animate: component.OnAnimate(); break;
                    case Hooks.LateUpdate: component.OnLateUpdate(); break;
                }
            }
            catch (Exception fault)
            {
                Log.Error($"{component.Object}: {fault}");
            }
        }
    }

    /// <summary>The hooks that a class overrides. Looked up once for each component, not in every frame.</summary>
    internal static Hooks HooksOf(Type type)
    {
        lock (hooks)
            if (hooks.TryGetValue(type, out var known)) return (Hooks)known;
        var found = Hooks.None;
        foreach (var hook in new[] { Hooks.Start, Hooks.Update, Hooks.Animate, Hooks.LateUpdate })
        {
            var method = type.GetMethod("On" + hook, BindingFlags.Instance | BindingFlags.NonPublic | BindingFlags.Public, []);
            if (method!.DeclaringType != typeof(Component)) found |= hook;
        }
        lock (hooks) hooks[type] = (int)found;
        return found;
    }

    internal static void RunPosted()
    {
        for (var count = posted.Count; count > 0 && posted.TryDequeue(out var action); count--) Guard(action, static a => a());
    }

    /// <summary>Runs an action; an exception is logged and the game goes on.</summary>
    internal static void Guard<T>(T on, Action<T> action)
    {
        try
        {
            action(on);
        }
        catch (Exception fault)
        {
            Log.Error($"{(on is Component { Object: { } thing } ? thing.Path : on)}: {fault}");
        }
    }

    /// <summary>Tells all components that the player left the game or came back to it.</summary>
    public static void Pause(bool paused)
    {
        foreach (var component in Stage.Root.FindAll<Component>()) Guard(component, c => c.OnPause(paused));
    }
}
