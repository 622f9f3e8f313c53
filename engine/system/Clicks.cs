using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>All presses and releases of the left mouse button. The framework only reports the state in each frame, so it misses short taps.</summary>
static unsafe class Clicks
{
    const uint ButtonDown = 0x401, ButtonUp = 0x402;
    const int ButtonAt = 16, PlaceAt = 20;
    const byte Left = 1;

    static readonly ConcurrentQueue<(bool Down, Vector2 Pixel)> waiting = new();
    static bool listening;
    static int received;

    /// <summary>Must be called when the window exists.</summary>
    public static void Listen()
    {
        if (!listening) Sdl.AddEventWatch(&Watch, 0);
        listening = true;
    }

    /// <summary>Returns the button's state for this frame: the next press or release in the queue, or the current state if the queue is empty.</summary>
    public static (bool Down, Vector2 Pixel) Next(bool held, Vector2 pixel) => waiting.TryDequeue(out var change) ? change : (held, pixel);

    /// <summary>Posts the action of a key. It runs after the clicks that came before the key: if the last frame took long, some are still waiting.</summary>
    public static void PostAfter(Action action)
    {
        var earlier = received;
        Frame.Post(Run);

        void Run()
        {
            if (received - waiting.Count < earlier) Frame.Post(Run);
            else action();
        }
    }

    /// <summary>Discards clicks that were meant for another window.</summary>
    public static void Forget() => waiting.Clear();

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Watch(nint data, byte* sdlEvent)
    {
        if (*(uint*)sdlEvent is not (ButtonDown or ButtonUp) || sdlEvent[ButtonAt] != Left) return 0;
        received++;
        waiting.Enqueue((*(uint*)sdlEvent == ButtonDown, new(((int*)(sdlEvent + PlaceAt))[0], ((int*)(sdlEvent + PlaceAt))[1])));
        return 0;
    }
}
