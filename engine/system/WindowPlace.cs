using Microsoft.Xna.Framework;

namespace Engine;

/// <summary>Place of a window: the position of its frame and the size of its content.</summary>
public readonly record struct WindowPlace(int X, int Y, int Width, int Height)
{
    const int Wide = 16, High = 9, Readable = 80;

    /// <summary>Limits for stored values: larger ones can't be real.</summary>
    const int Largest = 1 << 15, Thickest = 1 << 8;

    /// <summary>Part of the screen that the window covers the first time, if the screen is large.</summary>
    const float GoodPart = .8f;

    /// <summary>Assumed size of the window's frame, which is unknown before a window is shown.</summary>
    static readonly Point usualFrame = new(10, 40);

    /// <summary>Width and height that the frame adds to the content.</summary>
    public Point Frame { get; init; } = usualFrame;

    /// <summary>Whether the window is maximised or, for <see cref="FullScreen"/>, in full screen. The place is then the one to which the window returns.</summary>
    public bool Maximised { get; init; }
    public bool FullScreen { get; init; }

    /// <summary>A place in the middle of a screen. Without a size the window covers a good part of it.</summary>
    public static WindowPlace First(Rectangle screen, (int Width, int Height)? size = null)
    {
        var most = Math.Min((screen.Width - usualFrame.X) / Wide, (screen.Height - usualFrame.Y) / High);
        var unit = Math.Max((int)(most * GoodPart), Math.Min(most, Readable));
        var (width, height) = size ?? (unit * Wide, unit * High);
        return new WindowPlace(0, 0, width, height).Middle(screen);
    }

    /// <summary>Adapts the place to the current screens, so that the whole window including its title bar can be seen.</summary>
    /// <param name="screens">The usable area of each screen.</param>
    public WindowPlace Fit(IReadOnlyList<Rectangle> screens)
    {
        if (screens.Count == 0) return this;
        if (Math.Max(Width, Height) > Largest || Math.Max(Frame.X, Frame.Y) > Thickest) return First(screens[0]);
        var outside = new Rectangle(X, Y, Width + Frame.X, Height + Frame.Y);
        int Common(Rectangle screen) => Rectangle.Intersect(screen, outside) is var part ? part.Width * part.Height : 0;
        var screen = screens.MaxBy(Common);
        var part = Math.Min(1, Math.Min((screen.Width - Frame.X) / (float)Width, (screen.Height - Frame.Y) / (float)Height));
        var fit = this with { Width = (int)(Width * part), Height = (int)(Height * part) };
        return Common(screen) == 0 ? fit.Middle(screen) : fit with
        {
            X = Math.Clamp(X, screen.Left, screen.Right - fit.Width - Frame.X),
            Y = Math.Clamp(Y, screen.Top, screen.Bottom - fit.Height - Frame.Y),
        };
    }

    /// <summary>Whether the window with its frame covers the whole usable area of a screen.</summary>
    public bool Fills(Rectangle screen) => new Rectangle(X, Y, Width + Frame.X, Height + Frame.Y).Contains(screen);

    WindowPlace Middle(Rectangle screen) => this with
    {
        X = screen.X + (screen.Width - Width - Frame.X) / 2,
        Y = screen.Y + (screen.Height - Height - Frame.Y) / 2,
    };
}
