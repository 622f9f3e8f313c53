namespace Engine;

/// <summary>A picture, drawn whole or only in part, as for a gauge.</summary>
public class Image : Component, ITinted, IFilled, IMeasured
{
    Picture? picture;

    [XmlName("src")]
    public Picture? Picture
    {
        get => picture;
        set
        {
            if (picture == value) return;
            picture = value;
            Layout.Invalidate();
        }
    }

    public Rgba Color { get; set; } = Rgba.White;
    public float Fill { get; set; } = 1;
    public FillDirection Way { get; set; }
    /// <summary>Draws with additive blending.</summary>
    public bool Glows { get; set; }
    /// <summary>Keeps the picture's aspect ratio and fits it into the object.</summary>
    public bool Whole { get; set; }
    /// <summary>Draws only a disc from the middle of the picture.</summary>
    public bool Round { get; set; }

    float IMeasured.Measure(bool vertical) => picture == null ? 0 : vertical ? picture.Size.Y : picture.Size.X;

    protected internal override void OnDraw(Batch batch, in Matrix3x2 place, float alpha)
    {
        if (picture == null || Color.A == 0) return;
        var area = Whole ? Object.Area.Fit(picture.Size) : Object.Area;
        var tint = Color.Premultiplied(alpha);
        if (Glows) tint.A = 0;
        if (Round) picture.DrawDisc(batch, place, area, tint);
        else if (Fill >= 1) picture.Draw(batch, place, area, tint);
        else if (Fill > 0) picture.DrawPart(batch, place, area, tint, Fill, Way);
    }
}
