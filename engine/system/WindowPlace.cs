using Microsoft.Xna.Framework;

namespace Engine;

/// <summary>Where a window stands: the corner of its frame and the size of what is inside.</summary>
public readonly record struct WindowPlace(int X, int Y, int Width, int Height)
{
    const int Wide = 16, High = 9, Readable = 80;

    /// <summary>No screen is larger, and no frame thicker.</summary>
    const int Largest = 1 << 15, Thickest = 1 << 8;

    /// <summary>What a first window takes of its screen, if that is large.</summary>
    const float GoodPart = .8f;

    /// <summary>Nobody knows it before a window is seen.</summary>
    static readonly Point usualFrame = new(10, 40);

    /// <summary>What the frame adds to the size.</summary>
    public Point Frame { get; init; } = usualFrame;

    /// <summary>It fills its screen, with its frame or without. This place is where it will go back to.</summary>
    public bool Maximised { get; init; }
    public bool Whole { get; init; }

    /// <summary>In the middle of a screen. Without a size it takes a good part of it.</summary>
    public static WindowPlace First(Rectangle screen, (int Width, int Height)? size = null)
    {
        var most = Math.Min((screen.Width - usualFrame.X) / Wide, (screen.Height - usualFrame.Y) / High);
        var unit = Math.Max((int)(most * GoodPart), Math.Min(most, Readable));
        var (width, height) = size ?? (unit * Wide, unit * High);
        return new WindowPlace(0, 0, width, height).Middle(screen);
    }

    /// <summary>The same on the screens of today, which may be others: all of it can be seen, its title bar too.</summary>
    /// <param name="screens">What is free of each.</param>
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

    /// <summary>With its frame it leaves nothing free of a screen.</summary>
    public bool Fills(Rectangle screen) => new Rectangle(X, Y, Width + Frame.X, Height + Frame.Y).Contains(screen);

    WindowPlace Middle(Rectangle screen) => this with
    {
        X = screen.X + (screen.Width - Width - Frame.X) / 2,
        Y = screen.Y + (screen.Height - Height - Frame.Y) / 2,
    };
}
