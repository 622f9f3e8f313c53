/*
 * Keep stores the window's position and size in the player's settings; Size and Restore read them
 * back, with 1280 × 720 as the default size and 640 × 360 as the smallest.
 */
using Engine;

namespace MirelQuorin.Desktop;

/// <summary>The window stands where the player left it.</summary>
static class WindowPlace
{
    const string X = "window_x", Y = "window_y", Width = "window_width", Height = "window_height";

    public static (int Width, int Height) Size => (Math.Max(640, Settings.Player.Get(Width, 1280)), Math.Max(360, Settings.Player.Get(Height, 720)));

    public static void Restore(Host host)
    {
        // Without a stored X the default of -1 fails this test, and the host's place stays
        // untouched.
        if (Settings.Player.Get(X, -1) is >= 0 and var x) host.Place = (x, Settings.Player.Get(Y, 0), 0, 0);
    }

    public static void Keep(Host host)
    {
        if (host.Place is not { } place) return;
        foreach (var (name, value) in new[] { (X, place.X), (Y, place.Y), (Width, place.Width), (Height, place.Height) })
            Settings.Player.Set(name, value);
    }
}
