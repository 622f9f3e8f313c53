/*
 * Keeps the window's geometry as separate whole numbers in Settings.Player, which Launcher opens
 * before it reads Place and saves to disk after calling Save.
 */
using Engine;

namespace MirelQuorin.Desktop;

/// <summary>Saves and restores the position and size of the window.</summary>
static class LastWindow
{
    const string X = "window_x", Y = "window_y", Width = "window_width", Height = "window_height", FrameWidth = "window_frame_width",
        FrameHeight = "window_frame_height", Maximised = "window_maximised", FullScreen = "window_whole_screen";

    /// <summary>
    /// Lower limits for a restored size: a saved width of 200 comes back as 640.
    /// </summary>
    const int Narrowest = 640, Lowest = 360;

    /// <summary>
    /// A number that was never saved reads as 0, so without a saved width Place is null.
    /// </summary>
    static int Get(string name) => Settings.Player.Get(name, 0);

    /// <summary>The saved position; null at the first start.</summary>
    public static WindowPlace? Place => Get(Width) < 1 ? null : new WindowPlace(Get(X), Get(Y), Math.Max(Narrowest, Get(Width)), Math.Max(Lowest, Get(Height)))
    {
        Frame = new(Math.Max(0, Get(FrameWidth)), Math.Max(0, Get(FrameHeight))), Maximised = Get(Maximised) == 1, FullScreen = Get(FullScreen) == 1,
    };

    public static void Save(WindowPlace place)
    {
        foreach (var (name, value) in new[]
        {
            (X, place.X), (Y, place.Y), (Width, place.Width), (Height, place.Height), (FrameWidth, place.Frame.X), (FrameHeight, place.Frame.Y),
            (Maximised, place.Maximised ? 1 : 0), (FullScreen, place.FullScreen ? 1 : 0),
        })
            Settings.Player.Set(name, value);
    }
}
