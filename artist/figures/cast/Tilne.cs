using SkiaSharp;

namespace MirelQuorin.Artist;

/// <summary>01 ティルネ, the storyteller.</summary>
static class Tilne
{
    static readonly SKColor chestnut = Tint.Hex("b26139"), skin = Tint.Hex("fbdbc1"), wine = Tint.Hex("832f38"), gold = Tint.Hex("d99f54"),
        ivory = Tint.Hex("f3ece0"), red = Tint.Hex("c8464a");

    public static Doll Red()
    {
        var doll = new Doll
        {
            Face = Face(),
            Far = new Arm { Sleeve = ivory, Cuff = Tint.Hex("a03340"), Hand = Hand.Fist, Thing = StarRod },
            Near = new Arm { Sleeve = ivory, Cuff = Tint.Hex("a03340") },
            Leg = new Leg { Cloth = Tint.Hex("efe6da"), Boot = Tint.Hex("6f3b2c"), Cuff = gold, Buckle = Tint.Hex("eec27f") },
            Pose = new Pose { FarThing = -14 },
        };
        Head(doll);
        doll.Add(Layer.Petticoat, paper =>
        {
            var skirt = Shapes.Closed("^440,700 ^540,700 ^592,790 576,798 560,792 544,800 528,793 510,801 492,794 474,802 456,794 440,800 424,793 408,799 ^390,790");
            paper.Sheet(skirt, Tint.Hex("f2e9dc"), null, .4f, .1f);
        }, Swing.Skirt);
        doll.Add(Layer.Torso, paper => paper.Sheet(Shapes.Closed("^452,436 492,428 ^532,436 540,500 ^536,590 490,594 ^446,590 444,500"), wine));
        doll.Add(Layer.Skirt, paper =>
        {
            var skirt = Shapes.Closed("^448,566 492,570 ^536,566 566,660 ^604,776 548,790 490,793 430,789 ^378,778 418,660");
            paper.Sheet(skirt, wine.Lighter(.04f), () =>
            {
                paper.Folds(wine, "470,590 424,800,30; 482,590 470,800,24; 506,590 520,800,26; 514,590 562,800,30");
                paper.RichHem(skirt, gold, 8, 7);
            });
            void Panel(string pins)
            {
                var panel = Shapes.Closed(pins);
                paper.Sheet(panel, wine.Darker(.06f), () => paper.Line(panel, gold.Lighter(.1f), 5), .8f);
            }
            Panel("^446,566 470,572 ^500,568 470,640 ^424,748 398,738 ^376,730 416,650");
            Panel("^500,568 520,572 ^538,566 572,640 ^608,728 586,738 ^566,748 532,650");
        }, Swing.Skirt);
        doll.Add(Layer.Belt, paper =>
        {
            paper.Sheet(Shapes.Closed("^446,546 492,556 ^536,546 ^539,568 492,580 ^442,568"), Tint.Hex("4c1e28"), null, .5f);
            paper.Bit(Shapes.Disc(479, 566, 4.6f), gold);
        });
        doll.Add(Layer.Cape, paper =>
        {
            var cape = Shapes.Closed("^448,432 492,424 ^540,432 580,470 ^601,536 546,556 492,562 440,556 ^388,533 404,470");
            paper.Sheet(cape, wine, () =>
            {
                paper.Folds(wine, "468,440 446,570,22; 516,440 540,570,22");
                paper.RichHem(cape, gold, 7, 6);
                foreach (var (x, y, r) in new[] { (424f, 522f, 8.5f), (455, 534, 6), (492, 539, 8.5f), (529, 532, 6), (567, 519, 8.5f) })
                    paper.Bit(Shapes.Spark(x, y, r), Tint.Hex("eec27f"));
            }, 1);
        }, Swing.ShoulderCape());
        doll.Add(Layer.Collar, paper =>
        {
            paper.Sheet(Shapes.Closed("462,414 ^490,424 488,440 470,448 452,452 ^446,438 452,422"), ivory, null, .5f);
            paper.Sheet(Shapes.Closed("520,412 ^490,426 494,440 512,452 532,452 ^542,436 540,422"), ivory, null, .5f);
            Bow(paper, 483, 446, red);
            paper.Bit(Shapes.Star(483, 444, 13, 6.2f, 5, 4), Tint.Hex("eec27f"), .4f);
        });
        return doll;
    }

