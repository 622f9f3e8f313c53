using System.Collections.Concurrent;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;

namespace Engine;

/// <summary>Every press and release of the left button. The framework only tells what is held in a frame, and a tap on a touchpad is shorter.</summary>
static unsafe class Clicks
{
    const uint ButtonDown = 0x401, ButtonUp = 0x402;
    const int ButtonAt = 16, PlaceAt = 20;
    const byte Left = 1;

    static readonly ConcurrentQueue<(bool Down, Vector2 Pixel)> waiting = new();
    static bool listening;

    /// <summary>To be called when the window stands.</summary>
    public static void Listen()
    {
        if (!listening) Sdl.AddEventWatch(&Watch, 0);
        listening = true;
    }

    /// <summary>What the button does in this frame: each frame takes one press or release. With none left it is as it is held now.</summary>
    public static (bool Down, Vector2 Pixel) Next(bool held, Vector2 pixel) => waiting.TryDequeue(out var change) ? change : (held, pixel);

    /// <summary>They were meant for another window.</summary>
    public static void Forget() => waiting.Clear();

    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static int Watch(nint data, byte* happening)
    {
        if (*(uint*)happening is ButtonDown or ButtonUp && happening[ButtonAt] == Left)
            waiting.Enqueue((*(uint*)happening == ButtonDown, new(((int*)(happening + PlaceAt))[0], ((int*)(happening + PlaceAt))[1])));
        return 0;
    }
}
