/*
 * Builds the bare people that the clothes are put on. Man and Woman pass their choices to Body,
 * which makes the face, arms, pose and legs, while Child fills in a doll of its own with other
 * proportions. All three then go through Head, which adds the hair in layers according to the cut.
 * The remaining methods paint extras: marks for the face, things for the far hand, and a cap that
 * is added as a hat. Colours arrive as hex strings or ready colours, and the painting is stored as
 * functions that the layers call later.
 */
using SkiaSharp;

namespace MirelQuorin.Artist.Stories;

// Bodies and heads that differ in colour and cut.
static partial class Townsfolk
{
    /// <summary>
    /// Short is the odd one out: Head gives it a small patch at the neck and a short fringe, and a
    /// child with it has no lashes. The other three share the nape and the longer fringe, and
    /// differ only in what is added to them.
    /// </summary>
    enum Cut { Short, Bob, Bun, Braids }

    /// <summary>
    /// The hair colour goes in twice, to Body for the brows and to Head for the hair. Lashes are
    /// off and the far hand stays empty; marks are painted with the face, such as a moustache.
    /// </summary>
    static Doll Man(string skin, string hair, string sleeve, SKColor cuff, Action<Paper>? marks = null) =>
        Head(Body(skin, hair, sleeve, cuff, false, null, marks), Tint.Hex(hair), Cut.Short);

    /// <summary>
    /// A thing is optional. Without one she stands like a man with an empty hand, with one Body
    /// closes the far hand around it and changes the arm's angles.
    /// </summary>
    static Doll Woman(string skin, string hair, string sleeve, SKColor cuff, Cut cut, Action<Paper>? thing = null) =>
        Head(Body(skin, hair, sleeve, cuff, true, thing, null), Tint.Hex(hair), cut);

    /// <summary>
    /// Whether thing is null decides both the hand and the pose, and the two have to agree: null
    /// gives a resting hand with the far arm at 26 and 58, anything else a fist with the arm at 48
    /// and 120. The brows are a darker shade of the hair, so they follow when its colour is
    /// changed.
    /// </summary>
    static Doll Body(string skin, string hair, string sleeve, SKColor cuff, bool lashes, Action<Paper>? thing, Action<Paper>? marks) => new()
    {
        Face = new Face
        {
            Skin = Tint.Hex(skin), Iris = Tint.Hex("6a5648"), Brow = Tint.Hex(hair).Darker(.2f), Lashes = lashes, EyeHeight = .92f,
            Rest = new(EyeShape.Open, .96f, 0, 0, Mouth.Smile, .5f), Marks = marks
        },
        FarArm = new Arm { Sleeve = Tint.Hex(sleeve), Cuff = cuff, Hand = thing == null ? Hand.Rest : Hand.Fist, Thing = thing },
        NearArm = new Arm { Sleeve = Tint.Hex(sleeve), Cuff = cuff },
        Pose = thing == null ? new() { Far = (26, 58), Near = (-16, 22) } : new() { Far = (48, 120), Near = (-16, 22) },
        Leg = new Leg { Cloth = ink, Boot = wood, Cuff = wood.Lighter(.2f), BootTop = 190 },
    };

    /// <summary>
    /// Doesn't use Body, so a change there has to be repeated here if it should apply to children
    /// too. The figure is .888 of the normal size with arms of .91, and asks for the clip variant
    /// "shorter arms" to go with them.
    /// </summary>
    static Doll Child(string skin, string hair, string sleeve, SKColor cuff, Cut cut, Action<Paper>? marks = null) => Head(new Doll
    {
        Size = .888f, EyeY = 386, ClipVariants = ["shorter arms"],
        Face = new Face
        {
            Skin = Tint.Hex(skin), Iris = Tint.Hex("5a6a8a"), Brow = Tint.Hex(hair).Darker(.2f), Lashes = cut != Cut.Short, Marks = marks,
            Rest = new(EyeShape.Open, 1.04f, 3, 0, Mouth.Smile, .75f)
        },
        FarArm = new Arm { Sleeve = Tint.Hex(sleeve), Cuff = cuff, Length = .91f },
        NearArm = new Arm { Sleeve = Tint.Hex(sleeve), Cuff = cuff, Length = .91f },
        Pose = new() { Head = 1, Far = (30, 62), Near = (-20, 20) },
        Leg = new Leg { Cloth = white, Boot = wood, BootTop = 180, Top = 56, Ankle = 46, ShoeSize = 1.14f },
    }, Tint.Hex(hair), cut);