    static void Bow(Paper paper, float x, float y, SKColor color) => paper.At(x, y, () =>
    {
        paper.Sheet(Shapes.Closed("^-4,2 ^6,4 4,30 ^-2,56 ^-9,46 ^-22,54 -12,28"), color.Darker(.12f), null, .4f);
        paper.Sheet(Shapes.Closed("^-4,4 ^6,2 16,26 ^27,50 ^14,47 ^5,54 2,28"), color.Darker(.12f), null, .4f);
        paper.Sheet(Shapes.Closed("^0,-4 -18,-14 -42,-14 -50,2 -46,18 -32,26 ^-28,28 -12,16 ^0,6"), color, null, .6f);
        paper.Sheet(Shapes.Closed("^0,-4 18,-14 40,-15 50,0 46,18 ^30,28 14,16 ^0,6"), color, null, .6f);
    });

    static void StarRod(Paper paper)
    {
        paper.Sheet(Shapes.Tube([(0, -114, 7.5f), (0, 62, 8)], true), Tint.Hex("7a4a35"), null, .4f, .1f);
        paper.Sheet(Shapes.Closed("^0,-110 -16,-112 -34,-92 ^-38,-44 ^-27,-58 ^-16,-42 -16,-70"), red, null, .5f);
        paper.Sheet(Shapes.Closed("^0,-110 16,-112 36,-90 ^46,-46 ^32,-56 ^24,-38 18,-70"), red.Darker(.1f), null, .5f);
        paper.Bit(Shapes.Disc(0, -106, 8.5f), gold, .5f);
        paper.Sheet(Shapes.Star(0, -162, 62, 29, 5, 3), gold, null, .9f, .06f);
        paper.Sheet(Shapes.Star(0, -162, 45, 21, 5, 3), Tint.Hex("f0cd8a"), null, .7f, .06f);
        paper.Sheet(Shapes.Star(0, -162, 24, 12, 5, 3), Tint.Hex("fbf1dc"), null, .7f, .04f);
    }

    static Face Face() => new()
    {
        Skin = skin, Iris = Tint.Hex("2f9a8f"), Brow = Tint.Hex("8a4424"), Rest = new(EyeShape.Open, 1, 3, 0, Mouth.Happy, .7f),
    };

    static void Head(Doll doll)
    {
        doll.Add(Layer.HairBack, paper => paper.Locks(chestnut, """
                0 62 146,-72 206,-84 246,-40 248,24
                -.06 66 140,-64 200,-56 224,10 214,80 198,150
                .03 62 138,-56 176,-30 194,50 192,120 184,186
                -.04 58 142,-66 212,-70 238,0 234,80 226,134
                .02 56 134,-50 146,20 140,100 122,190
                """, .5f, true), Swing.Ponytail);
        doll.Add(Layer.HairBack, paper =>
        {
            paper.Sheet(Shapes.Closed("118,-62 124,-84 144,-99 166,-92 171,-72 158,-58 136,-50"), wine, null, .6f);
            paper.Sheet(Shapes.Closed("116,-56 136,-46 158,-36 162,-14 147,0 126,-10 114,-32"), wine, null, .6f);
            paper.Sheet(Shapes.Closed("^-90,40 -62,78 -20,98 30,110 90,104 124,64 130,-20 60,-60 -60,-40"), chestnut.Darker(.14f));
        });
        doll.Add(Layer.Fringe, paper =>
        {
            paper.Sheet(Shapes.Closed("^-102,-50 -98,-90 -74,-138 -34,-170 10,-183 46,-184 90,-160 120,-112 129,-64 ^128,10 98,-50 60,-104 0,-116 -50,-90 ^-84,-40"), chestnut, null, .3f);
            paper.Fringe(chestnut, """
                .02 58 44,-172 92,-136 113,-60 110,20 95,88
                .01 52 30,-172 -48,-146 -86,-80 -92,0 -98,64
                -.01 50 42,-170 72,-140 92,-86 92,-40 76,-4
                .04 48 30,-170 -30,-146 -64,-96 -74,-50 -68,-14
                -.06 42 33,-170 -10,-140 -34,-90 -41,-50 -35,-24
                -.05 42 44,-168 58,-130 62,-84 58,-46 50,-24
                -.02 36 36,-170 12,-130 -4,-80 -8,-40 -7,-10
                """);
            paper.Shine(chestnut);
            paper.Lock(chestnut.Lighter(.04f), 42, "40,-156 33,-124 28,-84 23,-30", .5f, false, .3f);
            paper.Lock(chestnut, 15, "20,-162 4,-186 -16,-204 -38,-200", .5f);
        });
        doll.Add(Layer.Hat, paper =>
        {
            paper.Sheet(Shapes.Star(76, -92, 22, 10.5f, 5, 14), Tint.Hex("eec27f"), null, .5f, .06f);
            paper.Bit(Shapes.Star(76, -92, 12, 5.8f, 5, 14), Tint.Hex("fbf1dc"), .3f);
        });
    }
}
