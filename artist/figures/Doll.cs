using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>The layers of a figure from back to front. Layers of the head have their origin between the eyes, the others share the body's frame.</summary>
enum Layer
{
    /// <summary>Behind everything, moves with the body: tails, fan collars.</summary>
    Tail,
    /// <summary>Behind the body, moves with the head: ponytails, long hair, veils.</summary>
    HairBack,
    CapeBack, FarArm, Petticoat, Legs, Torso, Skirt, Belt, NearArm, Cape, Collar,
    /// <summary>In front of the body and behind the jaw, moves with the head: braids.</summary>
    Locks,
    Face, Fringe, Hat, FreeArm,
}

/// <summary>One or more sheets of a layer that move together.</summary>
sealed record Piece(Layer Layer, Action<Paper> Draw, Swing? Swing)
{
    public bool OnHead => Layer is Layer.HairBack or Layer.Locks or Layer.Fringe or Layer.Hat;
}

/// <summary>
/// A figure as sheets in layers, in a frame of 1000 x 1000 in which an adult's soles stand at 485,950. Pictures and rigs are made from the same layers.
/// </summary>
sealed class Doll
{
    public const float MiddleX = 485, Floor = 950, NeckX = 492, NeckY = 412;
    public static readonly SKPoint FarHip = new(466, 670), NearHip = new(513, 672), Hip = new(490, 668);

    readonly List<Piece> pieces = [];

    /// <summary>Scale of the body, measured from the floor. The head always has the same size.</summary>
    public float Size { get; init; } = 1.04f;
    public float EyeY { get; init; } = 306;
    public float EyeX { get; init; } = 484;

    public required Face Face { get; init; }
    public Pose Pose { get; set; } = new();
    public required Arm FarArm { get; set; }
    public required Arm NearArm { get; set; }
    public required Leg Leg { get; set; }
    public SKPoint FarShoulder { get; init; } = new(440, 454);
    public SKPoint NearShoulder { get; init; } = new(546, 456);

    /// <summary>Whether the near arm covers everything. Otherwise capes and collars cover it.</summary>
    public bool NearArmInFront { get; set; }

    /// <summary>Whether the near hand holds the weapon.</summary>
    public bool WeaponInNearHand { get; set; }

    /// <summary>The bow in the far hand, if the figure is an archer.</summary>
    public Bow? Bow { get; set; }

    /// <summary>How far the weapon turns with the arm: 1 for a rod, .2 for a full watering can.</summary>
    public float WeaponTurn { get; set; } = 1;

    public bool HasEar { get; init; } = true;

    /// <summary>
    /// Endings of the clips in clips.txt that only this figure has: "[victory_02 2.4]" is a whole clip, "[wait, 02]" replaces some tracks of a common one.
    /// </summary>
    public string[] ClipVariants { get; set; } = [];

    /// <summary>Duration of a breath relative to the other figures, so that neighbours don't breathe or blink in time.</summary>
    public float Tempo { get; set; } = 1;

    public IReadOnlyList<Piece> Pieces => pieces;

    /// <summary>Adds sheets. With a <paramref name="swing"/> they trail behind the body's movements.</summary>
    public Doll Add(Layer layer, Action<Paper> draw, Swing? swing = null)
    {
        pieces.Add(new(layer, draw, swing));
        return this;
    }

    /// <summary>Draws the whole figure in its pose, on request without arms and what they hold.</summary>
    public void Draw(Paper paper, Mood? mood = null, bool arms = true) =>
        Draw(paper, mood ?? Face.Rest, layer => arms || layer is not (Layer.FarArm or Layer.NearArm or Layer.FreeArm));

