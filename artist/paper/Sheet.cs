using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The look of one sheet of paper. A colour converts to a sheet: <c>paper.Cut(shape, gold)</c>.</summary>
public readonly record struct Sheet(SKColor Top, SKColor Bottom)
{
    public Sheet(SKColor color) : this(color.Lighter(.035f), color.Darker(.06f)) { Edge = color.Lighter(.34f); }

    /// <summary>
    /// Height above the sheet below, which determines the shadow: 0 has none, .3 to .7 small cut-outs, 1 to 1.3
    /// buttons, 1.6 panels, 2 to 2.6 headers and large panels, 3.2 dialogs.
    /// </summary>
    public float Height { get; init; } = 1;

    public float ShadowOpacity { get; init; } = .42f;

    /// <summary>Strength of the grain: .3 on small things, usually .55, .65 on cloth.</summary>
    public float Grain { get; init; } = .55f;

    /// <summary>The colour of the light line along the cut. It fades towards the foot.</summary>
    public SKColor Edge { get; init; } = Top.Mix(Bottom, .5f).Lighter(.34f);

    public float EdgeWidth { get; init; } = 1.8f;

    /// <summary>If not 0, the edge fades only within this distance from head and foot, so that the middle can be tiled.</summary>
    public float EdgeFade { get; init; }

    public static implicit operator Sheet(SKColor color) => new(color);
}
