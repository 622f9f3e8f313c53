using Engine;
using Vector2 = System.Numerics.Vector2;

namespace MirelQuorin.Tests;

/// <summary>Runs frames as fast as possible, with a simulated hand that taps and drags.</summary>
static class Simulation
{
    public const float FrameTime = 1 / 30f;

    /// <summary>Runs a test on an empty stage.</summary>
    public static void OnStage(Action<SceneObject> test) => Offscreen.Do(_ =>
    {
        ClearStage();
        try { test(Stage.Scene); }
        finally { Stage.Clear(); }
    });

    /// <summary>
    /// Empties the stage for the next test. The pointer leaves the place of the last test's taps, and the next click or key isn't the second one of a double
    /// press.
    /// </summary>
    public static void ClearStage()
    {
        Stage.Clear();
        Frame.Step(FrameTime, new(new(-5000, -5000), false));
        Pass(.6f);
    }

    public static void Pass(float seconds = FrameTime)
    {
        for (var left = seconds; left > FrameTime / 2; left -= FrameTime) Frame.Step(FrameTime, Pointer.Now with { Wheel = 0 });
    }

    public static void Press(Vector2 place) => Frame.Step(FrameTime, new(place, true));
    public static void Release() => Frame.Step(FrameTime, Pointer.Now with { Down = false });

    public static void Tap(Vector2 place)
    {
        Press(place);
        Release();
    }

    /// <summary>Drags in steps. The hand rests before it lets go, unless it flings.</summary>
    public static void Drag(Vector2 from, Vector2 offset, bool fling = false)
    {
        for (var i = 0; i <= 10; i++) Press(from + offset * i / 10);
        if (!fling) for (var i = 0; i < 5; i++) Press(from + offset);
        Release();
    }

    public static void Wheel(Vector2 place, float notches) => Frame.Step(FrameTime, new(place, false, notches));

    /// <summary>Adds a child with this size and position.</summary>
    public static SceneObject Place(this SceneObject parent, string name, float width, float height, float x = 0, float y = 0)
    {
        var thing = parent.Add(name);
        (thing.Size, thing.Position) = (new(width, height), new(x, y));
        return thing;
    }
}
