using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>How one sheet of paper looks. A colour is a sheet: <c>paper.Cut(shape, gold)</c>.</summary>
public readonly record struct Sheet(SKColor Top, SKColor Bottom)
{
    public Sheet(SKColor color) : this(color.Lighter(.035f), color.Darker(.06f)) { Edge = color.Lighter(.34f); }

    /// <summary>
    /// Height over the sheet below, which makes the shadow: 0 lies flat and has none, .3 to .7 small cut-outs, 1 to 1.3 buttons,
    /// 1.6 panels, 2 to 2.6 headers and large panels, 3.2 dialogs.
    /// </summary>
    public float Height { get; init; } = 1;

    public float ShadowOpacity { get; init; } = .42f;

    /// <summary>.3 on small things, .55 as a rule, .65 on cloth.</summary>
    public float Grain { get; init; } = .55f;

    /// <summary>The light line where the scissors went; it fades towards the foot.</summary>
    public SKColor Edge { get; init; } = Top.Mix(Bottom, .5f).Lighter(.34f);

    public float EdgeWidth { get; init; } = 1.8f;

    /// <summary>Not 0: the edge only fades within so many points of head and foot, so that the middle can be tiled.</summary>
    public float EdgeRun { get; init; }

    public static implicit operator Sheet(SKColor color) => new(color);
}