    /// <summary>
    /// Adds hair to the given doll and returns it, so that clothes can be chained on. The branches
    /// for bun, braids and bob come on top of the nape and fringe that follow, and don't replace
    /// them.
    /// </summary>
    static Doll Head(Doll doll, SKColor hair, Cut cut)
    {
        if (cut == Cut.Bun) doll.Add(Layer.HairBack, paper =>
        {
            paper.Sheet(Shapes.Oval(84, -152, 50, 46), hair.Darker(.06f), () =>
                paper.Line(Shapes.Open("48,-158 80,-176 116,-156"), hair.Darker(.26f), 2), .6f);
        }, Swing.Stiff(514, 216, 514, 120, 2.6f, .22f, 0, 14));
        // Each pass of the loop has its own line and width, so the stored functions paint two
        // different braids. The "with" copies the ponytail's swing and leaves the shared one as it
        // is.
        if (cut == Cut.Braids) foreach (var (line, width) in new[] { ("-82,40 -92,100 -100,160", 38f), ("104,44 124,106 134,166", 40f) })
            doll.Add(Layer.Locks, paper => paper.Braid(hair, gold, line, width, 5), Swing.Ponytail with { Limit = 16 });
        if (cut == Cut.Bob) doll.Add(Layer.HairBack, paper => paper.Locks(hair, """
            -.06 58 96,-60 132,20 124,96
            -.03 52 70,-40 104,40 92,112
            -.08 52 -70,-40 -98,30 -78,96
            """), Swing.Ponytail with { Limit = 8, Hertz = 2.4f });
        // Longer cuts cover the whole nape, the short one only gets a darker sheet at the neck.
        doll.Add(Layer.HairBack, paper =>
        {
            if (cut != Cut.Short) paper.Nape(hair);
            else paper.Sheet(Shapes.Closed("^-70,0 -20,24 50,42 ^92,46 110,16 122,-24 60,-60 -60,-40"), hair.Darker(.14f));
        });
        return doll.Add(Layer.Fringe, paper =>
        {
            var longer = cut != Cut.Short;
            paper.Crown(hair, longer ? 16 : 0, longer ? 52 : 12);
            // The outer strands show the difference: the longer fringe ends at y 52 and 44 beside
            // the face, the short one at -18 and -24.
            paper.Fringe(hair, longer ? """
                -.03 46 16,-170 84,-138 108,-70 112,-6 100,52
                -.04 44 10,-170 -66,-140 -98,-76 -104,-8 -94,44
                .02 46 24,-168 70,-134 88,-84 82,-40
                .03 44 20,-168 -30,-134 -64,-92 -74,-40
                -.02 42 26,-168 40,-130 44,-84 34,-40
                .04 40 22,-168 -2,-128 -24,-86 -34,-42
                """ : """
                -.02 44 -10,-168 84,-140 118,-76 116,-18
                .02 42 -10,-168 -76,-136 -104,-84 -106,-24
                -.03 44 -16,-168 50,-138 84,-92 82,-52
                .03 42 -14,-168 20,-132 46,-92 44,-48
                .05 40 -18,-168 -44,-128 -64,-90 -66,-46
                """);
            paper.Shine(hair);
        });
    }

    /// <summary>
    /// Returns the painter, so that the colour can differ from the hair: the barber's is 3a2e34
    /// with hair of 2c2430. Both halves start at -22,46, where they meet.
    /// </summary>
    static Action<Paper> Moustache(string color) => paper =>
    {
        var hair = Tint.Hex(color);
        paper.Sheet(Shapes.Closed("^-22,46 -6,44 14,52 30,44 18,62 -4,60"), hair, null, .3f);
        paper.Sheet(Shapes.Closed("^-22,46 -36,44 -50,50 -62,42 -52,60 -34,60"), hair, null, .3f);
    };

    /// <summary>
    /// The stick is painted first. The apple reaches from -138 down to -70 and so hides the stick's
    /// end at -80.
    /// </summary>
    static void AppleOnAStick(Paper paper)
    {
        paper.Sheet(Shapes.Tube([(0, -80, 6), (0, 34, 6)], true), Tint.Hex("e8d3a8"), null, .3f);
        paper.Sheet(Shapes.Disc(0, -104, 34), Tint.Hex("cf2f3a"), () =>
            paper.Line(Shapes.Open("-18,-112 -12,-124 0,-129"), SKColors.White.Fade(.6f), 6), .7f);
    }

    /// <summary>
    /// The bowl ends at -100 and overlaps the handle, which starts at -110, so no gap shows between
    /// them.
    /// </summary>
    static void Ladle(Paper paper)
    {
        paper.Sheet(Shapes.Tube([(0, -110, 8), (0, 60, 9)], true), wood, null, .4f);
        paper.Sheet(Shapes.Closed("^-40,-150 ^36,-150 30,-118 8,-100 -14,-100 -36,-118"), Tint.Hex("b9bfcc"), null, .7f);
    }

    /// <summary>
    /// The two eyes differ in width, 27 and 35, and the line below each is derived from it: for the
    /// eye at x 30 it runs from 5.5 to 54.5.
    /// </summary>
    static void RedEyes(Paper paper)
    {
        foreach (var (x, wide) in new[] { (-49.5f, 27f), (30f, 35f) })
        {
            paper.Flat(Shapes.Oval(x, 5, wide, 41), Tint.Hex("e0566a").Fade(.2f));
            paper.Line(Shapes.Open((x - wide * .7f, 43), (x, 49), (x + wide * .7f, 42)), Tint.Hex("a85a78").Fade(.6f), 3);
        }
    }

    /// <summary>
    /// The order matters: the white brim lies over the lower edge of the cap, and the star comes
    /// last, at the tip that hangs down at the side.
    /// </summary>
    static void Nightcap(Paper paper)
    {
        var blue = Tint.Hex("5a63a8");
        paper.Sheet(Shapes.Closed("^-92,-104 -84,-168 -30,-216 46,-222 112,-196 160,-136 178,-58 ^176,-22 ^158,-20 146,-76 ^116,-96 20,-122"), blue, () =>
        {
            foreach (var (x, y, r) in new[] { (-36, -168, 11), (40, -184, 14), (108, -148, 11), (150, -84, 8) })
                paper.Flat(Shapes.Spark(x, y, r), Tint.Hex("f6e4b0"));
        }, .8f);
        paper.Sheet(Shapes.Closed("^-106,-88 -60,-116 20,-130 92,-118 ^126,-92 ^124,-66 60,-98 10,-104 -50,-92 ^-102,-62"), white, null, .5f);
        paper.Detail(Shapes.Star(168, 0, 26, 12, 5, 8), gold, .6f);
    }
}
