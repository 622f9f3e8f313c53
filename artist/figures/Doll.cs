using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The layers of a figure from back to front. Head layers have their origin between the eyes, the others share the body's frame.</summary>
enum Layer
{
    Tail, HairBack, CapeBack, Petticoat, Torso, Skirt, Belt, Cape, Collar, Locks, Face, Fringe, Hat,
}

/// <summary>
/// One figure as sheets in layers, in a frame of 1000 x 1000 in which an adult's soles stand at 485,950.
/// Pictures and rigs are made from the same layers.
/// </summary>
sealed class Doll
{
    public const float MiddleX = 485, Floor = 950, NeckX = 492, NeckY = 412, NearX = 546, FarX = 440, ShoulderY = 455;

    readonly Dictionary<Layer, List<Action<Paper>>> layers = [];

    /// <summary>The body is drawn in an adult's frame and scaled about the floor; the head never is.</summary>
    public float Size { get; init; } = 1.04f;
    public float EyeLine { get; init; } = 306;
    public float EyeMiddle { get; init; } = 484;

    public required Face Face { get; init; }
    public Pose Pose { get; set; } = new();
    public required Arm Far { get; set; }
    public required Arm Near { get; set; }
    public Leg? Leg { get; set; }

    /// <summary>The near arm lies over everything; otherwise capes and collars lie over it.</summary>
    public bool NearFree { get; set; }

    public bool Ear { get; init; } = true;

    public Doll Add(Layer layer, Action<Paper> draw)
    {
        if (!layers.TryGetValue(layer, out var list)) layers[layer] = list = [];
        list.Add(draw);
        return this;
    }

    public bool Has(Layer layer) => layers.ContainsKey(layer);

    public void DrawLayer(Paper paper, Layer layer)
    {
        if (!layers.TryGetValue(layer, out var list)) return;
        foreach (var draw in list) draw(paper);
    }

    /// <summary>The whole figure as it stands.</summary>
    public void Draw(Paper paper, Mood? mood = null)
    {
        mood ??= Face.Rest;
        paper.At(MiddleX, Floor, () =>
        {
            paper.Canvas.Translate(-MiddleX, -Floor);
            DrawLayer(paper, Layer.Tail);
            OnHead(paper, () => DrawLayer(paper, Layer.HairBack));
            DrawLayer(paper, Layer.CapeBack);
            DrawArm(paper, Far, FarX, Pose.Far, Pose.FarThing, .1f);
            DrawLayer(paper, Layer.Petticoat);
            paper.At(466, 670, () => Leg?.Draw(paper, Pose.FarFoot.X, Pose.FarFoot.Y, .14f));
            paper.At(513, 672, () => Leg?.Draw(paper, Pose.NearFoot.X, Pose.NearFoot.Y, 0));
            DrawNeck(paper);
            DrawLayer(paper, Layer.Torso);
            DrawLayer(paper, Layer.Skirt);
            DrawLayer(paper, Layer.Belt);
            if (!NearFree) DrawArm(paper, Near, NearX, Pose.Near, Pose.NearThing, 0);
            DrawLayer(paper, Layer.Cape);
            DrawLayer(paper, Layer.Collar);
            OnHead(paper, () =>
            {
                DrawLayer(paper, Layer.Locks);
                Face.DrawHead(paper, Ear);
                Face.DrawFeatures(paper, mood);
                DrawLayer(paper, Layer.Fringe);
                Face.DrawBrows(paper, mood, .5f);
                DrawLayer(paper, Layer.Hat);
            });
            if (NearFree) DrawArm(paper, Near, NearX, Pose.Near, Pose.NearThing, 0);
        }, 0, Size);
    }

    public void DrawNeck(Paper paper) =>
        paper.Sheet(Shapes.Box(472, 380, 38, 56, 4), Face.Skin.Darker(.08f), null, .3f, .16f);

    void DrawArm(Paper paper, Arm arm, float x, (float Upper, float Lower) angles, float thing, float dark) =>
        paper.At(x, ShoulderY, () => arm.Draw(paper, Face.Skin, angles.Upper, angles.Lower, thing, dark));

    /// <summary>Places what is drawn with the origin between the eyes, turned with the head.</summary>
    public void OnHead(Paper paper, Action draw)
    {
        paper.At(NeckX, NeckY, () =>
        {
            float x = MiddleX + (EyeMiddle - MiddleX) / Size - NeckX, y = Floor + (EyeLine - Floor) / Size - NeckY;
            paper.At(x, y, draw, 0, 1 / Size);
        }, Pose.Head);
    }
}