    /// <summary>Draws the selected layers in the current pose.</summary>
    public void Draw(Paper paper, Mood mood, Func<Layer, bool> wanted)
    {
        InFrame(paper, () =>
        {
            foreach (var layer in Enum.GetValues<Layer>().Where(wanted))
            {
                paper.Canvas.Save();
                paper.Canvas.Translate(Pose.Hip.X, Pose.Hip.Y);
                if (layer != Layer.Legs) paper.Canvas.RotateDegrees(Pose.Lean, Hip.X, Hip.Y);
                switch (layer)
                {
                    case Layer.FarArm: DrawArm(paper, FarArm, FarShoulder, Pose.Far, Pose.FarThing, .1f); break;
                    case Layer.NearArm when !NearArmInFront:
                    case Layer.FreeArm when NearArmInFront: DrawArm(paper, NearArm, NearShoulder, Pose.Near, Pose.NearThing, 0); break;
                    case Layer.Legs:
                        var (x, y) = Pose.Hip;
                        paper.At(FarHip.X, FarHip.Y, () => Leg.Draw(paper, Pose.FarFoot.X - x, Pose.FarFoot.Y - y, Pose.Feet.Far, .14f));
                        paper.At(NearHip.X, NearHip.Y, () => Leg.Draw(paper, Pose.NearFoot.X - x, Pose.NearFoot.Y - y, Pose.Feet.Near, 0));
                        break;
                    case Layer.Torso: DrawNeck(paper); break;
                    case Layer.Face:
                        OnHead(paper, () =>
                        {
                            Face.DrawHead(paper, HasEar);
                            Face.DrawFeatures(paper, mood);
                        }, Pose.Head);
                        break;
                    case Layer.Hat: OnHead(paper, () => Face.DrawBrows(paper, mood, .5f), Pose.Head); break;
                }
                foreach (var piece in pieces)
                    if (piece.Layer == layer) DrawPiece(paper, piece, Pose.Head);
                paper.Canvas.Restore();
            }
        });
    }

    /// <summary>Draws the figure with the pose and the mood at the end of one of its clips.</summary>
    public void DrawClipEnd(string clip, Paper paper)
    {
        var pose = Pose;
        (Pose, var mood) = FigureClips.EndPose(this, clip);
        Draw(paper, mood);
        Pose = pose;
    }

    /// <summary>Draws only the clothes, as they hang on a hanger.</summary>
    public void DrawCostume(Paper paper) => InFrame(paper, () =>
    {
        foreach (var layer in new[] { Layer.CapeBack, Layer.FarArm, Layer.Petticoat,
            Layer.Torso, Layer.Skirt, Layer.Belt, Layer.NearArm, Layer.Cape, Layer.Collar })
        {
            if (layer == Layer.FarArm) paper.At(FarShoulder.X, FarShoulder.Y, () => FarArm.DrawSleeve(paper, 13, 7, .1f));
            if (layer == Layer.NearArm) paper.At(NearShoulder.X, NearShoulder.Y, () => NearArm.DrawSleeve(paper, -13, -7, 0));
            foreach (var piece in pieces)
                if (piece.Layer == layer) piece.Draw(paper);
        }
    });

    public void DrawPiece(Paper paper, Piece piece, float head)
    {
        if (piece.OnHead) OnHead(paper, () => piece.Draw(paper), head);
        else piece.Draw(paper);
    }

    /// <summary>Draws in the body's frame, scaled to the finished one.</summary>
    public void InFrame(Paper paper, Action draw) => paper.At(MiddleX, Floor, () =>
    {
        paper.Canvas.Translate(-MiddleX, -Floor);
        draw();
    }, 0, Size);

    public void DrawNeck(Paper paper) =>
        paper.Sheet(Shapes.Box(472, 380, 38, 56, 4), Face.Skin.Darker(.08f), null, .3f, .16f);

    void DrawArm(Paper paper, Arm arm, SKPoint shoulder, (float Upper, float Lower) angles, float thing, float dark) =>
        paper.At(shoulder.X, shoulder.Y, () => arm.Draw(paper, Face.Skin, angles.Upper, angles.Lower, thing, dark));

    /// <summary>The point between the eyes in the body's frame, with the head upright.</summary>
    public SKPoint Eyes => new(MiddleX + (EyeX - MiddleX) / Size, Floor + (EyeY - Floor) / Size);

    /// <summary>Draws with the origin between the eyes, rotated with the head.</summary>
    public void OnHead(Paper paper, Action draw, float turn) =>
        paper.At(NeckX, NeckY, () => paper.At(Eyes.X - NeckX, Eyes.Y - NeckY, draw, 0, 1 / Size), turn);
}
